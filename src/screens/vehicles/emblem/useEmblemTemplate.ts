import {useEffect, useState} from 'react'
import {useStore} from 'react-redux'

import {now} from '@/platform/clock/clock'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {selectAuthorizationToken} from '@/state/authorization/selectors'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {templateAddress} from './templateAddress'

interface EmblemTemplateOptions {
  /** The width and height in pixels, if the picture's own size is too large. */
  size?: number
  onError?: () => void
}

/** The picture of the vehicle's emblem as a data address, which can be drawn in any colour; null until it is
 * loaded. */
export function useEmblemTemplate(
  vehicleId: string,
  {size, onError}: EmblemTemplateOptions = {},
): string | null {
  const store = useStore<RootState>()
  const templateUrl = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.avatar?.templateUrl,
  )
  const [picture, setPicture] = useState<string | null>(null)
  const fail = useLatestCallback(() => onError?.())

  useEffect(() => {
    let isWanted = true
    const state = store.getState()
    const address = templateAddress(selectAddresses(state).API_URL, templateUrl, {
      ...(size && {width: size, height: size}),
      // Avoids a cached picture: the service may have changed it.
      v: now(),
    })
    load(address, selectAuthorizationToken(state)).then(
      loaded => {
        if (isWanted) setPicture(loaded)
      },
      () => {
        if (isWanted) fail()
      },
    )
    return () => {
      isWanted = false
    }
  }, [size, store, templateUrl, fail])
  return picture
}

/** An image view would request the picture again for each colour. */
async function load(address: string | null, token: string | null): Promise<string> {
  if (address === null) throw new Error('The vehicle has no emblem')
  const answer = await fetch(address, {headers: token ? {Authorization: token} : {}})
  if (!answer.ok) throw new Error(`The emblem could not be loaded: ${answer.status}`)
  return toDataAddress(await answer.blob())
}

const toDataAddress = (picture: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(picture)
  })
