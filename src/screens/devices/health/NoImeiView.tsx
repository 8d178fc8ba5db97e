import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

import {NumberOnDevice} from '../pictures'

/** Leads whoever has no device in his vehicle yet to adding one. */
export const NoImeiView = ({vehicleId}: {vehicleId: string}) => (
  <View style={styles.view}>
    <Text style={styles.text}>We just need to link your Quorvel device to your account.</Text>
    <NumberOnDevice width={220} digits={15} />
    <Button
      onPress={() =>
        ThrottleNavigation.showModal({
          stack: {children: [screen('AssociateImeiScreen', {vehicleId})]},
        })
      }
      style={styles.button}
    >
      Enter IMEI
    </Button>
  </View>
)

const styles = StyleSheet.create({
  view: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 30, padding: 30},
  text: {maxWidth: 240, lineHeight: 20, textAlign: 'center'},
  button: {alignSelf: 'stretch'},
})
