import type {Component, ReactNode, Ref} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import type {AnimatedRef} from 'react-native-reanimated'

/** The props to pass to the list, which must be an animated one. */
interface SheetScrollProps<List extends Component> {
  ref?: AnimatedRef<List>
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

export interface SheetScrollHandle {
  /** Also works while touches are kept from the list. */
  scrollTo: (offset: number) => void
}

export interface SheetScrollAreaProps<List extends Component> {
  ref?: Ref<SheetScrollHandle>
  /** The initial scroll position of the list. */
  initialOffset?: number
  children: (props: SheetScrollProps<List>) => ReactNode
}
