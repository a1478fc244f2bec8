/*
 * Draws the settings menu: marketplace connections, flagged tools, account, help, logging out and
 * the app version. Most rows navigate to a screen that SettingsScreen registers in the surrounding
 * stack. Help and Log Out instead run work through useSettingsAction, which shows a popup if it
 * fails.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { MenuRow } from '#/components/layout/MenuRow'
import { Page } from '#/components/layout/Page'
import { RowGroup } from '#/components/layout/RowGroup'
import { openLink } from '#/components/messages/openLink'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { getAppVersion } from '#/core/device/deviceInfo'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { getUserLinks } from '#/core/i18n/getUserLinks'
import { supportChat } from '#/core/services/supportChat'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useUserAPI } from '#/core/session/useUserAPI'
import { useSettingsAction } from './useSettingsAction'

export function SettingsHome() {
  const { navigate } = useAppNavigation()
  // The help center's label and address both depend on the user's country.
  const links = getUserLinks(useCountryCode())
  // SettingsScreen registers the analytics screens under this same flag. Keep the two checks
  // alike, or the row could navigate to a route that does not exist.
  const hasAnalytics = useIsFlagEnabled('MOB_SEND_OFFERS')
  // This flag and the next one hide just the menu rows; the Labels and Templates routes are
  // registered either way.
  const hasLabelManager = useIsFlagEnabled('MOB_LABEL_MANAGER')
  const hasTemplates = useIsFlagEnabled('ITEM_TEMPLATES_MOBILE')
  // The method is passed on without its object, and run calls it plainly, so it must not depend on
  // `this`.
  const help = useSettingsAction(supportChat.openMessenger)
  // The row is disabled while this is busy, so a second tap cannot start another logout.
  const logOut = useSettingsAction(useUserAPI().logOut)

  return (
    <Page testID="settings-menu">
      <RowGroup>
        <MenuRow
          iconName="store"
          title="Marketplace Connections"
          onPress={() => navigate('MarketplaceConnections')}
        />
        {hasAnalytics && (
          <MenuRow iconName="bar-chart" title="Analytics" onPress={() => navigate('Analytics')} />
        )}
        {hasLabelManager && (
          <MenuRow iconName="tag" title="Label Manager" onPress={() => navigate('Labels')} />
        )}
        {hasTemplates && (
          <MenuRow
            iconName="layout-template"
            title="Template Manager"
            onPress={() => navigate('Templates')}
          />
        )}
      </RowGroup>
      <RowGroup>
        <MenuRow
          iconName="account"
          title="Account Preferences"
          onPress={() => navigate('AccountPreferences')}
        />
        <MenuRow
          iconName="life-buoy"
          title={links.helpCenterLabel}
          opens="browser"
          onPress={() => openLink(links.helpCenter)}
        />
        <MenuRow iconName="message-circle" title="Help" onPress={help.run} />
      </RowGroup>
      <RowGroup>
        <MenuRow
          iconName="log-out"
          title="Log Out"
          opens="nothing"
          disabled={logOut.busy}
          onPress={logOut.run}
        />
      </RowGroup>
      <Txt.Hint align="center">{`v${getAppVersion()}`}</Txt.Hint>
    </Page>
  )
}
