import {StyleSheet, View} from 'react-native'

import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {ColorWheel} from './ColorWheel'

export interface HexSwatchButtonProps extends Omit<PressableProps, 'children'> {
  size: number
}

/** Stands among the swatches and lets the user choose any other colour. */
export function HexSwatchButton({size, style, ...props}: HexSwatchButtonProps) {
  const theme = useTheme()
  return (
    <BorderlessButton {...props} style={[styles.button, {width: size, height: size}, style]}>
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
