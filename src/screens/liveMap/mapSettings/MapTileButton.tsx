import {StyleSheet, View} from 'react-native'

import {NewBadge} from '@/components/Badge/NewBadge'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {chosenState} from '@/components/Pressable/chosenState'
import {Text} from '@/components/Text/Text'
import {Picture, type PictureName} from '@/images/Picture'
import {playHaptic} from '@/platform/haptics/haptics'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

const HEIGHT = 60
/** Between the picture and the ring around it. */
const MARGIN = 6

interface MapTileButtonProps {
  label: string
  picture: PictureName
  isOn: boolean
  /** The picture shows the current state. */
  isLive?: boolean
  isNew?: boolean
  isWide?: boolean
  onPress: () => void
}

/** Switches something on the map. Its picture shows what that looks like. */
export function MapTileButton({
  isLive = false,
  isNew = false,
  isOn,
  isWide = false,
  label,
  onPress,
  picture,
}: MapTileButtonProps) {
  const theme = useTheme()
  const width = isWide ? 90 : 60
  const blue = theme['text/interactive']
  const press = () => {
    playHaptic('light')
    onPress()
  }
  return (
    <BorderlessButton
      aria-label={`${label.replace('\n', ' ')}${isNew ? ', new' : ''}`}
      {...chosenState(isOn)}
      onPress={press}
      style={styles.tile}
    >
      <View style={[styles.ring, {borderColor: isOn ? blue : 'transparent'}]}>
        <View style={[styles.frame, {borderColor: theme['map-settings/button-border']}]}>
          <Picture name={picture} width={width} height={HEIGHT} />
        </View>
        {isLive && (
          <Text
            aria-hidden
            style={[styles.live, {color: theme['surface/cell'], backgroundColor: blue}]}
          >
            LIVE
          </Text>
        )}
      </View>
      <Text style={[styles.label, isOn && {color: blue}]}>{label}</Text>
      {isNew && <NewBadge style={styles.badge} textStyle={styles.badgeText} />}
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  tile: {alignItems: 'center', marginTop: 20},
  ring: {padding: MARGIN - 3, borderWidth: 3, borderRadius: 18},
  frame: {borderRadius: 12, borderWidth: StyleSheet.hairlineWidth, overflow: 'hidden'},
  live: {
    position: 'absolute',
    right: 9,
    bottom: 9,
    paddingHorizontal: 2,
    borderRadius: 3,
    overflow: 'hidden',
    fontFamily: fonts.helveticaNowBold,
    fontSize: 10,
    lineHeight: 13,
  },
  label: {marginTop: 5, fontSize: 11, lineHeight: 14, textAlign: 'center'},
  badge: {position: 'absolute', top: -2, right: 1, borderRadius: 4},
  badgeText: {fontSize: 9, paddingVertical: 2, paddingHorizontal: 4},
})
