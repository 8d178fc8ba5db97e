import {useEffect} from 'react'
import {useStore} from 'react-redux'

import {editDraftGeoZone} from '@/state/geoZones/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {findStart} from './findStart'

/** Gives a new geo-zone its first place on the map. */
export function useStartingPlace(vehicleId: string) {
  const {dispatch, getState} = useStore<RootState>()
  const isMissing = useSelector(
    ({geoZones: {draft}}: RootState) =>
      draft !== null && (draft.shape === undefined || draft.zoom === undefined),
  )
  const isVehicleKnown = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.coordinate !== undefined,
  )
  useEffect(() => {
    if (!isMissing) return
    const vehicle = getVehicleByVehicleId(getState(), {vehicleId})?.coordinate
    let isGone = false
    void findStart(vehicle).then(start => {
      if (isGone) return
      // The user may have changed the geo-zone meanwhile.
      const {shape = start.shape, zoom = start.zoom} = getState().geoZones.draft ?? {}
      dispatch(editDraftGeoZone({shape, zoom}))
    })
    return () => {
      isGone = true
    }
  }, [dispatch, getState, isMissing, isVehicleKnown, vehicleId])
}
