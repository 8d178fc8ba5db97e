import {BlurView} from 'expo-blur'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Text} from '@/components/Text/Text'
import {withTrackScreenViewOnMount} from '@/navigation/wrappers/withTrackScreenViewOnMount'
import {isIOS} from '@/platform/device/operatingSystem'
import type {RootState} from '@/state/rootReducer'
import {setNoteHeight} from '@/state/safeArea/actions'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

/** Shown at the bottom of the screen while the service cannot be reached. Buttons there move up. */
function NetworkConditionsBar() {
  const theme = useTheme()
  const dispatch = useDispatch()
  const bottom = useSelector(({safeArea}: RootState) => safeArea.insets.bottom)
  useEffect(
    () => () => {
      dispatch(setNoteHeight(0))
    },
    [dispatch],
  )
  const text = (
    <Text
      aria-live="polite"
      onLayout={({nativeEvent}) => dispatch(setNoteHeight(nativeEvent.layout.height))}
      style={[styles.text, {color: theme['generic/white'], marginBottom: bottom}]}
    >
      Your network is unstable.
    </Text>
  )
  return isIOS() ? (
    <BlurView tint="dark" style={styles.bar}>
      {text}
    </BlurView>
  ) : (
    <View style={[styles.bar, {backgroundColor: `${theme['generic/black']}CC`}]}>{text}</View>
  )
}
NetworkConditionsBar.displayName = 'NetworkConditionsBarOverlay'
NetworkConditionsBar.navigationOptions = {
  layout: {componentBackgroundColor: 'transparent'},
  overlay: {interceptTouchOutside: false},
}

export const NetworkConditionsBarOverlay = withTrackScreenViewOnMount(NetworkConditionsBar)

const styles = StyleSheet.create({
  bar: {position: 'absolute', right: 0, bottom: 0, left: 0},
  text: {padding: 4, fontSize: 12, textAlign: 'center'},
})
