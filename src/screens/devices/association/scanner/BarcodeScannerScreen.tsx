/*
 * Shows the camera with a frame for the barcode, then the found device with a question to the
 * user. The hook for scanning holds the state: while its imei is null, the scanner lies over the
 * camera, and afterwards FoundDevice takes its place. Continue sends the number to be associated
 * with the vehicle, and retrying sets imei back to null, which brings the camera back.
 */
import {Image} from 'expo-image'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {useCameraPermission} from '@/components/CameraPermission/useCameraPermission'
import {BusyBox} from '@/components/Loading/BusyBox'
import {Text} from '@/components/Text/Text'
import {closeButton} from '@/components/TopBarButton/closeButton'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {Camera} from '@/platform/camera/Camera'
import {isIOS} from '@/platform/device/operatingSystem'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {
  IMEI_ENTRY_METHODS,
  setImeiEntryMethod,
  setPartialImeiMatch,
} from '@/state/imeiEntry/actions'
import {useTheme} from '@/themes/useTheme'

import {ScannerFrame} from '../../pictures'
import {openManualEntry, TypeInButton} from '../TypeInButton'
import {useDeviceAssociation} from '../useDeviceAssociation'
import {FoundDevice} from './FoundDevice'
import {useScannedDevice} from './useScannedDevice'
import {Viewfinder} from './Viewfinder'

const BLACK = '#000000'

/** Finds the user's device by scanning the barcode on its back. */
export const BarcodeScannerScreen: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const entry = useGlobalNavigationProps('BarcodeScannerScreen')
  const close = useClose('modal')
  const isCameraAllowed = useCameraPermission()
  const {camera, imei, isCameraOpen, isLookingUp, picture, read, scanAgain} = useScannedDevice(
    entry.vehicleId,
  )
  // The entry brings the vehicle and the callbacks of the screen that opened this one, while close
  // belongs to the scanner's own modal.
  const {associate, isSending} = useDeviceAssociation({...entry, close})
  // Records in the store how the number is entered. The screen for typing writes the same two
  // values when it mounts, so the user's change to typing is recorded too.
  useEffect(() => {
    dispatch(setImeiEntryMethod(IMEI_ENTRY_METHODS.BARCODE_SCANNER))
    dispatch(setPartialImeiMatch(false))
  }, [dispatch])

  // Has to stay below all hooks, because React needs the same hooks in each render, with and
  // without the permission.
  if (!isCameraAllowed) return null
  const white = theme['generic/white']
  // Appends an alpha channel: CC is 204 of 255, or 80 % opaque. This needs a theme colour in the
  // form #RRGGBB.
  const shade = `${theme['generic/black']}CC`
  // The empty view is the first of two children that are spaced apart, and so pushes the button to
  // the lower edge. Without it the button would be right below the frame.
  const scanner = (
    <Viewfinder
      dimming={shade}
      above={<Text style={{color: white, fontSize: 16}}>Scan the back of your device.</Text>}
      frame={
        <>
          <ScannerFrame dimming={shade} stroke={white} />
          {isLookingUp && <Busy />}
        </>
      }
    >
      <View />
      <TypeInButton
        color={white}
        onPress={() => {
          // The scanner goes first, so that it does not stay open beneath the typing screen.
          close()
          openManualEntry(entry)
        }}
      />
    </Viewfinder>
  )
  // The camera or its still picture fills the background, and the controls are drawn over it.
  // Where no picture is taken, only the background colour of the image is seen.
  return (
    <>
      {isCameraOpen ? (
        <Camera ref={camera} onBarcode={read} style={StyleSheet.absoluteFill} />
      ) : (
        <Image
          accessibilityLabel=""
          source={picture}
          style={[StyleSheet.absoluteFill, {backgroundColor: theme['surface/barcode']}]}
        />
      )}
      {imei === null ? (
        scanner
      ) : (
        <FoundDevice
          imei={imei}
          isBusy={isSending}
          onContinue={() => associate(imei)}
          onRetry={scanAgain}
        />
      )}
    </>
  )
}
BarcodeScannerScreen.navigationOptions = {
  name: 'Barcode Scanner',
  topBar: {
    drawBehind: true,
    background: {color: 'transparent'},
    rightButtons: [closeButton('closeButton')],
  },
  layout: {backgroundColor: BLACK, componentBackgroundColor: BLACK},
  modalPresentationStyle: 'fullScreen',
}

/**
 * Covers the frame while the device is looked up, centred by its absolute fill.
 */
function Busy() {
  const theme = useTheme()
  const white = theme['generic/white']
  return (
    <View style={styles.busy}>
      {isIOS() ? (
        // A box, because the label on the device is as white as the spinner.
        <BusyBox />
      ) : (
        <Text
          role="status"
          style={[styles.busyText, {color: white, backgroundColor: `${theme['generic/black']}CC`}]}
        >
          Loading...
        </Text>
      )}
    </View>
  )
}

/**
 * Without the hidden overflow, the background of the text could stick out of its rounded corners
 * on iOS.
 */
const styles = StyleSheet.create({
  busy: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  busyText: {padding: 8, borderRadius: 5, overflow: 'hidden', fontSize: 12},
})
