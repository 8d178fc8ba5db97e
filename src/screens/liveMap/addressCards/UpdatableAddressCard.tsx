import {useEffect} from 'react'

import {UpdatableAddress} from '@/components/Address/UpdatableAddress'
import type {UpdatableAddressOptions} from '@/components/Address/useUpdatableAddress'
import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'
import {selectAddress} from '@/state/reverseGeocode/selectors'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {AddressCard, type AddressCardProps} from './AddressCard'

export interface UpdatableAddressCardProps
  extends Omit<AddressCardProps, 'address' | 'subtitle'>,
    Pick<UpdatableAddressOptions, 'cacheKey' | 'initialAddress' | 'updateFrequency'> {}

/** The address card of a place that may move, and whose address has to be looked up. */
export function UpdatableAddressCard({
  cacheKey,
  initialAddress,
  updateFrequency,
  ...card
}: UpdatableAddressCardProps) {
  const {title, latitude, longitude} = card
  const logScreenView = useLogScreenViewCallback()
  useEffect(() => {
    const name = `${title} Updatable Address Bottom Card Sheet Overlay`
    logScreenView({screen_name: name, screen_class: name})
  }, [logScreenView, title])

  const found = useSelector((state: RootState) =>
    cacheKey ? selectAddress(state, {cacheKey, latitude, longitude}) : undefined,
  )
  return (
    <AddressCard
      {...card}
      address={found || initialAddress}
      subtitle={
        <UpdatableAddress
          latitude={latitude}
          longitude={longitude}
          cacheKey={cacheKey}
          initialAddress={initialAddress}
          updateFrequency={updateFrequency}
        />
      }
    />
  )
}
