import {FlatList, RefreshControl} from 'react-native'

import {useTheme} from '@/themes/useTheme'

import type {RefreshableFlatListProps} from './RefreshableFlatList.types'

/** A list that is fetched anew when it is pulled down. */
export function RefreshableFlatList<Item>({
  onRefresh,
  refreshing,
  ...props
}: RefreshableFlatListProps<Item>) {
  const theme = useTheme()
  return (
    <FlatList
      {...props}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={onRefresh}
          tintColor={theme['text/body']}
          colors={[theme['generic/blue']]}
          progressBackgroundColor={theme['surface/card']}
        />
      }
    />
  )
}
