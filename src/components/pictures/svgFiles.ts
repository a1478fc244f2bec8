/*
 * Maps picture names to the SVG assets bundled with the app. SVGImages looks an id up here and
 * hands the value to its Image as the source, while SVGImageID is derived from the keys, so a new
 * entry needs no second declaration. Each asset has its own static import, because a React Native
 * bundler resolves paths when it builds and cannot follow one put together at run time.
 */
import dhl from '#/assets/logos/DHL.svg'
import fedex from '#/assets/logos/Fedex.svg'
import logoAmazon from '#/assets/logos/logo-amazon.svg'
import logoCraigslist from '#/assets/logos/logo-craigslist.svg'
import logoCurtsy from '#/assets/logos/logo-curtsy.svg'
import logoDepop from '#/assets/logos/logo-depop.svg'
import logoEbay from '#/assets/logos/logo-ebay.svg'
import logoEtsy from '#/assets/logos/logo-etsy.svg'
import logoFacebook from '#/assets/logos/logo-facebook.svg'
import logoGrailed from '#/assets/logos/logo-grailed.svg'
import logoInPerson from '#/assets/logos/logo-in-person.svg'
import logoInstagram from '#/assets/logos/logo-instagram.svg'
import logoKidizen from '#/assets/logos/logo-kidizen.svg'
import logoMercari from '#/assets/logos/logo-mercari.svg'
import logoOfferup from '#/assets/logos/logo-offerup.svg'
import logoOther from '#/assets/logos/logo-other.svg'
import logoPoshmark from '#/assets/logos/logo-poshmark.svg'
import logoSellhound from '#/assets/logos/logo-sellhound.svg'
import logoSellwild from '#/assets/logos/logo-sellwild.svg'
import logoShopify from '#/assets/logos/logo-shopify.svg'
import logoTheRealreal from '#/assets/logos/logo-the-realreal.svg'
import logoThredup from '#/assets/logos/logo-thredup.svg'
import logoThrilling from '#/assets/logos/logo-thrilling.svg'
import logoTradesy from '#/assets/logos/logo-tradesy.svg'
import logoTralixSquare from '#/assets/logos/logo-tralix-square.svg'
import logoVestiaire from '#/assets/logos/logo-vestiaire.svg'
import logoVestiaireCollective from '#/assets/logos/logo-vestiaire-collective.svg'
import logoVinted from '#/assets/logos/logo-vinted.svg'
import logoWhatnot from '#/assets/logos/logo-whatnot.svg'
import photoroom from '#/assets/logos/photoroom.svg'
import ups from '#/assets/logos/UPS.svg'
import usps from '#/assets/logos/USPS.svg'
import computerGirlError from '#/assets/pictures/computer-girl-error.svg'
import computerGuy from '#/assets/pictures/computer-guy.svg'
import emptyInventory from '#/assets/pictures/empty-inventory.svg'
import noLabelsResult from '#/assets/pictures/no-labels-result.svg'
import noResultGuy from '#/assets/pictures/no-result-guy.svg'
import ukFlag from '#/assets/pictures/uk-flag.svg'
import usFlag from '#/assets/pictures/us-flag.svg'

/**
 * Keys are matched exactly, letter case included: `DHL` finds a picture, `dhl` does not.
 * MarketplaceLogo builds its key as `logo-` plus the marketplace id, so `the-realreal` needs the
 * key `logo-the-realreal`; renaming such a key loses that marketplace's logo. The id `general` is
 * the exception and leads to `logo-tralix-square`.
 */
export const svgFiles = {
  DHL: dhl,
  Fedex: fedex,
  UPS: ups,
  USPS: usps,
  'logo-amazon': logoAmazon,
  'logo-craigslist': logoCraigslist,
  'logo-curtsy': logoCurtsy,
  'logo-depop': logoDepop,
  'logo-ebay': logoEbay,
  'logo-etsy': logoEtsy,
  'logo-facebook': logoFacebook,
  'logo-grailed': logoGrailed,
  'logo-in-person': logoInPerson,
  'logo-instagram': logoInstagram,
  'logo-kidizen': logoKidizen,
  'logo-mercari': logoMercari,
  'logo-offerup': logoOfferup,
  'logo-other': logoOther,
  'logo-poshmark': logoPoshmark,
  'logo-sellhound': logoSellhound,
  'logo-sellwild': logoSellwild,
  'logo-shopify': logoShopify,
  'logo-the-realreal': logoTheRealreal,
  'logo-thredup': logoThredup,
  'logo-thrilling': logoThrilling,
  'logo-tradesy': logoTradesy,
  'logo-tralix-square': logoTralixSquare,
  'logo-vestiaire-collective': logoVestiaireCollective,
  'logo-vestiaire': logoVestiaire,
  'logo-vinted': logoVinted,
  'logo-whatnot': logoWhatnot,
  photoroom: photoroom,
  'computer-girl-error': computerGirlError,
  'computer-guy': computerGuy,
  'empty-inventory': emptyInventory,
  'no-labels-result': noLabelsResult,
  'no-result-guy': noResultGuy,
  'uk-flag': ukFlag,
  'us-flag': usFlag,
}

/**
 * SVGImages accepts other strings besides these, so a misspelt or removed key still compiles there
 * and shows up only as an absent picture and an info line in the log.
 */
export type SVGImageID = keyof typeof svgFiles
