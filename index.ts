import {registerRootComponent} from 'expo'

import {gallery} from '@/app/gallery'
import {start} from '@/app/start'
import {ScreenHost} from '@/navigation/host/ScreenHost'
import {loadFonts} from '@/themes/loadFonts'

// Text is drawn in the system's typeface until its own has arrived.
void loadFonts()
if (gallery) {
  registerRootComponent(gallery)
} else {
  start()
  registerRootComponent(ScreenHost)
}
