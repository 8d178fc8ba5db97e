import {render} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {rootReducer} from '@/state/rootReducer'

jest.mock('react-native-maps', () => () => 'a native map')

test('a phone without a key for maps opens none, says what is missing, and keeps nobody waiting', () => {
  const {PlatformMap} = jest.requireActual('../PlatformMap.tsx')
  const onMapReady = jest.fn()
  const {container} = render(
    <Provider store={createStore(rootReducer)}>
      <PlatformMap customMapStyle={[]} onMapReady={onMapReady} />
    </Provider>,
  )
  expect(container.textContent).toBe('No map: this build has no GOOGLE_API_KEY_ANDROID.')
  expect(onMapReady).toHaveBeenCalled()
})
