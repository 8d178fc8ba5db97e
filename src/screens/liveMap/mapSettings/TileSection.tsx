import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {LegacyScrollView as ScrollView} from 'react-native-gesture-handler'

import {Text} from '@/components/Text/Text'
import {isIPad} from '@/components/Window/WindowDimensionsProvider'

interface TileSectionProps {
  title: string
  children: ReactNode
}

/** A row of tiles, which scrolls on a narrow phone. */
export const TileSection = ({children, title}: TileSectionProps) => (
  <View>
    <Text role="heading" style={[styles.title, isIPad() && styles.centred]}>
      {title}
    </Text>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tiles}
    >
      {children}
    </ScrollView>
  </View>
)

const styles = StyleSheet.create({
  title: {marginHorizontal: 20},
  centred: {textAlign: 'center'},
  tiles: {flexGrow: 1, justifyContent: 'space-evenly', paddingHorizontal: 5},
})
