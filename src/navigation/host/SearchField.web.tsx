import {useState} from 'react'
import {StyleSheet, Text, TextInput, View} from 'react-native'

import {Pressable} from '@/platform/presses/Pressable'

import type {SearchBarOptions} from './host.types'
import {emit} from './hostEvents'
import type {Instance} from './model'
import {useColor} from './useColor'

interface Props {
  screen: Instance
  searchBar: SearchBarOptions
  isSearching: boolean
  setIsSearching: (isSearching: boolean) => void
}

export function SearchField({screen, searchBar, isSearching, setIsSearching}: Props) {
  const colorOf = useColor()
  const [text, setText] = useState('')
  const color = colorOf(searchBar.tintColor)

  const search = (typed: string) => {
    setText(typed)
    emit('searchTextChanged', {componentId: screen.id, text: typed})
  }

  return (
    <View style={styles.row}>
      <TextInput
        role="searchbox"
        accessibilityLabel={searchBar.placeholder}
        placeholder={searchBar.placeholder}
        placeholderTextColor={color && `${color}99`}
        value={text}
        onChangeText={search}
        onFocus={() => setIsSearching(true)}
        style={[styles.field, {color, backgroundColor: colorOf(searchBar.backgroundColor)}]}
      />
      {isSearching && (
        <Pressable
          accessibilityRole="button"
          onPress={() => {
            setIsSearching(false)
            if (text) search('')
          }}
          style={styles.cancel}
        >
          <Text style={[styles.text, {color}]}>Cancel</Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8},
  field: {flex: 1, height: 36, borderRadius: 10, paddingHorizontal: 12, fontSize: 16},
  cancel: {paddingLeft: 12, height: 36, justifyContent: 'center'},
  text: {fontSize: 16},
})
