import {type Insets, StyleSheet, View} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {useTheme} from '@/themes/useTheme'

import {useEnclosingSheet} from './enclosingSheet'
import {snapToNext} from './snapToNext'

/** In points. Sheets clip what lies above them. */
const BELOW: Insets = {bottom: 22}

/** The handle by which a sheet is dragged. A press moves the sheet too, for users who cannot drag. */
export function DefaultHandleComponent({hitSlop = BELOW}: {hitSlop?: Insets}) {
  const theme = useTheme()
  const {sheet} = useEnclosingSheet()
  return (
    <BorderlessButton
      aria-label="Resize"
      hitSlop={hitSlop}
      onPress={() => snapToNext(sheet)}
      style={styles.handle}
    >
      <View style={[styles.line, {backgroundColor: theme['control/handle-line']}]} />
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  handle: {
    // Above what its touch area reaches over.
    zIndex: 1,
    alignSelf: 'center',
    paddingHorizontal: 30,
    paddingTop: 8,
    paddingBottom: 6,
  },
  line: {width: 36, height: 4, borderRadius: 2},
})
