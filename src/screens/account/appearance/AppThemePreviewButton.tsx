import {StyleSheet, View} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {chosenState} from '@/components/Pressable/chosenState'
import {Text} from '@/components/Text/Text'
import {ThemePreview} from '@/images/ThemePreview'
import {playHaptic} from '@/platform/haptics/haptics'
import {useTheme} from '@/themes/useTheme'

interface AppThemePreviewButtonProps {
  appearance: 'light' | 'dark' | 'system'
  label: string
  isSelected: boolean
  onPress: () => void
}

const BOX = {width: 100, height: 200}
/** Between the ring and the picture. */
const GAP = 3

/** A choice of the theme, with a preview. */
export function AppThemePreviewButton({
  appearance,
  isSelected,
  label,
  onPress,
}: AppThemePreviewButtonProps) {
  const theme = useTheme()
  const blue = theme['generic/blue']
  return (
    <BorderlessButton
      {...chosenState(isSelected)}
      onPress={() => {
        playHaptic('light')
        onPress()
      }}
      style={styles.tile}
    >
      <View style={styles.box}>
        <View style={styles.picture}>
          <ThemePreview
            appearance={appearance}
            width={BOX.width - 2 * GAP}
            height={BOX.height - 2 * GAP}
          />
        </View>
        <View style={[styles.ring, {borderColor: blue, opacity: isSelected ? 1 : 0}]} />
      </View>
      <View
        style={[
          styles.mark,
          isSelected
            ? {backgroundColor: blue, borderColor: 'transparent'}
            : {borderColor: theme['control/handle-line']},
        ]}
      >
        {isSelected && <View style={[styles.dot, {backgroundColor: theme['generic/white']}]} />}
      </View>
      <Text>{label}</Text>
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  tile: {alignItems: 'center', borderRadius: 20},
  box: {...BOX, alignItems: 'center', justifyContent: 'center'},
  picture: {borderRadius: 10, overflow: 'hidden'},
  ring: {
    position: 'absolute',
    inset: -2,
    borderWidth: 3,
    borderRadius: 15,
    pointerEvents: 'none',
  },
  mark: {
    width: 25,
    height: 25,
    marginVertical: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12.5,
  },
  dot: {width: 10, height: 10, borderRadius: 5},
})
