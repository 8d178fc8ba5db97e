import type {RefObject} from 'react'
import type {ColorValue, TextStyle, ViewInstance, ViewStyle} from 'react-native'

export interface AlertButton {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  /** Highlights this button instead of the one that cancels. */
  isPreferred?: boolean
  onPress?: () => void
}

export interface MenuItem {
  title: string
  /** A name of the iOS symbol set, for menus. Other systems show the title alone. */
  systemIcon?: string
  isDestructive?: boolean
  onPress: () => void
}

export interface ActionSheetContent {
  title?: string
  message?: string
  /** "Cancel" is added below them. */
  options: readonly MenuItem[]
  /** The control that the sheet belongs to: where there is room, the sheet opens beside it. */
  anchor?: RefObject<ViewInstance | null>
}

export interface ActionSheetLook {
  tintColor?: ColorValue
  textStyle?: TextStyle
  titleTextStyle?: TextStyle
  messageTextStyle?: TextStyle
  containerStyle?: ViewStyle
  userInterfaceStyle?: 'light' | 'dark'
}

interface AlertOptions {
  /** Whether it can be closed without pressing one of its buttons. */
  cancelable?: boolean
  /** No press of the user has caused it. It waits until he has answered other dialogs and pauses, so that it takes no
   * press or key meant for something else. */
  isUninvited?: boolean
  /** Called when its turn has come. The alert is dropped if it returns false. */
  isStillWanted?: () => boolean
}

export interface Dialogs {
  /** An alert without buttons gets an "OK". */
  showAlert: (
    title: string,
    message?: string,
    buttons?: readonly AlertButton[],
    options?: AlertOptions,
  ) => void
  showActionSheet: (sheet: ActionSheetContent, look?: ActionSheetLook) => void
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
