import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {useCameraPermission} from '@/components/CameraPermission/useCameraPermission'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {closeButton} from '@/components/TopBarButton/closeButton'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import type {IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {useClose} from '@/navigation/commands/useClose'
import {useIsStillShown} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {Camera, type CameraHandle} from '@/platform/camera/Camera'
import {Logger} from '@/platform/logger/Logger'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {cropPhoto} from './cropPhoto'
import {DimmingLoadingView} from './DimmingLoadingView'
import {pickFromLibrary} from './pickFromLibrary'
import {toDataAddress} from './toDataAddress'

const BLACK = '#000000'
const WHITE = '#ffffff'

/** Takes a photo of a vehicle, or opens the photo library. Closes when a photo is chosen. */
export const CameraScreen: NavigationComponent = () => {
  const {onImageChoose, vehicleId} = useGlobalNavigationProps('CameraScreen')
  const isStillShown = useIsStillShown()
  const close = useClose('modal')
  const isCameraAllowed = useCameraPermission()
  const [step, setStep] = useState<'aiming' | 'taking' | 'picking' | 'cropping'>('aiming')
  const [facing, setFacing] = useState<'back' | 'front'>('back')
  const camera = useRef<CameraHandle>(null)
  const {width} = useWindowDimensions()
  const {bottom} = useSafeAreaInsets()

  async function choose(getPhoto: () => Promise<string | null | undefined>) {
    if (step !== 'aiming') return
    try {
      const path = await getPhoto()
      if (!path || !isStillShown()) return
      setStep('cropping')
      const photo = await cropPhoto(path)
      if (photo) {
        onImageChoose?.(toDataAddress(photo))
        close()
      }
    } catch (failure) {
      Logger.error(failure)
    } finally {
      setStep('aiming')
    }
  }
  const takePhoto = async () => {
    setStep('taking')
    return camera.current?.takePicture(1)
  }

  if (!isCameraAllowed || step === 'cropping') return null
  return (
    <View style={styles.screen}>
      <View style={styles.view}>
        <Camera
          ref={camera}
          facing={facing}
          style={[styles.picture, {maxHeight: (width * 4) / 3}]}
        />
      </View>
      <View style={[styles.controls, {marginBottom: bottom}]}>
        <ControlButton
          label="Flip Camera"
          icon="flipCamera"
          onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
        />
        <BorderlessButton
          aria-label="Take Photo"
          disabled={step !== 'aiming'}
          onPress={() => void choose(takePhoto)}
          style={[styles.control, styles.shutter]}
        >
          <View style={styles.release} />
        </BorderlessButton>
        <ControlButton
          label="Choose Photo"
          icon="photo"
          onPress={() => void choose(() => pickFromLibrary(vehicleId, () => setStep('picking')))}
        />
      </View>
      {step === 'picking' && <DimmingLoadingView />}
    </View>
  )
}
CameraScreen.navigationOptions = {
  name: 'Camera',
  topBar: {background: {color: BLACK}, leftButtons: [closeButton('addVehicleImageCloseButton')]},
  layout: {backgroundColor: BLACK, componentBackgroundColor: BLACK},
  modalPresentationStyle: 'fullScreen',
}

interface ControlButtonProps {
  label: string
  icon: IconName
  onPress: () => void
}

const ControlButton = ({label, icon, onPress}: ControlButtonProps) => (
  <BorderlessButton aria-label={label} onPress={onPress} style={styles.control}>
    <Icon name={icon} size={28} color={WHITE} />
  </BorderlessButton>
)

const styles = StyleSheet.create({
  screen: {flex: 1},
  view: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  picture: {height: '100%', aspectRatio: 3 / 4},
  controls: {flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 20},
  control: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
  shutter: {borderWidth: 3, borderColor: WHITE, borderRadius: 20},
  release: {width: 28, height: 28, borderRadius: 14, backgroundColor: WHITE},
})
