import {StyleSheet} from 'react-native'

import {RoundedContainerWithShadowView} from '@/components/Layout/RoundedContainerWithShadowView'
import {RectButton, type RectButtonProps} from '@/components/Pressable/RectButton'

import {VEHICLES_MAP_BUTTON_WIDTH} from '../map/sizes'

interface MapButtonProps extends RectButtonProps {
  /** The button has no visible text. */
  'aria-label': string
}

/** A square button that floats over the map. */
export const MapButton = ({style, ...props}: MapButtonProps) => (
  <RoundedContainerWithShadowView>
    <RectButton {...props} style={[styles.square, style]} />
  </RoundedContainerWithShadowView>
)

const styles = StyleSheet.create({
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: VEHICLES_MAP_BUTTON_WIDTH,
    height: VEHICLES_MAP_BUTTON_WIDTH,
    borderRadius: 10,
  },
})
