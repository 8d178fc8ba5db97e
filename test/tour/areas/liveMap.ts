import {about, type Seeded, type Stops} from '../Stop'

const beach = {title: 'North Beach', latitude: 41.9, longitude: -87.62}

/** The commuter's last one that has ended. */
export const lastTrip = ({vehicleId, data}: Seeded) => {
  const id = vehicleId('commuter')
  const trips = [...data.trips.values()].filter(trip => trip.vehicleId === id)
  return {vehicleId: id, tripId: trips.findLast(({end}) => end)!._id}
}

const tripInProgress = ({vehicleId, data}: Seeded) => {
  const id = vehicleId('commuter')
  const trips = [...data.trips.values()]
  return {vehicleId: id, tripId: trips.find(trip => trip.vehicleId === id && !trip.end)?._id}
}

export const liveMap = {
  VehiclesScreen: [{}, {caption: 'a single vehicle', as: 'sam'}],
  // Lies over the map wherever that is shown.
  VehicleSwitcherCardsBottomSheet: [],
  // Nobody opens it as long as the strip of cards takes all vehicles.
  SingleVehicleBottomSheet: [],
  TripsBottomSheet: about('commuter'),
  TripBottomSheet: {
    over: 'TripsBottomSheet',
    inputs: lastTrip,
    closedBy: 'Back to the trips',
  },
  AddressBottomCardSheetOverlay: {
    inputs: () => ({...beach, address: '1200 N Lake Shore Dr, Chicago, IL 60610, USA'}),
  },
  UpdatableAddressBottomCardSheetOverlay: {inputs: () => ({...beach, cacheKey: 'beach'})},
  VehicleAddressBottomCardSheetOverlay: about('commuter'),
  TripVehicleCoordinateAddressBottomCardSheetOverlay: {
    over: 'TripsBottomSheet',
    inputs: tripInProgress,
  },
  MapSettingsBottomSheetOverlay: {},
} satisfies Partial<Stops>
