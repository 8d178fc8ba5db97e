/*
 * Checks which patch operations toPatch makes of the entered details, given those already known.
 * Each case lists the expected values by path, and the test body turns them into "add" operations
 * for comparison. Blank and unchanged details must yield no operation.
 */
import {createPreferredUnits} from '@/state/preferredUnits/preferredUnits'

import {type NewVehicleDetails, noDetails, toPatch} from './toPatch'

/**
 * The same moment is written out in the expected readings below, so the two must change together.
 */
const time = new Date('2026-12-20T05:00:00.000Z')
const reading = (value: number) => ({
  odometer: {manual: {value, lastUpdated: '2026-12-20T05:00:00.000Z'}},
})
const all: NewVehicleDetails = {nickName: 'Rusty', licensePlate: 'QV 1', odometer: 10_000}

test.each<{
  name: string
  entered: NewVehicleDetails
  /**
   * Left out, it defaults to noDetails, as if nothing were known yet.
   */
  known?: NewVehicleDetails
  system?: 'metric'
  /**
   * The order of the paths matters, since the arrays are compared element by element.
   */
  sent: Record<string, unknown>
}>([
  {name: 'nothing', entered: noDetails, sent: {}},
  {name: 'a nickname of blanks', entered: {...noDetails, nickName: '  '}, sent: {}},
  {name: 'no reading', entered: {...noDetails, odometer: 0}, sent: {}},
  {
    name: 'everything',
    entered: all,
    sent: {'/nickName': 'Rusty', '/licensePlate': {number: 'QV 1'}, '/stats': reading(10_000)},
  },
  {
    name: 'kilometres',
    entered: {...noDetails, odometer: 10_000},
    system: 'metric',
    sent: {'/stats': reading(10_000 / 1.6093439987125)},
  },
  {
    name: 'what was changed after the rest had arrived',
    entered: {...all, nickName: '', licensePlate: 'QV 2'},
    known: all,
    sent: {'/nickName': '', '/licensePlate': {number: 'QV 2'}},
  },
])('$name', ({entered, known = noDetails, system, sent}) => {
  // Metric input must arrive in miles: 10,000 kilometres become about 6,213.7. Without a system
  // the figure is expected unchanged.
  const {fromPreferredDistance: toMiles} = createPreferredUnits(system, undefined)
  expect(toPatch(entered, known, {toMiles, time})).toEqual(
    Object.entries(sent).map(([path, value]) => ({op: 'add', path, value})),
  )
})
