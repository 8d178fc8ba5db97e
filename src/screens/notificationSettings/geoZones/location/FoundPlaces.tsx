import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {LoadingView} from '@/components/Loading/LoadingView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {SingleLineText} from '@/components/Text/SingleLineText'
import {Text} from '@/components/Text/Text'
import type {FoundPlace} from '@/platform/placeSearch/placeSearch.types'
import {useTheme} from '@/themes/useTheme'

import type {Findings} from './usePlaceSearch'

/** The id of the list, for the search field that controls it with the arrow keys. */
export const PLACES_LIST = 'found-places'
export const optionId = (index: number) => `${PLACES_LIST}-${index}`

/** React Native's types lack this role. */
const listbox: object = {role: 'listbox'}

interface FoundPlacesProps {
  findings: Findings
  current: number
  onPick: (place: FoundPlace) => void
  onRetry: () => void
}

/** The results of the search so far. */
export function FoundPlaces({findings, current, onPick, onRetry}: FoundPlacesProps) {
  const theme = useTheme()
  if (findings === null) return <LoadingView />
  if (findings === 'failed') {
    return (
      <View style={styles.message}>
        <Text role="alert">The search does not answer.</Text>
        <Button onPress={onRetry}>Try Again</Button>
      </View>
    )
  }
  if (findings.length === 0) {
    return (
      <View style={styles.message}>
        <Text role="status">No places found</Text>
      </View>
    )
  }
  return (
    <Page keyboardShouldPersistTaps="handled">
      <View {...listbox} id={PLACES_LIST} aria-label="Places">
        {findings.map((place, index) => (
          <TableViewCell
            key={place.id}
            id={optionId(index)}
            role="option"
            aria-selected={index === current}
            // Keeps the focus in the search field.
            tabIndex={-1}
            backgroundColor={index === current && theme['surface/cell-selected']}
            onPress={() => onPick(place)}
          >
            <SingleLineText style={{flex: 1}}>{place.description}</SingleLineText>
          </TableViewCell>
        ))}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  message: {alignItems: 'center', gap: 15, padding: 30},
})
