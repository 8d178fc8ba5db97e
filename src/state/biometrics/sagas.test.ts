import {biometrics} from '@/platform/biometrics/biometrics'
import {Logger} from '@/platform/logger/Logger'

import {launched} from '../app/actions'
import {createStoreWithTasks} from '../createStoreWithTasks'
import {biometricsSagas} from './sagas'

test('a sensor that cannot be asked counts as none, and does not stop the tasks', async () => {
  const report = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  const failure = new Error('no such service')
  const readSensor = jest.spyOn(biometrics, 'readSensor').mockRejectedValueOnce(failure)
  const {store, start} = createStoreWithTasks(biometricsSagas)
  start()
  const launch = async () => {
    store.dispatch(launched())
    await new Promise(process.nextTick)
    return store.getState().biometrics.data
  }
  expect(await launch()).toEqual({})
  expect(report).toHaveBeenCalledWith(failure)

  readSensor.mockResolvedValueOnce({available: true, biometryType: 'FaceID'})
  expect(await launch()).toEqual({available: true, biometryType: 'FaceID'})
})
