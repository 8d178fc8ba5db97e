import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {abort} from '@/state/requests/actions'
import {getPendingRequestTasks} from '@/state/requests/sagas'

/** Names a request that is about to be sent after its sheet. An abort ends only the newest request of a name:
 * those that run side by side get one each. */
export function identifyRequest(sheetName: string, type: string) {
  const name = `${sheetName}/${type}`
  const running = getPendingRequestTasks()
  let identifier = name
  for (let number = 2; running.has(identifier); number++) identifier = `${name}/${number}`
  return identifier
}

/** Ends those requests of a sheet that still run, by their types. */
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
