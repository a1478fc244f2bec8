import { calculateOfferFigures, roundOfferFor } from './offerPrice'

it.each([
  [{ price: 19.99, costOfGoods: 4.5, percentageOff: 15 }, [16.99, 3, 12.49]],
  [{ price: 10, costOfGoods: 12.345, percentageOff: '10' }, [9, 1, -3.35]],
  [
    { price: 100, marketplacePrice: 120, offerPriceBasedOn: 'marketplacePrice', percentageOff: '' },
    [120, 0, 120],
  ],
])('offer, discount and earnings of %j are %j', (terms, [offer, discount, earnings]) => {
  expect(calculateOfferFigures(terms)).toEqual({ offer, discount, earnings })
})

it('rounds an offer only where whole dollars are asked for', () => {
  expect(['poshmark', 'vestiaire', 'ebay'].map((id) => roundOfferFor(id, 16.57))).toEqual([16, 17, 16.57])
})
