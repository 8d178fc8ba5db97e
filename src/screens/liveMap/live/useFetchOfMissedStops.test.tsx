import {act, renderHook} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {Provider} from 'react-redux'

import {getStore} from '@/state/store'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {startSignedIn} from '../../../../test/startSignedIn'
import {useFetchOfMissedStops} from './useFetchOfMissedStops'

const Surroundings = ({children}: PropsWithChildren) => (
  <Provider store={getStore()}>{children}</Provider>
)

test('a vehicle that has parked while the map was covered stands when it is seen again', async () => {
  const {control, simulator, state, until, vehicleId} = await startSignedIn()
  const isRunning = () => getVehicleByVehicleId(state(), {vehicleId})!.isRunning
  const {rerender} = renderHook(useFetchOfMissedStops, {initialProps: true, wrapper: Surroundings})
  expect(state().vehicles.loading).toEqual([])

  rerender(false)
  await control('drive', {vehicleId, action: 'stop'})
  expect(isRunning()).toBe(true)
  rerender(true)
  await act(() => until(() => !isRunning()))
  await simulator.close()
})
