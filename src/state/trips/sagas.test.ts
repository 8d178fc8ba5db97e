import {showAlert} from '@/platform/dialogs/dialogs'

import {createStoreWithTasks} from '../createStoreWithTasks'
import {createStatusAction} from '../requests/actions'
import {deleteTrip} from './actions'
import {tripsSagas} from './sagas'

jest.mock('@/platform/dialogs/dialogs')

test('a deletion that an expired session prevents has no alert of its own', () => {
  const {store, start} = createStoreWithTasks(tripsSagas)
  start()
  const action = deleteTrip({vehicleId: 'V', tripId: 'T'})
  const config = {headers: {authorization: 'token'}}
  const refuse = (status: number) =>
    store.dispatch(createStatusAction('ERROR', {action, payload: {config, response: {status}}}))
  refuse(401)
  expect(showAlert).not.toHaveBeenCalled()
  refuse(500)
  expect(showAlert).toHaveBeenCalledTimes(1)
})
