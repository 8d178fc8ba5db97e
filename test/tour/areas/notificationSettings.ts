import {about, type Seeded, type Stops} from '../Stop'

const vehicle = about('commuter')
const form = {...vehicle, isModal: true}
const rules = {...vehicle, over: 'DriveSettingsScreen'} as const

const fenceId = ({data}: Seeded, name: string) =>
  [...data.fences.values()].find(fence => fence.name === name)!._id
const geoZone = (seeded: Seeded) => ({
  ...vehicle.inputs(seeded),
  geoZoneId: fenceId(seeded, 'Home'),
})
const curfew = (seeded: Seeded) => ({
  ...vehicle.inputs(seeded),
  curfewId: fenceId(seeded, 'Nights'),
})

export const notificationSettings = {
  BatteryNotificationSettingsScreen: form,
  CurfewScreen: [
    {over: 'CurfewsScreen', isModal: true, inputs: curfew},
    {...form, caption: 'new'},
  ],
  CurfewsScreen: rules,
  DisconnectNotificationSettingsScreen: form,
  DriveSettingsScreen: form,
  DtcNotificationSettingsScreen: form,
  FuelEconomyScreen: form,
  FuelLevelScreen: form,
  GeoZoneLocationScreen: {over: 'GeoZoneScreen', inputs: geoZone},
  GeoZoneScheduleScreen: {over: 'GeoZoneScreen'},
  GeoZoneScreen: [
    {isModal: true, inputs: geoZone},
    {...form, caption: 'new'},
  ],
  GeoZonesScreen: rules,
  GeoZoneTagScreen: {over: 'GeoZoneScreen', isModal: true},
  HardAccelerationScreen: form,
  HardBrakingScreen: form,
  IdleEventScreen: form,
  IdleScreen: rules,
  IdleTimeScreen: form,
  MaxSpeedScreen: form,
  MilesDrivenScreen: form,
  SpeedBandsCustomColorScreen: {isModal: true, inputs: () => ({color: '#1f69f2', onSubmit() {}})},
  SpeedBandsScreen: form,
  SpeedLimitsScreen: form,
  SpeedScreen: rules,
  TripStartEndScreen: form,
} satisfies Partial<Stops>
