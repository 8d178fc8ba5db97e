/*
 * Shows a pill over the sheets as long as the map shows the phone's location and a vehicle is
 * selected. A press reads the phone's last known position and opens an overlay with it and the
 * vehicle's id. The overlay gets the vehicle by id only, so the coordinates passed along are those
 * of the start.
 */
import {StyleSheet} from 'react-native'

import {useSharedState} from '@/components/Motion/useSharedState'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {location} from '@/platform/location/location'
import {Logger} from '@/platform/logger/Logger'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {VEHICLES_MAP_BUTTON_PADDING, VEHICLES_MAP_BUTTON_WIDTH} from '../map/sizes'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useMapVehicleId} from '../selection'
import {ControlsOverSheets} from './ControlsOverSheets'
import {WithVehiclePosition} from './FadingView'
import {useAreButtonsInRow} from './useAreButtonsInRow'

/** Opens directions from the phone to the vehicle, while the map shows both. */
export function DirectionsButton() {
  const theme = useTheme()
  const vehicleId = useMapVehicleId()
  // The map keeps this as a shared value for animations. Here it has to be React state, because it
  // decides whether the button is rendered at all.
  const isPhoneShown = useSharedState(useVehiclesMapViewContext().animatedShowDeviceLocation)
  const areButtonsInRow = useAreButtonsInRow()
  const color = theme['text/link']
  // Has to stay below the hooks, which must run in the same order in each render.
  if (!isPhoneShown || !vehicleId) return null
  return (
    <ControlsOverSheets style={[styles.row, areButtonsInRow && styles.aboveButtons]}>
      <WithVehiclePosition>
        <RectButton
          onPress={() => showDirections(vehicleId).catch(Logger.error)}
          style={[
            styles.pill,
            {borderColor: color, backgroundColor: theme['surface/segmented-controller']},
          ]}
        >
          <Text style={[styles.text, {color}]}>Directions to Vehicle</Text>
        </RectButton>
      </WithVehiclePosition>
    </ControlsOverSheets>
  )
}

async function showDirections(vehicleId: string) {
  // Read on each press, so the start is where the phone was last seen, even if the button has been
  // visible for long. Without a known position the press has no effect.
  const position = await location.readLastKnownPosition()
  if (!position) return
  ThrottleNavigation.showOverlay(
    screen('VehicleAddressBottomCardSheetOverlay', {
      vehicleId,
      sourceLatitude: position.latitude,
      sourceLongitude: position.longitude,
    }),
  )
}

/**
 * The row spans the whole width to centre the pill, and the map stays usable beside it because
 * ControlsOverSheets lets touches through. When the camera buttons lie in a row, the padding lifts
 * the pill by one button and one gap, so that it does not cover them.
 */
const styles = StyleSheet.create({
  row: {left: 0, right: 0, alignItems: 'center'},
  aboveButtons: {paddingBottom: VEHICLES_MAP_BUTTON_WIDTH + VEHICLES_MAP_BUTTON_PADDING},
  pill: {
    borderWidth: 1,
    borderRadius: 20,
    paddingVertical: 5,
    paddingHorizontal: 10,
    boxShadow: '0 1px 3px #00000033',
  },
  text: {fontFamily: fonts.helveticaNowBold, lineHeight: 20},
})
