import {StyleSheet} from 'react-native'

import {useTableViewCellContext} from '@/components/TableView/cellContext'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** The style of an input: a table row provides the frame, elsewhere the input has its own. */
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
  // By default a browser makes an input at least about twenty letters wide, and Android indents its text.
  input: {
    minWidth: 0,
    paddingHorizontal: 0,
    height: 50,
    fontSize: 14,
    fontFamily: fonts.helveticaNowRegular,
  },
  frame: {paddingHorizontal: 15, borderRadius: 5, borderWidth: 1},
})
