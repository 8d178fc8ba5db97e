import {StyleSheet} from 'react-native'

import {useTableViewCellContext} from '@/components/TableView/cellContext'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** How an input looks where it stands: a row of a table supplies the frame, elsewhere it has its own. */
export function useDefaultTextInputProps() {
  const theme = useTheme()
  const isInCell = Boolean(useTableViewCellContext())
  return {
    style: {
      ...styles.input,
      color: theme['text/body'],
      ...(!isInCell && {
        ...styles.frame,
        backgroundColor: theme['surface/input'],
        borderColor: theme['border/primary'],
      }),
    },
    placeholderTextColor: theme['text/placeholder'],
    selectionColor: theme['button/primary'],
  }
}

const styles = StyleSheet.create({
  // A browser would not let it become narrower than some twenty letters.
  input: {minWidth: 0, height: 50, fontSize: 14, fontFamily: fonts.helveticaNowRegular},
  frame: {paddingHorizontal: 15, borderRadius: 5, borderWidth: 1},
})
