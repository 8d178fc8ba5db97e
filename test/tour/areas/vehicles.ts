import {personId} from '../../../simulator/seed/people'
import {about, type Stops} from '../Stop'

const vin = '3VWC57BU0KM098765'
const photo =
  'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"><rect width="90%" height="90%" fill="teal"/></svg>'

export const vehicles = {
  // The user goes on from here.
  AddVehicleDetailsScreen: {...about('commuter'), closedBy: null},
  AddVehicleMakeModelYearScreen: {inputs: () => ({vin})},
  AddVehicleScreen: {},
  BatteryStatusScreen: [
    {...about('commuter'), isModal: true},
    {...about('pickup'), isModal: true, caption: 'low'},
  ],
  CameraScreen: {...about('commuter'), isModal: true, hasCamera: true},
  EditVehicleDetailsScreen: [
    {...about('commuter'), isModal: true},
    {...about('imported'), isModal: true, caption: 'without a decodable VIN'},
    {...about('pickup'), isModal: true, caption: 'whose odometer is to be read'},
  ],
  FuelStatusScreen: [
    {...about('commuter'), isModal: true},
    {...about('family'), isModal: true, caption: 'nearly empty'},
  ],
  GarageScreen: {...about('commuter'), isModal: true},
  HowToFindYourVINScreen: {isModal: true},
  ImageCropPickerScreen: {isModal: true, inputs: () => ({path: photo, onCropped() {}})},
  MILScreen: [
    {...about('commuter'), isModal: true},
    {...about('pickup'), isModal: true, caption: 'trouble'},
  ],
  NeighborhoodViewScreen: {
    isModal: true,
    inputs: () => ({latitude: 41.88, longitude: -87.63}),
    options: {topBar: {title: {text: '233 S Wacker Dr, Chicago, IL 60606'}}},
  },
  NewVehicleAvatarBuilderScreen: {...about('commuter'), isModal: true, closedBy: null},
  NoVehicleMakeModelYearScreen: {inputs: () => ({vin})},
  NoVehiclesScreen: {as: 'noor'},
  ShareVehicleAddUserScreen: {...about('family'), over: 'ShareVehicleScreen'},
  ShareVehicleInviteScreen: {
    inputs: ({vehicleId, data}) => ({
      vehicleId: vehicleId('family'),
      invitationId: [...data.invitations.keys()][0]!,
    }),
    over: 'ShareVehicleScreen',
  },
  ShareVehicleScreen: [
    {...about('family'), isModal: true},
    {...about('commuter'), isModal: true, caption: 'with nobody'},
  ],
  ShareVehicleUserScreen: {
    inputs: ({vehicleId}) => ({vehicleId: vehicleId('family'), userId: personId('lena')}),
    over: 'ShareVehicleScreen',
  },
  VehicleAvatarBuilderScreen: {...about('commuter'), isModal: true},
  VehicleScreen: [
    about('commuter'),
    {...about('pickup'), caption: 'with renewals'},
    {...about('shared'), caption: "somebody else's"},
  ],
} satisfies Partial<Stops>
