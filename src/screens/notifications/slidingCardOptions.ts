import type {ScreenOptions} from '@/navigation/host/host.types'

/** Touches beside the card go to the screen below. */
export const slidingCardOptions: ScreenOptions = {
  layout: {componentBackgroundColor: 'transparent'},
  overlay: {interceptTouchOutside: false},
  statusBar: {drawBehind: true},
}
