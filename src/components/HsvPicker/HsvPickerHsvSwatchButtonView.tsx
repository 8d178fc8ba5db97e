import {playHaptic} from '@/platform/haptics/haptics'

import {HsvSwatchButtonView, type HsvSwatchButtonViewProps} from './HsvSwatchButtonView'
import {type PickerHandles, pickColor} from './pickerHandles'

interface HsvPickerHsvSwatchButtonViewProps extends HsvSwatchButtonViewProps, PickerHandles {}

/** A swatch that sets the picker to its colour. */
export const HsvPickerHsvSwatchButtonView = ({
  hueSliderRef,
  onPress,
  svPickerRef,
  ...props
}: HsvPickerHsvSwatchButtonViewProps) => (
  <HsvSwatchButtonView
    {...props}
    onPress={() => {
      playHaptic('light')
      pickColor({hueSliderRef, svPickerRef}, props.hsvObject)
      onPress?.()
    }}
  />
)
