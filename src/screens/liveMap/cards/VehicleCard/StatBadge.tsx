/*
 * Draws the small badge that tells how a part is doing. Two independent values shape it: condition
 * selects the colour, and badge the content, which is either one of the named signs or an object
 * with a short text. Signs are looked up in a table along with the words for screen readers.
 */
import type {ReactElement} from 'react'
import {StyleSheet, View} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {sign} from '@/platform/accessibility/sign'
import type {ColorToken} from '@/themes/themes'
import {useTheme} from '@/themes/useTheme'

import type {VehicleStat} from './vehicleStats'

/**
 * Being a Record over the conditions, it fails to compile when one is added without a colour.
 */
const colors: Record<VehicleStat['condition'], ColorToken> = {
  good: 'generic/green',
  attention: 'generic/amber',
  problem: 'generic/red',
  unknown: 'generic/grey',
}

/**
 * Extract keeps only the badges that are strings, so the ones with a text need no entry here.
 */
const signs: Record<Extract<VehicleStat['badge'], string>, {label: string; draw: Draw}> = {
  tick: {label: 'all good', draw: color => <Icon name="tick" size={10} color={color} />},
  question: {label: 'not found', draw: color => <Icon name="notFound" color={color} />},
  cross: {label: 'problem', draw: color => <Icon name="problem" color={color} />},
  busy: {
    label: 'loading',
    // The transform shrinks only the drawing and not its layout box; the sign's fixed size of 16
    // keeps the pill round.
    draw: color => (
      <ActivityIndicator size="small" color={color} style={{transform: [{scale: 0.6}]}} />
    ),
  },
}
type Draw = (color: string) => ReactElement

/** The badge at the lower right corner of the part's button, surrounded by a ring in the card's colour. */
export function StatBadge({stat: {badge, condition}}: {stat: VehicleStat}) {
  const theme = useTheme()
  const white = theme['generic/white']
  return (
    <View style={[styles.ring, {backgroundColor: theme['surface/card-map']}]}>
      <View style={[styles.pill, {backgroundColor: theme[colors[condition]]}]}>
        {typeof badge === 'string' ? (
          <View {...sign(signs[badge].label)} style={styles.sign}>
            {signs[badge].draw(white)}
          </View>
        ) : (
          <Text
            allowFontScaling={false}
            {...(badge.spoken && sign(badge.spoken))}
            style={[styles.text, {color: white}]}
          >
            {badge.text}
          </Text>
        )}
      </View>
    </View>
  )
}

/**
 * A sign makes the pill 16 wide and the ring 16 + 2 * 2 = 20, so from 35 it reaches 55, 8 beyond
 * the square of 47 in Stat. The text ignores the font scale because the pill's height is fixed.
 */
const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    bottom: -5,
    // A longer text extends it to the right.
    left: 35,
    padding: 2,
    borderRadius: 10,
  },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 16,
    minWidth: 16,
    borderRadius: 8,
  },
  sign: {alignItems: 'center', justifyContent: 'center', width: 16, height: 16},
  text: {paddingHorizontal: 4, fontFamily: 'HelveticaNowText-Bold', fontSize: 10, lineHeight: 16},
})
