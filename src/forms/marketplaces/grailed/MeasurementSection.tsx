/*
 * Draws a unit dropdown and one text field for each measurement that the chosen category takes, or
 * nothing when it takes none. `useMeasurement` supplies the list, the chosen unit and whether to
 * draw at all.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { ExternalLink } from '#/components/messages/ExternalLink'
import { numberMinZeroWithDecimal } from '#/core/forms/typingFilters'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import type { FieldEntry } from '#/forms/fieldKinds'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { measureOptions } from '#/model/taxonomy/grailedMeasurements'
import { MEASUREMENTS, UNIT, useMeasurement } from './useMeasurement'

const unitField: FieldEntry = {
  type: 'dropdown',
  order: 200,
  label: 'Measure',
  name: UNIT,
  options: measureOptions,
  required: true,
}

const decimalOrEmpty = (text: string) => numberMinZeroWithDecimal(text, true)

export function MeasurementSection() {
  const { active, fields, type } = useMeasurement()
  // The hook is called before this return, so its effect goes on watching the category while the
  // section draws nothing.
  if (!active) return null

  // The fields follow the unit, which has order 200: the first gets 201, the third 203. Each
  // writes to its own key under the measurements path and shows the chosen unit as its suffix.
  const measurements = fields.map(
    ({ name, display_name }, index): FieldEntry => ({
      type: 'text',
      order: 201 + index,
      label: display_name,
      name: `${MEASUREMENTS}.${name}`,
      suffix: type,
      keyboardType: 'numeric',
      transform: decimalOrEmpty,
    }),
  )
  return (
    <BaseItemSectionForm
      title="Measurements"
      notice={<Advice />}
      fieldsProps={[unitField, ...measurements]}
    />
  )
}

function Advice() {
  return (
    <Container gap="x1" alignItems="flex-start">
      <Txt>
        You’ve got a 40% better chance of selling this item if you add measurements. Include as many as
        applicable.
      </Txt>
      <ExternalLink link={GRAILED.measurementsGuideUrl}>Measurements Guide →</ExternalLink>
    </Container>
  )
}
