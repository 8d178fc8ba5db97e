import {about, type Seeded, type Stops} from '../Stop'

const impact = ({data}: Seeded) => {
  const {_id: eventId, vehicleId} = [...data.impacts.values()][0]!
  return {eventId, vehicleId}
}

export const impacts = {
  IncidentDetectionContactAddScreen: {...about('commuter'), isModal: true},
  IncidentDetectionContactEditScreen: {
    isModal: true,
    over: 'IncidentDetectionContactsScreen',
    inputs: ({data}) => ({contactId: [...data.contacts.keys()][0]!}),
  },
  IncidentDetectionContactsScreen: {
    ...about('commuter'),
    over: 'IncidentDetectionSettingsScreen',
  },
  IncidentDetectionScreen: {isModal: true, inputs: impact},
  IncidentDetectionSettingsScreen: {...about('commuter'), over: 'DriveSettingsScreen'},
  IncidentDetectionVehiclesScreen: {
    over: 'IncidentDetectionContactAddScreen',
    inputs: ({vehicleId}) => ({choices: {[vehicleId('commuter')]: true}, onChange() {}}),
  },
  RequestHelpBottomCardSheetOverlay: {over: 'IncidentDetectionScreen', inputs: impact},
} satisfies Partial<Stops>
