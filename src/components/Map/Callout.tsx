import {MapCallout} from 'react-native-maps'

import type {CalloutProps} from './map.types'

/** Opens above its marker when that is pressed. It draws no bubble of its own. */
export const Callout = ({children, onPress}: CalloutProps) => (
  <MapCallout tooltip onPress={onPress}>
    {children}
  </MapCallout>
)
