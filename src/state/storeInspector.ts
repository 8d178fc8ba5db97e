import {compose} from 'redux'

import {deviceInformation} from '@/platform/device/deviceInformation'

declare global {
  /** Set by the developer tools in the browser. */
  var __REDUX_DEVTOOLS_EXTENSION_COMPOSE__:
    | ((options: {name: string; maxAge: number}) => typeof compose)
    | undefined
}

/** Lets developers inspect the store. Never in an installed application: the store holds the session. */
export function composeWithInspector(): typeof compose {
  const offer = __DEV__ && globalThis.__REDUX_DEVTOOLS_EXTENSION_COMPOSE__
  if (!offer) return compose
  const {applicationIdentifier, uniqueId} = deviceInformation
  return offer({name: `${uniqueId} (${applicationIdentifier})`, maxAge: 1000})
}
