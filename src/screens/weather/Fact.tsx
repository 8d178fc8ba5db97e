import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

/** A labelled detail of a weather alert, if it is known. The labels of all details are aligned. */
export const Fact = ({children, label}: {children: string | undefined; label: string}) =>
  children ? (
    <View style={styles.fact}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.text}>{children}</Text>
    </View>
  ) : null

const styles = StyleSheet.create({
  fact: {flexDirection: 'row'},
  label: {width: 84, fontFamily: fonts.helveticaNowBold},
  text: {flex: 1},
})
