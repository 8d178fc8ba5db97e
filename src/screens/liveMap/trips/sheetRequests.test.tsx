import {renderHook} from '@testing-library/react'
import axios from 'axios'
import type {ReactNode} from 'react'

import {getStore} from '@/state/store'
import {FETCH_DAYS, fetchDays} from '@/state/tripDays/actions'
import {FETCH_MONTHS, fetchMonths} from '@/state/tripMonths/actions'

import {NavigationSurroundings} from '../../../../test/NavigationSurroundings'
import {startSignedIn} from '../../../../test/startSignedIn'
import {identifyRequest, useAbortRequests} from './sheetRequests'

const SHEET = 'TripsBottomSheet'

test('requests of a kind that run side by side all end with their sheet, and no others', async () => {
  const {dispatch, simulator, state, vehicleId} = await startSignedIn()
  await axios.post(`${simulator.address}/sim/rule`, {path: '/vehicles/*', delay: 60_000})
  const month = {vehicleId, year: 2026, label: ''}
  for (const number of [1, 2, 3]) {
    const requestTaskIdentifier = identifyRequest(SHEET, FETCH_DAYS)
    dispatch(fetchDays({...month, month: number, requestTaskIdentifier}))
  }
  dispatch(fetchMonths({vehicleId, requestTaskIdentifier: identifyRequest(SHEET, FETCH_MONTHS)}))
  const wrapper = ({children}: {children: ReactNode}) => (
    <NavigationSurroundings store={getStore()} appInstanceId="test" componentId={SHEET}>
      {children}
    </NavigationSurroundings>
  )
  const {result} = renderHook(() => useAbortRequests(SHEET), {wrapper})
  expect(state().tripDays.loading).toHaveLength(3)
  result.current([FETCH_DAYS])
  expect(state().tripDays.loading).toEqual([])
  expect(state().tripMonths.loading).toHaveLength(1)
  await simulator.close()
})
