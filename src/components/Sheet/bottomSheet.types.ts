import type {RefObject} from 'react'
import type {SharedValue} from 'react-native-reanimated'

/** A shared value that only the sheet changes. */
type Reading<Value> = Pick<SharedValue<Value>, 'get'>

/** What a sheet can be told to do. Until it is mounted, nothing happens. */
export interface SheetCommands {
  /** Opens the sheet above the others of its screen. */
  present: () => void
  dismiss: () => void
  /** Closes every sheet of the screen. */
  dismissAll: () => void
  snapToIndex: (index: number) => void
  /** Moves the sheet to its last snap point. */
  expand: () => void
}

/** The state of a sheet, open or closed. The object never changes. */
export interface BottomSheet<Name extends string = string> extends SheetCommands {
  /** Unique in the application. */
  name: Name
  /** Heights above the bottom of the screen, in ascending order. Always replace the whole list. */
  snapPoints: SharedValue<readonly number[]>
  /** Where the mounted sheet carries out the commands. Everyone else calls them on this object. */
  getMountedRef(): RefObject<SheetCommands | null>
  /** The index of the current snap point: a fraction while the sheet moves, and -1 when it is closed. */
  animatedIndex: Reading<number>
  /** The height of the sheet's top above the bottom of the screen. */
  animatedSnapPosition: SharedValue<number>
  /** Whether the sheet is open, and above all others of its screen. */
  isOnTop: Reading<boolean>
  /** True from the moment the sheet has opened until it is closed. */
  hasPresented: SharedValue<boolean>
  /** Null until the sheet is opened for the first time. */
  animatedIsCurrentlyPresentingOrDismissing: SharedValue<boolean | null>
  animatedIsSnapping: SharedValue<boolean>
  /** True while the sheet moves because its snap points were replaced. */
  animatedAreSnapPointsChanging: SharedValue<boolean>
  /** Called whenever the sheet has closed. */
  onDismiss?: () => void
}
