import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {DefaultHandleComponent} from '@/components/Sheet/DefaultHandleComponent'
import {useEnclosingSheet} from '@/components/Sheet/enclosingSheet'
import {snapToNext} from '@/components/Sheet/snapToNext'
import {SingleLineText} from '@/components/Text/SingleLineText'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {Pressable} from '@/platform/presses/Pressable'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface SheetHeaderProps {
  height: number
  title: string
  subtitle?: string
  /** What the back button leads to, for screen readers. */
  backLabel: string
  /** Shown beside the arrow. */
  backImage?: ReactNode
  /** Further buttons at the end. */
  children?: ReactNode
}

/** The header of a trips sheet, with a button back to the sheet below. A press beside the buttons moves the
 * sheet. */
export function SheetHeader({
  backImage,
  backLabel,
  children,
  height,
  subtitle,
  title,
}: SheetHeaderProps) {
  const theme = useTheme()
  const {sheet} = useEnclosingSheet()
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => snapToNext(sheet)} style={{height}}>
      <DefaultHandleComponent />
      <View style={styles.row}>
        <BorderlessButton
          aria-label={backLabel}
          hitSlop={10}
          onPress={() => sheet.dismiss()}
          style={styles.back}
        >
          <Icon name="back" size={20} color={theme['text/link']} />
          {backImage}
        </BorderlessButton>
        <View style={styles.texts}>
          <SingleLineText role="heading" allowFontScaling={false} style={styles.title}>
            {title}
          </SingleLineText>
          {subtitle !== undefined && (
            <Text allowFontScaling={false} style={{color: theme['text/body-2']}}>
              {subtitle}
            </Text>
          )}
        </View>
        {children}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15},
  back: {flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: 10},
  texts: {flex: 1, gap: 2},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 20},
})
