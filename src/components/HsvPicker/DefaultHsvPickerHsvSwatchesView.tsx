import {StyleSheet, View, type ViewProps} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import {HsvPickerHexSwatchButton} from './HsvPickerHexSwatchButton'
import {HsvPickerHsvSwatchButtonView} from './HsvPickerHsvSwatchButtonView'
import {type HsvColor, hexToHsv} from './hsvColor'
import type {PickerHandles} from './pickerHandles'
import {useHsvPickerWidth} from './useHsvPickerWidth'

export const defaultHsvPickerSwatchColors = [
  {name: 'Black', color: '#000000'},
  {name: 'White', color: '#ffffff'},
  {name: 'Red', color: '#CF0A2C'},
  {name: 'Green', color: '#81B81A'},
  {name: 'Blue', color: '#1F69F2'},
  {name: 'Purple', color: '#805A96'},
  {name: 'Orange', color: '#FF951F'},
  {name: 'Yellow', color: '#F2CB05'},
  {name: 'Pink', color: '#F26CAA'},
] as const

const swatches = defaultHsvPickerSwatchColors.map(({name, color}) => ({
  name,
  hsvObject: hexToHsv(color),
}))
const FIRST_ROW = 5

interface DefaultHsvPickerHsvSwatchesViewProps extends ViewProps, PickerHandles {
  animatedSelectedHsvObject: SharedValue<HsvColor>
}

/** The colours that most people want, and a way to all others. */
export function DefaultHsvPickerHsvSwatchesView({
  animatedSelectedHsvObject,
  hueSliderRef,
  svPickerRef,
  ...props
}: DefaultHsvPickerHsvSwatchesViewProps) {
  const width = useHsvPickerWidth()
  const size = width / 7
  const margin = width / 35
  const picker = {animatedSelectedHsvObject, hueSliderRef, svPickerRef}
  const drawSwatch = ({name, hsvObject}: (typeof swatches)[number]) => (
    <HsvPickerHsvSwatchButtonView
      key={name}
      {...picker}
      hsvObject={hsvObject}
      accessibilityLabel={name}
      style={{width: size, height: size, marginHorizontal: margin}}
    />
  )
  return (
    <View {...props}>
      <View style={styles.row}>{swatches.slice(0, FIRST_ROW).map(drawSwatch)}</View>
      <View style={[styles.row, {marginTop: margin}]}>
        {swatches.slice(FIRST_ROW).map(drawSwatch)}
        <HsvPickerHexSwatchButton {...picker} size={size} style={{marginHorizontal: margin}} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({row: {flexDirection: 'row', justifyContent: 'center'}})
