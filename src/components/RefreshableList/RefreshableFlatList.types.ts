import type {Ref} from 'react'
import type {FlatList, FlatListProps} from 'react-native'

export interface RefreshableFlatListProps<Item>
  extends Omit<FlatListProps<Item>, 'onRefresh' | 'refreshing' | 'refreshControl'> {
  ref?: Ref<FlatList<Item>>
  onRefresh: () => void
  /** Shows the spinner above the first row. */
  refreshing: boolean
}
