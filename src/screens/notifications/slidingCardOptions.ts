import type {ScreenOptions} from '@/navigation/host/host.types'

/** Everything beside the card belongs to the screen below. */
export const slidingCardOptions: ScreenOptions = {
  layout: {componentBackgroundColor: 'transparent'},
  overlay: {interceptTouchOutside: false},
  statusBar: {drawBehind: true},
}
