import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {abort} from '@/state/requests/actions'
import {getPendingRequestTasks} from '@/state/requests/sagas'

/** Ends those requests of a sheet that still run, by their types. */
export function useAbortRequests(sheetName: string) {
  const dispatch = useDispatch()
  return useCallback(
    (types: readonly string[]) => {
      for (const type of types) {
        const identifier = `${sheetName}/${type}`
        if (getPendingRequestTasks().has(identifier)) dispatch(abort(identifier))
      }
    },
    [dispatch, sheetName],
  )
}
