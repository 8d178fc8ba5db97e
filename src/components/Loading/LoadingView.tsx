import {StyleSheet, View, type ViewProps} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'

interface LoadingViewProps extends ViewProps {
  color?: string
}

/** A spinner in the middle of the space that a list or screen will fill. */
export const LoadingView = ({color, style, ...props}: LoadingViewProps) => (
  <View {...props} style={[styles.view, style]}>
    <ActivityIndicator size="large" color={color} />
  </View>
)

const styles = StyleSheet.create({
  view: {flex: 1, alignItems: 'center', justifyContent: 'center'},
})
