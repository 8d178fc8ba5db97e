import {authorizationMigrations} from '../authorization/formerToken'
import {bugReportingMigrations} from '../bugReporting/reducer'
import {darkModeAnnouncementMigrations} from '../darkModeAnnouncement/reducer'
import type {RootState} from '../rootReducer'
import {themeMigrations} from '../theme/reducer'
import type {Migrations} from './migrate'

export interface PersistOptions<Field = string> {
  /** Fields that are not kept. What requests are under way is never kept. */
  except?: readonly Field[]
  /** When given, nothing but these fields is kept. */
  only?: readonly Field[]
  /** Live messages change it several times a second. */
  isLive?: boolean
  /** The service tells it again: it is the first to go when starts fail. */
  isTold?: boolean
  /** Of the layout; raise it together with a migration from the one before. */
  version?: number
  migrations?: Migrations
}

/** The slices that a phone keeps from one start to the next, each under its key. */
export const persistedSlices: {
  readonly [Key in keyof RootState]?: PersistOptions<keyof RootState[Key]>
} = {
  apiNotices: {only: ['dismissedNotices']},
  appUpdate: {},
  authorization: {
    except: ['showGlobal401ResponseAlert', 'newestAuthorization'],
    migrations: authorizationMigrations,
  },
  banners: {only: ['snoozedIndex']},
  biometricAuthentication: {},
  bugReporting: {version: 0, migrations: bugReportingMigrations},
  darkModeAnnouncement: {version: 0, migrations: darkModeAnnouncementMigrations},
  deviceHealth: {isTold: true},
  hasLoggedIn: {},
  insurance: {only: ['customCompanies']},
  lastSelectedMultiVehicleSwitcherFlatlistVehicleId: {isTold: true},
  map: {},
  megaMap: {},
  pushNotificationToken: {},
  rememberedEmail: {},
  runtimeConfig: {},
  selectedVehicleId: {isTold: true},
  theme: {version: 0, migrations: themeMigrations},
  tripDetailBannerToggleState: {},
  tripLegStats: {only: ['filters']},
  user: {isTold: true},
  vehicleRoles: {isTold: true},
  vehicles: {except: ['selectedVehicleLocationUpdateLoading'], isLive: true, isTold: true},
  whatsNew: {only: ['seenFeatures']},
}
