/*
 * Draws the bottom row of a card, three equally wide buttons for the vehicle's trips, care and
 * notifications. LinksRow supplies the actions and CardLink the common look, taking label and
 * picture from the links table. The mark for new notifications is passed to CardLink as a child,
 * so that it lies over the picture.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {NOTIFICATION_BADGE_SIZE, NotificationBadge} from '@/components/Badge/NotificationBadge'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Picture} from '@/images/Picture'
import {sign} from '@/platform/accessibility/sign'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getUnviewedCountForAlertsScreen} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {useTripsPresenter} from '../useTripsPresenter'
import {useVehicleSwitcherCardsContext} from '../VehicleSwitcherCardsContext'
import {openInsteadOfMap} from './openFromCard'

/**
 * The keys are the permitted values of CardLink's link prop. The picture names stay literal
 * through as const, which lets them index the theme, so the picture can differ between themes.
 */
const links = {
  trips: {label: 'Trips', picture: 'icon-source/road', width: 16.5, height: 18},
  care: {label: 'Care', picture: 'icon-source/care', width: 20.5, height: 19.75},
  notifications: {label: 'Notifications', picture: 'icon-source/bell', width: 16.26, height: 19.5},
} as const

export function LinksRow({vehicleId}: {vehicleId: string}) {
  const {cardLinksRowHeight} = useVehicleSwitcherCardsContext()
  const presentTrips = useTripsPresenter()
  // Reduced to a boolean inside the selector: a rise from 3 to 4 unviewed alerts leaves the result
  // the same.
  const hasNewNotifications = useSelector(
    (state: RootState) => getUnviewedCountForAlertsScreen(state, {vehicleId}) > 0,
  )
  return (
    <View style={[styles.row, {height: cardLinksRowHeight}]}>
      <CardLink link="trips" onPress={() => presentTrips(vehicleId)} />
      <CardLink link="care" onPress={() => openInsteadOfMap('CareScreen', {vehicleId})} />
      <CardLink link="notifications" onPress={() => openInsteadOfMap('AlertsScreen', {vehicleId})}>
        {hasNewNotifications && <NewNotificationsDot />}
      </CardLink>
    </View>
  )
}

interface CardLinkProps {
  link: keyof typeof links
  onPress: () => void
  /** Shown over the picture. */
  children?: ReactNode
}

function CardLink({link, onPress, children}: CardLinkProps) {
  const theme = useTheme()
  const {label, picture, width, height} = links[link]
  return (
    <RectButton
      rippleColor={theme['button/card-map-underlay-color']}
      onPress={onPress}
      style={[styles.link, {backgroundColor: theme['button/card-map']}]}
    >
      <View style={styles.picture}>
        <Picture name={theme[picture]} width={width} height={height} />
        {children}
      </View>
      <Text style={styles.label}>{label}</Text>
    </RectButton>
  )
}

/**
 * The ring has the colour of the button behind it, which makes a gap of 2 between the badge and
 * the picture.
 */
function NewNotificationsDot() {
  const theme = useTheme()
  return (
    <View style={[styles.ring, {backgroundColor: theme['button/card-map']}]}>
      <NotificationBadge {...sign('new')} size={NOTIFICATION_BADGE_SIZE.xs} />
    </View>
  )
}

/**
 * The pictures are 18 to 19.75 high, and the common height of 25 keeps the labels on one line
 * across the row. The ring is placed relative to that box, which is as wide as its picture: for
 * the bell, 9 from the left is just past the middle of 16.26.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 1},
  link: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  picture: {alignItems: 'center', justifyContent: 'center', height: 25, marginBottom: 2},
  label: {fontSize: 11},
  ring: {position: 'absolute', top: -3, left: 9, padding: 2, borderRadius: 11},
})
