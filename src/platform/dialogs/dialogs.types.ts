import type {ColorValue, TextStyle, ViewStyle} from 'react-native'

export interface AlertButton {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  onPress?: () => void
}

export interface ActionSheetOptions {
  title?: string
  message?: string
  options: readonly string[]
  /** Also what a press outside the sheet chooses. */
  cancelButtonIndex?: number
  destructiveButtonIndex?: number
  /** The native tag of the view that an iPad lets the sheet point at. */
  anchor?: number
  tintColor?: ColorValue
  textStyle?: TextStyle
  titleTextStyle?: TextStyle
  messageTextStyle?: TextStyle
  containerStyle?: ViewStyle
  userInterfaceStyle?: 'light' | 'dark'
}

export interface Dialogs {
  /** Without buttons there is one that says "OK". Only a `cancelable` alert can be closed in another
   * way than by its buttons. */
  showAlert: (
    title: string,
    message?: string,
    buttons?: readonly AlertButton[],
    options?: {cancelable?: boolean},
  ) => void
  showActionSheet: (options: ActionSheetOptions, onSelect: (index: number) => void) => void
}

export interface MenuItem {
  title: string
  /** A name of the iOS symbol set. Other systems show the title alone. */
  systemIcon?: string
  isDestructive?: boolean
}

/** Colours and texts of the dialogs that the application draws itself. */
export interface DialogLook {
  surface: string
  border: string
  text: string
  secondaryText: string
  interactive: string
  destructive: string
  regularFont: string
  boldFont: string
  /** How far text follows the system's font size. */
  maxFontScale: number
}
