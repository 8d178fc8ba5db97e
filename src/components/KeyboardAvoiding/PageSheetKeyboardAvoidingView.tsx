import {useEffect, useState} from 'react'
import {KeyboardAvoidingView, type KeyboardAvoidingViewProps} from 'react-native'

import type {HostConstants} from '@/navigation/host/host.types'
import {screenHost} from '@/navigation/host/screenHost'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'

interface PageSheetKeyboardAvoidingViewProps extends KeyboardAvoidingViewProps {
  hasTopBar?: boolean
}

/** Since iOS 13 the sheet begins a little below the top of the window. */
const gapAboveSheet =
  isIOS() && Number.parseInt(String(deviceInformation.systemVersion), 10) >= 13 ? 10 : 0

/** Fills a screen that is shown as a page sheet, and keeps the focused input above the keyboard. */
export function PageSheetKeyboardAvoidingView({
  hasTopBar = true,
  style,
  ...props
}: PageSheetKeyboardAvoidingViewProps) {
  const [bars, setBars] = useState<HostConstants>()
  useEffect(() => {
    void screenHost.constants().then(setBars)
  }, [])
  const offset = bars
    ? bars.statusBarHeight + (hasTopBar ? bars.topBarHeight : 0) + gapAboveSheet
    : 0
  return (
    <KeyboardAvoidingView
      behavior={isIOS() ? 'padding' : undefined}
      keyboardVerticalOffset={offset}
      {...props}
      style={[{flex: 1}, style]}
    />
  )
}
