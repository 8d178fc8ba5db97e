import {useContext} from 'react'

import {HostedInstanceContext} from '../host/hostedInstance'

/** The id under which the screen host created the enclosing component. Inside a sheet it is still that
 * of the screen. */
export const useHostComponentId = () => useContext(HostedInstanceContext).componentId
