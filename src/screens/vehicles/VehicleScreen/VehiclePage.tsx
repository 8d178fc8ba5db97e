/*
 * Puts a collapsing header and its tab bar above swipeable pages. The page in front writes its
 * scroll position into a shared value, from which the header's shift and fade are derived without
 * rendering again. The header's measured height gives the travel, and the pages are mounted only
 * once that is known. The same shift also drives the overlay behind the top bar and the title in
 * it.
 */
import {type ComponentType, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedStyle, useDerivedValue, useSharedValue} from 'react-native-reanimated'

import {NOTIFICATION_BADGE_SIZE, NotificationBadge} from '@/components/Badge/NotificationBadge'
import {Beside} from '@/components/Layout/Beside'
import {SwipeableTabs} from '@/components/SwipeableTabs/SwipeableTabs'
import {SwipeableTabViews} from '@/components/SwipeableTabs/SwipeableTabViews'
import {Tab} from '@/components/SwipeableTabs/Tab'
import {TAB_BAR_HEIGHT, TabBar} from '@/components/SwipeableTabs/TabBar'
import {TabTitle} from '@/components/SwipeableTabs/TabTitle'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'
import type {Vehicle} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

import {CollapsedHeaderOverlay} from './CollapsedHeaderOverlay'
import {CollapsingPage} from './CollapsingPage'
import {PageHeader} from './PageHeader'
import {DetailsTab} from './tabs/DetailsTab'
import {InsuranceTab} from './tabs/InsuranceTab'
import {RenewalsTab} from './tabs/RenewalsTab'
import {RoadsideTab} from './tabs/RoadsideTab'
import type {TabProps} from './tabs/tabProps'

interface VehicleTab {
  name: string
  Content: ComponentType<TabProps>
  /**
   * A tab without this check is always shown; a result of undefined hides the tab just as false
   * does.
   */
  isOffered?: (vehicle: Vehicle) => boolean | undefined
  /** Whether something in the tab is overdue. */
  isOverdue?: (vehicle: Vehicle) => boolean
}

const allTabs: readonly VehicleTab[] = [
  {name: 'Details', Content: DetailsTab},
  {
    name: 'Renewals',
    Content: RenewalsTab,
    // One overdue renewal is enough to mark the tab.
    isOverdue: ({renewals}) => Object.values(renewals).some(({status}) => status === 'overdue'),
  },
  {
    name: 'Insurance',
    Content: InsuranceTab,
    // A vehicle without an insurance reminder counts as not overdue.
    isOverdue: ({insurance}) => insurance.reminder?.status === 'overdue',
  },
  {
    name: 'Roadside',
    Content: RoadsideTab,
    isOffered: ({hasRoadsideAssistance}) => hasRoadsideAssistance,
  },
]

interface VehiclePageProps {
  vehicle: Vehicle
  /** Replaces the vehicle's picture. */
  photo: string | null
  menu: readonly MenuItem[]
}

/** A header over four tabs. It collapses while they scroll. */
export function VehiclePage({menu, photo, vehicle}: VehiclePageProps) {
  const theme = useTheme()
  const {screenTopOffset} = useNavigationConstants()
  const canEdit = useVehicleRole(vehicle.id) === 'admin'
  const [headerHeight, setHeaderHeight] = useState<number>()
  // The distance from the full header to one that ends at the top bar: a height of 320 with an
  // offset of 100 gives 220. It stays undefined until the first layout and is never negative.
  const travel = headerHeight && Math.max(0, Math.round(headerHeight - screenTopOffset))
  const animatedActiveTabIndex = useSharedValue(0)
  const position = useSharedValue(0)
  // Stops at the travel, so with a travel of 220 a position of 55 gives -55 and a position of 300
  // gives -220. A negative position, as when iOS bounces at the top, gives a positive shift and
  // the header follows the pull.
  const shift = useDerivedValue(() => (travel ? -Math.min(position.get(), travel) : 0))
  useTitle(vehicle.id, shift, travel)

  const slide = useAnimatedStyle(() => ({transform: [{translateY: shift.get()}]}))
  // Falls from 1 to 0 over the travel: a shift of -55 out of 220 gives 0.75. Before the header is
  // measured it is 0, so the header is laid out unseen.
  const fade = useAnimatedStyle(() => ({opacity: travel ? 1 + shift.get() / travel : 0}))
  // Tab titles and pages are both built from this filtered list, so an index means the same tab in
  // the two places and matches the active index.
  const tabs = allTabs.filter(({isOffered}) => !isOffered || isOffered(vehicle))

  // The measured view holds the header without the tab bar, which therefore stays visible. The
  // pages begin where the tab bar ends once collapsed, and each page adds the travel as padding to
  // clear the open header. Moving the head by a transform leaves its measured height alone.
  return (
    <SwipeableTabs animatedActiveTabIndex={animatedActiveTabIndex}>
      <Animated.View
        pointerEvents="box-none"
        style={[styles.head, {backgroundColor: theme['background/modal']}, slide]}
      >
        <Animated.View
          pointerEvents="box-none"
          onLayout={({nativeEvent}) => setHeaderHeight(nativeEvent.layout.height)}
          style={fade}
        >
          <PageHeader vehicle={vehicle} photo={photo} menu={menu} />
        </Animated.View>
        <TabBar>
          {tabs.map(({isOverdue, name}) => (
            <TabWithDot key={name} name={name} isOverdue={isOverdue?.(vehicle) === true} />
          ))}
        </TabBar>
      </Animated.View>
      <CollapsedHeaderOverlay vehicleId={vehicle.id} shift={shift} travel={travel} />
      <View style={[styles.pages, {marginTop: screenTopOffset + TAB_BAR_HEIGHT}]}>
        {travel !== undefined && (
          <SwipeableTabViews>
            {tabs.map(({Content, name}, index) => (
              <CollapsingPage
                key={name}
                index={index}
                animatedActiveTabIndex={animatedActiveTabIndex}
                position={position}
                travel={travel}
              >
                <Content vehicle={vehicle} canEdit={canEdit} />
              </CollapsingPage>
            ))}
          </SwipeableTabViews>
        )}
      </View>
    </SwipeableTabs>
  )
}

/**
 * The dot is only visible, so the label says it in words for screen readers, as in 'Renewals,
 * overdue'.
 */
const TabWithDot = ({isOverdue, name}: {isOverdue: boolean; name: string}) => (
  <Tab aria-label={isOverdue ? `${name}, overdue` : name}>
    <View>
      <TabTitle>{name}</TabTitle>
      {isOverdue && (
        <Beside side="right" style={styles.dot}>
          <NotificationBadge size={NOTIFICATION_BADGE_SIZE.xs} />
        </Beside>
      )}
    </View>
  </Tab>
)

/** The name moves to the top bar while the header collapses. */
function useTitle(
  vehicleId: string,
  translateY: ReturnType<typeof useDerivedValue<number>>,
  headerDiff: number | undefined,
) {
  const {updateProps} = useGlobalNavigationPropsActions()
  // Hands over the shared value itself, not its current number, so the props need no update during
  // scrolling. The name has to match the title component in the navigation options of
  // VehicleScreen.
  useEffect(
    () => updateProps('VehicleScreenTopBarTitle', {vehicleId, translateY, headerDiff}),
    [headerDiff, translateY, updateProps, vehicleId],
  )
}

const styles = StyleSheet.create({
  head: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1},
  pages: {flex: 1},
  dot: {top: -NOTIFICATION_BADGE_SIZE.xs * 0.75},
})
