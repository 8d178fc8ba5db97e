import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import type {MapHandle} from '@/components/Map/map.types'
import {rootReducer} from '@/state/rootReducer'

import {circleAt} from './findStart'
import {usePlacing} from './usePlacing'

const center = {latitude: 41, longitude: -87}
const phone = {latitude: 42, longitude: -88}
const region = {...center, latitudeDelta: 1, longitudeDelta: 1}

test.each([
  ['takes the map there', false, [[{center: phone}, expect.anything()]]],
  ['leaves a map that the user has moved meanwhile', true, []],
])('a phone that is found late %s', async (_, isMoved, movements) => {
  const store = createStore(rootReducer)
  const {result} = renderHook(
    () => usePlacing(circleAt(center, 400), {center, zoom: 15, points: 100}),
    {
      wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
    },
  )
  const {mapProps, moveToFound} = result.current
  const animateCamera = jest.fn()
  mapProps.ref.current = {animateCamera} as Partial<MapHandle> as MapHandle

  let find = (_place: typeof phone) => {}
  const moving = moveToFound(
    new Promise(resolve => {
      find = resolve
    }),
  )
  if (isMoved) act(() => mapProps.onRegionChange(region, {isGesture: true}))
  find(phone)
  await moving
  expect(animateCamera.mock.calls).toEqual(movements)
})
