import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { MERCARI_SIZES } from '../catalogue/fields/mercariFields'

/** The JSON files under `/statics/`, by the rest of their paths. */
export const staticFiles: Record<string, object> = { [MERCARI.categorySpecificsStaticUrl]: MERCARI_SIZES }
