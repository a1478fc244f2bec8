/*
 * Passes the support chat's events to an outside service as records named after the methods, and
 * opens its messenger by link. With no address set, the outbox drops the records and no link
 * opens.
 */
import { Linking } from 'react-native'
import { outsideServices } from '#/core/settings/outsideServices'
import { createReporter } from './createReporter'

interface SupportChat {
  registerUnidentifiedUser(): void
  registerIdentifiedUser(user: { email: string; userId: string }): void
  updateUser(user: { email: string; userId: string; name: string }): void
  logOut(): void
  handlePushMessage(): void
  openMessenger(): Promise<void>
}

const { chat } = outsideServices
const report = createReporter(chat)

export const supportChat: SupportChat = {
  registerUnidentifiedUser: () => report('registerUnidentifiedUser'),
  registerIdentifiedUser: (user) => report('registerIdentifiedUser', user),
  updateUser: (user) => report('updateUser', user),
  logOut: () => report('logOut'),
  handlePushMessage: () => report('handlePushMessage'),
  async openMessenger() {
    // Only queued, so the link does not wait for delivery. A link that cannot be opened rejects to
    // the caller.
    report('openMessenger')
    if (chat.address) await Linking.openURL(`${chat.address}/messenger`)
  },
}
