import {StyleSheet, View} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {useTheme} from '@/themes/useTheme'

import {useEnclosingSheet} from './enclosingSheet'
import {snapToNext} from './snapToNext'

/** The handle by which a sheet is dragged. A press moves the sheet too, for users who cannot drag. */
export function DefaultHandleComponent() {
  const theme = useTheme()
  const {sheet} = useEnclosingSheet()
  return (
    <BorderlessButton aria-label="Resize" onPress={() => snapToNext(sheet)} style={styles.handle}>
      <View style={[styles.line, {backgroundColor: theme['control/handle-line']}]} />
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  handle: {alignSelf: 'center', paddingHorizontal: 30, paddingTop: 8, paddingBottom: 6},
  line: {width: 36, height: 4, borderRadius: 2},
})
