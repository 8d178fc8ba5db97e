export interface DateTimePickerProps {
  mode: 'date' | 'time'
  value: Date
  /** No day before this one is offered. */
  earliest?: Date
  onChange: (date: Date) => void
  /** Android: the dialog has gone, after `onChange` if something was picked. */
  onDismiss?: () => void
  /** How it stands on an iOS screen. `compact` is a button that opens a calendar. */
  display?: 'wheel' | 'calendar' | 'compact'
}
