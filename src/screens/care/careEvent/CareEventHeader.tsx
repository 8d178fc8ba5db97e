import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import type {CareEventRecord} from '@/state/careEvents/actions'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** The name and status of a care event. */
export function CareEventHeader({event}: {event: CareEventRecord}) {
  const theme = useTheme()
  return (
    <View style={[styles.block, {borderColor: theme['border/primary']}]}>
      <Text role="heading" style={[styles.bold, styles.name]}>
        {event.displayName}
      </Text>
      {event.status === 'overdue' ? (
        <>
          <Icon name="warning" size={22} color={theme['generic/red']} />
          <Text style={[styles.bold, styles.due]}>SERVICE DUE</Text>
        </>
      ) : (
        <View style={[styles.circle, {backgroundColor: theme['generic/blue']}]}>
          <Icon name="care" size={42} lineWidth={3} color={theme['generic/white']} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {alignItems: 'center', gap: 10, padding: 25, borderBottomWidth: 1},
  bold: {fontFamily: fonts.helveticaNowBold, textAlign: 'center'},
  name: {fontSize: 24},
  due: {fontSize: 18},
  circle: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
