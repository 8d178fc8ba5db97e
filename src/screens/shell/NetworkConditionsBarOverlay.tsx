import {BlurView} from 'expo-blur'
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {withTrackScreenViewOnMount} from '@/navigation/wrappers/withTrackScreenViewOnMount'
import {isIOS} from '@/platform/device/operatingSystem'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

/** Lies at the bottom of the screen while the service cannot be reached. */
function NetworkConditionsBar() {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  const text = (
    <Text
      aria-live="polite"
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
