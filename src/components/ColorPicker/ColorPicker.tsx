import {useEffect, useRef} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

import {ColorSample} from './ColorSample'
import {HueSlider, type HueSliderHandle} from './HueSlider'
import type {OfferedColor} from './offeredColors'
import {pickColor} from './pickerHandles'
import {ShadePad, type ShadePadHandle} from './ShadePad'
import {Swatches} from './Swatches'
import {useColorPickerWidth} from './useColorPickerWidth'
import type {PickedColor} from './usePickedColor'

interface ColorPickerProps {
  color: PickedColor
  /** Colours that can be chosen directly; those of emblems and tags by default. */
  swatches?: readonly OfferedColor[]
  style?: StyleProp<ViewStyle>
}

/** Lets the user pick a colour. */
export function ColorPicker({color: {followed, hsv: color}, style, swatches}: ColorPickerProps) {
  const width = useColorPickerWidth()
  const hueSliderRef = useRef<HueSliderHandle>(null)
  const shadePadRef = useRef<ShadePadHandle>(null)
  const shown = useRef(followed)
  useEffect(() => {
    // At first, the controls show what the user may have picked before.
    if (followed !== shown.current) pickColor({hueSliderRef, shadePadRef}, followed)
    shown.current = followed
  }, [followed])
  return (
    <View style={style}>
      <Swatches
        swatches={swatches}
        picked={color}
        hueSliderRef={hueSliderRef}
        shadePadRef={shadePadRef}
        style={{marginBottom: 20}}
      />
      <View style={{marginBottom: 20}}>
        <ShadePad ref={shadePadRef} color={color} width={width} height={width / 2} />
      </View>
      <HueSlider ref={hueSliderRef} color={color} width={width} />
    </View>
  )
}

/** The picker with a sample of the picked colour above it. */
export const ColorPickerWithSample = (props: Omit<ColorPickerProps, 'style'>) => (
  <View>
    <ColorSample color={props.color.hsv} style={{marginBottom: 20}} />
    <ColorPicker {...props} />
  </View>
)
