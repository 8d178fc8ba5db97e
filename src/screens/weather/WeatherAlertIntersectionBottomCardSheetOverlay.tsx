import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {Text} from '@/components/Text/Text'
import {openWeatherAlert} from '@/components/WeatherAlert/openWeatherAlert'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {WeatherAlertCard} from './WeatherAlertCard'

const NAME = 'WeatherAlertIntersectionBottomCardSheetOverlay'

/** Lets the user choose between several weather alerts at the place that he has pressed. */
export const WeatherAlertIntersectionBottomCardSheetOverlay: NavigationComponent = () => {
  const theme = useTheme()
  const intersections = useGlobalNavigationProps(NAME, 'intersections')
  const sheet = useRef<BottomCardSheetHandle>(null)
  return (
    <BottomCardSheetOverlay
      ref={sheet}
      name="Overlapping NWS Alerts"
      height={460}
      style={{backgroundColor: theme['background/screen']}}
    >
      <Text role="heading" style={styles.title}>
        Overlapping NWS Alerts
      </Text>
      <Text style={styles.explanation}>Select a weather alert to view more details.</Text>
      <View style={styles.cards}>
        {intersections.map(alert => (
          <WeatherAlertCard
            key={alert._id}
            alert={alert}
            onPress={() => sheet.current?.dismiss(() => openWeatherAlert(alert))}
          />
        ))}
      </View>
    </BottomCardSheetOverlay>
  )
}
WeatherAlertIntersectionBottomCardSheetOverlay.navigationOptions =
  BottomCardSheetOverlay.navigationOptions

const styles = StyleSheet.create({
  title: {
    marginTop: 30,
    marginBottom: 5,
    fontFamily: fonts.helveticaNowBold,
    fontSize: 18,
    textAlign: 'center',
  },
  explanation: {paddingHorizontal: 15, textAlign: 'center'},
  cards: {padding: 15, gap: 15},
})
