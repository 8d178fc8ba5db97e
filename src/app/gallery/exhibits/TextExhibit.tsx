import {View} from 'react-native'

import {SingleLineText} from '@/components/Text/SingleLineText'
import {Text} from '@/components/Text/Text'
import {useTheme} from '@/themes/useTheme'

const COLORS = ['text/body', 'text/body-2', 'text/label', 'text/placeholder', 'text/link'] as const

export function TextExhibit() {
  const theme = useTheme()
  return (
    <View style={{gap: 8}}>
      <Text style={{fontFamily: 'HelveticaNowText-Bold', fontSize: 22}}>Where is my car?</Text>
      <Text>Parked on Harbour Street since 6:42 PM, 1,204 miles this month.</Text>
      <Text style={{fontSize: 11}}>Škoda Octavia of Zoë, łódź, 27 °C, €1.89, “quoted”</Text>
      <SingleLineText style={{maxWidth: 220}}>
        The long blue delivery van of the Springfield branch
      </SingleLineText>
      <SingleLineText>2021 Toyota Tacoma Double Cab</SingleLineText>
      <SingleLineText>Red Truck</SingleLineText>
      <View style={{flexDirection: 'row', flexWrap: 'wrap', gap: 12}}>
        {COLORS.map(color => (
          <Text key={color} style={{color: theme[color]}}>
            {color}
          </Text>
        ))}
      </View>
    </View>
  )
}
