/*
 * Holds the table behind the page of fields: section titles, and under each the entries to draw,
 * paired with the values that fill them. The form writes each value to the entry's name, so two
 * rows with one name would share a form value and the later row would win. Row order matters too,
 * as it decides the order of the fields and which odd value each one gets. Label ids are known
 * only at run time, so the labels row holds the OWN_LABELS symbol, which the form recognises by
 * identity and replaces with the loaded ids.
 */
import { range } from 'es-toolkit'
import type { FieldEntry, FieldType } from '#/forms/fieldKinds'
import { mercariFormNames } from '#/forms/marketplaces/mercari/mercariFormNames'
import { getShippingCarrierItems } from '#/forms/marketplaces/mercari/shipping/labelChoices'
import { keyedPath } from '#/forms/values/keyedPath'
import { I_WILL_PAY, shippingPayerIdOptions } from '#/model/shipping/mercariShipping'

/** An entry, with a value for the filled form. Its `order` is its place in the table. */
type Sample = readonly [entry: FieldEntry, filled: unknown]

/** Stands for the labels of the seller who looks at the page. */
export const OWN_LABELS = Symbol('own labels')

/**
 * Builds dropdown choices whose value is the label in lower case, with spaces kept:
 * options('Home', 'Studio') gives the values 'home' and 'studio'. A filled value in the table must
 * therefore be written in lower case to match its option, as 'bin 7' does for 'Bin 7'. Labels that
 * differ only in case would end up with the same value. The storage bins use it at length: range
 * leaves out its end, so range(1, 2001) makes 2000 options, from Bin 1 to Bin 2000.
 */
const options = (...labels: string[]) => labels.map((label) => ({ label, value: label.toLowerCase() }))

/**
 * Two drawn pictures as data URLs, so the photo fields have something to show without a network or
 * an upload. The colour is both the fill of the disc and the photo's id, so a colour listed twice
 * would give two photos one id. btoa throws on characters beyond Latin-1, so the markup has to
 * stay within them. The media row takes both photos, while the proof of origin row takes only the
 * first, in keeping with its limit of 1.
 */
const photos = ['steelblue', 'peru'].map((color) => ({
  id: color,
  url: `data:image/svg+xml;base64,${btoa(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"><path fill="linen" d="M0 0h4v4H0z"/><circle fill="${color}" cx="2" cy="2" r="1"/></svg>`)}`,
}))

// biome-ignore format: a table, one field to a line
const SAMPLES = {
  'Texts and numbers': [
    [{ type: 'text', name: 'generalDetails.title', label: 'Title', multiline: true, maxLength: 80 }, 'Denim Trucker Jacket, Medium Wash'],
    [{ type: 'text', name: 'sample.description', label: 'Description', multiline: true }, 'Classic trucker cut with copper buttons.\nWorn twice.'],
    [{ type: 'text', name: keyedPath('sample', "Men's Size [EU 1.5]"), label: "Men's Size [EU 1.5]" }, '48'],
    [{ type: 'text', name: 'sample.price', label: 'Listing Price', currency: true, helperText: 'What a buyer pays, without shipping.' }, 1234.5],
    [{ type: 'quantity', name: 'generalDetails.quantity', label: 'Quantity', marketplaceID: 'general', allowMultiQuantity: true }, '5'],
    [{ type: 'weight', name: 'sample.weight', label: 'Package Weight' }, { pounds: '1', ounces: '8' }],
    [{ type: 'dimensions', name: 'sample.dimensions', label: 'Package Dimensions' }, { length: '14', width: '11', height: '3' }],
  ],
  Choices: [
    [{ type: 'checkbox', name: 'sample.returns', label: 'Accept Returns', replacement: { on: 'ReturnsAccepted', off: 'ReturnsNotAccepted' }, helperText: 'Buyers may send the item back.' }, 'ReturnsAccepted'],
    [{ type: 'dropdown', name: 'sample.condition', label: 'Condition', options: [{ value: 1, label: 'New', helper: 'Never worn, with tags' }, { value: 2, label: 'Pre-Owned', helper: 'Worn, without flaws' }, { value: 3, label: 'Poor' }] }, 2],
    [{ type: 'dropdown', name: 'sample.styles', label: 'Styles', multiple: true, limit: 2, options: options('Casual', 'Boho', 'Workwear', 'Western') }, ['workwear', 'western']],
    [{ type: 'dropdown', name: 'sample.bin', label: 'Storage Bin', options: options(...range(1, 2001).map((bin) => `Bin ${bin}`)) }, 'bin 7'],
    [{ type: 'colors', name: 'sample.primaryColor', secondaryColorName: 'sample.secondaryColor', options: options('Black', 'Blue', 'Cream', 'Red') }, 'blue'],
    [{ type: 'tags', name: 'sample.tags', label: 'Tags', marketplace: 'poshmark' }, ['denim', 'vintage', 'trucker', 'unisex']],
    [{ type: 'materials', name: 'sample.materials', label: 'Materials', marketplace: 'etsy' }, ['cotton', 'faux-fur']],
    [{ type: 'date', name: 'sample.listed', label: 'Date Listed', minDate: '2024-03-04' }, '2024-03-20'],
    [{ type: 'date', name: 'sample.ends', label: 'Auction Ends', time: true }, new Date(2024, 0, 31, 14, 30).getTime()],
  ],
  'Looked up': [
    [{ type: 'brand', name: 'sample.brand', label: 'Brand', marketplaceID: 'general' }, 'Northline'],
    [{ type: 'place', name: 'sample.place.id', label: 'Location', toRecord: (place) => place }, 'Portland, Oregon, United States'],
    [{ type: 'labels', name: 'labels', label: 'Tralix Labels', canCreate: true }, OWN_LABELS],
  ],
  'Copies of general values': [
    [{ type: 'text', name: 'listings.ebay.overrides.title', label: 'eBay Title' }, 'Trucker Jacket'],
    [{ type: 'text', name: 'listings.mercari.overrides.title', label: 'Mercari Title' }, 'Denim Trucker Jacket, Medium Wash'],
    [{ type: 'quantity', name: 'listings.poshmark.overrides.quantity', label: 'Poshmark Quantity', marketplaceID: 'poshmark', allowMultiQuantity: true }, '3'],
    [{ type: 'quantity', name: 'listings.mercari.overrides.quantity', label: 'Mercari Quantity', marketplaceID: 'mercari', enableSideEffects: false }, '1'],
  ],
  'From the catalogues': [
    [{ type: 'category', name: 'generalDetails.categoryV2', label: 'General Category', marketplaceID: 'general' }, { id: 'parkas', path: ['men', 'coats', 'parkas'], displayName: 'Parkas', displayPath: ['Men', 'Jackets & Coats', 'Parkas'], isLeaf: true }],
    [{ type: 'size', name: 'generalDetails.size.option', label: 'General Size' }, { label: 'M', value: 'M' }],
    [{ type: 'brand', name: 'listings.mercari.overrides.brand', label: 'Mercari Brand', marketplaceID: 'mercari' }, ''],
  ],
  'Of one marketplace': [
    [{ type: 'mercari.brand', name: 'sample.optionalBrand', label: 'Brand or None', marketplaceID: 'general' }, 'Northline'],
    [{ type: 'ebay.upc', name: 'sample.upc', label: 'UPC' }, 'Does Not Apply'],
    [{ type: 'etsy.listingType', name: 'sample.listingType', label: 'Listing Type' }, 'download'],
    [{ type: 'etsy.policy', name: 'sample.policy', label: 'Policies', options: [{ value: 7, label: 'Accept Returns / No Exchanges / 30 days' }] }, 7],
    [{ type: 'etsy.policy', name: 'sample.lostPolicy', label: 'Policies (none)', options: [] }, 7],
    [{ type: 'vestiaire.shipping', name: 'sample.address', label: 'Address', options: options('Home', 'Studio') }, 'studio'],
    [{ type: 'vestiaire.shipping', name: 'sample.lostAddress', label: 'Address (none)', options: [] }, 'studio'],
    [{ type: 'vestiaire.dimension', name: 'sample.height', label: 'Height (in)' }, '12.5'],
    [{ type: 'grailed.international', name: 'sample.region', label: 'Canada' }, { enabled: true, amount: 30 }],
  ],
  'From a connected account': [
    [{ type: 'depop.shippingMethod', name: 'sample.shippingMethod', label: 'Domestic Shipping' }, 'own'],
    [{ type: 'poshmark.discountShipping', name: 'sample.discount', label: 'Discount Shipping' }, 'free'],
    [{ type: 'mercari.shippingLocal', name: 'sample.shipsFrom', label: 'Ships From' }, '12 Alder Street Portland 97214'],
    [{ type: 'mercari.payerId', name: 'sample.payer', label: 'Who will pay for delivery?', options: shippingPayerIdOptions }, I_WILL_PAY],
    [{ type: 'weight', name: mercariFormNames.overrides.weight, label: 'Mercari Weight' }, { pounds: '1', ounces: '8' }],
    [{ type: 'mercari.shippingLabel', name: mercariFormNames.carrierId, label: 'Shipping Label' }, getShippingCarrierItems({ weight: 24, volume: 0 })[0]?.value],
  ],
  Photos: [
    [{ type: 'media', name: 'listings.vestiaire.overrides.images', label: 'Photos', marketplaceID: 'vestiaire' }, photos],
    [{ type: 'vestiaire.proofOfOrigin', name: 'sample.proof', label: 'Proof of Origin', sectionTitle: 'Proof of Origin (Private)', sectionSubTitle: 'Mandatory for luxury brands', customLabel: 'Select Photo', overrideMarketplaceLimit: 1 }, photos.slice(0, 1)],
  ],
} satisfies Record<string, readonly Sample[]>

/**
 * The union of the type names used in the rows. It is this precise because SAMPLES is checked with
 * satisfies, which keeps the literal names; a type annotation would widen them to the whole of
 * FieldType, and the check below could no longer fail. Say FieldType gains 'video' and no row has
 * it: Exclude leaves 'video', so sampleFields demands a property of that name with type never,
 * which SAMPLES does not have, and the assignment is an error. Once a row uses it, Exclude leaves
 * nothing and the demand is gone.
 */
type Shown = (typeof SAMPLES)[keyof typeof SAMPLES][number][0]['type']

/** This does not compile while a kind of field has no sample. */
export const sampleFields: Record<string, readonly Sample[]> & Record<Exclude<FieldType, Shown>, never> =
  SAMPLES
