import {type OpenedComponent, screen} from '@/navigation/rootLayout'
import {curfewActions} from '@/state/curfews/actions'
import type {FenceActions} from '@/state/fences/createFenceActions'
import type {FencesState} from '@/state/fences/createFenceSlice'
import {
  type Curfew,
  type Draft,
  type Fence,
  type FenceOwner,
  type GeoZone,
  isStored,
  newCurfew,
  newGeoZone,
} from '@/state/fences/fence'
import {geoZoneActions} from '@/state/geoZones/actions'
import type {RootState} from '@/state/rootReducer'

/** The differences between curfews and geo-zones in lists and editors. */
export interface FenceKind<Kept extends Fence> {
  select: (state: RootState) => FencesState<Kept>
  actions: FenceActions<Kept>
  createDraft: (owner: FenceOwner) => Draft<Kept>
  /** Whether it can be saved once it has a name. */
  isComplete: (draft: Draft<Kept>) => boolean
  /** Without an id, creates a new one. */
  editor: (vehicleId: string, fenceId?: string) => OpenedComponent
  stack: string
  /** The user's word for it. */
  name: string
  explanation: string
  failures: {save: string; delete: string}
  article: {title: string; url: string}
  buttons: {create: string; cancel: string; save: string}
}

const nameButtons = (fence: string) => ({
  create: `${fence}CreateButton`,
  cancel: `${fence}CancelButton`,
  save: `${fence}SaveButton`,
})

export const curfewKind: FenceKind<Curfew> = {
  select: ({curfews}) => curfews,
  actions: curfewActions,
  createDraft: newCurfew,
  isComplete: () => true,
  editor: (vehicleId, curfewId) => screen('CurfewScreen', {vehicleId, curfewId}),
  stack: 'CurfewStack',
  name: 'Curfew',
  explanation: 'Receive a notification when a vehicle is driven during a set time range.',
  failures: {
    save: 'Unable to save Curfew. Please try again.',
    delete: 'Unable to delete Curfew. Please try again.',
  },
  article: {
    title: 'Learn more about Curfew alerts',
    url: '/en/articles/1027010-what-are-curfew-alerts',
  },
  buttons: nameButtons('curfew'),
}

export const geoZoneKind: FenceKind<GeoZone> = {
  select: ({geoZones}) => geoZones,
  actions: geoZoneActions,
  createDraft: newGeoZone,
  isComplete: zone => isStored(zone) || zone.shape !== undefined,
  editor: (vehicleId, geoZoneId) => screen('GeoZoneScreen', {vehicleId, geoZoneId}),
  stack: 'GeoZoneStack',
  name: 'Geo-Zone',
  explanation:
    'Receive a notification when your vehicle goes outside of a set range. You can also set up a schedule for when you want the Geo-Zone to be active.',
  failures: {
    save: 'Unable to save Geo-Zone. Please try again.',
    delete: 'Unable to delete Geo-Zone. Please try again.',
  },
  article: {title: 'Learn more about Geo-Zones', url: '/en/articles/1009005-what-are-geo-circles'},
  buttons: nameButtons('geoZone'),
}
