import {type CoveredMap, cardsMapPadding, hasSettledPadding} from './cardsMapPadding'

const phone: CoveredMap = {
  position: 337,
  snapPoints: [170, 337],
  hasPresented: true,
  isPresentingOrDismissing: false,
  positionBefore: 300,
  target: 'vehicle',
  columns: 1,
  screenTopOffset: 44,
  bottomInset: 34,
  columnWidth: 368,
}
const tablet: CoveredMap = {...phone, columns: 2}

test.each<[string, CoveredMap, [top: number, bottom: number, left: number], boolean]>([
  ['the cards are up', phone, [44, 337, 0], true],
  ['the cards are down', {...phone, position: 170}, [44, 170, 0], true],
  ['they have come to rest on a fraction', {...phone, position: 337.5}, [44, 337, 0], true],
  ['they are pulled up', {...phone, position: 345}, [44, 337, 0], false],
  ['they are on their way', {...phone, position: 250}, [44, 250, 0], false],
  [
    'they set out for the first time',
    {...phone, hasPresented: false, position: 0},
    [44, 300, 0],
    false,
  ],
  ['they arrive for the first time', {...phone, hasPresented: false}, [44, 337, 0], true],

  ['they stand beside the map', tablet, [0, 34, 368], true],
  ['they nearly do', {...tablet, position: 336.5}, [0.13, 34.41, 366.9], false],
  ['they lie below it', {...tablet, position: 170}, [44, 170, 0], false],
  [
    'they lie below a map of all vehicles',
    {...tablet, position: 170, target: 'vehicles'},
    [44, 170, 0],
    true,
  ],
  [
    'they come up beside it',
    {...tablet, isPresentingOrDismissing: true, position: 90},
    [44, 34, 368],
    false,
  ],
])('when %s', (_, covered, padding, isSettled) => {
  const {top, bottom, left} = cardsMapPadding(covered)
  const expected = padding.map(value => expect.closeTo(value, 1))
  expect([top, bottom, left]).toEqual(expected)
  expect(hasSettledPadding(covered)).toBe(isSettled)
})
