import {type PickedColor, usePickedColor} from '@/components/ColorPicker/usePickedColor'
import {confirmedSlice} from '@/state/requests/pendingChanges'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {updateVehicleAvatar} from '@/state/vehicles/actions'
import {findVehicle} from '@/state/vehicles/vehicleTable'
import {useTheme} from '@/themes/useTheme'

export interface EmblemColors {
  background: PickedColor
  foreground: PickedColor
}

/** The colours of a vehicle's emblem for the colour pickers, and the request that saves them. */
export function useEmblem(vehicleId: string) {
  const theme = useTheme()
  // If the service refuses new colours, the pickers keep them.
  const stored = useSelector(
    ({vehicles}: RootState) => findVehicle(confirmedSlice(vehicles).data, vehicleId)?.avatar,
  )
  // The service has all colours in lower case.
  const grey = theme['generic/grey'].toLowerCase()
  const white = theme['generic/white'].toLowerCase()
  const colors: EmblemColors = {
    background: usePickedColor(stored?.backgroundColor ?? grey, 'background'),
    foreground: usePickedColor(stored?.foregroundColor ?? white, 'foreground'),
  }
  const toRequest = () =>
    updateVehicleAvatar({
      vehicleId,
      templateUrl: stored?.templateUrl,
      foregroundColor: colors.foreground.readHex(),
      backgroundColor: colors.background.readHex(),
    })
  return {colors, toRequest}
}
