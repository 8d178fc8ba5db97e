import {about, type Seeded, type Stops} from '../Stop'

const messageId = ({data}: Seeded, channel: 'push' | 'banner') =>
  [...data.messages.values()].find(message => message.channel === channel)!._id

export const notifications = {
  AlertsScreen: about('commuter'),
  AlertsBottomCardSheetOverlay: {
    over: 'AlertsScreen',
    inputs: seeded => ({
      vehicleId: seeded.vehicleId('commuter'),
      alertId: messageId(seeded, 'push'),
      onSelect() {},
    }),
  },
  ApiNoticeBannerOverlay: {inputs: ({data}) => ({notice: data.notices[0]!})},
  BannerOverlay: {inputs: seeded => ({messageId: messageId(seeded, 'banner')})},
} satisfies Partial<Stops>
