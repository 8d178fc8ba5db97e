import {type SharedValue, useDerivedValue, useSharedValue} from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import {type HsvColor, hexToHsv, hsvToHex} from '@/components/HsvPicker/hsvColor'
import {useSharedState} from '@/components/Motion/useSharedState'
import type {RootState} from '@/state/rootReducer'
import {updateVehicleAvatar} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

export interface EmblemColors {
  background: SharedValue<HsvColor>
  foreground: SharedValue<HsvColor>
}

/** The colours of a vehicle's emblem for the colour pickers, and the request that saves them. */
export function useEmblem(vehicleId: string) {
  const theme = useTheme()
  const stored = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.avatar,
  )
  const storedBackground = hexToHsv(stored?.backgroundColor ?? theme['generic/grey'])
  const storedForeground = hexToHsv(stored?.foregroundColor ?? theme['generic/white'])
  const background = useSharedValue(storedBackground)
  const foreground = useSharedValue(storedForeground)
  const colors: EmblemColors = {background, foreground}

  // The same colour can have other HSV values.
  const storedColors = hsvToHex(storedBackground) + hsvToHex(storedForeground)
  const isChanged = useDerivedValue(
    () => hsvToHex(background.get()) + hsvToHex(foreground.get()) !== storedColors,
  )

  const toRequest = () =>
    updateVehicleAvatar({
      vehicleId,
      templateUrl: stored?.templateUrl ?? '',
      foregroundColor: hsvToHex(foreground.get()),
      backgroundColor: hsvToHex(background.get()),
    })
  return {colors, toRequest, isChanged: useSharedState(isChanged)}
}
