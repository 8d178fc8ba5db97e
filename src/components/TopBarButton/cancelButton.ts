import type {TopBarButton} from '@/navigation/host/host.types'
import {isIOS} from '@/platform/device/operatingSystem'
import {fonts} from '@/themes/fontFamilies'

/** The button that closes a modal without saving, in the style of each system. */
export const cancelButton = (id: string, text = 'Cancel'): TopBarButton =>
  isIOS()
    ? {id, text, fontFamily: fonts.helveticaNowRegular}
    : {id, icon: 'close', accessibilityLabel: text}
