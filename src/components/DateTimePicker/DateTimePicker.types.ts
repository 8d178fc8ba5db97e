export interface DateTimePickerProps {
  mode: 'date' | 'time'
  value: Date
  /** Earlier days cannot be chosen. */
  earliest?: Date
  onChange: (date: Date) => void
  /** Called on Android when the dialog has closed, after `onChange` if a date was picked. */
  onDismiss?: () => void
  /** How it looks on an iOS screen. `compact` is a button that opens a calendar. */
  display?: 'wheel' | 'calendar' | 'compact'
}
