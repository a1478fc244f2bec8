/*
 * Gives a button for each sample popup, which hands its request to setView as it stands. The
 * view's name is both the button's text and its React key, so a view can appear in the samples
 * only once.
 */
import { Btn } from '#/components/BaseElements/Btn'
import type { PopupRequest } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { doNothing, Shelf } from './Shelf'

/**
 * Spread into the props to name a marketplace and show its logo: on('ebay') gives marketplaceID
 * 'ebay' with showLogo true.
 */
const on = (marketplaceID: string) => ({ marketplaceID, showLogo: true })

/**
 * The callbacks do nothing, so a sample can be pressed without effect on any item. In moreActions,
 * delist is both given and disabled, which puts a disabled action beside working ones. The
 * formErrors messages count from index 0, so they run from "Field 1 is required" to "Field 20 is
 * required".
 */
const SAMPLES: PopupRequest[] = [
  {
    view: 'moreActions',
    props: {
      ...on('shopify'),
      status: 'listed',
      actions: { markAsSold: doNothing, delist: doNothing, copyItemAction: doNothing },
      disabledActions: ['delist'],
    },
  },
  {
    view: 'listing',
    props: {
      ...on('poshmark'),
      action: 'Listing',
      description: 'You can close and continue listing as we post this item for you.',
    },
  },
  {
    view: 'formErrors',
    props: {
      ...on('ebay'),
      errors: Array.from({ length: 20 }, (_, index) => ({ message: `Field ${index + 1} is required` })),
    },
  },
  {
    view: 'attemptMsgs',
    props: {
      marketplaceID: 'mercari',
      messages: [
        { type: 'error', message: 'The price is too low.' },
        { type: 'warning', message: 'One photo was left out.' },
      ],
    },
  },
  {
    view: 'confirm',
    props: {
      ...on('general'),
      content: 'Copy this item?',
      showCheckbox: true,
      actionText: 'Copy',
      onConfirm: doNothing,
    },
  },
  { view: 'confirmDelist', props: { ...on('poshmark'), onDelist: doNothing } },
  { view: 'confirmMarkAsNotListed', props: { onConfirm: doNothing } },
  { view: 'doneCopyingItem', props: on('general') },
  { view: 'tooltipHelper', props: { label: { name: 'Vintage' }, text: 'A sheet can be about a label.' } },
  { view: 'markAsSoldMQAlert' },
  { view: 'mqEducational' },
  {
    view: 'aiSuggestionsError',
    props: { title: 'No suggestions.', message: 'The photo is too dark.', onRetry: doNothing },
  },
]

/** The views that need no signed-in seller, and one that does not exist. */
export function Popups() {
  const { setView } = usePopupActions()
  // The last request goes through JSON.parse because its result has the type any, which lets an
  // unknown view name past the compiler.
  return (
    <>
      <Shelf testID="kit-popup-views">
        {SAMPLES.map((sample) => (
          <Btn key={sample.view} outlineBlackLightPlus1 text={sample.view} onPress={() => setView(sample)} />
        ))}
      </Shelf>
      <Btn
        outlineBlackLightPlus1
        text="An unknown view"
        onPress={() => setView(JSON.parse('{"view":"unknown"}'))}
      />
    </>
  )
}
