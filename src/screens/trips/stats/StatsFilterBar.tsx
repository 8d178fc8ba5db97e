import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View, type ViewStyle} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {ComponentInputs} from '@/state/globalNavigationProps/inputs'
import {selectTripLegStatsFilters} from '@/state/tripLegStats/selectors'
import {formatTagName} from '@/state/user/account'
import {selectTripLegTags} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {formatRange} from './statsRange'

export const openStatsFilter = (inputs: ComponentInputs['StatsFilterScreen'] = {}) =>
  ThrottleNavigation.showModal({
    stack: {id: 'StatsFilterScreenStack', children: [screen('StatsFilterScreen', inputs)]},
  })

const openTags = () => openStatsFilter({scrollToTags: true})

/** Shows which trips the statistics include. A press opens their settings. */
export function StatsFilterBar() {
  const theme = useTheme()
  const {dateRange, tags: tagIds} = useSelector(selectTripLegStatsFilters)
  const tags = useSelector(selectTripLegTags) ?? {}
  const isTagOffered = tagIds.length === 0 && Object.keys(tags).length > 0
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.bar}
      >
        <Chip
          onPress={() => openStatsFilter()}
          style={{backgroundColor: theme['button/stats'], borderColor: theme['border/primary']}}
        >
          <Text style={[styles.range, {color: theme['text/link']}]}>{formatRange(dateRange)}</Text>
        </Chip>
        {isTagOffered && (
          <Chip onPress={openTags} style={{borderColor: theme['border/primary']}}>
            <Icon name="plus" size={14} color={theme['text/body']} />
            <Text style={styles.text}>Filter by Tags</Text>
          </Chip>
        )}
        {tagIds.map(id => {
          const tag = tags[id]
          return (
            tag && (
              <Chip key={id} onPress={openTags} style={{borderColor: tag.color}}>
                <View style={[styles.dot, {backgroundColor: tag.color}]} />
                <Text style={styles.text}>{formatTagName(tag)}</Text>
              </Chip>
            )
          )
        })}
      </ScrollView>
    </View>
  )
}

interface ChipProps {
  onPress: () => void
  style: ViewStyle
  children: ReactNode
}

const Chip = ({children, onPress, style}: ChipProps) => (
  <RectButton hitSlop={8} onPress={onPress} style={[styles.chip, style]}>
    {children}
  </RectButton>
)

const styles = StyleSheet.create({
  bar: {alignItems: 'center', height: 50, paddingHorizontal: 10, gap: 8},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 30,
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 15,
  },
  range: {fontFamily: fonts.helveticaNowBold, fontSize: 12},
  text: {fontSize: 12},
  dot: {width: 10, height: 10, borderRadius: 5},
})
