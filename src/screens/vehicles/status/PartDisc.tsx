import {StyleSheet, View} from 'react-native'

import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

export const DISC_SIZE = 120
/** The size of the drawing on the disc. */
export const GLYPH = {size: 72, lineWidth: 4.5}

interface PartDiscProps {
  icon: IconName
  color: 'generic/green' | 'generic/amber' | 'generic/red'
}

/** The icon of a part of the vehicle on a disc in the colour of its state. */
export function PartDisc({color, icon}: PartDiscProps) {
  const theme = useTheme()
  return (
    <View style={[styles.disc, {backgroundColor: theme[color]}]}>
      <Icon name={icon} {...GLYPH} color={theme['generic/white']} />
    </View>
  )
}

const styles = StyleSheet.create({
  disc: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC_SIZE / 2,
  },
})
