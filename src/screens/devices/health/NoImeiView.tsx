import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'

import {NumberOnDevice} from '../pictures'

/** Lets users who may change the vehicle add a device. */
export function NoImeiView({vehicleId}: {vehicleId: string}) {
  if (useVehicleRole(vehicleId) === 'viewer') {
    return (
      <View style={styles.view}>
        <Text style={styles.text}>This vehicle has no Quorvel device yet.</Text>
      </View>
    )
  }
  return (
    <Page contentContainerStyle={styles.view}>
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
    </Page>
  )
}

const styles = StyleSheet.create({
  view: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 30, padding: 30},
  text: {maxWidth: 240, lineHeight: 20, textAlign: 'center'},
  button: {alignSelf: 'stretch'},
})
