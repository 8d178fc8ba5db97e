import {StyleSheet, View, type ViewProps} from 'react-native'

/** Fills its parent and centres its content; a style replaces that. */
export const WrapperView = (props: ViewProps) => <View style={styles.centred} {...props} />

const styles = StyleSheet.create({
  centred: {flex: 1, alignItems: 'center', justifyContent: 'center'},
})
