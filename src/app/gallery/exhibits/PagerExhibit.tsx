import {useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'

import {Button} from '@/components/Button/Button'
import {Pager} from '@/components/Pager/Pager'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

const PAGES = ['First', 'Second', 'Third', 'Fourth', 'Fifth', 'Sixth']

/** A strip of cards that has the whole width. */
export function PagerExhibit() {
  const theme = useTheme()
  const {width} = useWindowDimensions()
  const offset = useSharedValue(0)
  const [news, setNews] = useState('')
  return (
    <View style={[styles.screen, {backgroundColor: theme['background/screen']}]}>
      <Text role="status">{news}</Text>
      <Pager
        offset={offset}
        pageWidth={width - 40}
        reach={1}
        accessibilityLabel="Cards"
        onSettle={index => setNews(`At rest: ${PAGES[index]}`)}
        style={styles.strip}
      >
        {PAGES.map(page => (
          <View key={page} style={[styles.card, {backgroundColor: theme['surface/card']}]}>
            <Text>{page} card</Text>
            <Button onPress={() => setNews(`Pressed: ${page}`)}>Press</Button>
          </View>
        ))}
      </Pager>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'center', padding: 20, gap: 20},
  strip: {height: 200, overflow: 'visible'},
  card: {flex: 1, gap: 12, marginRight: 12, padding: 20, borderRadius: 16},
})
