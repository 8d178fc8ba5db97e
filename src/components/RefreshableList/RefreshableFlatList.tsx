import {FlatList, RefreshControl} from 'react-native'

import {useTheme} from '@/themes/useTheme'

import type {RefreshableFlatListProps} from './RefreshableFlatList.types'

/** A list that can be pulled down to refresh it. */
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
