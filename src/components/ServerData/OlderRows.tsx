import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {TextButton} from '@/components/Button/TextButton'

interface OlderRowsProps {
  /** What the list contains, such as "trips". */
  name: string
  state: 'idle' | 'loading' | 'failed'
  load: () => void
  style?: StyleProp<ViewStyle>
}

/** The foot of a list that loads older rows when the user reaches the end. Its height never changes, so that
 * the end does not move. */
export const OlderRows = ({load, name, state, style}: OlderRowsProps) => (
  <View style={[styles.foot, style]}>
    {state === 'loading' && <ActivityIndicator aria-label={`Loading older ${name}`} />}
    {state === 'failed' && (
      <TextButton onPress={load}>{`Older ${name} could not be loaded. Try again`}</TextButton>
    )}
  </View>
)

const styles = StyleSheet.create({
  foot: {height: 80, alignItems: 'center', justifyContent: 'center'},
})
