import type {ScreenOptions} from '@/navigation/host/host.types'
import {fonts} from '@/themes/fontFamilies'
import {themes} from '@/themes/themes'

const color = themes['quorvel-light'].webViewBackground

/** The service's pages have a dark background in both themes. */
export const servicePageOptions = (name: string, dismissButtonId: string): ScreenOptions => ({
  name,
  topBar: {
    background: {color},
    leftButtons: [
      {
        id: dismissButtonId,
        text: 'Dismiss',
        fontFamily: fonts.helveticaNowRegular,
        closesModal: true,
      },
    ],
  },
  layout: {backgroundColor: color, componentBackgroundColor: color},
})
