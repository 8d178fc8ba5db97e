/*
 * Draws one renewal as a pressable card: a colored bar, the name, the month it is due and how much
 * time is left. The caller picks the color and decides what a press does, so the card holds no
 * state and knows nothing of navigation. Only the word "Overdue" depends on the renewal's own
 * status.
 */
import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {formatDate} from '@/platform/dates/dates'
import {formatTimeLeft} from '@/platform/dates/formatTimeLeft'
import type {Renewal} from '@/state/vehicles/vehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface RenewalCardProps {
  renewal: Renewal
  /**
   * A key of the theme and not a color value, looked up at each render. It colors the bar alone.
   */
  color: 'generic/red' | 'generic/amber' | 'generic/green'
  onPress: () => void
}

/** A renewal with its due date. A press opens it. */
export function RenewalCard({color, onPress, renewal}: RenewalCardProps) {
  const theme = useTheme()
  // Without eventAt the month and the time left are omitted, but an overdue renewal still says so.
  const {eventAt, name, status} = renewal
  return (
    <RectButton
      onPress={onPress}
      style={[
        styles.card,
        {backgroundColor: theme['surface/card'], borderColor: theme['border/primary']},
      ]}
    >
      <View style={[styles.bar, {backgroundColor: theme[color]}]} />
      <Text style={[styles.bold, styles.name]}>{name}</Text>
      {eventAt && (
        <Text style={[styles.bold, styles.month]}>{formatDate(eventAt, 'monthAndYear')}</Text>
      )}
      {status === 'overdue' ? (
        <Text style={[styles.bold, {color: theme['generic/red']}]}>Overdue</Text>
      ) : (
        eventAt && <Text>{formatTimeLeft(eventAt)}</Text>
      )}
    </RectButton>
  )
}

/**
 * The bar has no width or content, so it must stretch itself, as the card's centering would
 * otherwise shrink it to nothing. Its radius is half its height of 5, which rounds the ends.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 6,
    padding: 15,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 1px 4px #00000026',
  },
  bar: {alignSelf: 'stretch', height: 5, borderRadius: 2.5},
  bold: {fontFamily: fonts.helveticaNowBold},
  name: {fontSize: 16, textAlign: 'center'},
  month: {fontSize: 30, textTransform: 'uppercase'},
})
