import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { isFlagEnabled } from '#/core/flags/isFlagEnabled'
import { createMetricTracker } from '#/core/logging/createMetricTracker'
import type { CategorySpecificsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { UnreadableAnswerError, unreadable } from '#/marketplaces/requests/readAnswer'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import { callerOf, type MercariCaller } from './api/MercariCaller'
import { getMercariConfig, runOperation } from './api/runOperation'
import { MercariRefusalError } from './api/sendMercariRequest'
import { fetchSizeField } from './fetchSizeField'
import {
  type ItemField,
  loadNextCustomItemFieldsQuery,
  sellQuery,
  toCategorySpecific,
} from './wire/itemFields'

const messages = errorMessagesDict.mercari

const MASTER_DATA_METRICS = {
  usage: 'TRX-MERCARI-US-7AS8',
  success: 'TRX-MERCARI-SU-MD8J',
  failure: 'TRX-MERCARI-FA-M892',
}

/** The size comes from our own asset, every other field from Mercari. */
export async function getCategorySpecifics(
  context: MarketplaceHandlerContext,
  args: CategorySpecificsArgs,
): Promise<CategorySpecificsV1> {
  const { categoryV2, title } = args.listing.overrides
  if (!categoryV2?.id) return {}
  if (!title) throw new TralixError(messages.specificsReqMissingTitle)

  const isLive = isFlagEnabled('LIVE_MERCARI_MASTER', context.userId)
  const [size, others] = await Promise.all([
    fetchSizeField(categoryV2.id),
    isLive ? fetchMasterData(callerOf(context, args), categoryV2.id, title) : {},
  ])
  return { ...size, ...others }
}

async function fetchMasterData(caller: MercariCaller, categoryId: string, title: string) {
  const config = await getMercariConfig(caller).catch(() => undefined)
  if (!config?.[sellQuery.name] || !config[loadNextCustomItemFieldsQuery.name]) {
    throw new TralixError(messages.configUndefined, { allowRetry: true })
  }

  const metrics = createMetricTracker(caller.logger, MASTER_DATA_METRICS)
  metrics.usage()
  try {
    const fields = await withDependentFields(
      caller,
      categoryId,
      await fetchItemFields(caller, categoryId, title),
    )
    metrics.success()
    return fields
  } catch (error) {
    metrics.failure(error)
    const isUnreadable = error instanceof UnreadableAnswerError
    throw TralixError.fromError(
      error,
      isUnreadable ? messages.specificsParseError : messages.specificsApiErrorResponse,
    )
  }
}

async function fetchItemFields(caller: MercariCaller, categoryId: string, title: string) {
  const data = await runOperation(caller, sellQuery, { categoryId, title }).catch((error: unknown) => {
    if (error instanceof MercariRefusalError) return runOperation(caller, sellQuery, { categoryId })
    throw error
  })
  return data?.itemFields ?? unreadable('mercari', sellQuery.name)
}

/** The form asks only once for a category, so every field that any value opens is loaded now. */
async function withDependentFields(caller: MercariCaller, categoryId: string, topFields: ItemField[]) {
  const specifics: CategorySpecificsV1 = {}
  const openers = new Set<string>()

  function add(field: ItemField, parentValueID?: string) {
    // Several values may open the same field.
    const key = field.id in specifics ? `${field.id}/${parentValueID}` : field.id
    specifics[key] = toCategorySpecific(field, parentValueID)
    for (const { id, opensFields } of field.values) if (opensFields) openers.add(id)
  }

  for (const field of topFields) add(field)
  // The set grows while it is walked, and visits no value twice.
  for (const valueId of openers) {
    const data = await runOperation(caller, loadNextCustomItemFieldsQuery, { categoryId, valueId })
    for (const field of data?.itemFields ?? unreadable('mercari', loadNextCustomItemFieldsQuery.name))
      add(field, valueId)
  }
  return specifics
}
