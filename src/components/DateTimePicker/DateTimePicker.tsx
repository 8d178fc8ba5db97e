import PlatformPicker, {DateTimePickerAndroid} from '@react-native-community/datetimepicker'
import {useEffect} from 'react'

import {isIOS} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useTheme} from '@/themes/useTheme'

import type {DateTimePickerProps} from './DateTimePicker.types'

/** The phone's own picker for a date or a time. iOS draws it in place and reports every change; Android shows a
 * dialog while this component is mounted. */
export const DateTimePicker = (props: DateTimePickerProps) =>
  isIOS() ? <PickerInPlace {...props} /> : <PickerDialog {...props} />

const displays = {wheel: 'spinner', calendar: 'inline', compact: 'compact'} as const

function PickerInPlace({display = 'wheel', earliest, mode, onChange, value}: DateTimePickerProps) {
  const theme = useTheme()
  return (
    <PlatformPicker
      mode={mode}
      display={displays[display]}
      value={value}
      minimumDate={earliest}
      onValueChange={(_event, date) => onChange(date)}
      themeVariant={theme['datetimepicker/variant']}
      accentColor={theme['text/link']}
      // It has a width and height of its own.
      style={display === 'compact' ? {flex: 1} : {alignSelf: 'center'}}
    />
  )
}

function PickerDialog({display, earliest, mode, onChange, onDismiss, value}: DateTimePickerProps) {
  const close = useLatestCallback((date?: Date) => {
    if (date) onChange(date)
    onDismiss?.()
  })
  // Opened only once: the package's own component would open it again, with the old date, at every render.
  const open = useLatestCallback(() =>
    DateTimePickerAndroid.open({
      mode,
      display: display === 'wheel' ? 'spinner' : 'default',
      value,
      minimumDate: earliest,
      onValueChange: (_event, date) => close(date),
      onDismiss: () => close(),
      onError: () => close(),
    }),
  )
  useEffect(() => {
    open()
    return () => void DateTimePickerAndroid.dismiss(mode)
  }, [mode, open])
  return null
}
