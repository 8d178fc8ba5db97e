import type {ActionSheetLook} from '@/platform/dialogs/dialogs.types'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** The colours of action sheets in the current theme. */
export function useThemedActionSheetDefault() {
  const theme = useTheme()
  const color = theme['text/body']
  return {
    tintColor: theme['text/interactive'],
    titleTextStyle: {fontFamily: fonts.helveticaNowBold, color},
    messageTextStyle: {fontFamily: fonts.helveticaNowRegular, color},
    textStyle: {fontFamily: fonts.helveticaNowRegular},
    containerStyle: {
      backgroundColor: theme['surface/card'],
      // The lines between the options.
      borderColor: theme['border/primary'],
    },
    userInterfaceStyle: theme['surface/action-sheet/style'],
  } satisfies ActionSheetLook
}
