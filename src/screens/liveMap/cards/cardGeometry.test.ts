import {PAGINATION_DOTS_BORDER_WIDTH} from '../heights'
import {cardGeometry, nearestCard} from './cardGeometry'

const phone = {
  windowWidth: 390,
  windowHeight: 844,
  bottomInset: 34,
  columns: 1,
  vehicleCount: 1,
  textScale: 1,
} as const

test.each([
  [phone, 337],
  [{...phone, vehicleCount: 3}, 372],
  [{...phone, textScale: 1.25}, 350.25],
  [{...phone, bottomInset: 0}, 313],
  [{...phone, bottomInset: 0, vehicleCount: 2}, 348],
])('%j: the sheet is %d high', (surroundings, height) => {
  expect(cardGeometry(surroundings).bottomSheetHeight).toBe(
    height + 2 * PAGINATION_DOTS_BORDER_WIDTH,
  )
})

test.each([
  [phone, 358, 350],
  [{...phone, columns: 2, windowWidth: 1024}, 352, 352],
] as const)('%j: a card every %d points, %d wide', (surroundings, snapInterval, cardWidth) => {
  expect(cardGeometry(surroundings)).toMatchObject({snapInterval, cardWidth})
})

test.each([
  [0, 5, 0],
  [1.49, 5, 1],
  [1.5, 5, 2],
  [9, 5, 4],
  [0, 0, -1],
])('scrolled by %d cards of %d, card %d is the current one', (cards, count, index) => {
  expect(nearestCard(cards * 358, 358, count)).toBe(index)
})
