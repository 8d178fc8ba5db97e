import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {useTextHeight} from '@/platform/text/textHeight'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {rowHeights} from './tripItems'

export function MonthHeading({label}: {label: string}) {
  const theme = useTheme()
  return (
    <View
      style={[
        styles.month,
        {
          height: useTextHeight(rowHeights.month),
          backgroundColor: theme['surface/bottom-sheet-separator'],
        },
      ]}
    >
      <Text role="heading" style={styles.label}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  month: {justifyContent: 'center', paddingHorizontal: 15},
  label: {
    fontFamily: fonts.helveticaNowBold,
    fontSize: 12,
    lineHeight: 16,
    textTransform: 'uppercase',
  },
})
