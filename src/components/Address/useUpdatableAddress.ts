import {useEffect, useRef, useState} from 'react'

import {now} from '@/platform/clock/clock'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useLatestRun} from '@/state/requests/useLatestRun'
import {type AddressToFind, getAddressFromCoordinate} from '@/state/reverseGeocode/actions'
import {toCoordinateKey} from '@/state/reverseGeocode/reducer'
import {selectAddress, selectIsFindingAddress} from '@/state/reverseGeocode/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

export interface UpdatableAddressOptions extends Partial<AddressToFind> {
  /** Shown until the coordinate changes. */
  initialAddress?: string | null
  /** For how many seconds the address follows a changing coordinate. After that the user has to ask for an
   * update. */
  updateFrequency?: number
}

/** The address of a coordinate that may change. Callers with the same cache key share it. */
export function useUpdatableAddress({
  latitude,
  longitude,
  cacheKey,
  initialAddress,
  updateFrequency = 120,
}: UpdatableAddressOptions) {
  // A device without a position reports zeros.
  const place = cacheKey && latitude && longitude ? {cacheKey, latitude, longitude} : null
  const found = useSelector((state: RootState) => place && selectAddress(state, place))
  const isFinding = useSelector(
    (state: RootState) => place !== null && selectIsFindingAddress(state, place),
  )
  const {run} = useLatestRun()
  const [hasFailed, setHasFailed] = useState(false)

  const [known, setKnown] = useState(initialAddress)
  if (found && found !== known) setKnown(found)
  const address = found || known
  const [isOutdated, setIsOutdated] = useState(false)
  const followedSince = useRef(now())
  const latestPlace = useRef<string>(undefined)

  const find = (wanted: AddressToFind) =>
    run(async request => {
      setHasFailed(false)
      const {kind} = await request(getAddressFromCoordinate(wanted))
      if (kind === 'error' || kind === 'expired') setHasFailed(true)
    })
  const refresh = () => {
    followedSince.current = now()
    setIsOutdated(false)
    if (place) find(place)
  }

  const placeKey = place && `${cacheKey} ${toCoordinateKey(place)}`
  const follow = useLatestCallback(() => {
    // A running request for an earlier place has to end first: a second one would be refused.
    if (!placeKey || isFinding || placeKey === latestPlace.current) return
    const isFirst = latestPlace.current === undefined
    latestPlace.current = placeKey
    if (found || (isFirst && address)) return
    if (!address) followedSince.current = now()
    const isFollowed = now() - followedSince.current <= updateFrequency * 1000
    setIsOutdated(!isFollowed)
    if (isFollowed) find(place!)
  })
  useEffect(() => follow(), [follow, isFinding, placeKey])

  // Another caller may have found the address meanwhile.
  const isMissed = (isOutdated || hasFailed) && !found
  const state = toState({isFinding, isMissed, address})
  return {
    /** Never that of an earlier place. */
    address: state === 'known' ? address : undefined,
    state,
    refresh,
  }
}

interface Progress {
  isFinding: boolean
  /** Whether the place has changed, and its address was not looked up or could not be. */
  isMissed: boolean
  address: string | null | undefined
}

function toState({isFinding, isMissed, address}: Progress) {
  if (isFinding || (!address && !isMissed)) return 'finding'
  return isMissed ? 'refreshable' : 'known'
}
