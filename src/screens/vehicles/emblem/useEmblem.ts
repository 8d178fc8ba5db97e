import {type SharedValue, useSharedValue} from 'react-native-reanimated'
import {useStore} from 'react-redux'

import {type HsvColor, hexToHsv, hsvToHex} from '@/components/HsvPicker/hsvColor'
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
  const store = useStore<RootState>()
  const theme = useTheme()
  const readStored = () => getVehicleByVehicleId(store.getState(), {vehicleId})?.avatar
  const stored = readStored()
  const background = useSharedValue(hexToHsv(stored?.backgroundColor ?? theme['generic/grey']))
  const foreground = useSharedValue(hexToHsv(stored?.foregroundColor ?? theme['generic/white']))
  const colors: EmblemColors = {background, foreground}

  const toRequest = () =>
    updateVehicleAvatar({
      vehicleId,
      templateUrl: readStored()?.templateUrl ?? '',
      foregroundColor: hsvToHex(foreground.get()),
      backgroundColor: hsvToHex(background.get()),
    })
  return {colors, toRequest}
}
