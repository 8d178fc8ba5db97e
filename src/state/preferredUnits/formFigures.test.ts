import {readFigure} from './formFigures'
import {createPreferredUnits} from './preferredUnits'

test('a speed that nobody has moved is what it was, to the last digit', () => {
  const {fromPreferredDistance: store, toPreferredDistance: show} = createPreferredUnits('metric')
  const speeds = Array.from({length: 121}, (_, mph) => mph)
  expect(speeds.map(before => readFigure(show(before), {before, show, store}))).toEqual(speeds)
  // Converting a value and back changes it.
  expect(speeds.map(speed => store(show(speed)))).not.toEqual(speeds)
})
