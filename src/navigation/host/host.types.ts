import type {ComponentType} from 'react'

import type {IconName} from '@/icons/drawings'

/** One colour, or one for each appearance of the phone. */
export type AppearanceColor = string | {light: string; dark: string}

/** A registered component to create, and the id under which this instance is known. */
export interface ComponentLayout {
  name: string
  /** Without an id the host makes one up. */
  id?: string
  passProps?: object
  options?: ScreenOptions
}

export interface ComponentNode {
  component: ComponentLayout
}

export interface StackNode {
  stack: {
    id?: string
    /** The last child lies on top. */
    children: readonly ComponentNode[]
    /** Apply to every screen of the stack, unless the screen has its own. */
    options?: ScreenOptions
  }
}

/** A component that stands alone, outside a stack, has no top bar. */
export type Layout = ComponentNode | StackNode

export interface FontOptions {
  fontFamily?: string
  fontSize?: number
  color?: AppearanceColor
}

/** When there is not enough room, the name is cut off and the ending stays. */
export type TitleText = string | {name: string; ending: string}

export type TopBarButton = {
  id: string
  enabled?: boolean
  color?: AppearanceColor
  /** The press closes the modal of the screen at once, even with unsaved changes, and is reported like any other.
   * `navigation/commands/leaveScreens` says how to ask first. */
  closesModal?: boolean
} & (
  | {text: string; fontFamily?: string; fontSize?: number}
  /** The label is the button's name for screen readers, and in the browser. */
  | {icon: IconName; accessibilityLabel: string}
  /** Draws the button itself and handles its own presses. */
  | {component: ComponentLayout}
)

/** Only iOS has a search field in its top bar. */
export interface SearchBarOptions {
  visible?: boolean
  placeholder?: string
  hideTopBarOnFocus?: boolean
  backgroundColor?: AppearanceColor
  tintColor?: AppearanceColor
}

export interface BackButtonOptions {
  /** Reported with the press; `DEFAULT_BACK_BUTTON_ID` when absent. */
  id?: string
  visible?: boolean
  color?: AppearanceColor
  /** Names this screen on the back button of the one above it. Only iOS shows it. */
  title?: string
  showTitle?: boolean
  fontFamily?: string
  fontSize?: number
  /** False: the press does not close the screen, which receives it as a button press instead. */
  popStackOnPress?: boolean
}

export interface TopBarOptions {
  visible?: boolean
  /** Lays the bar over the screen's content instead of above it. */
  drawBehind?: boolean
  background?: {color?: AppearanceColor; component?: ComponentLayout}
  title?: FontOptions & {
    /** Names the screen even where a component is drawn in its place. */
    text?: TitleText
    /** `fill` gives a title component the whole width between the buttons. */
    alignment?: 'center' | 'fill'
    component?: ComponentLayout
  }
  subtitle?: FontOptions & {text?: string}
  backButton?: BackButtonOptions
  /** An empty list removes the buttons. */
  leftButtons?: readonly TopBarButton[]
  rightButtons?: readonly TopBarButton[]
  leftButtonColor?: AppearanceColor
  rightButtonColor?: AppearanceColor
  noBorder?: boolean
  elevation?: number
  /** What the bar looks like on iOS while the content is scrolled to its top. */
  scrollEdgeAppearance?: {active?: boolean; noBorder?: boolean}
  searchBar?: SearchBarOptions
}

export interface ScreenOptions {
  /** What screen readers and the browser call an overlay, or a screen whose top bar has no title. */
  name?: string
  topBar?: TopBarOptions
  statusBar?: {
    visible?: boolean
    /** The colour of its texts. */
    style?: 'light' | 'dark'
    backgroundColor?: AppearanceColor
    drawBehind?: boolean
  }
  layout?: {
    /** Behind the whole screen, its bars included. */
    backgroundColor?: AppearanceColor
    /** Behind the component. */
    componentBackgroundColor?: AppearanceColor
    orientation?: readonly ('portrait' | 'landscape')[]
  }
  /** Keeps the user from changing anything in the screen, but not from leaving it. */
  isContentLocked?: boolean
  /** The bar with the system's own buttons on Android. */
  navigationBar?: {backgroundColor?: AppearanceColor}
  bottomTabs?: {titleDisplayMode?: 'alwaysShow'; backgroundColor?: AppearanceColor}
  modalPresentationStyle?: 'fullScreen' | 'pageSheet' | 'formSheet'
  modalTransition?: 'slide' | 'crossDissolve'
  modal?: {swipeToDismiss?: boolean}
  /** Whether a swipe from the left edge goes back. */
  popGesture?: boolean
  /** False lets touches beside an overlay's own views reach the screen below. */
  overlay?: {interceptTouchOutside?: boolean}
}

/** What the host gives a component that it creates, beside the `passProps` of its layout. */
export interface HostedComponentProps {
  componentId: string
}

export type HostedComponent = ComponentType<HostedComponentProps>

/** A component as its author wrote it, outside all wrappers. */
export type BareComponent = ComponentType & {navigationOptions?: ScreenOptions}

export type CommandName =
  | 'setRoot'
  | 'push'
  | 'pop'
  | 'popTo'
  | 'setStackRoot'
  | 'showModal'
  | 'dismissModal'
  | 'dismissAllModals'
  | 'showOverlay'
  | 'dismissOverlay'
  | 'dismissAllOverlays'
  | 'close'

export interface HostEvents {
  /** Once the host is on the screen; Android repeats it when it re-creates the activity. */
  applicationLaunched: undefined
  commandCompleted: {commandName: CommandName}
  /** A button of the component's top bar, the back button included when it does not pop by itself. */
  buttonPressed: {componentId: string; buttonId: string}
  searchTextChanged: {componentId: string; text: string}
  appeared: {componentId: string}
  disappeared: {componentId: string}
}

/**
 * Every command answers once the new tree is drawn, with the id of what it was about, and fails
 * with an error, leaving the tree as it was, when it names something that is not there.
 *
 * A component is named by its id, a stack by its own id or by that of any screen inside. Where two
 * instances share an id, the upper one is meant.
 */
export interface ScreenHost {
  /** `makeComponent` is called when the name is first needed, and `bare` is asked for its options whenever it is
   * opened. */
  register: (
    name: string,
    makeComponent: () => HostedComponent,
    bare: Pick<BareComponent, 'navigationOptions'>,
  ) => void
  /** Names code that registers more components. It is fetched when a command first needs one of them. */
  registerLater: (fetchCode: () => Promise<unknown>) => void

  /** Replaces everything that is shown: the stacks, the modals and the overlays. */
  setRoot: (layout: StackNode) => Promise<string>
  /** What opens something calls `giveInputs` right before it is drawn: its code may have to be loaded first. */
  push: (
    componentOrStackId: string,
    layout: ComponentNode,
    giveInputs?: () => void,
  ) => Promise<string>
  pop: (componentId: string) => Promise<string>
  popTo: (componentId: string) => Promise<string>
  setStackRoot: (
    componentOrStackId: string,
    children: ComponentNode | readonly ComponentNode[],
    giveInputs?: () => void,
  ) => Promise<string>

  showModal: (layout: Layout, giveInputs?: () => void) => Promise<string>
  dismissModal: (componentOrStackId: string) => Promise<string>
  dismissAllModals: () => Promise<void>

  /** An overlay shown again under its id takes the place of the first. */
  showOverlay: (layout: ComponentNode, giveInputs?: () => void) => Promise<string>
  dismissOverlay: (componentId: string) => Promise<string>
  dismissAllOverlays: () => Promise<void>

  /** For `useClose`: closes the component with that key, or its whole modal. It never fails. */
  close: (key: number, whole: 'screen' | 'modal') => Promise<void>

  /** Records merge member by member, any other value replaces the old one. Unknown ids are ignored:
   * a screen may still tidy its bar while it is going away. */
  mergeOptions: (componentId: string, options: ScreenOptions) => void
  setDefaultOptions: (options: ScreenOptions) => void

  /** Answers with what ends the subscription. */
  on: <Name extends keyof HostEvents>(
    event: Name,
    listener: (event: HostEvents[Name]) => void,
  ) => () => void
}
