import {type ReactNode, useState} from 'react'
import {type ScrollViewInstance, StyleSheet, View} from 'react-native'
import Animated from 'react-native-reanimated'

import {RectButton} from '@/components/Pressable/RectButton'
import {SheetScrollArea} from '@/components/Sheet/SheetScrollArea'
import {ItemSeparator} from '@/components/TableView/ItemSeparator'
import {Text} from '@/components/Text/Text'
import {formatDate} from '@/platform/dates/dates'
import {isIOS} from '@/platform/device/operatingSystem'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {Fact} from '../Fact'
import {SourceLink} from './SourceLink'
import type {ShownAlert} from './WeatherAlertView'

interface WeatherAlertDetailsProps {
  alert: ShownAlert
  isExpandedAtFirst: boolean
  children?: ReactNode
}

export function WeatherAlertDetails({
  alert,
  children,
  isExpandedAtFirst,
}: WeatherAlertDetailsProps) {
  const theme = useTheme()
  const [isExpanded, setIsExpanded] = useState(isExpandedAtFirst)
  return (
    <>
      <Text role="heading" style={styles.event}>
        {alert.event}
      </Text>
      {alert.center && (
        <View style={styles.conditions}>
          <CurrentConditionsLink center={alert.center} />
        </View>
      )}
      <SheetScrollArea<ScrollViewInstance>>
        {scrollProps => (
          <Animated.ScrollView {...scrollProps} contentContainerStyle={styles.content}>
            <View style={[styles.card, {backgroundColor: theme['surface/card']}]}>
              <View style={styles.facts}>
                <Fact label="Effective">
                  {alert.effectiveDate && formatDate(alert.effectiveDate, 'briefDateAndTime')}
                </Fact>
                <Fact label="Expires">
                  {alert.expireDate && formatDate(alert.expireDate, 'briefDateAndTime')}
                </Fact>
                <Fact label="Severity">{alert.severity}</Fact>
                {isExpanded && <Rest alert={alert} />}
              </View>
              <RectButton
                aria-expanded={isExpanded}
                onPress={() => setIsExpanded(!isExpanded)}
                style={styles.toggle}
              >
                <Text style={{color: theme['text/interactive']}}>
                  {isExpanded ? 'Collapse details' : 'Expand details'}
                </Text>
              </RectButton>
            </View>
            {children}
          </Animated.ScrollView>
        )}
      </SheetScrollArea>
    </>
  )
}

const Rest = ({alert: {certainty, description, urgency}}: {alert: ShownAlert}) => (
  <>
    <Fact label="Certainty">{certainty}</Fact>
    <Fact label="Urgency">{urgency}</Fact>
    <Text style={styles.description}>{description}</Text>
    <ItemSeparator />
    <View style={styles.source}>
      <Text style={styles.heading}>Issued By</Text>
      <Text>National Weather Service</Text>
      <SourceLink inApp url="https://www.weather.gov">
        View Alert Source
      </SourceLink>
    </View>
    <ItemSeparator />
  </>
)

function CurrentConditionsLink({center}: {center: NonNullable<WeatherAlertRecord['center']>}) {
  const [longitude, latitude] = center.coordinates
  return isIOS() ? (
    <SourceLink url={`weather:///?lat=${latitude}&lng=${longitude}`}>
      Current conditions on Weather App
    </SourceLink>
  ) : (
    <SourceLink url={`https://weather.com/weather/today/l/${latitude},${longitude}`}>
      Current conditions on weather.com
    </SourceLink>
  )
}

const styles = StyleSheet.create({
  event: {marginTop: 12, marginHorizontal: 20, fontSize: 20, textAlign: 'center'},
  conditions: {alignItems: 'center', marginTop: 5, marginBottom: 10},
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 700,
    paddingTop: 10,
    paddingHorizontal: 40,
    paddingBottom: isIOS() ? 50 : 20,
  },
  card: {marginBottom: 10, borderRadius: 10, overflow: 'hidden'},
  facts: {gap: 5, paddingTop: 20, paddingHorizontal: 20},
  description: {marginTop: 5, marginBottom: 15, lineHeight: 20},
  heading: {fontFamily: fonts.helveticaNowBold},
  source: {alignItems: 'flex-start', gap: 5, marginVertical: 5},
  toggle: {alignItems: 'center', paddingVertical: 20},
})
