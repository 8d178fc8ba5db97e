import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {openNewCareEvent} from './openNewCareEvent'

interface NoCareEventsProps {
  vehicleId: string
  isAdmin: boolean
}

/** Explains the care plan, and lets users who may change the vehicle create one. */
export function NoCareEvents({vehicleId, isAdmin}: NoCareEventsProps) {
  const theme = useTheme()
  return (
    <View style={styles.area}>
      <Text role="heading" style={[styles.title, {color: theme['text/link']}]}>
        Care Plan
      </Text>
      <Text style={styles.explanation}>
        {isAdmin
          ? 'Set up a custom Care Plan to keep track of when your maintenance or vehicle needs are due.'
          : 'Ask your vehicle owner to set up a care plan for your vehicle.'}
      </Text>
      {isAdmin && <Button onPress={() => openNewCareEvent(vehicleId)}>SET UP CARE PLAN</Button>}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    paddingHorizontal: 30,
    gap: 20,
  },
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 30, textAlign: 'center'},
  explanation: {textAlign: 'center'},
})
