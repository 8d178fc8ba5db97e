/*
 * Lays out the offered colours in two centred rows, with the hex button at the end of the second.
 * The swatches and the button share the same colour and control handles, so they all pick by the
 * same path.
 */
import {StyleSheet, View, type ViewProps} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import {HexButton} from './HexButton'
import {type HsvColor, hexToHsv} from './hsvColor'
import {type OfferedColor, offeredColors} from './offeredColors'
import type {PickerHandles} from './pickerHandles'
import {Swatch} from './Swatch'
import {useColorPickerWidth} from './useColorPickerWidth'

interface SwatchesProps extends ViewProps, PickerHandles {
  picked: SharedValue<HsvColor>
  swatches?: readonly OfferedColor[]
}

/** Common colours, and a button for any other. */
export function Swatches({
  hueSliderRef,
  picked,
  shadePadRef,
  swatches = offeredColors,
  ...props
}: SwatchesProps) {
  const width = useColorPickerWidth()
  // Five places fill a row: a seventh of the width plus a margin of a thirty-fifth on both sides
  // is a fifth. At a width of 350, that is 50 + 2 * 10 = 70.
  const size = width / 7
  const margin = width / 35
  const picker = {picked, hueSliderRef, shadePadRef}
  // The button for other colours takes a place in the second row.
  const firstRow = Math.ceil((swatches.length + 1) / 2)
  // The nine default colours give (9 + 1) / 2 = 5 swatches in the first row, and four and the
  // button in the second. Names serve as keys, so they must differ within a list.
  const drawSwatch = ({name, color}: OfferedColor) => (
    <Swatch
      key={name}
      {...picker}
      name={name}
      color={hexToHsv(color)}
      style={{width: size, height: size, marginHorizontal: margin}}
    />
  )
  return (
    <View {...props}>
      <View style={styles.row}>{swatches.slice(0, firstRow).map(drawSwatch)}</View>
      <View style={[styles.row, {marginTop: margin}]}>
        {swatches.slice(firstRow).map(drawSwatch)}
        <HexButton {...picker} size={size} style={{marginHorizontal: margin}} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', justifyContent: 'center'}})
