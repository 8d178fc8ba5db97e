import type {Ref} from 'react'
import {StyleSheet, type ViewInstance} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

export const SEARCH_PLACEHOLDER = 'Search by address, city, zip code'

interface SearchBarProps {
  ref: Ref<ViewInstance>
  onPress: () => void
}

/** Looks like a search field, but a press opens the search form. */
export function SearchBar({ref, onPress}: SearchBarProps) {
  const theme = useTheme()
  return (
    <RectButton
      ref={ref}
      onPress={onPress}
      style={[styles.bar, {backgroundColor: theme['surface/input']}]}
    >
      <Icon name="search" size={17} color={theme['text/placeholder']} />
      <Text style={{color: theme['text/placeholder']}}>{SEARCH_PLACEHOLDER}</Text>
    </RectButton>
  )
}

const styles = StyleSheet.create({
  bar: {height: 45, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 15},
})
