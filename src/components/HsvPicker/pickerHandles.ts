import type {RefObject} from 'react'

import type {HueSliderHandle} from './HueSlider'
import type {HsvColor} from './hsvColor'
import type {SvPickerHandle} from './SvPicker'

/** The controls that move when a swatch is pressed. The colour follows them. */
export interface PickerHandles {
  hueSliderRef: RefObject<HueSliderHandle | null>
  svPickerRef: RefObject<SvPickerHandle | null>
}

export function pickColor({hueSliderRef, svPickerRef}: PickerHandles, {h, s, v}: HsvColor) {
  hueSliderRef.current?.setHue(h)
  svPickerRef.current?.setSaturation(s)
  svPickerRef.current?.setLightness(v)
}
