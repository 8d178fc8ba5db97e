import {ServerData, type ServerDataProps} from './ServerData'

/** `ServerData` for the vehicle that a screen is about. */
export const VehicleData = <Data,>(
  props: Pick<ServerDataProps<Data>, 'fetch' | 'data' | 'children'>,
) => <ServerData name="the vehicle" gone="This vehicle is no longer available." {...props} />
