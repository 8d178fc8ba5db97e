import {type Action, type ActionStatus, createStatusAction} from '../requests/actions'
import {bulkAssociateTripTag, deleteTrip} from '../trips/actions'
import {toggleTrip} from './actions'
import {tripsListMultiSelectReducer as reduce} from './reducer'

const a = {vehicleId: 'v', tripId: 'a'}
const tripTag = {id: 't', color: '#ff0000'}

test.each<{name: string; change: Action; before: string[]; SUCCESS: string[]; ERROR: string[]}>([
  {
    name: 'deleted elsewhere',
    change: deleteTrip(a),
    before: ['b'],
    SUCCESS: ['b'],
    ERROR: ['a', 'b'],
  },
  {
    name: 'tagged while another one is ticked',
    change: bulkAssociateTripTag([{...a, userId: 'u', tripTag}]),
    before: ['a', 'b'],
    SUCCESS: ['b'],
    ERROR: ['a', 'b'],
  },
])('a trip that is $name is ticked no more, unless that fails', ({change, before, ...outcomes}) => {
  const waiting = [toggleTrip('a'), change, toggleTrip('b')].reduce(
    reduce,
    reduce(undefined, {type: 'start'}),
  )
  expect(waiting.tripIds).toEqual(before)
  for (const status of ['SUCCESS', 'ERROR'] satisfies ActionStatus[]) {
    const outcome = createStatusAction(status, {action: change, payload: {}})
    expect(reduce(waiting, outcome).tripIds).toEqual(outcomes[status])
  }
})
