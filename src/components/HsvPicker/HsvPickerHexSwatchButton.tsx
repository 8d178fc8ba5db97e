import type {SharedValue} from 'react-native-reanimated'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screen} from '@/navigation/rootLayout'

import {HexSwatchButton, type HexSwatchButtonProps} from './HexSwatchButton'
import {type HsvColor, hexToHsv, hsvToHex} from './hsvColor'
import {type PickerHandles, pickColor} from './pickerHandles'

interface HsvPickerHexSwatchButtonProps extends HexSwatchButtonProps, PickerHandles {
  animatedSelectedHsvObject: SharedValue<HsvColor>
}

/** Opens a screen to type the colour as a hex code. */
export const HsvPickerHexSwatchButton = ({
  animatedSelectedHsvObject,
  hueSliderRef,
  svPickerRef,
  ...props
}: HsvPickerHexSwatchButtonProps) => (
  <HexSwatchButton
    {...props}
    onPress={() => {
      const inputs = {
        value: hsvToHex(animatedSelectedHsvObject.get()),
        onSubmit: (text: string) => pickColor({hueSliderRef, svPickerRef}, hexToHsv(text)),
      }
      void ForwardNavigation.showModal({
        stack: {id: 'HexColorInputStack', children: [screen('HexColorInputScreen', inputs)]},
      })
    }}
  />
)
