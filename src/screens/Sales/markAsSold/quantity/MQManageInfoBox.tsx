/*
 * Explains how a sale affects an item with several units and lets the seller choose how far the
 * app manages it. The two checkboxes write to the form, while the table and the warning show the
 * outcome passed in as a prop. The relist box appears only while that outcome allows relisting.
 * The warning lists marketplaces where the seller has to edit the quantity personally.
 */
import { useEffect } from 'react'
import { Card } from '#/components/BaseElements/Card'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { openLink } from '#/components/messages/openLink'
import { HelpIcon } from '#/components/Popup/HelpIcon'
import { colors, TOUCH_TARGET } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { FormCheckbox } from '#/forms/fields/checkbox/FormCheckbox'
import { useWriteField } from '#/forms/values/writeField'
import type { NewListingQuantity } from '#/model/item/MarkAsSoldFormValues'
import { isSupportedMQMarketplace } from '#/model/selectors/quantities'
import { MQListingsTable } from './MQListingsTable'
import type { SaleOutcome } from './saleOutcome'

/**
 * Shared by the checkbox and the effect that ticks it, which must address the same form field.
 */
const RELIST = 'markAsSold.shouldRelistCheck'

/**
 * The place of sale is filtered out of the warning but stays in the table, so a sale on eBay never
 * asks the seller to edit the quantity on eBay.
 */
export function MQManageInfoBox({ place, outcome }: { place: string; outcome: SaleOutcome }) {
  const { canRelist, newListingsQuantity } = outcome
  return (
    <Card gap="x3">
      <Txt.Title role="heading" aria-level={2}>
        How Multi Quantity Works
      </Txt.Title>
      <Txt>
        While we will manage the quantity of your item within Tralix, you will need to manually manage the
        quantity on the specific marketplace platform.
      </Txt>
      <ExplainedCheckbox
        name="markAsSold.manageMQCheck"
        label="Manage Multi Quantity"
        help="We recommend leaving this checked in order to auto update the quantity and status of your item within Tralix"
        helpTestID="tooltip-MQManage"
      />
      {canRelist && <MQRelistCheckbox place={place} />}
      <MQListingsTable newListingsQuantity={newListingsQuantity} />
      <MQMarketplacesWarning rows={newListingsQuantity.filter(({ marketplace }) => marketplace !== place)} />
    </Card>
  )
}

interface ExplainedProps {
  name: string
  label: string
  help: string
  helpTestID?: string
}

/**
 * The help icon sits beside the checkbox and not within its label, and its accessibility label is
 * made from that label.
 */
function ExplainedCheckbox({ name, label, help, helpTestID }: ExplainedProps) {
  return (
    <Container horizontal alignItems="center" gap="x4">
      <Container fill>
        <FormCheckbox name={name} label={label} />
      </Container>
      <HelpIcon text={help} accessibilityLabel={`About ${label}`} color={colors.blue} testID={helpTestID} />
    </Container>
  )
}

/** Ticked anew each time that it comes to be offered. */
function MQRelistCheckbox({ place }: { place: string }) {
  const write = useWriteField()
  // The box is mounted only while relisting is possible. If the seller unticks it and then changes
  // the quantity so that it disappears and returns, the new mount ticks it again.
  useEffect(() => write(RELIST, true), [write])

  return (
    <ExplainedCheckbox
      name={RELIST}
      label={`Relist Item on ${marketplaceNames(place)}`}
      help="This item doesn't support multi-quantity. but we'll relist this item keep it available"
    />
  )
}

/**
 * The link is required because the row's sole purpose in the warning is to open it; a listing
 * stored without a URL arrives here with an empty text.
 */
const isSupportedMQListed = ({ status, marketplace, listingUrl }: NewListingQuantity) =>
  status === 'listed' && isSupportedMQMarketplace(marketplace) && Boolean(listingUrl)

function MQMarketplacesWarning({ rows }: { rows: NewListingQuantity[] }) {
  // Rows that the sale turns into 'sold' or 'delisted' drop out here, as there is no quantity left
  // to edit. If none remain, the whole alert is omitted.
  const toEdit = rows.filter(isSupportedMQListed)
  if (toEdit.length === 0) return null

  return (
    <Alert
      warning
      text="Please manually update the quantity on following marketplaces:"
      testID="MQ-manual-edit-alert"
    >
      {toEdit.map(({ marketplace, listingUrl = '' }) => (
        <ClickableViewComponent
          key={marketplace}
          role="link"
          minHeight={TOUCH_TARGET}
          justifyContent="center"
          onPress={() => openLink(listingUrl)}
        >
          <Txt bold color={colors.yellowDark}>
            {'• '}
            <Txt style={{ textDecorationLine: 'underline' }}>
              {`Edit quantity in ${marketplaceNames(marketplace)}`}
            </Txt>
          </Txt>
        </ClickableViewComponent>
      ))}
    </Alert>
  )
}
