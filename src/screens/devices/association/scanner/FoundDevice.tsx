/*
 * Shows the number of the found device and lets the user continue or scan again. It keeps no
 * state: the scanner screen passes the number and reacts to both buttons. On iOS the frame is an
 * opening onto the picture of the device, and elsewhere a drawing of a device fills it.
 */
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {Icon} from '@/icons/Icon'
import {isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

import {DeviceFound, ScannerFrame} from '../../pictures'
import {AppearingText} from './AppearingText'
import {Viewfinder} from './Viewfinder'

interface FoundDeviceProps {
  imei: string
  /**
   * True while the association is being sent. It puts only the Continue button into its loading
   * state.
   */
  isBusy: boolean
  onContinue: () => void
  onRetry: () => void
}

/** Asks the user whether the scanned device is his. */
export function FoundDevice({imei, isBusy, onContinue, onRetry}: FoundDeviceProps) {
  const theme = useTheme()
  const white = theme['generic/white']
  const green = theme['generic/green']
  const shade = `${theme['generic/black']}CC`
  // The bands around the frame are dimmed only on iOS, where there is a picture behind them.
  return (
    <Viewfinder
      dimming={isIOS() ? shade : 'transparent'}
      frame={
        <>
          {isIOS() ? (
            <ScannerFrame dimming={shade} stroke={green} strokeOpacity={1} />
          ) : (
            <DeviceFound />
          )}
          <View style={[styles.mark, {backgroundColor: green}]}>
            <Icon name="tick" size={26} color={white} />
          </View>
        </>
      }
    >
      <View style={styles.found}>
        <AppearingText selectable style={[styles.imei, {color: white}]}>
          {`IMEI: ${imei}`}
        </AppearingText>
        <Button loading={isBusy} onPress={onContinue} style={styles.button}>
          Continue
        </Button>
      </View>
      <TextButton onPress={onRetry} style={{color: white}}>
        Scanned the wrong device? Retry.
      </TextButton>
    </Viewfinder>
  )
}

/**
 * The mark is a circle, as its radius is half of its width. Moved up by half of its height, it has
 * its centre on the upper edge of the frame.
 */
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
})
