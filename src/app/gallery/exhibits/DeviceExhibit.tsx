import {StyleSheet, View} from 'react-native'
import Svg from 'react-native-svg'

import {DEVICE_HEIGHT, DEVICE_WIDTH, DeviceBack, DeviceFront} from '@/images/Device'
import * as pictures from '@/screens/liveMap/onboarding/steps/pictures'
import {useTheme} from '@/themes/useTheme'

export function DeviceExhibit() {
  const theme = useTheme()
  return (
    <View style={styles.row}>
      {[
        <DeviceFront key="off" />,
        <DeviceFront key="on" light={theme['generic/green']} />,
        <DeviceBack key="back" />,
        <DeviceBack key="last" markedDigits={6} />,
        <DeviceBack key="all" markedDigits={15} />,
      ].map(device => (
        <Svg
          key={device.key}
          width={DEVICE_WIDTH}
          height={DEVICE_HEIGHT}
          viewBox={`0 0 ${DEVICE_WIDTH} ${DEVICE_HEIGHT}`}
        >
          {device}
        </Svg>
      ))}
      {Object.entries(pictures).map(([name, Picture]) => (
        <View key={name} style={styles.picture}>
          <Picture />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 12},
  picture: {width: 234, height: 180},
})
