/*
 * Lays out the top of the vehicle page: a faint backdrop, the round picture, the name and, for the
 * primary user, the sharing button. The same photo, when there is one, replaces the stored image
 * in both the backdrop and the round picture. The header sits over the scrolling pages, so its
 * containers let touches through, and its height decides how far the page can collapse.
 */
import {useMemo} from 'react'
import {StyleSheet, View} from 'react-native'

import {EasedGradient} from '@/components/Gradient/EasedGradient'
import {SingleLineText} from '@/components/Text/SingleLineText'
import {VehicleImage} from '@/components/VehicleImage/VehicleImage'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import {getIsAuthorizedUserVehiclePrimaryUser} from '@/state/authorization/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import type {Vehicle} from '@/state/vehicles/vehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {ShareVehicleButton} from './ShareVehicleButton'
import {VehiclePicture} from './VehiclePicture'

interface PageHeaderProps {
  vehicle: Vehicle
  /** Replaces the vehicle's picture. */
  photo: string | null
  menu: readonly MenuItem[]
}

/** The vehicle's picture and name, and a button for sharing. */
export function PageHeader({menu, photo, vehicle: {id: vehicleId, displayName}}: PageHeaderProps) {
  const {screenTopOffset} = useNavigationConstants()
  // Being the primary user is asked of the authorization state and is separate from the role that
  // VehiclePicture checks before it offers its menu.
  const isOwner = useSelector((state: RootState) =>
    getIsAuthorizedUserVehiclePrimaryUser(state, {vehicleId}),
  )
  return (
    <View style={[styles.header, {paddingTop: screenTopOffset - 20}]}>
      <Backdrop vehicleId={vehicleId} photo={photo} />
      <VehiclePicture vehicleId={vehicleId} photo={photo} menu={menu} />
      <View role="heading" style={[styles.name, {marginTop: isOwner ? 10 : 20}]}>
        <SingleLineText style={styles.nameText}>{displayName}</SingleLineText>
      </View>
      {isOwner && <ShareVehicleButton vehicleId={vehicleId} />}
    </View>
  )
}

function Backdrop({photo, vehicleId}: {photo: string | null; vehicleId: string}) {
  const theme = useTheme()
  const {width} = useWindowDimensions()
  const background = theme['background/screen']
  // Appending 00 gives the same colour with no opacity, so the picture blends into the screen
  // without a tint. This needs a theme colour of six hex digits: '#112233' becomes '#11223300'.
  // The memo keeps the same object until the background changes.
  const colorStops = useMemo(
    () => ({0: {color: `${background}00`}, 1: {color: background}}),
    [background],
  )
  return (
    <View style={styles.backdrop}>
      <VehicleImage
        vehicleId={vehicleId}
        size={width}
        source={photo ?? undefined}
        contentFit="cover"
        style={styles.faintPicture}
      />
      <EasedGradient colorStops={colorStops} style={StyleSheet.absoluteFill} />
    </View>
  )
}

/**
 * The header takes no touches itself but leaves them to its children. The backdrop and the name
 * take none at all, so a drag that begins on them can reach the page beneath.
 */
const styles = StyleSheet.create({
  header: {alignItems: 'center', paddingBottom: 20, pointerEvents: 'box-none'},
  backdrop: {...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none'},
  faintPicture: {width: '100%', height: '100%', opacity: 0.2},
  name: {maxWidth: '100%', paddingHorizontal: 20, pointerEvents: 'none'},
  nameText: {fontFamily: fonts.helveticaNowBold, fontSize: 22},
})
