import {Image} from 'expo-image'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {useCameraPermission} from '@/components/CameraPermission/useCameraPermission'
import {BusyBox} from '@/components/Loading/BusyBox'
import {Text} from '@/components/Text/Text'
import {closeButton, useCloseButton} from '@/components/TopBarButton/closeButton'
import {Icon} from '@/icons/Icon'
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

import {DeviceFound, ScannerFrame} from '../../pictures'
import {openManualEntry, TypeInButton} from '../TypeInButton'
import {useDeviceAssociation} from '../useDeviceAssociation'
import {AppearingText} from './AppearingText'
import {useScannedDevice} from './useScannedDevice'
import {Viewfinder} from './Viewfinder'

const CLOSE = 'closeButton'
const BLACK = '#000000'

/** Finds the user's device by the barcode on its back. */
export const BarcodeScannerScreen: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const entry = useGlobalNavigationProps('BarcodeScannerScreen')
  const close = useCloseButton(CLOSE)
  const isCameraAllowed = useCameraPermission()
  const {camera, imei, isLookingUp, picture, read, scanAgain} = useScannedDevice(entry.vehicleId)
  const {associate, isSending} = useDeviceAssociation({...entry, close})
  useEffect(() => {
    dispatch(setImeiEntryMethod(IMEI_ENTRY_METHODS.BARCODE_SCANNER))
    dispatch(setPartialImeiMatch(false))
  }, [dispatch])

  const white = theme['generic/white']
  const shade = `${theme['generic/black']}CC`
  if (imei !== null) {
    return (
      <Viewfinder
        behind={
          <Image
            source={isIOS() ? picture : undefined}
            style={[StyleSheet.absoluteFill, {backgroundColor: theme['surface/barcode']}]}
          />
        }
        dimming={isIOS() ? shade : 'transparent'}
        frame={
          <>
            {isIOS() ? (
              <ScannerFrame dimming={shade} stroke={theme['generic/green']} strokeOpacity={1} />
            ) : (
              <DeviceFound />
            )}
            <View style={[styles.mark, {backgroundColor: theme['generic/green']}]}>
              <Icon name="tick" size={26} color={white} />
            </View>
          </>
        }
      >
        <View style={styles.found}>
          <AppearingText selectable style={[styles.imei, {color: white}]}>
            {`IMEI: ${imei}`}
          </AppearingText>
          <Button loading={isSending} onPress={() => associate(imei)} style={styles.button}>
            Continue
          </Button>
        </View>
        <TextButton onPress={scanAgain} style={{color: white}}>
          Scanned the wrong device? Retry.
        </TextButton>
      </Viewfinder>
    )
  }
  if (!isCameraAllowed) return null
  return (
    <Viewfinder
      behind={<Camera ref={camera} onBarcode={read} style={StyleSheet.absoluteFill} />}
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
          close()
          openManualEntry(entry)
        }}
      />
    </Viewfinder>
  )
}
BarcodeScannerScreen.displayName = 'BarcodeScannerScreen'
BarcodeScannerScreen.navigationOptions = {
  topBar: {
    drawBehind: true,
    background: {color: 'transparent'},
    rightButtons: [closeButton(CLOSE)],
  },
  layout: {backgroundColor: BLACK, componentBackgroundColor: BLACK},
  modalPresentationStyle: 'fullScreen',
}

function Busy() {
  const theme = useTheme()
  const white = theme['generic/white']
  return (
    <View style={styles.busy}>
      {isIOS() ? (
        // The label on the device is as white as the spinner.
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

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: -30,
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  found: {alignItems: 'center', gap: 30},
  imei: {fontSize: 18, textAlign: 'center'},
  button: {minWidth: 300},
  busy: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  busyText: {padding: 8, borderRadius: 5, overflow: 'hidden', fontSize: 12},
})
