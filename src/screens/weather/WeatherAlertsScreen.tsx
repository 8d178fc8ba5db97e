import {FlatList, StyleSheet, View} from 'react-native'

import {column} from '@/components/Layout/column'
import {usePageStyle} from '@/components/Layout/Page'
import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {useFetch} from '@/components/ServerData/useFetch'
import {Text} from '@/components/Text/Text'
import {openWeatherAlert} from '@/components/WeatherAlert/openWeatherAlert'
import {Icon} from '@/icons/Icon'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {formatDate} from '@/platform/dates/dates'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchCurrentWeatherAlerts} from '@/state/weatherAlerts/actions'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {Fact} from './Fact'
import {WeatherAlertCard} from './WeatherAlertCard'

/** The weather alerts in the area of the live map. */
export const WeatherAlertsScreen: NavigationComponent = () => {
  const theme = useTheme()
  const listStyle = usePageStyle(styles.list)
  const unavailable = useGlobalNavigationProps('WeatherAlertsScreen', 'unavailable')
  const {data: alerts, bounds} = useSelector(({weatherAlerts}: RootState) => weatherAlerts)
  // The map below fetches them too, but does not report a failure.
  const fetch = useFetch(fetchCurrentWeatherAlerts, alerts || !bounds ? null : [bounds])
  if (!alerts && !unavailable) return <AwaitedView name="the weather alerts" fetch={fetch} />
  return (
    <FlatList
      data={alerts?.toReversed()}
      keyExtractor={({_id}) => _id}
      windowSize={5}
      contentContainerStyle={listStyle}
      ListEmptyComponent={<NoAlerts isTooFar={unavailable} />}
      renderItem={({item: alert}) => (
        <WeatherAlertCard
          alert={alert}
          disabled={unavailable}
          onPress={() => openWeatherAlert(alert)}
        >
          <View style={styles.facts}>
            <Fact label="Effective">
              {alert.effectiveDate && formatDate(alert.effectiveDate, 'briefDateAndTime')}
            </Fact>
            <Fact label="Expires">
              {alert.expireDate && formatDate(alert.expireDate, 'briefDateAndTime')}
            </Fact>
          </View>
          <Text style={{color: theme['text/interactive']}}>More Details</Text>
        </WeatherAlertCard>
      )}
    />
  )
}
WeatherAlertsScreen.navigationOptions = {topBar: {title: {text: 'NWS Alerts'}}}

function NoAlerts({isTooFar = false}) {
  const theme = useTheme()
  return (
    <View style={styles.empty}>
      <Icon name="weather" size={90} color={theme['nws-logo']} />
      <Text role="heading" style={styles.title}>
        {isTooFar ? 'NWS Alerts Unavailable' : 'No Active NWS Alerts'}
      </Text>
      <Text style={styles.explanation}>
        {isTooFar
          ? 'To check for weather alerts, please zoom into a specific area on the map.'
          : 'Severe weather alerts will be displayed here as soon as they are issued.'}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  list: {...column, flexGrow: 1, padding: 15, gap: 15},
  facts: {gap: 5, marginVertical: 10},
  empty: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 15},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 22, textAlign: 'center'},
  explanation: {fontSize: 16, lineHeight: 22, textAlign: 'center'},
})
