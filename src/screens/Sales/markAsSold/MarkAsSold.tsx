/*
 * Draws the sale form and turns what is filled in into the call that saves or deletes the sale.
 * The watched choices and the item are reckoned into an outcome on every render; the quantity
 * section shows it, and saving merges it into the form's values. The form type, the edit mode and
 * the sale decide on the wording, the sections and the buttons. It must be rendered inside the
 * form's context, while the running state and the failure come from the actions.
 */
import { useFormContext, useWatch } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { Page } from '#/components/layout/Page'
import type { SaleFormParams } from '#/components/navigation/RouteParams'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { toNumber } from '#/core/numbers/toNumber'
import type { Item } from '#/model/item/Item'
import { takesStock } from './buildFormValues'
import { FooterButton } from './FooterButton'
import { MarketplaceWarnings } from './MarketplaceWarnings'
import { EditSaleAnalyticsMessage, ItemInfoSection, TextSection } from './notices'
import { QuantitySection } from './quantity/QuantitySection'
import { correctionOutcome, type SaleChoices, saleOutcome } from './quantity/saleOutcome'
import { BrandAndCategorySection, CostsSection, DatesSection, MarketplaceSection } from './sections'
import { PLACE, type SaleForm } from './useMarkAsSoldForm'
import type { SaleActions } from './useSaleActions'

const STOCK_IS_UNCHANGED =
  'Please also update the Quantity on the Tralix Form if your current quantity has changed'

function useSaleChoices(): SaleChoices {
  // The values come back in the order of the names, so both lists have to change together. Each
  // edit of one of these fields renders the form again with a new outcome.
  const [place, quantitySold, manageMQCheck, shouldRelistCheck] = useWatch({
    control: useFormContext<SaleForm>().control,
    name: [PLACE, 'markAsSold.quantitySold', 'markAsSold.manageMQCheck', 'markAsSold.shouldRelistCheck'],
  })
  // Without this flag the box is not drawn, and nothing is listed that the seller has not seen ticked.
  const showsRelistBox = useIsFlagEnabled('MULTI_QUANTITY_ITEMS')
  return {
    place,
    quantitySold: toNumber(quantitySold, 0),
    manageMQCheck,
    shouldRelistCheck: showsRelistBox && shouldRelistCheck,
  }
}

interface Props extends SaleFormParams {
  item: Item
  actions: SaleActions
}

export function MarkAsSold({ item, actions, formType, editMode, sale, marketplaceID, previewImg }: Props) {
  const { handleSubmit } = useFormContext<SaleForm>()
  const choices = useSaleChoices()
  // A sale that takes no stock is merely corrected: its outcome depends on the item alone and
  // ignores the choices.
  const isCorrection = !takesStock(sale)
  const outcome = isCorrection ? correctionOutcome(item) : saleOutcome(item, choices)
  // canRelist serves only the display, so it is split off here and does not get into the saved
  // values.
  const { canRelist: _, ...reckoned } = outcome

  const isDetected = formType === 'sale_detection'
  const isEditing = editMode || isDetected
  // Deleting needs a stored record, so neither a detected sale nor one without an id offers it.
  const isDeletable = editMode && !isDetected && Boolean(sale?.id)
  const action = isEditing ? 'Save Sale Details' : 'Mark as Sold'
  // A missing or zero quantity counts as 1: a record without one raises no hint while the form
  // says 1, but a stored 2 changed to 3 does.
  const hasOtherQuantity = isDeletable && isCorrection && choices.quantitySold !== (sale?.quantity || 1)

  // The order of the spreads matters: reckoned values override form fields of the same name, and
  // the quantity as a number overrides both. The outcome was reckoned from that same number, so
  // the two agree. handleSubmit calls this only when the form is valid.
  const submit = handleSubmit(({ markAsSold }) =>
    actions.save({ ...markAsSold, ...reckoned, quantitySold: choices.quantitySold }),
  )

  // The marketplace is locked while editing once the sale or the route names one. Any status but
  // "idle" disables the buttons, so they stay off after a deletion too.
  return (
    <Container fill testID={`markAsSold-form${editMode ? '-editMode' : ''}`}>
      <Page>
        {isEditing ? <EditSaleAnalyticsMessage /> : <TextSection />}
        {!isCorrection && (
          <MarketplaceWarnings action={action} newListingsQuantity={outcome.newListingsQuantity} />
        )}
        {isDetected && (
          <ItemInfoSection
            sku={item.generalDetails.sku}
            title={item.generalDetails.title}
            previewImg={previewImg}
          />
        )}
        <MarketplaceSection readonly={isEditing && Boolean(sale?.marketplace || marketplaceID)} />
        <CostsSection />
        <QuantitySection choices={choices} outcome={outcome} isCorrection={isCorrection} />
        <DatesSection />
        <BrandAndCategorySection />
      </Page>
      <FooterButton
        text={action}
        isSubmitting={actions.status !== 'idle'}
        helperText={hasOtherQuantity ? STOCK_IS_UNCHANGED : undefined}
        failure={actions.failure}
        onMarkAsSoldPress={submit}
        onDeleteSaleRecordPress={isDeletable ? () => actions.remove(choices.place) : undefined}
      />
    </Container>
  )
}
