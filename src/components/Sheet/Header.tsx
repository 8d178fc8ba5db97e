import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface HeaderProps {
  title: string
  /** A text, or a component that draws one. */
  subtitle?: ReactNode
  onClosePress: () => void
  style?: StyleProp<ViewStyle>
}

/** The title of a sheet, with a button that closes it. */
export function Header({onClosePress, style, subtitle, title}: HeaderProps) {
  const theme = useTheme()
  return (
    <View style={[styles.header, style]}>
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {typeof subtitle === 'string' ? <Text numberOfLines={2}>{subtitle}</Text> : subtitle}
      </View>
      <BorderlessButton aria-label="Close" hitSlop={12} onPress={onClosePress}>
        <Icon name="close" size={18} color={theme['text/body-2']} />
      </BorderlessButton>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20},
  texts: {flex: 1, gap: 4},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18},
})
