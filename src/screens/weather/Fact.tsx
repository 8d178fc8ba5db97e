import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

/** A labelled detail of a weather alert. The labels of all details are aligned. */
export const Fact = ({children, label}: {children: string; label: string}) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.text}>{children}</Text>
  </View>
)

const styles = StyleSheet.create({
  fact: {flexDirection: 'row'},
  label: {width: 84, fontFamily: fonts.helveticaNowBold},
  text: {flex: 1},
})
