/*
 * Draws a button labelled HEX over a colour wheel and opens a modal in which a code can be typed.
 * It only reads the shared colour itself: what is submitted goes through the handles of the slider
 * and the pad, and these change the colour.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {SharedValue} from 'react-native-reanimated'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screen} from '@/navigation/rootLayout'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {ColorWheel} from './ColorWheel'
import {type HsvColor, hexToHsv, hsvToHex} from './hsvColor'
import {type PickerHandles, pickColor} from './pickerHandles'

interface HexButtonProps extends PickerHandles {
  picked: SharedValue<HsvColor>
  size: number
  style: StyleProp<ViewStyle>
}

/** Stands among the swatches, and opens a screen to type any other colour as a hex code. */
export function HexButton({hueSliderRef, picked, shadePadRef, size, style}: HexButtonProps) {
  const theme = useTheme()
  const openInput = () => {
    // The starting text is read at the press. A change of the shared value renders nothing, so a
    // text prepared during render could be out of date.
    const inputs = {
      value: hsvToHex(picked.get()),
      // Setting the shared colour alone would leave both cursors where they were, because the
      // controls read it for their positions only when they mount.
      onSubmit: (text: string) => pickColor({hueSliderRef, shadePadRef}, hexToHsv(text)),
    }
    void ForwardNavigation.showModal({
      stack: {id: 'HexColorInputStack', children: [screen('HexColorInputScreen', inputs)]},
    })
  }
  return (
    <BorderlessButton
      onPress={openInput}
      style={[styles.button, {width: size, height: size}, style]}
    >
      <View style={styles.wheel}>
        <ColorWheel size={size + 4} />
      </View>
      <Text
        style={[
          styles.label,
          {color: theme['generic/black'], textShadowColor: theme['generic/white']},
        ]}
      >
        HEX
      </Text>
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  button: {alignItems: 'center', justifyContent: 'center'},
  wheel: {position: 'absolute'},
  label: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 13,
    textShadowOffset: {width: 0.5, height: 0.5},
    textShadowRadius: 1,
  },
})
