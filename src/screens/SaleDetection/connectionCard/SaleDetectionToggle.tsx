/*
 * Lets the seller turn Sale Detection on or off for one marketplace. The switch moves at once, the
 * setting is then saved to the server, and the store follows after that has succeeded; a failed
 * save moves the switch back and shows the message. A hook holds this state, and the component
 * draws it.
 */
import { useState } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Switch } from '#/components/inputs/Switch'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { Alert } from '#/components/messages/Alert'
import { HelpIcon } from '#/components/Popup/HelpIcon'
import { TOUCH_TARGET } from '#/components/theme'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { handleException } from '#/core/errors/handleException'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useSaleDetectionActions, useSaleDetectionState } from '../store/saleDetectionContexts'
import { updateUserSettings } from '../store/userSettings'

const HELP = 'When enabled, items sold on this marketplace will be auto-delisted from all other marketplaces.'

function useDetectionSwitch(marketplaceID: string) {
  const client = useApiClient()
  const analytics = useProductAnalytics()
  const { setSaleDetectionEnabledOnMarketplace } = useSaleDetectionActions()
  // A marketplace with no stored setting counts as off.
  const stored = useSaleDetectionState().config.saleDetection[marketplaceID]?.enabled ?? false
  // Once touched, it leaves the store, which a slow load of the settings may set back.
  const [chosen, setChosen] = useState<boolean>()
  const [isSaving, setIsSaving] = useState(false)
  const [failure, setFailure] = useState<string>()

  async function setConfig(enabled: boolean) {
    // Set before the request, so the switch does not wait for the server.
    setChosen(enabled)
    setIsSaving(true)
    setFailure(undefined)
    try {
      // The time is sent when switching off as well. One object serves both the request and the
      // store, so the two hold the same `dateEnabled`.
      const saleDetection = { [marketplaceID]: { enabled, dateEnabled: Date.now() } }
      await updateUserSettings(client, { saleDetection })
      // Reached only when the request has not thrown, so the store does not take on a setting that
      // failed to save.
      setSaleDetectionEnabledOnMarketplace(saleDetection)
      analytics.track(`Sale Detection toggle ${enabled ? 'enabled' : 'disabled'}`, {
        marketplace_id: marketplaceID,
      })
    } catch (error) {
      // Back to the opposite of what was asked: if turning on fails, `chosen` goes from true to
      // false. This holds because the switch is locked while saving, so no other choice can come
      // between.
      setChosen(!enabled)
      setFailure(handleException(error).message)
    }
    // Runs after success and failure alike, because the catch does not throw again; otherwise the
    // switch would stay locked.
    setIsSaving(false)
  }

  // `??` and not `||`, so that a chosen false wins over a stored true.
  return { enabled: chosen ?? stored, isSaving, failure, setConfig }
}

export function SaleDetectionToggle({ marketplaceID }: { marketplaceID: string }) {
  const { enabled, isSaving, failure, setConfig } = useDetectionSwitch(marketplaceID)
  // Until the settings have loaded, a loader takes the switch's place, so the default of off is
  // not shown as if it were the stored setting.
  const { isLoaded } = useSaleDetectionState().config
  return (
    <>
      <Container horizontal alignItems="center" gap="x2" minHeight={TOUCH_TARGET}>
        <Txt bold flexShrink={1}>
          Sale Detection
        </Txt>
        <HelpIcon text={HELP} accessibilityLabel="About Sale Detection" />
        <Container fill />
        {isLoaded ? (
          <Switch
            accessibilityLabel={`Sale Detection on ${marketplaceNames(marketplaceID)}`}
            value={enabled}
            // Two writes under way could arrive in either order.
            disabled={isSaving}
            onValueChange={setConfig}
          />
        ) : (
          <CustomLoader height={20} />
        )}
      </Container>
      {failure && <Alert error text={failure} />}
    </>
  )
}
