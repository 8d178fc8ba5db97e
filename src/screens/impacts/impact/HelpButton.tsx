import {type StyleProp, StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {ButtonText} from '@/components/Button/ButtonText'
import type {ButtonStyle} from '@/components/Button/buttonStyle'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {useTheme} from '@/themes/useTheme'

interface HelpButtonProps {
  vehicleId: string
  eventId: string
  style?: StyleProp<ButtonStyle>
}

export function HelpButton({style, ...event}: HelpButtonProps) {
  const color = useTheme()['generic/red']
  return (
    <Button
      onPress={() =>
        ThrottleNavigation.showOverlay(screen('RequestHelpBottomCardSheetOverlay', event))
      }
      style={[{backgroundColor: 'transparent', borderWidth: 1, borderColor: color}, style]}
    >
      <View style={styles.label}>
        <Icon name="warning" size={14} color={color} />
        <ButtonText style={{color, fontSize: 13, textTransform: 'uppercase'}}>Help</ButtonText>
      </View>
    </Button>
  )
}

const styles = StyleSheet.create({
  label: {flexDirection: 'row', alignItems: 'center', gap: 6},
})
