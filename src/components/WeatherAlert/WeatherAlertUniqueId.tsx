import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'
import {useTheme} from '@/themes/useTheme'

interface WeatherAlertUniqueIdProps {
  uniqueId: NonNullable<WeatherAlertRecord['uniqueId']>
  fontSize: number
  /** The text colour by default. */
  color?: string
}

/** The station that issued a weather alert, and the alert's number there. */
export function WeatherAlertUniqueId({
  color,
  fontSize,
  uniqueId: {id, state, station},
}: WeatherAlertUniqueIdProps) {
  const theme = useTheme()
  return (
    <View style={styles.label}>
      <Text style={[{fontSize}, color !== undefined && {color}]}>
        {station}-{state}
      </Text>
      <View
        style={[
          styles.box,
          {
            backgroundColor: theme['surface/segmented-controller'],
            borderColor: theme['text/body'],
          },
        ]}
      >
        <Text style={{fontSize}}>{id}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  label: {alignItems: 'center', gap: 2},
  box: {padding: 2, borderWidth: 1, borderRadius: 5},
})
