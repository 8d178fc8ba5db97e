/*
 * Connects one vehicle from the store with its page, its top bar and the two processes that can
 * change it: a new picture and removal. The fetch fills the store and the page renders from there,
 * so a vehicle already known can be handed on at once. The picture's state goes down to the page,
 * while removal replaces the whole screen with a loading view.
 */
import {useLayoutEffect} from 'react'

import {LoadingView} from '@/components/Loading/LoadingView'
import {useFetch} from '@/components/ServerData/useFetch'
import {VehicleData} from '@/components/ServerData/VehicleData'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {isIOS} from '@/platform/device/operatingSystem'
import {getIsAuthorizedUserVehiclePrimaryUser} from '@/state/authorization/selectors'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {DimmingLoadingView} from '../photo/DimmingLoadingView'
import {useRemoval} from './useRemoval'
import {useVehiclePicture} from './useVehiclePicture'
import {VehiclePage} from './VehiclePage'

/** The page of a vehicle, with tabs for its details, renewals, insurance and roadside assistance. */
export const VehicleScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('VehicleScreen', 'vehicleId')
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  const isOwner = useSelector((state: RootState) =>
    getIsAuthorizedUserVehiclePrimaryUser(state, {vehicleId}),
  )
  const {photo, menu, isPicking, isUploading} = useVehiclePicture(vehicleId)
  const {confirm, isLeaving} = useRemoval(vehicleId, isOwner)
  // During an upload or a removal, null takes the place of the arguments. When an upload ends, the
  // arguments return with the same vehicle id.
  const fetch = useFetch(fetchVehicle, isUploading || isLeaving ? null : [{vehicleId}])
  // The button is absent until the vehicle is known and again while it is being removed, so
  // confirm cannot be pressed a second time then. Owners delete, others unlink, and useRemoval
  // receives the same isOwner.
  useTopBarButton({
    id: 'deleteOrUnlinkVehicle',
    text: isOwner ? 'Delete' : 'Unlink',
    color: useTheme()['generic/red'],
    fontFamily: fonts.helveticaNowRegular,
    state: vehicle && !isLeaving ? 'enabled' : 'absent',
    onPress: confirm,
  })
  useBarsOverPicture()
  useTopBarTitle(vehicle?.displayName)
  // Has to stay below the hooks, since React requires the same hooks in each render and isLeaving
  // can change while the screen is open.
  if (isLeaving) return <LoadingView />
  return (
    <>
      <VehicleData fetch={fetch} data={vehicle}>
        {known => <VehiclePage vehicle={known} photo={photo} menu={menu} />}
      </VehicleData>
      {isPicking && <DimmingLoadingView />}
    </>
  )
}
// The top bar is transparent and the page is drawn behind it, which is why PageHeader pads its top
// by the bar's offset.
VehicleScreen.navigationOptions = {
  topBar: {
    drawBehind: true,
    background: {color: 'transparent'},
    title: {component: {name: 'VehicleScreenTopBarTitle', id: 'VehicleScreenTopBarTitle'}},
  },
}

function useBarsOverPicture() {
  const theme = useTheme()
  const componentId = useHostComponentId()
  // The colours depend on the theme, which the static options cannot read, so they are merged in
  // here and again when the theme changes. Off iOS the spread of false adds nothing and the status
  // bar is left alone.
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      topBar: {backButton: {color: theme['icon/alerts']}},
      ...(isIOS() && {statusBar: {style: theme.vehicleScreenStatusBarStyle}}),
    })
  }, [componentId, theme])
}
