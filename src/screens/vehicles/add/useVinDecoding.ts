import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {useOnServiceReachable} from '@/state/apiHealth/useOnServiceReachable'
import {abort, type RequestMeta} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {mayPass} from '@/state/requests/errorPayload'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import type {RootState} from '@/state/rootReducer'
import {DECODE, decode, empty} from '@/state/VINDecoding/actions'

import {VIN_LENGTH} from './normalizeVin'

const ALREADY_REGISTERED = 409

interface VinDecodingOptions {
  meta: RequestMeta
  onError?: (error: ErrorEntry) => void
}

/** What the service makes of a VIN that is being typed. */
export function useVinDecoding(vin: string, {meta, onError}: VinDecodingOptions) {
  const dispatch = useDispatch()
  const [{error, ...decoding}, [send, clear]] = useAsyncActionDispatcher('VINDecoding', decode)
  useOutcome({error, success: undefined}, {onError})
  // Without a network, the user would have to tell what the service knows.
  useOnServiceReachable(() => {
    if (error && mayPass(error)) send(vin, meta)
  })
  const decoded = useSelector(({VINDecoding}: RootState) => VINDecoding.data)
  useEffect(
    () => () => {
      dispatch(abort(DECODE))
      dispatch(empty())
    },
    [dispatch],
  )

  const {make, name, year} = decoded?.model ?? {}
  return {
    /** The vehicle of this very VIN, if anything is known of its model. */
    match: decoded?.vin === vin && (make || name || year) ? decoded : null,
    isRegistered: error?.response?.status === ALREADY_REGISTERED,
    isDecoding: decoding.isLoading,
    /** To be called with every new text: what was known of the one before is forgotten. */
    decodeAnew(next: string) {
      if (decoding.isLoading) dispatch(abort(DECODE))
      if (decoded) dispatch(empty())
      if (next.length === VIN_LENGTH) send(next, meta)
      else if (decoding.hasDispatched) clear()
    },
  }
}
