import {StyleSheet, View} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'
import {useDispatch} from 'react-redux'

import {TextButton} from '@/components/Button/TextButton'
import {AnimatedFlatList} from '@/components/Motion/AnimatedFlatList'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {ServerData} from '@/components/ServerData/ServerData'
import {Switch} from '@/components/Switch/Switch'
import {VehicleIdentity} from '@/components/VehicleIdentity/VehicleIdentity'
import {Icon} from '@/icons/Icon'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'
import type {Vehicle} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

import {turnAllWeatherRules, useWeatherRule} from './weatherRules'

interface VehiclesPageProps {
  /** The notification rules of all vehicles. */
  rules: RootState['driveAlerts']['data']
  fetch: Fetch
  onBackPress: () => void
}

/** Switches for each vehicle whether the user is notified of severe weather. */
export function VehiclesPage({rules, fetch, onBackPress}: VehiclesPageProps) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const vehicles = useSelector(getSortedVehiclesList)
  const isAnyOff = vehicles.some(({id}) => rules?.[id] && !rules[id].weather?.enabled)
  const turnAll = () => {
    const vehicleIds = vehicles.map(({id}) => id)
    dispatch(turnAllWeatherRules(vehicleIds, isAnyOff))
  }
  const {lineStyle, onScroll} = useLineOnScroll()
  return (
    <>
      <View style={styles.bar}>
        <BorderlessButton aria-label="Back" onPress={onBackPress} style={styles.back}>
          <Icon name="back" color={theme['text/body']} />
        </BorderlessButton>
        {rules && (
          <TextButton onPress={turnAll} style={{color: theme['text/body']}}>
            {isAnyOff ? 'Enable All' : 'Disable All'}
          </TextButton>
        )}
      </View>
      <Animated.View style={[styles.line, {backgroundColor: theme['border/primary']}, lineStyle]} />
      <ServerData name="the settings" fetch={fetch} data={rules}>
        {() => (
          <AnimatedFlatList
            data={vehicles}
            keyExtractor={({id}) => id}
            windowSize={5}
            onScroll={onScroll}
            scrollIndicatorInsets={{bottom: 15}}
            renderItem={({index, item: vehicle}) => (
              <VehicleRow vehicle={vehicle} isLast={index === vehicles.length - 1} />
            )}
          />
        )}
      </ServerData>
    </>
  )
}

/** Shows a line above the list once it is scrolled. */
function useLineOnScroll() {
  const offset = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({contentOffset}) => {
    offset.set(contentOffset.y)
  })
  const lineStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, 10], [0, 1], Extrapolation.CLAMP),
  }))
  return {lineStyle, onScroll}
}

interface VehicleRowProps {
  vehicle: Vehicle
  isLast: boolean
}

function VehicleRow({isLast, vehicle}: VehicleRowProps) {
  const theme = useTheme()
  const {displayName, id} = vehicle
  const {isKnown, isOn, turn} = useWeatherRule(id)
  return (
    <View
      style={[
        styles.row,
        !isLast && {borderBottomWidth: 1, borderBottomColor: theme['border/primary']},
      ]}
    >
      <VehicleIdentity vehicle={vehicle} />
      {isKnown && <Switch accessibilityLabel={displayName} value={isOn} onValueChange={turn} />}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 10,
    paddingRight: 15,
  },
  back: {width: 50, height: 50, alignItems: 'center', justifyContent: 'center'},
  line: {height: 1},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 15,
    paddingVertical: 10,
  },
})
