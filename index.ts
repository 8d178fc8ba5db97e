import '@/app/loadAhead'

import {registerRootComponent} from 'expo'

import {gallery} from '@/app/gallery/openGallery'
import {start} from '@/app/start'
import {HostedScreens} from '@/navigation/host/HostedScreens'
import {loadFonts} from '@/themes/loadFonts'

// A browser draws text in the system's typeface until its own has arrived.
void loadFonts()
if (gallery) {
  registerRootComponent(gallery)
} else {
  start()
  registerRootComponent(HostedScreens)
}
