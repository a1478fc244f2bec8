import type { DemoRow } from './demoInventory'

/** Bought on eBay so many days ago. By the name of the photo. */
// biome-ignore format: an item reads best as one block of a few lines
export const DETECTED_ITEMS: Record<string, DemoRow & { boughtDaysAgo: number }> = {
  camera: {
    title: 'Compact Rangefinder with 40mm Lens', sku: 'CAM-0009', brand: 'Heron Optics',
    category: 'Electronics > Cameras > Film Cameras', traits: { Focus: 'Manual' },
    description: 'The meter responds and the viewfinder is bright. Comes with its strap.',
    look: ['t_preowned', 't_Silver'], money: [135, 42], ounces: 24, daysOld: 71,
    listedOn: ['ebay', 'etsy'], boughtDaysAgo: 2,
  },
  bag: {
    title: 'Cognac Leather Top-Handle Bag', sku: 'BAG-0064', brand: 'Alder & Finch',
    category: 'Women > Bags > Satchels',
    description: 'Structured leather with brass fittings. The corners show no wear.',
    look: ['t_preowned_excellent', 't_Brown'], money: [120, 38], ounces: 30, daysOld: 64,
    listedOn: ['ebay', 'poshmark'], boughtDaysAgo: 0,
  },
}
