import {StyleSheet, View, type ViewProps} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import {HsvPickerHexSwatchButton} from './HsvPickerHexSwatchButton'
import {HsvPickerHsvSwatchButtonView} from './HsvPickerHsvSwatchButtonView'
import {type HsvColor, hexToHsv} from './hsvColor'
import type {PickerHandles} from './pickerHandles'
import {useHsvPickerWidth} from './useHsvPickerWidth'

export interface Swatch {
  name: string
  /** "#rrggbb" */
  color: string
}

const defaultSwatches: readonly Swatch[] = [
  {name: 'Black', color: '#000000'},
  {name: 'White', color: '#ffffff'},
  {name: 'Red', color: '#CF0A2C'},
  {name: 'Green', color: '#81B81A'},
  {name: 'Blue', color: '#1F69F2'},
  {name: 'Purple', color: '#805A96'},
  {name: 'Orange', color: '#FF951F'},
  {name: 'Yellow', color: '#F2CB05'},
  {name: 'Pink', color: '#F26CAA'},
]

interface HsvPickerSwatchesViewProps extends ViewProps, PickerHandles {
  animatedSelectedHsvObject: SharedValue<HsvColor>
  swatches?: readonly Swatch[]
}

/** Common colours, and a button for any other. */
export function HsvPickerSwatchesView({
  animatedSelectedHsvObject,
  hueSliderRef,
  svPickerRef,
  swatches = defaultSwatches,
  ...props
}: HsvPickerSwatchesViewProps) {
  const width = useHsvPickerWidth()
  const size = width / 7
  const margin = width / 35
  const picker = {animatedSelectedHsvObject, hueSliderRef, svPickerRef}
  // The button for other colours takes a place in the second row.
  const firstRow = Math.ceil((swatches.length + 1) / 2)
  const drawSwatch = ({name, color}: Swatch) => (
    <HsvPickerHsvSwatchButtonView
      key={name}
      {...picker}
      hsvObject={hexToHsv(color)}
      accessibilityLabel={name}
      style={{width: size, height: size, marginHorizontal: margin}}
    />
  )
  return (
    <View {...props}>
      <View style={styles.row}>{swatches.slice(0, firstRow).map(drawSwatch)}</View>
      <View style={[styles.row, {marginTop: margin}]}>
        {swatches.slice(firstRow).map(drawSwatch)}
        <HsvPickerHexSwatchButton {...picker} size={size} style={{marginHorizontal: margin}} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', justifyContent: 'center'}})
