/*
 * Lets the user choose a date or a time with an HTML input, in place or in a dialog, depending on
 * isIOS. In place, a complete entry goes straight to the caller. The dialog keeps entries in its
 * own state until OK or Enter hands over the last complete one, and then reports that it was left,
 * as it also does after Cancel. Both forms share one field, which holds back unfinished text and
 * merges what was typed into the old date.
 */
import {type CSSProperties, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import {Text} from '@/components/Text/Text'
import {formatDate} from '@/platform/dates/dates'
import {isIOS} from '@/platform/device/operatingSystem'
import {DialogFrame, initialFocus} from '@/platform/dialogs/DialogFrame'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import type {DateTimePickerProps} from './DateTimePicker.types'

/** The browser's own input, in place of the phone's picker. */
export const DateTimePicker = (props: DateTimePickerProps) =>
  isIOS() ? <PickerInPlace {...props} /> : <PickerDialog {...props} />

const names = {date: 'Date', time: 'Time'}

function PickerInPlace({display, ...field}: DateTimePickerProps) {
  return (
    <View style={display === 'compact' ? styles.inRow : styles.inPanel}>
      <Field {...field} />
    </View>
  )
}

function PickerDialog({earliest, mode, onChange, onDismiss, value}: DateTimePickerProps) {
  const theme = useTheme()
  // The given value is only the starting point: if it changes while the dialog is open, the user's
  // choice stays.
  const [picked, setPicked] = useState(value)
  // Nothing here hides the dialog, so the caller has to stop rendering it when this is called.
  const leave = () => onDismiss?.()
  const pick = () => {
    onChange(picked)
    leave()
  }
  return (
    <DialogFrame
      role="dialog"
      label={`Select ${mode}`}
      placement={{alignItems: 'center', justifyContent: 'center'}}
      isDimmed
      onLeave={leave}
      onEscape={leave}
    >
      <View style={[styles.card, {backgroundColor: theme['surface/card']}]}>
        <Text style={styles.title}>Select {mode}</Text>
        <Field mode={mode} value={picked} earliest={earliest} onChange={setPicked} onEnter={pick} />
        <View style={styles.buttons}>
          <TextButton onPress={leave}>Cancel</TextButton>
          <TextButton onPress={pick}>OK</TextButton>
        </View>
      </View>
    </DialogFrame>
  )
}

interface FieldProps extends Omit<DateTimePickerProps, 'display' | 'onDismiss'> {
  onEnter?: () => void
}

function Field({earliest, mode, onChange, onEnter, value}: FieldProps) {
  const theme = useTheme()
  // Typed text that is no date yet, such as the first digits of a year.
  const [unfinished, setUnfinished] = useState<string | null>(null)
  // An inline style object, because this is a plain DOM element and not a React Native view. The
  // colour scheme makes the browser draw its own parts of the input to suit the theme.
  const look: CSSProperties = {
    height: 50,
    boxSizing: 'border-box',
    padding: '0 15px',
    border: `1px solid ${theme['border/primary']}`,
    borderRadius: 5,
    outlineColor: theme['button/primary'],
    backgroundColor: theme['surface/input'],
    color: theme['text/body'],
    colorScheme: theme['datetimepicker/variant'],
    accentColor: theme['button/primary'],
    fontFamily: fonts.helveticaNowRegular,
    fontSize: 16,
  }
  return (
    <input
      {...initialFocus}
      type={mode}
      aria-label={names[mode]}
      min={mode === 'date' ? formatDate(earliest ?? '1900-01-01', 'dateField') : undefined}
      max={mode === 'date' ? '9999-12-31' : undefined}
      value={unfinished ?? formatDate(value, `${mode}Field`)}
      onChange={({target}) => {
        // The browser gives an empty value while a part is missing, and marks a date outside the
        // limits as invalid. Typing the year 2024 passes through 0002, which is before the
        // minimum. Until the entry is valid the caller keeps its old date, and the text is held
        // here so that a render does not write that date over it.
        const isDate = target.value !== '' && target.validity.valid
        setUnfinished(isDate ? null : target.value)
        if (isDate) onChange(withTyped(value, target.value, mode))
      }}
      onBlur={() => setUnfinished(null)}
      onKeyDown={event => {
        if (event.key !== 'Enter') return
        // The focus returns to what opened the dialog, which must not treat the key as a press.
        event.preventDefault()
        onEnter?.()
      }}
      style={look}
    />
  )
}

/** Typing a date keeps the time of the day, and typing a time keeps the day. */
function withTyped(value: Date, typed: string, mode: DateTimePickerProps['mode']): Date {
  // "2024-03-09" gives 2024, 3 and 9. "14:30" gives 14 and 30, and the third stays 0.
  const [first = 0, second = 0, third = 0] = typed.split(/[-:]/).map(Number)
  // Setters change a Date in place, so they work on a copy and the caller's own value stays as it
  // was.
  const date = new Date(value)
  // Months count from 0, so March is 2. Year, month and day are set in one call: with the 31st
  // still in place, setting February alone would run over into March. A typed time also clears the
  // seconds and milliseconds.
  if (mode === 'date') date.setFullYear(first, second - 1, third)
  else date.setHours(first, second, 0, 0)
  return date
}

const styles = StyleSheet.create({
  inRow: {flex: 1, alignItems: 'flex-end'},
  inPanel: {padding: 15, alignItems: 'center'},
  card: {width: 320, maxWidth: '90%', padding: 20, borderRadius: 20, gap: 16},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18},
  buttons: {flexDirection: 'row', justifyContent: 'flex-end', gap: 24},
})
