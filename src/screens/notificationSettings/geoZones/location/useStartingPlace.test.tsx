import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {newGeoZone} from '@/state/fences/fence'
import {editDraftGeoZone, setDraftGeoZone} from '@/state/geoZones/actions'
import {rootReducer} from '@/state/rootReducer'

import {circleAt, findStart} from './findStart'
import {useStartingPlace} from './useStartingPlace'

jest.mock('./findStart', () => ({...jest.requireActual('./findStart'), findStart: jest.fn()}))

const start = {shape: circleAt({latitude: 41, longitude: -87}, 400), zoom: 15}

async function openScreen() {
  const store = createStore(rootReducer)
  store.dispatch(setDraftGeoZone(newGeoZone({vehicleId: 'v1', createdBy: 'u1'})))
  let findPosition = () => {}
  jest.mocked(findStart).mockReturnValue(
    new Promise(resolve => {
      findPosition = () => resolve(start)
    }),
  )
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  )
  const {unmount} = renderHook(() => useStartingPlace('v1'), {wrapper})
  return {
    store,
    unmount,
    findPosition: () => act(async () => findPosition()),
    draft: () => store.getState().geoZones.draft,
  }
}

test('a position that comes late changes nothing else of the zone', async () => {
  const {store, findPosition, draft} = await openScreen()
  act(() => {
    store.dispatch(editDraftGeoZone({name: 'Typed meanwhile', zoom: 12}))
  })
  await findPosition()
  expect(draft()).toMatchObject({name: 'Typed meanwhile', shape: start.shape, zoom: 12})
})

test('a position that comes after the screen has gone changes nothing at all', async () => {
  const {unmount, findPosition, draft} = await openScreen()
  unmount()
  await findPosition()
  expect(draft()).not.toHaveProperty('shape')
})
