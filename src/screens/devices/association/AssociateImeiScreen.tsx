/*
 * Offers two ways to add a device to a vehicle, and both open in a modal of their own above this
 * screen. The scanner and the typing screen receive the same entry object, so the vehicle and the
 * callbacks for the outcome are defined once, here. When a device has been added, onSuccess closes
 * this screen's own modal. When a payment is needed, the stack of this screen gets a new root
 * instead, on which the activation goes on.
 */
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {ButtonText} from '@/components/Button/ButtonText'
import {ActivationGradient} from '@/components/Gradient/ActivationGradient'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {Icon} from '@/icons/Icon'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useClose} from '@/navigation/commands/useClose'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useTransparentTopBarEffect} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {Logger} from '@/platform/logger/Logger'
import type {DeviceEntry} from '@/state/globalNavigationProps/inputs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {DeviceBeingScanned} from '../pictures'
import {openManualEntry, TypeInButton} from './TypeInButton'

/** The first screen for adding a device to a vehicle, where the user chooses between scanning and typing its
 * number. */
export const AssociateImeiScreen: NavigationComponent = () => {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  // Names the stack that onPaymentRequired changes. The callback runs while the user is on another
  // screen, so the id has to be taken here.
  const componentId = useHostComponentId()
  const {vehicleId} = useGlobalNavigationProps('AssociateImeiScreen')
  useTransparentTopBarEffect()
  const close = useClose('modal')
  // Replaces the close button while a vehicle is being added.

  const entry: DeviceEntry = {
    vehicleId,
    onSuccess: close,
    // Receives the number from the screen that found the device and hands it on with the vehicle.
    // Setting a new root, rather than pushing a screen, leaves no way back to the choice between
    // scanning and typing.
    onPaymentRequired(imei) {
      const activation = screen('ActivateDeviceScreen', {vehicleId, imei})
      ForwardNavigation.setStackRoot(componentId, activation).catch(Logger.error)
    },
  }
  // The scan part takes all the height that is left, which moves the button for typing to the
  // lower edge. Its margin adds 20 to the safe area: with an inset of 34 it ends 54 above the
  // edge.
  return (
    <View style={styles.screen}>
      <ActivationGradient />
      <View style={styles.scan}>
        <DeviceBeingScanned width={200} />
        <Text role="heading" style={styles.title}>
          Let's scan the back of your device.
        </Text>
        <Button
          aria-label="Scan Now"
          onPress={() =>
            ThrottleNavigation.showModal({
              stack: {id: 'BarcodeScannerStack', children: [screen('BarcodeScannerScreen', entry)]},
            })
          }
        >
          <View style={styles.label}>
            <Icon name="barcode" size={20} color={theme['generic/white']} />
            <ButtonText>Scan Now</ButtonText>
          </View>
        </Button>
      </View>
      <TypeInButton
        color={theme['text/interactive']}
        onPress={() => openManualEntry(entry)}
        style={{marginBottom: bottom + 20}}
      />
    </View>
  )
}
// The bar is transparent and the content starts behind it, so the gradient reaches the top of the
// screen.
AssociateImeiScreen.navigationOptions = {
  name: 'Your Device',
  topBar: {
    drawBehind: true,
    background: {color: 'transparent'},
    leftButtons: [cancelButton('closeButton', 'Close')],
  },
}

const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center'},
  scan: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 25, padding: 20},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
  label: {flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20},
})
