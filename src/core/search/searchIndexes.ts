/*
 * Builds the index names from the build's prefix: "prod" gives "prod_analytics".
 */
import { elasticIndexPrefix } from '#/core/settings/buildSettings'

export const elasticAnalyticsIndexName = `${elasticIndexPrefix}_analytics`
export const elasticInventoryIndexName = `${elasticIndexPrefix}_inventory_alias`
