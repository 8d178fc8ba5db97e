import type {Component, ReactNode, Ref} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import type {AnimatedRef} from 'react-native-reanimated'

/** What the list has to be given. It must be an animated one. */
interface SheetScrollProps<List extends Component> {
  ref?: AnimatedRef<List>
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

export interface SheetScrollHandle {
  /** Works also while the sheet keeps the list from the user's finger. */
  scrollTo: (offset: number) => void
}

export interface SheetScrollAreaProps<List extends Component> {
  ref?: Ref<SheetScrollHandle>
  /** How far the list is scrolled when it appears. */
  initialOffset?: number
  children: (props: SheetScrollProps<List>) => ReactNode
}
