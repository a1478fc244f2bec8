/*
 * Wraps the ordinary dropdown for Etsy return policies with advice for a seller who has none to
 * choose, or whose chosen one is gone. Only the screen differs; the row view is the dropdown's
 * own.
 */
import { useState } from 'react'
import { useTranslation } from '#/core/i18n/useTranslation'
import { DropdownField, type DropdownFieldProps } from '#/forms/fields/dropdown/DropdownField'
import { fromOptions } from '#/forms/fields/dropdown/storedChoice'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { SetUpElsewhere } from '#/forms/frame/SetUpElsewhere'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { ETSY } from '#/model/marketplaces/constants/etsy'

function ReturnPolicyScreen(field: DropdownFieldProps) {
  const { options = [] } = field
  const { t } = useTranslation()
  // A stored policy that is missing from the options warns, and so does an empty list; an
  // unanswered row with at least one option does not. The state keeps its first value, so the
  // advice stays when the stored policy is later dropped.
  const stored = useFieldValue(field.name)
  // Decided on opening: the list drops a policy that is offered no longer, and the seller should know why.
  const [warns] = useState(options.length === 0 || (Boolean(stored) && !fromOptions(stored, options)))

  return (
    <>
      {warns && (
        <SetUpElsewhere
          problem="Etsy now requires return policies when listing items."
          advice={`Please create at least one return policy on ${new URL(ETSY.baseUrl).hostname} and then reconnect your account with Tralix.`}
          help={{ text: 'How to manage your policies.', link: t('etsy.return-policy.link') }}
        />
      )}
      <DropdownField.Screen {...field} />
    </>
  )
}

export const EtsyPoliceField: IsolatedField<DropdownFieldProps> = {
  View: DropdownField.View,
  Screen: ReturnPolicyScreen,
}
