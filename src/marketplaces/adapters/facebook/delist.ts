import { textFieldOf } from '#/core/errors/clientErrors'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { isRecord } from '#/model/storedValues'
import { mutate, query } from './client'
import { type FacebookOperationContext, toOperationContext } from './FacebookOperationContext'
import type { FacebookExtras } from './getUser'
import { dataOf, errorsOf } from './wire/answers'
import { loggable } from './wire/pageToken'

export async function delist(
  { logger }: MarketplaceHandlerContext,
  args: DelistArgs<FacebookExtras>,
): Promise<void> {
  const listingId = requireListedID(args.item, 'facebook')
  const context = toOperationContext(args, logger)
  const stringifiedMeta = JSON.stringify(await getItemMeta(context, listingId))
  try {
    const input = { for_sale_item_id: listingId, actor_id: String(args.user.id) }
    const data = await mutate(context, 'delistQueryMutation', input, { result: readDeletion })
    logger.info('Successfully delisted Facebook item', {
      delistItemRes: JSON.stringify(data),
      stringifiedMeta,
    })
  } catch (error) {
    logger.warn('Failed attempt to delist Facebook item', { stringifiedMeta })
    throw error
  }
}

function readDeletion(answer: unknown) {
  const data = dataOf(answer)
  return isRecord(data.commerce_for_sale_item_delete) && errorsOf(answer).length === 0 && data
}

/** What Facebook's own page asks before it deletes. It is only logged, so a failure stops nothing. */
async function getItemMeta(context: FacebookOperationContext, listingId: string) {
  const [deleteMeta, menuMeta, deleteDialogMeta] = await Promise.all(
    (['getDeleteMeta', 'getItemMenuMeta', 'getDeleteReportDialogMeta'] as const).map((name) =>
      query(context, name, { listingId }).then(
        (answer) => (isRecord(answer) ? answer : loggable(answer)),
        (error: unknown) => ({ error: textFieldOf(error, 'message') }),
      ),
    ),
  )
  return { deleteMeta, menuMeta, deleteDialogMeta }
}
