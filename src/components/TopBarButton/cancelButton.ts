import type {TopBarButton} from '@/navigation/host/host.types'
import {isIOS} from '@/platform/device/operatingSystem'
import {fonts} from '@/themes/fontFamilies'

/** Closes a modal without saving, in the style of each system. */
export const cancelButton = (id: string, text = 'Cancel'): TopBarButton => ({
  id,
  closesModal: true,
  ...(isIOS()
    ? {text, fontFamily: fonts.helveticaNowRegular}
    : {icon: 'close', accessibilityLabel: text}),
})
