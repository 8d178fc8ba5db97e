import {StyleSheet, View} from 'react-native'

import {sign} from '@/platform/accessibility/sign'
import {formatTagName} from '@/state/user/account'
import {selectTripLegTags} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'

/** The colours of a trip's tags. A deleted tag leaves a gap. */
export function TagDots({tagIds}: {tagIds: readonly string[]}) {
  const tags = useSelector(selectTripLegTags)
  if (tagIds.length === 0) return null
  return (
    <View style={styles.dots}>
      {tagIds.map(id => {
        const tag = tags?.[id]
        return (
          <View
            key={id}
            {...sign(tag && formatTagName(tag))}
            style={[styles.dot, {backgroundColor: tag?.color}]}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', flexWrap: 'wrap', height: 10, gap: 6, overflow: 'hidden'},
  dot: {width: 8, height: 8, marginVertical: 1, borderRadius: 4},
})
