/*
 * Lays out the top row of a card: picture, name with the model below it, and the menu button. The
 * row's height and margins come from the shared card context, so they agree with the measurements
 * used elsewhere for the cards.
 */
import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {MAP_AVATAR_SIZE} from '@/components/VehicleImage/mapAvatarSize'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import {formatModelBesideName} from '@/state/vehicles/formatModel'

import {useVehicleSwitcherCardsContext} from '../VehicleSwitcherCardsContext'
import {CardMenu} from './CardMenu'

/**
 * VehicleCard spreads its selected vehicle into these props. Year, make and model may each be
 * missing.
 */
interface IdentityRowProps {
  vehicleId: string
  displayName: string
  year?: number
  make?: string
  model?: string
}

/** The vehicle's picture and name, with the menu for further actions. */
export function IdentityRow({vehicleId, displayName, year, make, model}: IdentityRowProps) {
  const {cardInfoRowHeight, cardInfoRowMarginBottom, cardInfoRowMarginTop} =
    useVehicleSwitcherCardsContext()
  // Gets the name as well as the model data, since the result stands beside the name. When it is
  // empty, the second line is left out and the name is centred alone.
  const kind = formatModelBesideName({displayName, make, model, year})
  return (
    <View
      style={[
        styles.row,
        {
          height: cardInfoRowHeight,
          marginTop: cardInfoRowMarginTop,
          marginBottom: cardInfoRowMarginBottom,
        },
      ]}
    >
      <VehicleAvatarImage vehicleId={vehicleId} size={MAP_AVATAR_SIZE} style={styles.avatar} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {displayName}
        </Text>
        {kind && (
          <Text numberOfLines={1} style={styles.kind}>
            {kind}
          </Text>
        )}
      </View>
      <CardMenu vehicleId={vehicleId} displayName={displayName} />
    </View>
  )
}

/**
 * Picture and names take no presses and the row itself takes none either, so a press there falls
 * through to the button that VehicleCard draws beneath. Only the menu catches its own. The names
 * fill the free width, which keeps the menu at the right and cuts long names to one line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 20,
    paddingRight: 15,
    pointerEvents: 'box-none',
  },
  avatar: {marginRight: 10, pointerEvents: 'none'},
  names: {flex: 1, pointerEvents: 'none'},
  name: {marginRight: 5, fontFamily: 'HelveticaNowText-Bold', fontSize: 18},
  kind: {marginTop: -2, fontSize: 12},
})
