import {useEffect, useMemo, useState} from 'react'
import {StyleSheet} from 'react-native'
import {useStore} from 'react-redux'

import {createLaterCode} from '@/components/LaterCode/createLaterCode'
import {baseMapAhead} from '@/components/Map/baseMapAhead'
import {loadMapLibrary} from '@/components/Map/mapLibrary'
import {useFetch} from '@/components/ServerData/useFetch'
import {screenHost} from '@/navigation/host/screenHost'
import {DEFAULT_COMPONENT_ID} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {selectAuthorizationToken} from '@/state/authorization/selectors'
import {useGlobalNavigationPropsOf} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {AwaitedVehicleContext} from './awaited'
import {BlurredMapView} from './BlurredMapView'
import {DEFAULT_VEHICLE_CAMERA} from './camera/cameraSettings'
import {firstMap} from './firstMap'
import {importLaterParts} from './later/useLaterParts'
import {useUserRealtimeUpdates} from './live/useUserRealtimeUpdates'
import {PictureOfMap} from './PictureOfMap'
import {useMapVehicleId} from './selection'
import {topBar} from './topBar'
import {useAuthorization} from './useAuthorization'
import {useRequestPermissionOnScreenFocusOrAppStateChange} from './useRequestPermissionOnScreenFocusOrAppStateChange'
import {useTopBar} from './useTopBar'
import {useWeatherAnnouncement} from './useWeatherAnnouncement'
import {useVehicleBulkProximityFetch} from './vehicleFetches'

const useVehiclesView = createLaterCode(() => import('./VehiclesView'))

/** The bottom screen of the application: the live map, or a picture of it until the first vehicle is loaded. */
export const VehiclesScreen: NavigationComponent = () => {
  useAuthorization()
  const liveMap = useLiveMap()
  useTopBar()
  useMapColoredBackground()
  useRequestPermissionOnScreenFocusOrAppStateChange()
  useWeatherAnnouncement()
  useUserRealtimeUpdates()
  const awaited = useFirstFetches()
  const vehicle = useVehicleKnowledge()
  // If the user swipes to a vehicle that is not loaded, the cards stay, so that he can swipe back.
  const [hasMap, setHasMap] = useState(false)
  const showsMap = vehicle === 'known' || (vehicle === 'listed' && hasMap)
  const fetchTilesAhead = useTilesAhead()
  if (showsMap !== hasMap) {
    setHasMap(showsMap)
    // Not in an effect: that would wait until the map with all its cards is set up.
    if (showsMap) fetchTilesAhead()
  }
  const isMapDrawn = firstMap.useIsDrawn()
  return (
    <>
      {!(showsMap && isMapDrawn) && <BlurredMapView style={StyleSheet.absoluteFill} />}
      {showsMap ? (
        <AwaitedVehicleContext value={vehicle === 'listed' ? awaited : undefined}>
          {liveMap}
        </AwaitedVehicleContext>
      ) : (
        <PictureOfMap awaited={awaited} />
      )}
    </>
  )
}
VehiclesScreen.navigationOptions = {topBar}

/** The vehicles come with the sign-in. If its answer was lost, the account is fetched. */
function useFirstFetches() {
  const isSignedIn = useSelector(selectAuthorizationToken) !== null
  const areVehiclesKnown = useSelector(({vehicles}: RootState) => vehicles.data !== null)
  const vehicles = useFetch(fetchAccount, areVehiclesKnown ? null : [])
  const vehicle = useVehicleBulkProximityFetch()
  if (!isSignedIn) return
  return areVehiclesKnown
    ? {name: 'your vehicle', fetch: vehicle}
    : {name: 'your vehicles', fetch: vehicles}
}

/** Lists of vehicles lack much of what the map and the cards show. */
function useVehicleKnowledge() {
  const vehicleId = useMapVehicleId()
  return useSelector((state: RootState) => {
    const vehicle = getVehicleByVehicleId(state, {vehicleId})
    if (!vehicle) return 'unknown'
    return vehicle._document.unviewedMessageCounts === undefined ? 'listed' : 'known'
  })
}

function useTilesAhead() {
  const {getState} = useStore<RootState>()
  const vehicleId = useMapVehicleId()
  return () => {
    const coordinate = getVehicleByVehicleId(getState(), {vehicleId})?.coordinate
    if (coordinate) void baseMapAhead.fetchTiles(coordinate, DEFAULT_VEHICLE_CAMERA.zoom)
  }
}

/** The live map, or a picture of it until its code has come. */
function useLiveMap() {
  const isSignedIn = useSelector(selectAuthorizationToken) !== null
  const {code, fetch} = useVehiclesView(isSignedIn)
  useLoadedAhead(isSignedIn)
  const view = useMemo(() => code && <code.VehiclesView />, [code])
  return view ?? <PictureOfMap awaited={{name: 'the map', fetch}} />
}

/** Loads what the map needs together with the vehicle, and not while the user has to sign in first. */
function useLoadedAhead(isSignedIn: boolean) {
  // A link can open a trip.
  const opensWithTrips = useGlobalNavigationPropsOf('TripsBottomSheet', 'vehicleId') !== undefined
  useEffect(() => {
    if (!isSignedIn) return
    firstMap.expect()
    baseMapAhead.describe()
    const code = [loadMapLibrary(), opensWithTrips && importLaterParts()]
    // The component that needs the code tries again, and reports a failure.
    Promise.all(code).catch(() => {})
  }, [isSignedIn, opensWithTrips])
}

function useMapColoredBackground() {
  const {vehiclesScreenBackgroundColor} = useTheme()
  useEffect(() => {
    screenHost.mergeOptions(DEFAULT_COMPONENT_ID, {
      layout: {componentBackgroundColor: vehiclesScreenBackgroundColor},
    })
  }, [vehiclesScreenBackgroundColor])
}
