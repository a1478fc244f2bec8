import { yupResolver } from '@hookform/resolvers/yup'
import { useEffect, useEffectEvent } from 'react'
import { useController, useForm } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { Input } from '#/components/inputs/Input'
import { Page } from '#/components/layout/Page'
import { Alert } from '#/components/messages/Alert'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { handleException } from '#/core/errors/handleException'
import { useUserSelectors } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'
import { useConnectionsAPI } from '#/marketplaces/connections/useConnectionsAPI'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import { connectionSettingSchemas, SAMPLE_STORE_URL } from './connectionSettingSchemas'
import { useLoginScreen } from './useLoginScreen'

/** Asks for the Shopify store's admin address, on which its log-in then opens. */
export function MarketplaceConnectionSettings({ route }: ScreenProps<'MarketplaceConnectionSettings'>) {
  const { marketplaceID } = route.params
  useLoginScreen(marketplaceID)
  useCheckOfStoredSession(marketplaceID)
  const { navigate, isFocused } = useAppNavigation()
  const { updateUserSettings } = useUserAPI()
  const { control, handleSubmit, setError, formState } = useForm({
    resolver: yupResolver(connectionSettingSchemas.shopify),
    defaultValues: { adminStoreUrl: useUserSelectors().settings()?.shopify?.adminStoreUrl ?? '' },
  })
  const { field, fieldState } = useController({ control, name: 'adminStoreUrl' })

  const submit = handleSubmit(async ({ adminStoreUrl }) => {
    try {
      await updateUserSettings({ shopify: { adminStoreUrl: SHOPIFY.getAdminConnectionURL(adminStoreUrl) } })
      // The screen has left by itself if the stored session connected meanwhile.
      if (isFocused()) navigate('MarketplaceConnection', { marketplaceID })
    } catch (error) {
      setError('root', { message: handleException(error).message })
    }
  })

  return (
    <Page>
      <Card gap="x4">
        <MarketplaceLogo marketplaceID={marketplaceID} size={40} />
        <Input
          required
          label="Store URL"
          placeholder={SAMPLE_STORE_URL}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          value={field.value}
          error={fieldState.error?.message}
          onChangeText={field.onChange}
          onBlur={field.onBlur}
          onSubmitEditing={() => submit()}
        />
        {formState.errors.root && <Alert error text={formState.errors.root.message} />}
        <Btn
          primary
          text="Connect"
          testID="save-store-url-btn"
          disabled={formState.isSubmitting}
          onPress={() => submit()}
        />
      </Card>
    </Page>
  )
}

/** A session that is still valid connects at once. */
function useCheckOfStoredSession(marketplaceID: string) {
  const connections = useConnectionsAPI()
  const check = useEffectEvent(() => void connections.getUser(marketplaceID))
  useEffect(() => check(), [])
}
