import {useLayoutEffect, useMemo} from 'react'

import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {fetchCareEvents} from '@/state/careEvents/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {CareTimeline} from './CareTimeline'
import {NoCareEvents} from './NoCareEvents'
import {openNewCareEvent} from './openNewCareEvent'

const CREATE = 'careEventCreateButton'

/** The care events of a vehicle, in the order of time. */
export const CareScreen: NavigationComponent = () => {
  const vehicleId = useGlobalNavigationProps('CareScreen', 'vehicleId')
  const isAdmin = useVehicleRole(vehicleId) === 'admin'
  const fetch = useFetch(fetchCareEvents, [{vehicleId}])
  const events = useCareEvents(vehicleId)
  useTopBar({vehicleId, isAdmin})

  return (
    <ServerData
      name="the care plan"
      fetch={fetch}
      // The store may only hold events of other vehicles: without an answer it is unknown whether there are
      // any.
      data={events.length > 0 ? events : null}
      empty={<NoCareEvents vehicleId={vehicleId} isAdmin={isAdmin} />}
    >
      {known => <CareTimeline events={known} />}
    </ServerData>
  )
}

function useCareEvents(vehicleId: string) {
  const events = useSelector(({careEvents}: RootState) => careEvents.data)
  return useMemo(
    () => Object.values(events ?? {}).filter(event => event.vehicleId === vehicleId),
    [events, vehicleId],
  )
}

function useTopBar({vehicleId, isAdmin}: {vehicleId: string; isAdmin: boolean}) {
  const componentId = useHostComponentId()
  const name = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.displayName,
  )
  useTopBarTitle('Care', name)
  useTopBarButtonPress(CREATE, () => openNewCareEvent(vehicleId))
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      topBar: {
        rightButtons: isAdmin
          ? [{id: CREATE, icon: 'plus', accessibilityLabel: 'Create Care Event'}]
          : [],
      },
    })
  }, [componentId, isAdmin])
}
