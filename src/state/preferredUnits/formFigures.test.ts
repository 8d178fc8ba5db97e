/*
 * Shows metric speeds and reads them back unedited, for 0 to 120 mph.
 */
import {readFigure} from './formFigures'
import {createPreferredUnits} from './preferredUnits'

test('an unchanged speed keeps its exact value', () => {
  const {fromPreferredDistance: store, toPreferredDistance: show} = createPreferredUnits('metric')
  const speeds = Array.from({length: 121}, (_, mph) => mph)
  // `show(before)` equals the shown figure, so `store` is not called.
  expect(speeds.map(before => readFigure(show(before), {before, show, store}))).toEqual(speeds)
  // Converting a value and back changes it.
  expect(speeds.map(speed => store(show(speed)))).not.toEqual(speeds)
})
