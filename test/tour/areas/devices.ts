import {about, type Seeded, type Stops} from '../Stop'

const newDevice = {...about('classic'), isModal: true}
const late = {
  ...about('commuter'),
  isModal: true,
  options: {topBar: {title: {text: {name: 'Blue Comet', ending: 'Updates'}}}},
}

export const devices = {
  ActivateDeviceScreen: {
    isModal: true,
    inputs: ({vehicleId}: Seeded) => ({vehicleId: vehicleId('classic'), imei: '000202'}),
  },
  AssociateImeiScreen: newDevice,
  BarcodeScannerScreen: {...newDevice, hasCamera: true},
  DelayedScreen: late,
  DeviceScreen: [
    {...about('commuter'), isModal: true},
    {...about('pickup'), isModal: true, caption: 'without connection'},
    {...about('installing'), isModal: true, caption: 'new'},
    {...newDevice, caption: 'missing'},
  ],
  ManualIMEIEntryScreen: newDevice,
  UnresponsiveScreen: late,
} satisfies Partial<Stops>
