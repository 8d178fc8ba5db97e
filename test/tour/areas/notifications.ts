import {about, type Stops} from '../Stop'

const notice = {
  id: 'late-trips',
  subject: 'Late trips',
  updated_at: '2024-03-13T20:00:00.000Z',
  updates: [{content: 'Some trips arrive late. We are looking into it.'}],
}

export const notifications = {
  AlertsScreen: [about('commuter'), {...about('pickup'), caption: 'nothing set up'}],
  AlertsBottomCardSheetOverlay: {
    over: 'AlertsScreen',
    inputs: ({vehicleId, data}) => ({
      vehicleId: vehicleId('commuter'),
      alertId: [...data.messages.keys()][0]!,
      onSelect() {},
    }),
  },
  ApiNoticeBannerOverlay: {inputs: () => ({notice}), closedBy: null},
  // The application shows it by itself, as soon as there is one.
  BannerOverlay: [],
} satisfies Partial<Stops>
