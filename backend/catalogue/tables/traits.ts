/** Something that marketplaces ask about a kind of goods. Each turns it into a field of its own making. */
export interface Trait {
  name: string
  /** Without them, the seller writes the answer. */
  values?: string[]
  /** How many of the values may be chosen; one unless it says more. */
  limit?: number
  /** The seller may write an answer that is not among the values. */
  isOpen?: true
  /** It is asked only after this value of another trait. */
  after?: string
  /** It is a measure in one of these units. */
  units?: string[]
}

const material = (...values: string[]): Trait => ({ name: 'Material', values, limit: 3, isOpen: true })

const leatherType: Trait = {
  name: 'Leather Type',
  values: ['Full Grain', 'Nubuck', 'Patent', 'Pebbled'],
  after: 'Leather',
}

const height: Trait = { name: 'Height', units: ['Inches', 'Centimeters'] }

// biome-ignore format: one trait a line
export const TRAITS = {
  clothing: [
    material('Cashmere', 'Cotton', 'Denim', 'Linen', 'Nylon', 'Polyester', 'Silk', 'Wool'),
    { name: 'Pattern', values: ['Solid', 'Striped', 'Plaid', 'Floral', 'Polka Dot', 'Cable Knit'] },
    { name: 'Season', values: ['Spring', 'Summer', 'Fall', 'Winter'], limit: 4 },
    { name: 'No. of Pockets' },
  ],
  shoes: [
    material('Canvas', 'Leather', 'Mesh', 'Rubber', 'Suede'),
    leatherType,
    { name: 'Width', values: ['Narrow', 'Standard', 'Wide'] },
    { name: 'Closure', values: ['Lace Up', 'Slip On', 'Zip', 'Buckle'] },
  ],
  bag: [
    material('Canvas', 'Leather', 'Nylon', 'Straw', 'Suede'),
    leatherType,
    { name: 'Hardware', values: ['Brass', 'Gold', 'Silver', 'Black'] },
    height,
  ],
  watch: [
    { name: 'Movement', values: ['Quartz', 'Automatic', 'Hand Wound', 'Solar'] },
    { name: 'Battery', values: ['New', 'Working', 'Needs Replacing'], after: 'Quartz' },
    { name: 'Case Size (mm)' },
  ],
  jewelry: [material('Brass', 'Gold', 'Platinum', 'Sterling Silver'), { name: 'Main Stone' }],
  home: [
    material('Ceramic', 'Cotton', 'Glass', 'Metal', 'Stoneware', 'Wood'),
    { name: 'Room', values: ['Bedroom', 'Dining Room', 'Kitchen', 'Living Room', 'Office'], limit: 2 },
    height,
  ],
  camera: [
    { name: 'Focus', values: ['Manual', 'Automatic', 'Fixed'] },
    { name: 'Focusing Aid', values: ['Rangefinder', 'Split Prism', 'Zone Scale'], after: 'Manual' },
    { name: 'Model' },
    { name: 'Max. Aperture' },
  ],
  device: [{ name: 'Model' }, { name: 'Connectivity', values: ['Bluetooth', 'USB', 'Wi-Fi', 'Wired'], limit: 4 }],
  book: [
    { name: 'Author' },
    { name: 'Format', values: ['Hardcover', 'Paperback'] },
    { name: 'ISBN' },
  ],
  card: [
    { name: 'Game', values: ['Emberfall', 'Starward Saga', 'Tidecallers'], isOpen: true },
    { name: 'Finish', values: ['Regular', 'Foil', 'Holographic'] },
  ],
  plain: [],
} satisfies Record<string, Trait[]>
