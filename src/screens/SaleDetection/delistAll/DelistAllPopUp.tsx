/*
 * Shows how the delisting of one item is going, marketplace by marketplace, and offers another try
 * for what failed. The state's delistPopUp says which item is shown, and its ID leads to the
 * progress, which is stored apart from it. The header, the logos and the error list all draw from
 * that same status. A retry goes through the same hook as the first run, so its progress appears
 * here as well.
 */
import { StyleSheet } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { CloseBtn } from '#/components/Popup/CloseBtn'
import { OverlayView } from '#/components/Popup/OverlayView'
import { itemImageStyles } from '#/components/pictures/itemImageStyles'
import { borderRadius, colors } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { Cover } from '#/screens/Inventory/cards/Cover'
import { delistProblem } from '#/screens/Item/actions/useDelistEverywhere'
import {
  useSaleDetectionActions,
  useSaleDetectionSelectors,
  useSaleDetectionState,
} from '../store/saleDetectionContexts'
import type { DelistsStatus } from '../store/saleDetectionSelectors'
import { DelistAllHeader } from './DelistAllHeader'
import { MarketplacesStatus } from './MarketplacesStatus'
import { useDelistAllRun } from './useDelistAllRun'

/**
 * Counts successes alone, unlike the header: with one success, one error and one still processing
 * this reads "1/3 Delisted" while the header reads 2/3.
 */
function ItemDetails({ title, image, itemDelists }: DelistsStatus & { title: string; image: string }) {
  const succeeded = itemDelists.filter(({ status }) => status === 'success').length
  return (
    <Container horizontal alignItems="center" gap="x3">
      <Cover uri={image} style={itemImageStyles.saleDetectionDellistModal} />
      <Container fill>
        <Txt bold>{title}</Txt>
        <Txt.Hint tabular>{`${succeeded}/${itemDelists.length} Delisted`}</Txt.Hint>
      </Container>
    </Container>
  )
}

function MarketplaceErrors({ errors }: DelistsStatus) {
  if (errors.length === 0) return null
  return (
    <Container scrollable maxHeight={130} gap="x2">
      {errors.map((delist) => (
        <Alert
          key={delist.marketplace}
          error
          title={`${marketplaceNames(delist.marketplace)}:`}
          text={delistProblem(delist.marketplace, delist)}
        />
      ))}
    </Container>
  )
}

/** Closing it does not stop the run. */
export function DelistAllPopUp() {
  const { itemID, title = '', image = '' } = useSaleDetectionState().delistPopUp
  const status = useSaleDetectionSelectors().getItemDelistsStatus(itemID)
  const { toggleDelistPopUp } = useSaleDetectionActions()
  const run = useDelistAllRun()
  // The status is undefined until some marketplace has progress other than idle, so an item ID
  // alone is not enough to draw the pop-up.
  if (!itemID || !status) return null

  const close = () => toggleDelistPopUp({})
  // A marketplace that does not support the delisting would fail again, so one other error is
  // needed for the button. This matches on the wording of delistProblem: a change to "not
  // supported" there changes when the button shows.
  const canRetry =
    !status.processing &&
    status.errors.some((each) => !delistProblem(each.marketplace, each).includes('not supported'))
  // The failed marketplaces are just those shown as begun. The run itself fetches the item again
  // and works on the whole of it.
  const retry = () =>
    run(
      { itemID, title },
      status.errors.map(({ marketplace }) => marketplace),
    )

  return (
    <OverlayView testID="delistAll-popUp" accessibilityLabel="Delist All" onBackdropPress={close}>
      <CloseBtn onPress={close} />
      <Container scrollable gap="x4" padding="x4" paddingB="x8">
        <DelistAllHeader {...status} />
        <Container gap="x4" padding="x3" style={styles.box}>
          <ItemDetails {...status} title={title} image={image} />
          <MarketplacesStatus {...status} />
          <MarketplaceErrors {...status} />
        </Container>
        {canRetry && <Btn outlinePrimary text="Retry Marketplaces with Errors" onPress={retry} />}
      </Container>
    </OverlayView>
  )
}

const styles = StyleSheet.create({
  box: {
    borderWidth: 1,
    borderColor: colors.grayLightPlus1,
    borderRadius: borderRadius.base,
    backgroundColor: '#FBFBFB',
  },
})
