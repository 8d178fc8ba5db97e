import type {FlatListProps} from 'react-native'

export interface RefreshableFlatListProps<Item>
  extends Omit<FlatListProps<Item>, 'onRefresh' | 'refreshing' | 'refreshControl'> {
  onRefresh: () => void
  /** Shows the spinner above the first row. */
  refreshing: boolean
}
