/*
 * Defines the tabs of notifications as constant data: which sources feed each one and what it
 * shows when empty. Other code relies on the identity of these objects: useNewNotifications finds
 * a tab's count with indexOf, and countNew compares the sources arrays by reference. Pass the
 * entries themselves around, since a copy would not be found.
 */
import type {IconName} from '@/icons/drawings'
import {isIOS} from '@/platform/device/operatingSystem'
import {ALERTS_SCREEN_TAB_SOURCES, type AlertSource, type AlertsTab} from '@/state/alerts/sources'

export interface NotificationsTab {
  /**
   * Also steers behaviour: 'drive' waits for the notification rules before it lists anything, and
   * opening 'pinned' does not mark notifications as viewed.
   */
  id: AlertsTab
  /** The title of the tab. */
  name: string
  /** The sources of the notifications in the tab. */
  sources: readonly AlertSource[]
  empty: EmptyTab
}

export interface EmptyTab {
  icon: IconName
  title: string
  text: string
}

const COME_BACK = 'Just keep driving and check back later!'
/**
 * Called once, while the list of tabs is built on import. On iOS the text reads "by tapping or
 * long pressing the notification".
 */
const howToPin = () =>
  `Save important notifications by pinning them.\nPin a notification by tapping${
    isIOS() ? ' or long pressing' : ''
  } the notification and selecting “Pin”.`

/** Shown in the Drive tab when no driving notifications are switched on. */
export const noDrivingRules: EmptyTab = {
  icon: 'road',
  title: 'Driving Notifications',
  text: [
    'Real-time insights into how you drive.',
    'With notifications for braking, acceleration, and max speeds, and idle time, you can make better decisions while on the road.',
  ].join('\n'),
}

/** In the order of the screen. */
export const notificationTabs: readonly NotificationsTab[] = [
  {
    id: 'drive',
    name: 'Drive',
    sources: ALERTS_SCREEN_TAB_SOURCES.drive,
    empty: {icon: 'road', title: 'No Driving Notifications', text: COME_BACK},
  },
  {
    id: 'vehicle',
    name: 'Vehicle',
    sources: ALERTS_SCREEN_TAB_SOURCES.vehicle,
    empty: {icon: 'car', title: 'No Vehicle Notifications', text: COME_BACK},
  },
  {
    id: 'care',
    name: 'Care',
    sources: ALERTS_SCREEN_TAB_SOURCES.care,
    empty: {icon: 'care', title: 'No Care Notifications', text: COME_BACK},
  },
  {
    id: 'pinned',
    name: 'Pinned',
    sources: ALERTS_SCREEN_TAB_SOURCES.all,
    empty: {icon: 'pin', title: 'No Pinned Notifications', text: howToPin()},
  },
]
