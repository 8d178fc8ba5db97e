import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {useTextScale} from '@/platform/text/textHeight'
import {fonts} from '@/themes/fontFamilies'

const LABEL_WIDTH = 84

/** A labelled detail of a weather alert, if it is known. The labels of all details are aligned. */
export function Fact({children, label}: {children: string | undefined; label: string}) {
  const width = LABEL_WIDTH * useTextScale()
  return children ? (
    <View style={styles.fact}>
      <Text style={[styles.label, {width}]}>{label}</Text>
      <Text style={styles.text}>{children}</Text>
    </View>
  ) : null
}

const styles = StyleSheet.create({
  fact: {flexDirection: 'row'},
  label: {fontFamily: fonts.helveticaNowBold},
  text: {flex: 1},
})
