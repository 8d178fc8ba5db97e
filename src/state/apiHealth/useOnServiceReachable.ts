import type {RootState} from '../rootReducer'
import {useEveryChange} from '../useEveryChange'

const selectPingSuccess = ({apiHealth}: RootState) => apiHealth.successes[0]

/** Calls back whenever the service has answered a ping. Single fetches are repeated by themselves then: this is
 * for what takes several steps. */
export const useOnServiceReachable = (onReachable: () => void) =>
  useEveryChange(selectPingSuccess, success => {
    if (success) onReachable()
  })
