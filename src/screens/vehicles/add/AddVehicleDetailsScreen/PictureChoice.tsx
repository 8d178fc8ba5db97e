/*
 * Shows the current picture of a new vehicle above three round buttons for the emblem, the camera
 * and the photo library. It keeps no picture itself: the parent passes in the photo and reacts to
 * the presses, so a choice shows up here only when the photo prop changes. The emblem's template
 * is loaded for the Customize button, which shows a car icon as long as there is none.
 */
import {Image} from 'expo-image'
import type {ReactNode} from 'react'
import {PixelRatio, StyleSheet, View} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

import {VEHICLE_AVATAR_BUILDER_SIZE} from '../../emblem/AvatarBuilderView'
import {useEmblemTemplate} from '../../emblem/useEmblemTemplate'

interface PictureChoiceProps {
  vehicleId: string
  /** Replaces the vehicle's emblem. */
  photo: string | null
  onCustomize: () => void
  onTakePhoto: () => void
  onChoosePhoto: () => void
}

/**
 * Also sets the corner radius: half of 50 is 25, which makes the square a disc.
 */
const BUTTON_SIZE = 50
/**
 * In layout units, like BUTTON_SIZE. It must stay below that size: 50 less 42.5 leaves 3.75 on
 * each side of the emblem.
 */
const EMBLEM_SIZE = 42.5

/** The picture of a new vehicle, with the ways to change it. */
export function PictureChoice({
  vehicleId,
  photo,
  onCustomize,
  onTakePhoto,
  onChoosePhoto,
}: PictureChoiceProps) {
  const theme = useTheme()
  // Shared by the icons and the emblem's tint, so that the three buttons match on their discs.
  const color = theme['button/primary-text']
  // The template is requested in physical pixels and drawn in layout units, or it would blur on
  // dense screens. With a pixel ratio of 2 the size is 85, with 3 it is 127.5.
  const emblem = useEmblemTemplate(vehicleId, {size: EMBLEM_SIZE * PixelRatio.get()})
  // A null photo is passed on as undefined, which means that no source is given. The accessibility
  // label follows the same value, so it tells a chosen photo from the emblem.
  return (
    <>
      <VehicleAvatarImage
        vehicleId={vehicleId}
        size={VEHICLE_AVATAR_BUILDER_SIZE}
        source={photo ?? undefined}
        contentFit="cover"
        accessibilityLabel={photo ? 'Chosen photo' : 'Emblem'}
        style={styles.picture}
      />
      <View style={styles.buttons}>
        <PictureButton caption="Customize" onPress={onCustomize}>
          {emblem ? (
            <Image
              accessibilityLabel=""
              source={emblem}
              contentFit="contain"
              tintColor={color}
              style={styles.emblem}
            />
          ) : (
            <Icon name="car" size={26} color={color} />
          )}
        </PictureButton>
        <PictureButton caption="Camera" onPress={onTakePhoto}>
          <Icon name="camera" size={26} color={color} />
        </PictureButton>
        <PictureButton caption="Photos" onPress={onChoosePhoto}>
          <Icon name="photo" size={26} color={color} />
        </PictureButton>
      </View>
    </>
  )
}

/**
 * The children are what is drawn on the disc, an icon or the emblem's image.
 */
interface PictureButtonProps {
  caption: string
  onPress: () => void
  children: ReactNode
}

/**
 * The caption lies inside the pressable area, so a press on the text counts as well as one on the
 * disc.
 */
function PictureButton({caption, onPress, children}: PictureButtonProps) {
  const theme = useTheme()
  return (
    <BorderlessButton onPress={onPress} style={styles.button}>
      <View style={[styles.disc, {backgroundColor: theme['button/primary']}]}>{children}</View>
      <Text style={styles.caption}>{caption}</Text>
    </BorderlessButton>
  )
}

/**
 * The fixed button width keeps the discs evenly spaced, though the captions differ in length.
 */
const styles = StyleSheet.create({
  picture: {alignSelf: 'center'},
  buttons: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 5,
    marginTop: 20,
    marginBottom: 15,
  },
  button: {width: 85, alignItems: 'center', gap: 6},
  disc: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_SIZE / 2,
  },
  emblem: {width: EMBLEM_SIZE, height: EMBLEM_SIZE},
  caption: {fontSize: 12},
})
