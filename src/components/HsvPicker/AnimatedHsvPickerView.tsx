import {type Ref, useEffect, useImperativeHandle, useRef} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

import {thumbSpring} from '@/components/Slider/useThumbGesture'

import {AnimatedHsvDisplayView} from './AnimatedHsvDisplayView'
import {HsvPickerSwatchesView, type Swatch} from './HsvPickerSwatchesView'
import {HueSlider, type HueSliderHandle} from './HueSlider'
import {pickColor} from './pickerHandles'
import {SvPicker, type SvPickerHandle} from './SvPicker'
import {useHsvPickerWidth} from './useHsvPickerWidth'
import type {PickedColor} from './usePickedColor'

interface HsvPickerHandle extends HueSliderHandle, SvPickerHandle {}

interface AnimatedHsvPickerViewProps {
  ref?: Ref<HsvPickerHandle>
  color: PickedColor
  /** Colours that can be chosen directly; common ones by default. */
  swatches?: readonly Swatch[]
  style?: StyleProp<ViewStyle>
}

/** The spring of the cursors. */
export const springConfig = thumbSpring

/** Lets the user pick a colour. */
export function AnimatedHsvPickerView({
  color: {followed, hsv: animatedSelectedHsvObject},
  ref,
  style,
  swatches,
}: AnimatedHsvPickerViewProps) {
  const width = useHsvPickerWidth()
  const hueSliderRef = useRef<HueSliderHandle>(null)
  const svPickerRef = useRef<SvPickerHandle>(null)
  useImperativeHandle(ref, () => ({
    setHue: hue => hueSliderRef.current?.setHue(hue),
    setSaturation: saturation => svPickerRef.current?.setSaturation(saturation),
    setLightness: value => svPickerRef.current?.setLightness(value),
  }))
  const shown = useRef(followed)
  useEffect(() => {
    // At first, the controls show what the user may have picked before.
    if (followed !== shown.current) pickColor({hueSliderRef, svPickerRef}, followed)
    shown.current = followed
  }, [followed])
  const control = {animatedSelectedHsvObject, springConfig, width}
  return (
    <View style={style}>
      <HsvPickerSwatchesView
        swatches={swatches}
        animatedSelectedHsvObject={animatedSelectedHsvObject}
        hueSliderRef={hueSliderRef}
        svPickerRef={svPickerRef}
        style={{marginBottom: 20}}
      />
      <View style={{marginBottom: 20}}>
        <SvPicker {...control} ref={svPickerRef} height={width / 2} />
      </View>
      <HueSlider {...control} ref={hueSliderRef} />
    </View>
  )
}

/** The picker with a sample of the picked colour above it. */
export const AnimatedHsvPickerWithHsvDisplayView = (
  props: Omit<AnimatedHsvPickerViewProps, 'style'>,
) => (
  <View>
    <AnimatedHsvDisplayView
      animatedSelectedHsvObject={props.color.hsv}
      style={{marginBottom: 20}}
    />
    <AnimatedHsvPickerView {...props} />
  </View>
)
