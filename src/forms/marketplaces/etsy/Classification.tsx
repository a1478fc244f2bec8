/*
 * Renders the three Etsy classification questions under a fixed notice, and adds a warning when
 * the answers call for one. The form values are the only state: the dropdowns are given the paths
 * that the component reads, so a new answer brings the warning in or takes it away.
 */
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { getAlertStyles } from '#/components/messages/getAlertStyles'
import { useTranslation } from '#/core/i18n/useTranslation'
import { anchor } from '#/core/text/anchor'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useSettledField } from '#/forms/values/useSettledField'
import { marketplacePath } from '#/model/fieldPaths'
import { whatIsItOptions, whenWasItMadeOptions, whoMadeItOptions } from '#/model/initial/etsyOptions'
import { currentWhenMade, shouldShowPoliciesWarning } from './whenMade'

const specific = marketplacePath.etsy.getMarketplaceSpecificName
/**
 * "as const" keeps the type as the literal "dropdown"; widened to string, it would no longer pick
 * out a kind of field in the entries below.
 */
const question = { type: 'dropdown', required: true } as const
const INK = getAlertStyles({ blue: true }).text.color

const questions: FieldEntries = [
  { ...question, order: 8, label: 'Who Made It?', name: specific('whoMade'), options: whoMadeItOptions },
  { ...question, order: 9, label: 'What Is It?', name: specific('whatIsIt'), options: whatIsItOptions },
  {
    ...question,
    order: 10,
    label: 'When Was It Made?',
    name: specific('whenMade'),
    options: whenWasItMadeOptions,
  },
]

/** The three questions by which Etsy decides whether an item may be sold there. */
export function Classification() {
  const { t } = useTranslation()
  const whatIsIt = useFieldValue(specific('whatIsIt'))
  const whenMade = useFieldValue(specific('whenMade'))
  // The dropdown offers only the present periods, so a stored one is settled to its present name:
  // "2020_2022" becomes "2020_2025", while "2010_2019" stays as it is.
  useSettledField(specific('whenMade'), currentWhenMade)

  // The warning is not held back until both questions are answered: an empty kind or period also
  // brings it up.
  return (
    <>
      <Alert blue iconName="info-circle">
        <Txt color={INK}>
          Your item <Txt bold>must match the following options</Txt> or it can NOT be sold on Etsy
        </Txt>
      </Alert>
      <BaseItemSectionForm fieldsProps={questions} />
      {shouldShowPoliciesWarning(whatIsIt, whenMade) && (
        <Alert
          blue
          text={`Etsy has ${anchor(t('etsy.policies.link'), 'strict policies')} on non-vintage classification. You may need to add your Production Partner(s) on Etsy.`}
        />
      )}
    </>
  )
}
