import type {Stops} from '../Stop'

export const shell = {
  FullScreenLoadingOverlay: {closedBy: null, isBusy: true},
  HexColorInputScreen: {isModal: true, inputs: () => ({value: '#1f69f2'})},
  NetworkConditionsBarOverlay: {closedBy: null},
  RouteNotFoundScreen: {isModal: true},
  // Draws nothing.
  SafeAreaInsetStoringOverlay: [],
} satisfies Partial<Stops>
