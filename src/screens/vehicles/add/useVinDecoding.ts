import {useEffect, useState} from 'react'
import {useDispatch} from 'react-redux'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useOnServiceReachable} from '@/state/apiHealth/useOnServiceReachable'
import {abort} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {isWorthRetrying} from '@/state/requests/errorPayload'
import {useLatestRun} from '@/state/requests/useLatestRun'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {DECODE, decode, empty} from '@/state/VINDecoding/actions'

import {VIN_LENGTH} from './normalizeVin'

const ALREADY_REGISTERED = 409

/** Finds the vehicle of a VIN while the user types it. */
export function useVinDecoding(vin: string) {
  const dispatch = useDispatch()
  const {run, stop} = useLatestRun()
  const [isDecoding, setIsDecoding] = useState(false)
  const [error, setError] = useState<ErrorEntry>()
  const forget = () => {
    stop()
    setIsDecoding(false)
    setError(undefined)
  }
  const send = (wanted: string) =>
    run(async request => {
      setIsDecoding(true)
      setError(undefined)
      const outcome = await request(decode(wanted))
      setIsDecoding(false)
      if (outcome.kind === 'error') setError(outcome.error)
    })
  // Without network, the user would have to enter what the service knows, so the request is repeated.
  useOnServiceReachable(() => {
    if (error && isWorthRetrying(error)) send(vin)
  })
  const decoded = useSelector(({VINDecoding}: RootState) => VINDecoding.data)
  const begin = (entered: string) => {
    if (entered.length === VIN_LENGTH) send(entered)
  }
  // It is already entered when Android has given the application another window.
  const goOn = useLatestCallback(() => begin(vin))
  useEffect(() => {
    goOn()
    return () => {
      dispatch(abort(DECODE))
      dispatch(empty())
    }
  }, [dispatch, goOn])

  const {make, name, year} = decoded?.model ?? {}
  return {
    /** Only set if it belongs to the current VIN and something about the model is known. */
    match: decoded?.vin === vin && (make || name || year) ? decoded : null,
    isRegistered: error?.response?.status === ALREADY_REGISTERED,
    isDecoding,
    /** Call this for every new text: it discards what was found for the previous one. */
    decodeAnew(next: string) {
      forget()
      if (isDecoding) dispatch(abort(DECODE))
      if (decoded) dispatch(empty())
      begin(next)
    },
  }
}
