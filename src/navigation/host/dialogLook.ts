import type {DialogLook} from '@/platform/dialogs/dialogs.types'
import {MAX_FONT_SCALE} from '@/platform/text/PlatformText'
import {fonts} from '@/themes/fontFamilies'
import {themes} from '@/themes/themes'

/** Dialogs follow the phone's appearance, like those of the system. */
export function dialogLook(scheme: 'light' | 'dark'): DialogLook {
  const theme = themes[`quorvel-${scheme}`]
  return {
    surface: theme['surface/card'],
    border: theme['border/primary'],
    text: theme['text/body'],
    secondaryText: theme['text/body-2'],
    interactive: theme['text/interactive'],
    destructive: theme['generic/red'],
    regularFont: fonts.helveticaNowRegular,
    boldFont: fonts.helveticaNowBold,
    maxFontScale: MAX_FONT_SCALE,
  }
}
