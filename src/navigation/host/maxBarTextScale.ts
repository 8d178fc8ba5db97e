import {isIOS} from '@/platform/device/operatingSystem'
import {MAX_FONT_SCALE} from '@/platform/text/PlatformText'

/** How far text in a top bar follows the system's text size. On iPhones the titles that the system draws do not. */
export const maxBarTextScale = () => (isIOS() ? 1 : MAX_FONT_SCALE)
