/*
 * Form paths of the general category and the parts of the general size.
 */
import { generalDetailsPath } from '#/model/fieldPaths'

export const SIZE_PATHS = {
  category: generalDetailsPath('categoryV2'),
  categoryId: generalDetailsPath('size.categoryId'),
  option: generalDetailsPath('size.option'),
  scale: generalDetailsPath('size.scale'),
}
