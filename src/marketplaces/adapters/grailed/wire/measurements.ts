import { asText } from '#/core/text/asText'
import type { GrailedSpecifics } from '#/model/item/MarketplaceSpecifics'
import { measurementsHelper } from '#/model/taxonomy/grailedMeasurements'

const CENTIMETRES_PER_INCH = 2.54

const convertToInch = (centimetres: number) => Number((centimetres / CENTIMETRES_PER_INCH).toFixed(4))

/** Those of the category that are filled in, in inches. Older items hold texts such as "50 cm" and "20,5". */
export function getMeasurements(
  { measurementType, measurements }: GrailedSpecifics,
  categoryPath?: readonly string[],
) {
  return measurementsHelper(categoryPath)
    .getOptions()
    .flatMap(({ id, name }) => {
      const entered = Number.parseFloat(asText(measurements?.[name]).replace(',', '.'))
      if (!(entered > 0)) return []
      return { inches: measurementType === 'cm' ? convertToInch(entered) : entered, measurement_type_id: id }
    })
}
