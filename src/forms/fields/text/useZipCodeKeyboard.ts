import { useTranslation } from '#/core/i18n/useTranslation'

/** Zip codes are digits; British post codes hold letters too. */
export const useZipCodeKeyboard = () =>
  useTranslation().t('zipcode.keyboard.type') === 'numeric' ? 'numeric' : 'default'
