import {useEffect, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import {TextInput, type TextInputHandle} from '@/components/TextInput/TextInput'
import {on} from '@/navigation/host/hostEvents'
import {useSearchBarTopBar} from '@/navigation/options/searchBarTopBar'
import {isIOS} from '@/platform/device/operatingSystem'
import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'
import {useTheme} from '@/themes/useTheme'

interface SearchRowOptions {
  placeholder: string
  /** The label for screen readers. */
  hint?: string
}

/** Lets the user search the list of a screen. On iOS the field is in the top bar; elsewhere render `searchRow`
 * above the list. It is null on iOS. */
export function useSearchRow({placeholder, hint = placeholder}: SearchRowOptions) {
  const [searchText, setSearchText] = useState('')
  const componentId = useGlobalNavigationPropsComponentId()
  useSearchBarTopBar(placeholder)
  useEffect(
    () =>
      on('searchTextChanged', event => {
        if (event.componentId === componentId) setSearchText(event.text)
      }),
    [componentId],
  )
  const searchRow = isIOS() ? null : (
    <SearchRow {...{placeholder, hint}} value={searchText} onChangeText={setSearchText} />
  )
  return {searchText, searchRow}
}

interface SearchRowProps extends Required<SearchRowOptions> {
  value: string
  onChangeText: (text: string) => void
}

function SearchRow({placeholder, hint, value, onChangeText}: SearchRowProps) {
  const theme = useTheme()
  const input = useRef<TextInputHandle>(null)
  const [isFocused, setIsFocused] = useState(false)
  return (
    <View style={[styles.row, {backgroundColor: theme['header/search']}]}>
      <TextInput
        ref={input}
        role="searchbox"
        returnKeyType="search"
        autoCorrect={false}
        placeholder={placeholder}
        accessibilityLabel="Text input field"
        accessibilityHint={hint}
        value={value}
        onChangeText={onChangeText}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.field, {backgroundColor: theme['background/modal']}]}
      />
      {isFocused && (
        <TextButton
          // Not needed by keyboard, since the Tab key leaves the field.
          tabIndex={-1}
          onPress={() => input.current?.blur()}
          style={{color: theme['text/body']}}
        >
          Cancel
        </TextButton>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 15,
    paddingBottom: 10,
    paddingHorizontal: 15,
  },
  field: {flex: 1, borderRadius: 5},
})
