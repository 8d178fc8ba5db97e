/*
 * Declares which slices of the state are stored on the phone, and how each stored field is read
 * back. adoptFields takes any stored value for a field that is null or missing at first, so such a
 * field needs a reader that checks it. "alike" passes the value on unchecked and suits fields
 * whose initial value already fixes the type. Slices with a version bring migrations, which
 * migrate runs before the fields are used in the current layout. The closing "satisfies" compares
 * every key and field with RootState.
 */
import {ApiNotice} from '../apiNotices/actions'
import {authorizationMigrations} from '../authorization/formerToken'
import {bugReportingMigrations} from '../bugReporting/reducer'
import {darkModeAnnouncementMigrations} from '../darkModeAnnouncement/reducer'
import {DeviceHealth} from '../deviceHealth/actions'
import {type MapType, PREFERRED_ROUTE_OPTIONS} from '../map/actions'
import {
  flag,
  list,
  moment,
  needed,
  number,
  oneOf,
  or,
  orNull,
  type Reader,
  record,
  table,
  text,
} from '../readers'
import type {RootState} from '../rootReducer'
import {TIERS} from '../runtimeConfig/tiers'
import {themeMigrations} from '../theme/reducer'
import {TOGGLE_STATES} from '../tripDetailBannerToggleState/actions'
import type {StatsDateRange} from '../tripLegStats/actions'
import {tripLegStatsMigrations} from '../tripLegStats/reducer'
import {UserAccount, VehicleRoleEntry} from '../user/account'
import {readStoredVehicles} from '../vehicles/readStoredVehicles'
import type {FeatureKey} from '../whatsNew/actions'
import type {Migrations} from './migrate'

/**
 * How one slice is stored. The type parameter lets the table below demand readers that fit each
 * slice's own state, while its default describes a slice of any kind, with readers of unknown
 * values.
 */
export interface PersistOptions<Fields = Readonly<Record<string, Reader<unknown>>>> {
  /** The stored fields, and how each is read: another release may have written them. */
  fields: Fields
  /** Whether live messages change the slice several times a second. */
  isLive?: boolean
  /** Whether the data can be fetched again. It is dropped first when starts fail. */
  canBeFetchedAgain?: boolean
  /** The version of the layout. Increase it together with a migration from the previous one. */
  version?: number
  /**
   * Keyed by the version each one leads to. Data stored without a version counts as -1, so with
   * version 0 the migration under 0 runs, and data already at 0 skips it. Raising the version to 1
   * without a migration under 1 would leave older data in its former layout.
   */
  migrations?: Migrations
}

/**
 * Every field is optional, so a slice may store just a part of itself, but a misspelt field or a
 * reader of the wrong type does not compile. NonNullable leaves null and undefined out of the
 * reader's type, as a reader describes a value that is present.
 */
type FieldReaders<State> = {readonly [Field in keyof State]?: Reader<NonNullable<State[Field]>>}

/** For a field that never starts with null: a value of another type than the initial one is ignored anyway. */
const alike = <Value>(value: unknown) => value as Value

/**
 * One entry of dismissedNotices: the notice and the moment until which it stays hidden, both
 * required.
 */
const dismissal = record({snoozedUntil: needed(moment), notice: needed(ApiNotice)})

/** The slices that are stored on the phone, each under its key. */
export const persistedSlices = {
  apiNotices: {fields: {dismissedNotices: table(dismissal)}},
  appUpdate: {fields: {updateAlertLastSeen: text}},
  authorization: {
    fields: {data: text, isAuthorizing: alike, removedVehicleDisplayName: text},
    migrations: authorizationMigrations,
  },
  banners: {fields: {snoozedIndex: table(text)}},
  biometricAuthentication: {fields: {data: text, allowAutomaticBiometricAuthentication: alike}},
  bugReporting: {fields: {shakeToInvoke: alike}, version: 0, migrations: bugReportingMigrations},
  darkModeAnnouncement: {fields: {}, version: 0, migrations: darkModeAnnouncementMigrations},
  deviceHealth: {
    fields: {data: table(DeviceHealth)},
    canBeFetchedAgain: true,
  },
  hasLoggedIn: {fields: {data: alike}},
  insurance: {fields: {customCompanies: list(text)}},
  lastSelectedMultiVehicleSwitcherFlatlistVehicleId: {
    fields: {data: text},
    canBeFetchedAgain: true,
  },
  map: {
    fields: {
      preferredRouteOption: oneOf(Object.values(PREFERRED_ROUTE_OPTIONS)),
      preferredTripMapType: oneOf<MapType>(['standard', 'satellite', 'hybrid']),
      isFullScreenButtonCalloutActive: alike,
      isVehicleBoundButtonCalloutActive: alike,
      isVehiclesBoundButtonCalloutActive: alike,
      isTripBoundButtonCalloutActive: alike,
      hasSeenNewWeatherFeature: flag,
      hasSeenNewTrafficFeature: flag,
    },
  },
  megaMap: {
    fields: {
      shouldShowTraffic: alike,
      shouldShowSpeedLegend: alike,
      alwaysShowDeviceLocation: alike,
      shouldShowWeatherAlerts: flag,
    },
  },
  pushNotificationToken: {fields: {data: text, isSpent: alike}},
  rememberedEmail: {fields: {data: alike}},
  runtimeConfig: {fields: {data: alike, tier: oneOf(Object.values(TIERS))}},
  selectedVehicleId: {fields: {data: text}, canBeFetchedAgain: true},
  theme: {
    fields: {
      preference: record({
        name: needed(oneOf(['quorvel'])),
        colorScheme: needed(orNull(oneOf(['light', 'dark']))),
      }),
    },
    version: 0,
    migrations: themeMigrations,
  },
  tripDetailBannerToggleState: {fields: {data: oneOf(Object.values(TOGGLE_STATES))}},
  tripLegStats: {
    fields: {
      filters: record({
        averageByIndex: or(number, 0),
        dateRange: needed(alike<StatsDateRange>),
        tags: or(list(text), []),
      }),
    },
    version: 0,
    migrations: tripLegStatsMigrations,
  },
  user: {fields: {data: UserAccount, isOutdated: alike}, canBeFetchedAgain: true},
  vehicleRoles: {
    fields: {
      data: table(VehicleRoleEntry),
    },
    canBeFetchedAgain: true,
  },
  vehicles: {
    fields: {data: readStoredVehicles, sortedVehicleIds: list(text), lastBulkFetch: number},
    isLive: true,
    canBeFetchedAgain: true,
  },
  whatsNew: {fields: {seenFeatures: list(text<FeatureKey>)}},
} satisfies {[Key in keyof RootState]?: PersistOptions<FieldReaders<RootState[Key]>>}
