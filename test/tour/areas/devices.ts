import {about, type Stops} from '../Stop'

export const devices = {
  ActivateDeviceScreen: about('commuter'),
  AssociateImeiScreen: {...about('commuter'), isModal: true},
  BarcodeScannerScreen: about('commuter'),
  DelayedScreen: {...about('commuter'), isModal: true},
  DeviceScreen: {...about('commuter'), isModal: true},
  ManualIMEIEntryScreen: about('commuter'),
  UnresponsiveScreen: {...about('commuter'), isModal: true},
} satisfies Partial<Stops>
