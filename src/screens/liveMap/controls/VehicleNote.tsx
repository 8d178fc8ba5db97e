import {useContext} from 'react'
import {StyleSheet, View} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

import {type AwaitedData, AwaitedVehicleContext, useIsLate} from '../awaited'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {VEHICLES_MAP_BUTTON_PADDING, VEHICLES_MAP_BUTTON_WIDTH} from '../map/sizes'
import {useTopOfControls} from './useTopOfControls'

/** Explains which data of the vehicle is missing, between the controls of the map. */
export function VehicleNote() {
  const awaited = useContext(AwaitedVehicleContext)
  return awaited && <Note awaited={awaited} />
}

function Note({awaited}: {awaited: AwaitedData}) {
  const theme = useTheme()
  const top = useTopOfControls()
  const {columnWidth} = useVehicleSwitcherCardsContext()
  const {name, fetch} = awaited
  if (!useIsLate(awaited)) return null
  const hasFailed = fetch !== undefined && fetch.status !== 'loading'
  return (
    <View style={[styles.place, {top, left: columnWidth + BESIDE_BUTTONS}]}>
      <View
        role={hasFailed ? 'alert' : undefined}
        style={[styles.note, {backgroundColor: theme['surface/card-map']}]}
      >
        {hasFailed ? (
          <TextButton onPress={fetch.retry} style={styles.text}>
            {`${name.charAt(0).toUpperCase() + name.slice(1)} could not be loaded. Try again`}
          </TextButton>
        ) : (
          <Text style={styles.text}>Loading {name}</Text>
        )}
      </View>
    </View>
  )
}

const BESIDE_BUTTONS = 2 * VEHICLES_MAP_BUTTON_PADDING + VEHICLES_MAP_BUTTON_WIDTH

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: BESIDE_BUTTONS,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  note: {padding: 10, borderRadius: 10},
  text: {textAlign: 'center'},
})
