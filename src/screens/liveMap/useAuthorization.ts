/*
 * Brings a user who lacks a session or a usable vehicle to the right place. Values selected from
 * the store are reduced to one `entry` by `decideEntry`, and a layout effect acts on it by
 * selecting a vehicle or showing a modal. Without focus, or before `router.hasReconstructed`,
 * `entry` is false and the effect does nothing.
 */
import {useLayoutEffect} from 'react'
import {useStore} from 'react-redux'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {type OpenedComponent, screen} from '@/navigation/rootLayout'
import {Logger} from '@/platform/logger/Logger'
import {selectAuthorizationToken} from '@/state/authorization/selectors'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {RootState} from '@/state/rootReducer'
import {useSelectOnMap} from '@/state/selectOnMap'
import {useSelector} from '@/state/useSelector'

import {decideEntry} from './entry'
import {useMapVehicleId} from './selection'
import {TOP_BAR_TITLE_ID} from './topBar'

/**
 * A missing `data` is returned as it is, whereas an empty list gives undefined.
 */
const selectFirstVehicleId = ({vehicles}: RootState) =>
  vehicles.data && vehicles.data.vehicles[0]?.id

/** Opens the sign-in or the first-vehicle screen over the map for users who need them, and checks again when
 * that screen closes. */
export function useAuthorization() {
  const store = useStore<RootState>()
  const {clearPropsGlobally} = useGlobalNavigationPropsActions()
  const selectOnMap = useSelectOnMap()
  const vehicleId = useMapVehicleId()
  const isSignedIn = useSelector(selectAuthorizationToken) !== null
  const firstVehicleId = useSelector(selectFirstVehicleId)
  // True without a selection. An id that the sorted list lacks, or a list that is still missing,
  // makes `decideEntry` receive undefined instead of the id.
  const isOwned = useSelector(
    ({vehicles}: RootState) => !vehicleId || vehicles.sortedVehicleIds?.includes(vehicleId),
  )
  const isShown = useSelector(({router}: RootState) => router.hasReconstructed)
  const entry =
    useIsScreenFocused() &&
    isShown &&
    decideEntry({isSignedIn, firstVehicleId, vehicleId: isOwned ? vehicleId : undefined})

  // Runs again when `entry` changes, not when the vehicles do. That is why the first id is read
  // from the store here instead of being a dependency.
  useLayoutEffect(() => {
    const leaveNothingBehind = () => clearPropsGlobally({omittedComponents: [TOP_BAR_TITLE_ID]})

    if (entry === 'firstVehicle') {
      selectOnMap({vehicleId: selectFirstVehicleId(store.getState()) ?? undefined})
    } else if (entry === 'signIn') {
      leaveNothingBehind()
      // Read at the moment of presenting, so a later change of `hasLoggedIn` does not present the
      // stack a second time.
      const createAccountShown = !store.getState().hasLoggedIn.data
      present(screen('AuthenticationScreen', {createAccountShown}))
    } else if (entry === 'noVehicles') {
      leaveNothingBehind()
      present(screen('AuthenticationScreen'), screen('NoVehiclesScreen'))
    }
  }, [clearPropsGlobally, entry, selectOnMap, store])
}

const present = (...children: OpenedComponent[]) =>
  ForwardNavigation.showModal({stack: {id: 'AuthenticationStack', children}}).catch(Logger.error)
