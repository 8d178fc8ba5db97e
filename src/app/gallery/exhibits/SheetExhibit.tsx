import {useEffect} from 'react'
import {FlatList, StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {AnimatedFlatList} from '@/components/Motion/AnimatedFlatList'
import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {createBottomSheet} from '@/components/Sheet/createBottomSheet'
import {DefaultHandleComponent} from '@/components/Sheet/DefaultHandleComponent'
import {Header} from '@/components/Sheet/Header'
import {SheetScrollArea} from '@/components/Sheet/SheetScrollArea'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

import {withBottomSheetStack} from '../../wrappers/withBottomSheetStack'
import {MapExhibit} from './MapExhibit'

const cards = createBottomSheet('ExhibitedCards')
const trips = createBottomSheet('ExhibitedTrips')

const ROWS = Array.from({length: 60}, (_, index) => `Trip ${index + 1}`)

/** Two sheets over a map: cards that stay, and a list that opens above them. */
export const SheetExhibit = withBottomSheetStack(() => (
  <cards.Provider snapPoints={[170, 300]}>
    <trips.Provider snapPoints={[150, 420, 760]}>
      <MapExhibit />
      <Cards />
      <Trips />
    </trips.Provider>
  </cards.Provider>
))

function Cards() {
  const theme = useTheme()
  const sheet = cards.useSheet()
  const list = trips.useSheet()
  useEffect(() => sheet.present(), [sheet])
  return (
    <BottomSheetModal sheet={sheet} index={1} enableOverDrag backHandler={() => true}>
      <View style={[styles.card, {backgroundColor: theme['surface/card']}]}>
        <DefaultHandleComponent />
        <Text>A card that cannot be closed</Text>
        <Button onPress={() => list.present()}>Trips</Button>
      </View>
    </BottomSheetModal>
  )
}

function Trips() {
  const theme = useTheme()
  const sheet = trips.useSheet()
  return (
    <BottomSheetModal sheet={sheet} index={1} enablePanDownToClose accessibilityLabel="Trips">
      <View style={[styles.surface, {backgroundColor: theme['surface/bottom-sheet']}]}>
        <DefaultHandleComponent />
        <Header
          title="Trip Timeline"
          subtitle="Drag, scroll or press"
          onClosePress={() => sheet.dismiss()}
        />
        <SheetScrollArea<FlatList>>
          {scrollProps => (
            <AnimatedFlatList
              {...scrollProps}
              data={ROWS}
              windowSize={5}
              renderItem={({item}) => <Text style={styles.row}>{item}</Text>}
            />
          )}
        </SheetScrollArea>
      </View>
    </BottomSheetModal>
  )
}

const styles = StyleSheet.create({
  card: {flex: 1, gap: 12, margin: 16, padding: 16, borderRadius: BOTTOM_SHEET_BORDER_RADIUS},
  surface: {
    flex: 1,
    borderTopLeftRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderTopRightRadius: BOTTOM_SHEET_BORDER_RADIUS,
  },
  row: {padding: 16},
})
