import regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'
import bold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'
import {loadAsync} from 'expo-font'

import {fonts} from './fontFamilies'

/** Fills the two families of the application's typeface. Who holds a licence for the original puts
 * its files in here, and in the browser's counterpart. */
export const loadFonts = () =>
  loadAsync({[fonts.helveticaNowRegular]: regular, [fonts.helveticaNowBold]: bold})
