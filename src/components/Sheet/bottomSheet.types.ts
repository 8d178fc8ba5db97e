import type {RefObject} from 'react'
import type {SharedValue} from 'react-native-reanimated'

/** A value that only the sheet changes. */
type Reading<Value> = Pick<SharedValue<Value>, 'get'>

export interface BottomSheetHandle {
  /** Opens the sheet above the others of its screen. */
  present(): void
  dismiss(): void
  /** Closes every sheet of the screen. */
  dismissAll(): void
  snapToIndex(index: number): void
  /** Goes to the last snap point. */
  expand(): void
}

/** What there is to know of a sheet, whether it is open or not. The record stays the same. */
export interface BottomSheet<Name extends string = string> {
  /** Unique in the application. */
  name: Name
  /** Rising heights above the bottom of the screen. Always replaced as a whole. */
  snapPoints: SharedValue<readonly number[]>
  /** Holds nothing until the sheet has been mounted. */
  getBottomSheetRef(): RefObject<BottomSheetHandle | null>
  /** Of the snap point that the sheet rests at; between two of them while it moves, and -1 when closed. */
  animatedIndex: Reading<number>
  /** The height of the sheet's top above the bottom of the screen. */
  animatedSnapPosition: SharedValue<number>
  /** The sheet is the one on top. */
  isLastInAnimatedStack: Reading<boolean>
  isFocused: Reading<boolean>
  /** From the first rest after the sheet was presented until it has been dismissed. */
  hasPresented: SharedValue<boolean>
  /** Null until the sheet is first presented. */
  animatedIsCurrentlyPresentingOrDismissing: SharedValue<boolean | null>
  animatedIsSnapping: SharedValue<boolean>
  /** The sheet moves because its snap points were replaced. */
  animatedAreSnapPointsChanging: SharedValue<boolean>
  /** Called whenever the sheet has been dismissed. */
  onDismiss?: () => void
}
