/*
 * Chooses the buttons over the map by the kind of sheet that leads. The phone's location is
 * offered over the cards only, the button for the full map over the trips only, and the follow
 * buttons in both cases. ControlsOverSheets carries them along with the height of the sheets.
 */
import {StyleSheet} from 'react-native'

import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useLaterParts} from '../later/useLaterParts'
import {VEHICLES_MAP_BUTTON_PADDING} from '../map/sizes'
import {useLeadingKind} from '../sheets/leadingSheet'
import {ControlsOverSheets} from './ControlsOverSheets'
import {WithVehiclePosition} from './FadingView'
import {FollowButtons} from './FollowButtons'
import {PhoneLocationButton} from './PhoneLocationButton'
import {useAreButtonsInRow} from './useAreButtonsInRow'

/** The buttons that move the camera, and the one that lowers the trips sheet. */
export function CameraButtons() {
  const {columnWidth} = useVehicleSwitcherCardsContext()
  const isOneColumn = useAvailableLayoutColumns() === 1
  const areInRow = useAreButtonsInRow()
  const kind = useLeadingKind()
  // False for other sheets, which renders nothing in either place below. With one column the
  // button joins the others at the right edge. Otherwise it stands alone, to the right of the
  // column whose width is columnWidth.
  const fullMapButton = kind === 'trips' && <LaterFullMapButton />
  return (
    <>
      <ControlsOverSheets style={[styles.buttons, areInRow && styles.row]}>
        {kind === 'cards' && (
          <WithVehiclePosition>
            <PhoneLocationButton />
          </WithVehiclePosition>
        )}
        <FollowButtons areCardsOnTop={kind === 'cards'} areInRow={areInRow} />
        {isOneColumn && fullMapButton}
      </ControlsOverSheets>
      {!isOneColumn && (
        <ControlsOverSheets style={{left: columnWidth + VEHICLES_MAP_BUTTON_PADDING}}>
          {fullMapButton}
        </ControlsOverSheets>
      )}
    </>
  )
}

/**
 * A component of its own, so that the hook for the later parts runs only while the trips lead.
 * Until the parts are there, nothing is rendered.
 */
function LaterFullMapButton() {
  const {parts} = useLaterParts()
  return parts && <parts.FullMapButton />
}

const styles = StyleSheet.create({
  buttons: {
    right: VEHICLES_MAP_BUTTON_PADDING,
    alignItems: 'flex-end',
    gap: VEHICLES_MAP_BUTTON_PADDING,
  },
  // The first button is the outermost one, so that hints about the others do not cover it.
  row: {flexDirection: 'row-reverse'},
})
