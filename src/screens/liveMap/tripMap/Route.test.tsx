import {render} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import type {PolylinesProps} from '@/components/Map/map.types'
import {setPreferredTripMapType} from '@/state/map/actions'
import {rootReducer} from '@/state/rootReducer'
import type {TripSegment} from '@/state/trips/trip'
import type {ThemeName} from '@/themes/themes'
import {ThemeNameContext} from '@/themes/useTheme'

import {Route} from './Route'

const mockDrawn: PolylinesProps[] = []
jest.mock('@/components/Map/Polylines', () => ({
  Polylines(props: PolylinesProps) {
    mockDrawn.push(props)
    return null
  },
}))

const segment = (color: string): TripSegment => ({key: color, color, paths: [[]]})
const speedLimits = [segment('#81b81a'), segment('#000000'), segment('#E92C3B')]

test.each<[ThemeName, 'standard' | 'satellite' | 'hybrid', edges: number]>([
  ['quorvel-light', 'standard', 0],
  ['quorvel-light', 'hybrid', 1],
  ['quorvel-light', 'satellite', 1],
  ['quorvel-dark', 'standard', 1],
])('on the %s %s map black stretches have %i edge', (theme, mapType, edges) => {
  mockDrawn.length = 0
  const store = createStore(rootReducer)
  store.dispatch(setPreferredTripMapType(mapType))
  render(
    <Provider store={store}>
      <ThemeNameContext value={theme}>
        <Route bounds={[]} speedLimits={speedLimits} />
      </ThemeNameContext>
    </Provider>,
  )
  const [route] = mockDrawn.filter(({strokeColor}) => strokeColor === '#000000')
  const below = mockDrawn.filter(
    ({strokeWidth, zIndex = 0}) => strokeWidth > route!.strokeWidth && zIndex < 0,
  )
  expect(below.map(({paths}) => paths)).toEqual(Array(edges).fill(route!.paths))
  expect(mockDrawn).toHaveLength(speedLimits.length + edges)
})
