import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {RoundedContainerWithShadowView} from '@/components/Layout/RoundedContainerWithShadowView'
import {MapBoundButton} from '@/components/MapBoundButton/MapBoundButton'

import {detailsSheet} from './sheetOfDetails'

interface BoundButtonProps {
  isBounded: boolean
  onPress: () => void
}

/** Brings the camera back to the alert. It rides on the sheet with the details, but not up to the top. */
export function BoundButton(props: BoundButtonProps) {
  const {animatedSnapPosition, snapPoints} = detailsSheet.useSheet()
  const lifted = useAnimatedStyle(() => {
    const [lowest = 0, middle = 0] = snapPoints.get()
    const height = Math.max(lowest, Math.min(middle, animatedSnapPosition.get()))
    return {transform: [{translateY: -height}]}
  })
  return (
    <Animated.View style={[styles.place, lifted]}>
      <RoundedContainerWithShadowView>
        <MapBoundButton {...props} icon="weather" label="Follow the alert" />
      </RoundedContainerWithShadowView>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: {position: 'absolute', right: 16, bottom: 16, pointerEvents: 'box-none'},
})
