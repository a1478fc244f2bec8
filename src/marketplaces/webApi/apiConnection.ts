/*
 * Builds the connect and disconnect functions of a marketplace whose account the back end keeps.
 * Connecting only sends the seller to the web app with a fresh link; disconnecting deletes the
 * stored connection document, whose path also depends on the user.
 */
import { textFieldOf } from '#/core/errors/clientErrors'
import { UserDismissedConnectionFlowError } from '#/marketplaces/errors'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { connectionPath } from '#/marketplaces/shared/connectionPath'
import { APP_LINK_CONNECT } from '#/marketplaces/webApp/connectLinks'
import { createWebAppLink } from '#/marketplaces/webApp/createWebAppLink'

/** Opens the web app's connection page. Waiting for the link back is the connect flow's task. */
export function connectFactory(marketplace: string) {
  return async (context: MarketplaceHandlerContext): Promise<void> => {
    const logger = context.logger.extend('connect')
    logger.info('Starting oauth flow')
    try {
      // The link is made anew on each call, since its token serves once. A failure to make it
      // lands in the same catch as a failure to open it.
      await context.openURL(
        await createWebAppLink(context.apiClient, { marketplace, callback: APP_LINK_CONNECT }),
      )
    } catch (error) {
      // A cancellation is known only by this exact message. It becomes an error of its own type,
      // so that callers can tell it from a failure, which passes through unchanged.
      if (textFieldOf(error, 'message') !== 'User cancelled flow') throw error
      logger.info('User cancelled connection flow', { marketplaceId: marketplace })
      throw new UserDismissedConnectionFlowError({ marketplace })
    }
  }
}

export function disconnectFactory(marketplace: string) {
  return (context: MarketplaceHandlerContext) =>
    context.deleteFirebaseDoc(connectionPath(context.userId, marketplace))
}
