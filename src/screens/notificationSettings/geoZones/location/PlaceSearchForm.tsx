import {useState} from 'react'
import {StyleSheet, type TextInputKeyPressEvent, View} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import type {Coordinate} from '@/components/Map/map.types'
import {noRing, TextInput} from '@/components/TextInput/TextInput'
import {Icon} from '@/icons/Icon'
import {useBackPress} from '@/navigation/host/useBackPress'
import type {FoundPlace} from '@/platform/placeSearch/placeSearch.types'
import {useTheme} from '@/themes/useTheme'

import {FoundPlaces, optionId, PLACES_LIST} from './FoundPlaces'
import {SEARCH_PLACEHOLDER} from './SearchBar'
import {usePlaceSearch} from './usePlaceSearch'

interface PlaceSearchFormProps {
  onFind: (position: Coordinate) => void
  onCancel: () => void
}

const steps: Record<string, 1 | -1> = {ArrowDown: 1, ArrowUp: -1}

/** Covers the map while the user searches for a place. */
export function PlaceSearchForm({onFind, onCancel}: PlaceSearchFormProps) {
  const theme = useTheme()
  const {typed, type, findings, pick, pickFirst, retry} = usePlaceSearch(onFind)
  const places: readonly FoundPlace[] = Array.isArray(findings) ? findings : []
  /** The place selected with the arrow keys. A new list has other places. */
  const [chosen, choose] = useState<FoundPlace>()
  const current = places.findIndex(place => place === chosen)
  useBackPress(onCancel)

  const pressKey = (event: TextInputKeyPressEvent) => {
    const {key} = event.nativeEvent
    if (key === 'Escape') onCancel()
    const step = steps[key]
    if (!step || places.length === 0) return
    // Otherwise the caret would jump to an end of the text.
    event.preventDefault()
    const before = current < 0 && step < 0 ? 0 : current
    choose(places[(before + step + places.length) % places.length])
  }

  return (
    <View style={[StyleSheet.absoluteFill, {backgroundColor: theme['background/screen']}]}>
      <View style={[styles.row, {backgroundColor: theme['surface/input']}]}>
        <Icon name="search" size={17} color={theme['text/placeholder']} />
        <TextInput
          role="combobox"
          aria-autocomplete="list"
          aria-expanded={places.length > 0}
          aria-controls={PLACES_LIST}
          aria-activedescendant={places[current] && optionId(current)}
          accessibilityLabel={SEARCH_PLACEHOLDER}
          placeholder={SEARCH_PLACEHOLDER}
          autoFocus
          autoCorrect={false}
          clearButtonMode="always"
          returnKeyType="search"
          submitBehavior="submit"
          value={typed}
          onChangeText={text => {
            type(text)
            choose(undefined)
          }}
          onKeyPress={pressKey}
          onSubmitEditing={() => {
            const place = places[current]
            if (place) pick(place)
            else pickFirst()
          }}
          style={[styles.field, noRing]}
        />
        <TextButton onPress={onCancel} style={{fontSize: 12}}>
          Cancel
        </TextButton>
      </View>
      {typed.trim() !== '' && (
        <FoundPlaces findings={findings} current={current} onPick={pick} onRetry={retry} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {height: 45, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 15},
  field: {flex: 1, height: 45, paddingHorizontal: 0, borderWidth: 0},
})
