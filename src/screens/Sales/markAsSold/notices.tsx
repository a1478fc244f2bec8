/*
 * Holds the fixed texts and the item card of the sale form. The components keep no state; what
 * they show depends on their props and, in one case, on a feature flag.
 */
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { itemImageStyles } from '#/components/pictures/itemImageStyles'
import { NoPhoto } from '#/components/pictures/NoPhoto'
import { ProgressiveImg } from '#/components/pictures/ProgressiveImg'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'

/**
 * The flag picks the second paragraph. Its hook is called inside the markup but on every render,
 * so the order of hooks stays the same.
 */
export function TextSection() {
  return (
    <Container gap="x2">
      <Txt>
        All the fields are optional. However, leaving them blank will affect the data on your Analytics page.
      </Txt>
      <Txt>
        {useIsFlagEnabled('POSHMARK_AUTODELIST_OFFERS')
          ? 'When quantity reaches 0, we will delist from all remaining marketplaces, even if it has active offers.'
          : 'When you mark this item as sold, we will delist it from the remaining marketplaces.'}
      </Txt>
    </Container>
  )
}

export function EditSaleAnalyticsMessage() {
  return (
    <Alert
      star
      text="Editing this information will affect your Analytics. We use these details to calculate your revenue and profits."
    />
  )
}

/**
 * Every value may be absent. Without a picture the placeholder takes its place, and an empty or
 * missing SKU drops its line. A long title is cut to one line so that the card keeps its height.
 */
export function ItemInfoSection({
  sku,
  title,
  previewImg,
}: Partial<Record<'sku' | 'title' | 'previewImg', string>>) {
  return (
    <Card horizontal alignItems="center" gap="x3" padding="x3">
      {previewImg ? (
        <ProgressiveImg source={{ uri: previewImg }} style={itemImageStyles.saleDetectionSaleDetails} />
      ) : (
        <NoPhoto style={itemImageStyles.saleDetection} />
      )}
      <Container fill gap="x1">
        <Txt bold numberOfLines={1}>
          {title}
        </Txt>
        {sku ? <Txt.Hint>{`SKU: #${sku}`}</Txt.Hint> : null}
      </Container>
    </Card>
  )
}
