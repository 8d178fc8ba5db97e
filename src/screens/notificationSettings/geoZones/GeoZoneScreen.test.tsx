import {act, render, screen} from '@testing-library/react'
import {createStore} from 'redux'

import type {Circle} from '@/state/fences/fence'
import {editDraftGeoZone} from '@/state/geoZones/actions'
import {setAppInstanceId, setRecord} from '@/state/globalNavigationProps/actions'
import {type Action} from '@/state/requests/actions'
import {getAddressFromCoordinate} from '@/state/reverseGeocode/actions'
import {rootReducer} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {answered} from '../../../../test/answered'
import {NavigationSurroundings} from '../../../../test/NavigationSurroundings'
import {GeoZoneScreen} from './GeoZoneScreen'

test('a zone that was moved leaves its address behind, and names each of its tags', () => {
  const store = createStore(rootReducer)
  const answer = (action: Action, data: unknown) => store.dispatch(answered(action, data))
  const tags = {work: {name: 'Work', color: '#ff0000'}, blank: {color: '#00ff00'}}
  answer(fetchAccount(), {tripLegTags: tags})
  store.dispatch(setAppInstanceId('now'))
  store.dispatch(setRecord('now', 'GeoZoneScreen', {vehicleId: 'V'}))
  render(
    <NavigationSurroundings store={store} appInstanceId="now" componentId="GeoZoneScreen">
      <GeoZoneScreen />
    </NavigationSurroundings>,
  )
  const moveTo = (latitude: number, longitude: number) => {
    const shape: Circle = {
      type: 'CIRCLE',
      radius: 400,
      loc: {type: 'POINT', coordinates: [latitude, longitude]},
    }
    act(() => void store.dispatch(editDraftGeoZone({shape, tags: ['work', 'blank']})))
  }
  const find = (latitude: number, longitude: number, address: string) =>
    act(() => {
      const place = {latitude, longitude, cacheKey: 'geoZone'}
      answer(getAddressFromCoordinate(place), address)
    })

  moveTo(41.8, -87.6)
  find(41.8, -87.6, '1 Lake Street')
  expect(screen.getByText('1 Lake Street')).toBeTruthy()
  expect(screen.getByText('Work, Unnamed tag')).toBeTruthy()
  moveTo(41.9, -87.7)
  expect(screen.queryByText('1 Lake Street')).toBeNull()
  find(41.9, -87.7, '2 Oak Street')
  expect(screen.getByText('2 Oak Street')).toBeTruthy()
})
