import {KeyboardAvoidingView, type KeyboardAvoidingViewProps} from 'react-native'

import {useBarHeights} from '@/navigation/host/barHeights'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'
import {useWindowInsets} from '@/platform/safeArea/safeArea'

interface PageSheetKeyboardAvoidingViewProps extends KeyboardAvoidingViewProps {
  hasTopBar?: boolean
}

/** From iOS 13 on, the sheet begins a little below the top of the window. */
const gapAboveSheet =
  isIOS() && Number.parseInt(String(deviceInformation.systemVersion), 10) >= 13 ? 10 : 0

/** The content of a screen that is shown as a page sheet. Keeps the focused input above the keyboard. */
export function PageSheetKeyboardAvoidingView({
  hasTopBar = true,
  style,
  ...props
}: PageSheetKeyboardAvoidingViewProps) {
  const {top} = useWindowInsets()
  const {topBarHeight} = useBarHeights()
  return (
    <KeyboardAvoidingView
      behavior={isIOS() ? 'padding' : undefined}
      keyboardVerticalOffset={top + (hasTopBar ? topBarHeight : 0) + gapAboveSheet}
      {...props}
      style={[{flex: 1}, style]}
    />
  )
}
