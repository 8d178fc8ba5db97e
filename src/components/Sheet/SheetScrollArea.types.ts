import type {Component, ReactNode, Ref} from 'react'
import type {HostInstance, NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import type {AnimatedRef} from 'react-native-reanimated'

/** What a reference to a list holds. */
export type ListInstance = Component | HostInstance

/** The props to pass to the list, which must be an animated one. */
interface SheetScrollProps<List extends ListInstance> {
  ref?: AnimatedRef<List>
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

export interface SheetScrollHandle {
  /** Also works while touches are kept from the list. */
  scrollTo: (offset: number) => void
}

export interface SheetScrollAreaProps<List extends ListInstance> {
  ref?: Ref<SheetScrollHandle>
  /** The initial scroll position of the list. */
  initialOffset?: number
  children: (props: SheetScrollProps<List>) => ReactNode
}
