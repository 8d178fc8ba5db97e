import {useState} from 'react'
import {View} from 'react-native'
import {useSharedValue, withTiming} from 'react-native-reanimated'

import {AddressBulletPointView} from '@/components/Address/AddressBulletPointView'
import {FollowButton} from '@/components/FollowButton/FollowButton'
import {NotificationIcon} from '@/components/NotificationIcon/NotificationIcon'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Triangle} from '@/components/Triangle/Triangle'
import {ToggleableViewMoreChevronSvg} from '@/screens/liveMap/ToggleableViewMoreChevronSvg'
import {useTheme} from '@/themes/useTheme'

const alerts = [
  ['GEO_FENCE', 'TIME_FENCE', 'MAX_SPEED', 'HARD_ACCELERATION', 'HARD_BRAKING', 'MILES_DRIVEN'],
  ['IDLE_TIME', 'LOW_FUEL', 'BATTERY_LOW', 'TRIP_START', 'TRIP_END', 'INCIDENT'],
  ['MIL', 'WEATHER_ALERT_VEHICLE', 'SOMETHING_ELSE'],
]
const row = {flexDirection: 'row', alignItems: 'center', gap: 12} as const

export function MarkExhibit() {
  const theme = useTheme()
  const folding = useSharedValue(0)
  const [isFirstFollowed, setIsFirstFollowed] = useState(true)
  const turn = () => folding.set(withTiming(folding.get() < 0.5 ? 1 : 0))
  return (
    <View style={{gap: 12}}>
      {alerts.map((types, index) => (
        <View key={index} style={row}>
          {types.map(type => (
            <NotificationIcon key={type} type={type} />
          ))}
        </View>
      ))}
      <View style={row}>
        <AddressBulletPointView color={theme['generic/green']} />
        <AddressBulletPointView hollow color={theme['generic/green']} />
        <AddressBulletPointView size={10} color={theme['generic/red']} />
        <Triangle color={theme['text/body']} />
        <Triangle width={8} height={8} color={theme['text/body']} />
        <BorderlessButton aria-label="Unfold" onPress={turn}>
          <ToggleableViewMoreChevronSvg animatedState={folding} />
        </BorderlessButton>
        {[isFirstFollowed, !isFirstFollowed].map((isFollowed, index) => (
          <FollowButton
            key={index}
            label="Follow"
            icon={index ? 'cars' : 'car'}
            isFollowed={isFollowed}
            onPress={() => setIsFirstFollowed(!isFirstFollowed)}
          />
        ))}
      </View>
    </View>
  )
}
