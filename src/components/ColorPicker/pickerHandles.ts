import type {RefObject} from 'react'

import type {HueSliderHandle} from './HueSlider'
import type {HsvColor} from './hsvColor'
import type {ShadePadHandle} from './ShadePad'

/** The controls that move when a swatch is pressed. The colour follows them. */
export interface PickerHandles {
  hueSliderRef: RefObject<HueSliderHandle | null>
  shadePadRef: RefObject<ShadePadHandle | null>
}

export function pickColor({hueSliderRef, shadePadRef}: PickerHandles, {h, s, v}: HsvColor) {
  hueSliderRef.current?.setHue(h)
  shadePadRef.current?.setSaturation(s)
  shadePadRef.current?.setLightness(v)
}
