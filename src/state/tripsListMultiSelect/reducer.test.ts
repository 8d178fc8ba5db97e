import {type Action, createStatusAction} from '../requests/actions'
import {deleteTrip} from '../trips/actions'
import {toggleTrip} from './actions'
import {tripsListMultiSelectReducer as reduce} from './reducer'

test('a trip that is deleted elsewhere is ticked no more, unless the service keeps it', () => {
  const deletion = deleteTrip({vehicleId: 'v', tripId: 'a'})
  const run = (...actions: Action[]) =>
    [toggleTrip('a'), toggleTrip('b'), deletion, ...actions].reduce(
      reduce,
      reduce(undefined, {type: 'start'}),
    ).tripIds
  expect(run()).toEqual(['b'])
  expect(run(createStatusAction('SUCCESS', {action: deletion, payload: {}}))).toEqual(['b'])
  expect(run(createStatusAction('ERROR', {action: deletion, payload: {}}))).toEqual(['a', 'b'])
})
