/*
 * Shows the step in which the seller picks the category and brand that a Vestiaire draft is made
 * from. It keeps no state of its own: the `DraftStep` passed in carries the status, the error and
 * the actions, and the status decides which alerts, rows and buttons appear. Continue calls
 * `confirm` directly, whereas Edit first asks in a popup, because a new choice can cost entries
 * elsewhere in the form.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { Alert } from '#/components/messages/Alert'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { ConnectionActionButtons } from '#/forms/frame/ConnectionActionButtons'
import { vcCategoryName } from '#/forms/overrides/vestiaireCopies'
import { BrandMatchWarning } from './BrandMatchWarning'
import { Dimmed } from './Dimmed'
import type { DraftStep } from './useDraftStep'

const NOT_CONNECTED =
  'You are not connected to the Vestiaire marketplace, please connect to display the item details.'

const categoryBrandImpact =
  'The category and brand selections will impact the rest of the form. Confirm them to enable the rest of the form.'

const common = commonFields('vestiaire')

export function ItemCategorySection(step: DraftStep) {
  const { status, error } = step
  const isChoosing = status === 'creating' || status === 'editing'
  // The rows stay open in 'error' too, so that after a failure the seller can change the choice
  // and press Continue again. In 'loaded' they are locked until Edit turns the status to
  // 'editing'.
  const row = { required: true, readonly: !isChoosing && status !== 'error' }

  return (
    <>
      {status === 'not-connected' && (
        <>
          <Alert warning testID="item-not-connected-warning" text={NOT_CONNECTED} />
          <ConnectionActionButtons marketplaceID="vestiaire" />
        </>
      )}
      <Dimmed isDimmed={status === 'not-connected'}>
        <BaseItemSectionForm
          title="Item Category"
          notice={
            <>
              {error ? <Alert error testID="item-category-brand-error" text={error} /> : null}
              {isChoosing && (
                <Alert warning testID="item-category-brand-warning" text={categoryBrandImpact} />
              )}
            </>
          }
          fieldsProps={[
            {
              ...row,
              type: 'category',
              order: 1,
              label: 'Category',
              name: vcCategoryName,
              marketplaceID: 'vestiaire',
            },
            { ...common.brand, ...row, order: 2, allowCustom: true, helperText: 'Select or write your own' },
          ]}
        />
        {isChoosing && <BrandMatchWarning />}
        {status === 'loaded' ? <EditButton onConfirm={step.edit} /> : <ChoiceButtons {...step} />}
        {status === 'loading' && (
          // Reading a draft takes a moment only, and a veil would make it a dark flash.
          <LoadingSpinner style={{ backgroundColor: 'transparent' }} />
        )}
      </Dimmed>
    </>
  )
}

/**
 * Takes the place of the Edit button in each status but 'loaded'. Cancel appears in 'editing'
 * alone, since in 'creating' there is no earlier draft to go back to. While the status is
 * 'loading', Continue is disabled, so a second press does not ask for another draft.
 */
function ChoiceButtons({ status, confirm, cancel }: DraftStep) {
  return (
    <Container gap="x2">
      <Btn
        outlinePrimary
        text="Continue"
        aria-busy={status === 'loading'}
        disabled={status === 'loading' || status === 'not-connected'}
        onPress={confirm}
      />
      {status === 'editing' && <Btn outlineBlackLightPlus1 text="Cancel" onPress={cancel} />}
    </Container>
  )
}

const EDIT_WARNING = (
  <Container gap="x2">
    <Txt.Title align="center">Edit Item Category and/or Brand</Txt.Title>
    <Txt align="center">
      Editing the category and/or brand could impact the rest of this form. Some data entries could be lost.
    </Txt>
  </Container>
)

function EditButton({ onConfirm }: { onConfirm(): void }) {
  const { setView, removeView } = usePopupActions()

  // Agreeing is what calls `onConfirm`, here `step.edit`: the status becomes 'editing', the two
  // rows unlock and `ChoiceButtons` replaces this button. Until then the form is unchanged.
  function agree() {
    onConfirm()
    removeView()
  }
  const ask = () =>
    setView({
      view: 'confirm',
      props: { content: EDIT_WARNING, actionText: 'I Understand', onConfirm: agree },
    })

  return <Btn outlinePrimary text="Edit" onPress={ask} />
}
