import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSharedValue} from 'react-native-reanimated'

import {ApiNoticeBannerCard} from '@/components/ApiNoticeBannerCard/ApiNoticeBannerCard'
import {MessageBanner} from '@/components/MessageBanner/MessageBanner'
import {Pager} from '@/components/Pager/Pager'
import {type TextHeight, useTextHeight} from '@/platform/text/textHeight'
import {getPersistedBanners} from '@/state/banners/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

const MARGIN = 5
const PADDING = 15
/** Enough for all lines of the highest card. */
const HEIGHT: TextHeight = {lines: 150, room: 0}

/** The notices and banners that the user has closed. They lie side by side, and the edges of the neighbouring
 * cards are visible. */
export function ClosedBannerCards() {
  const notices = useSelector(({apiNotices}: RootState) => apiNotices.dismissedNotices)
  const bannerIds = useSelector(getPersistedBanners)
  const [width, setWidth] = useState<number>()
  const offset = useSharedValue(0)
  const height = useTextHeight(HEIGHT)
  const cards = [
    ...Object.entries(notices).map(([id, {notice}]) => (
      <ApiNoticeBannerCard key={id} notice={notice} style={styles.card} />
    )),
    ...bannerIds.map(id => <MessageBanner key={id} messageId={id} style={styles.card} />),
  ]
  if (cards.length === 0) return null
  return (
    <View
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
      style={[styles.cards, {height}]}
    >
      {width !== undefined && (
        <Pager
          accessibilityLabel="Messages"
          offset={offset}
          pageWidth={width - 2 * PADDING}
          style={styles.pager}
        >
          {cards}
        </Pager>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cards: {marginBottom: 20, overflow: 'hidden'},
  pager: {flex: 1, marginHorizontal: PADDING, overflow: 'visible'},
  // Leaves room for the shadow.
  card: {flex: 1, marginHorizontal: MARGIN, marginVertical: MARGIN},
})
