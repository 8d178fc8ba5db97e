import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {FollowButton} from '@/components/FollowButton/FollowButton'
import {RoundedContainerWithShadowView} from '@/components/Layout/RoundedContainerWithShadowView'

import {detailsSheet} from './sheetOfDetails'

interface FollowAlertButtonProps {
  isFollowed: boolean
  onPress: () => void
}

/** Moves the camera back to the alert. The button moves up with the sheet, but not to the top. */
export function FollowAlertButton(props: FollowAlertButtonProps) {
  const {animatedSnapPosition, snapPoints} = detailsSheet.useSheet()
  const lifted = useAnimatedStyle(() => {
    const [lowest = 0, middle = 0] = snapPoints.get()
    const height = Math.max(lowest, Math.min(middle, animatedSnapPosition.get()))
    return {transform: [{translateY: -height}]}
  })
  return (
    <Animated.View style={[styles.place, lifted]}>
      <RoundedContainerWithShadowView>
        <FollowButton {...props} icon="weather" label="Follow the alert" />
      </RoundedContainerWithShadowView>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: {position: 'absolute', right: 16, bottom: 16, pointerEvents: 'box-none'},
})
