import {StyleSheet, View, type ViewProps} from 'react-native'

import {chosenState} from '@/components/Pressable/chosenState'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {MAX_FONT_SCALE_IN_BARS} from '@/platform/text/PlatformText'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface SegmentRecord {
  label: string
  disabled?: boolean
}

interface OutlinedSegmentedControlProps<Segment extends SegmentRecord> extends ViewProps {
  values: readonly Segment[]
  selectedIndex?: number
  /** Called for presses on enabled segments. */
  onChange?: (segment: Segment, index: number) => void
  /** Called for all presses, so that a disabled segment can explain itself. */
  onPress?: (segment: Segment, index: number) => void
}

/** A choice between a few segments of equal width. The caller holds the selection. */
export const OutlinedSegmentedControl = <Segment extends SegmentRecord>({
  onChange,
  onPress,
  selectedIndex = 0,
  style,
  values,
  ...props
}: OutlinedSegmentedControlProps<Segment>) => (
  <View {...props} style={[{flexDirection: 'row'}, style]}>
    {values.map((segment, index) => (
      <SegmentButton
        key={index}
        {...segment}
        isSelected={index === selectedIndex}
        isFirst={index === 0}
        isLast={index === values.length - 1}
        onPress={() => {
          if (!segment.disabled) onChange?.(segment, index)
          onPress?.(segment, index)
        }}
      />
    ))}
  </View>
)

interface SegmentButtonProps extends SegmentRecord {
  isSelected: boolean
  isFirst: boolean
  isLast: boolean
  onPress: () => void
}

function SegmentButton({
  disabled,
  isFirst,
  isLast,
  isSelected,
  label,
  onPress,
}: SegmentButtonProps) {
  const theme = useTheme()
  const look = disabled ? 'disabled' : isSelected ? 'selected' : 'plain'
  const colors = {
    plain: {
      backgroundColor: theme['selectable/segmented-control/unselected'],
      borderColor: theme['border/primary'],
      color: theme['text/body'],
    },
    selected: {
      backgroundColor: theme['selectable/default/selected'],
      borderColor: theme['selectable/default/selected'],
      color: theme['button/primary-text'],
    },
    disabled: {
      backgroundColor: theme['selectable/segmented-control/disabled'],
      borderColor: theme['selectable/segmented-control/disabled-text'],
      color: theme['selectable/segmented-control/disabled-text'],
    },
  }[look]
  const {color, ...surface} = colors

  return (
    <RectButton
      aria-disabled={disabled}
      {...chosenState(isSelected)}
      onPress={onPress}
      hitSlop={margin}
      style={[styles.segment, surface, isFirst && styles.first, isLast && styles.last]}
    >
      <Text
        numberOfLines={1}
        ellipsizeMode="clip"
        maxFontSizeMultiplier={MAX_FONT_SCALE_IN_BARS}
        style={[styles.label, {color}, isSelected && {fontFamily: fonts.helveticaNowBold}]}
      >
        {label}
      </Text>
    </RectButton>
  )
}

/** Some are lower than a finger needs. Beside one are the others. */
const margin = {top: 5, bottom: 5}

const styles = StyleSheet.create({
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 5,
    borderWidth: 1,
  },
  first: {borderTopLeftRadius: 5, borderBottomLeftRadius: 5},
  last: {borderTopRightRadius: 5, borderBottomRightRadius: 5},
  label: {lineHeight: 18},
})
