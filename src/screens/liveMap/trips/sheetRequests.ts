import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {abort} from '@/state/requests/actions'
import {getPendingRequestTasks} from '@/state/requests/sagas'

/** Gives a request a unique name with the sheet's as its first part. Aborting a name only ends its newest
 * request, so parallel ones need different names. */
export function identifyRequest(sheetName: string, type: string) {
  const name = `${sheetName}/${type}`
  const running = getPendingRequestTasks()
  let identifier = name
  for (let number = 2; running.has(identifier); number++) identifier = `${name}/${number}`
  return identifier
}

/** Aborts the running requests of a sheet, by their types. */
export function useAbortRequests(sheetName: string) {
  const dispatch = useDispatch()
  return useCallback(
    (types: readonly string[]) => {
      const running = [...getPendingRequestTasks().keys()]
      for (const type of types) {
        const name = `${sheetName}/${type}`
        for (const identifier of running) {
          if (identifier === name || identifier.startsWith(`${name}/`)) dispatch(abort(identifier))
        }
      }
    },
    [dispatch, sheetName],
  )
}
