import {about, type Stops} from '../Stop'

export const impacts = {
  IncidentDetectionContactAddScreen: {},
  IncidentDetectionContactEditScreen: {},
  IncidentDetectionContactsScreen: {},
  IncidentDetectionScreen: {
    isModal: true,
    inputs: ({vehicleId, data}) => ({
      vehicleId: vehicleId('commuter'),
      eventId: [...data.impacts.keys()][0],
    }),
  },
  IncidentDetectionSettingsScreen: about('commuter'),
  IncidentDetectionVehiclesScreen: {},
} satisfies Partial<Stops>
