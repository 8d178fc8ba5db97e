import type {SharedValue} from 'react-native-reanimated'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'

import {screen} from '@/navigation/rootLayout'
import {HexSwatchButton, type HexSwatchButtonProps} from './HexSwatchButton'
import {type HsvColor, hexToHsv, hsvToHex} from './hsvColor'
import {type PickerHandles, pickColor} from './pickerHandles'

interface HsvPickerHexSwatchButtonProps extends HexSwatchButtonProps, PickerHandles {
  animatedSelectedHsvObject: SharedValue<HsvColor>
}

/** Lets the user type the colour that the picker is set to. */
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
