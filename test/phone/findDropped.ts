import type {Fields} from './Engine'

const forReact = new Set([
  ...['children', 'style', 'ref', 'forwardedRef', 'containerViewRef', 'nativeViewRef'],
])

/** Props that packages give to views which ignore them, with the reason why that is harmless. */
const harmless: Readonly<Record<string, string>> = {
  'RNCWebView.source': 'goes along under another name too',
  'RNMapsGoogleMapView.googleRenderer': 'is for Android',
  'RNMapsGoogleMapView.toolbarEnabled': 'is for Android',
  'AIRGoogleMapPolyline.lineCap': 'is for Android, and a default of the package',
  'AIRGoogleMapPolyline.lineJoin': 'is for Android, and a default of the package',
  'RNSModalScreen.androidResetScreenShadowStateOnOrientationChangeEnabled': 'is for Android',
  'RNSModalScreen.hasLargeHeader': 'is for the package itself',
  'RNSScreen.hasLargeHeader': 'is for the package itself',
  'RNSScreenContentWrapper.stackPresentation': 'is for the package itself',
  'RNSVGSvgView.fill': 'goes to the group in it',
  'RNSVGSvgViewAndroid.fill': 'goes to the group in it',
  'ViewManagerAdapter_ExpoBlur_ExpoBlurView.blurMethod': 'is for Android',
  'ViewManagerAdapter_ExpoBlur_ExpoBlurView.blurReductionFactor': 'is for Android',
  'ViewManagerAdapter_ExpoImage.accessibilityIgnoresInvertColors': 'is for iPhones',
  'ViewManagerAdapter_ExpoImage.sfEffect': 'is for the drawings of iPhones',
  'ViewManagerAdapter_ExpoImage.symbolSize': 'is for the drawings of iPhones',
  'ViewManagerAdapter_ExpoImage.symbolWeight': 'is for the drawings of iPhones',
}

/** Finds props of a package's view that its native code does not know. React drops them silently. */
export function findDropped(viewName: string, given: Fields, arrived: Fields): string[] {
  if (/^(RCT|Android)/.test(viewName)) return []
  return Object.entries(given)
    .filter(([, value]) => value !== undefined && value !== null && typeof value !== 'function')
    .map(([name]) => name)
    .filter(name => !forReact.has(name) && !(name in arrived) && !harmless[`${viewName}.${name}`])
    .map(name => `${viewName} does not know "${name}".`)
}
