/** The phone that is played, or a tablet. The tour changes them before it starts. */
export const WINDOW = {width: 390, height: 844, scale: 3, fontScale: 1}
export const SETTINGS = {appearance: 'light', reducesMotion: false, hasBiometrics: false}
export const KEYBOARD_HEIGHT = 300

export const isTablet = () => Math.min(WINDOW.width, WINDOW.height) >= 600

/** What the system's own bars cover. Android's is the one with three buttons. */
export function insetsOf(isIOS: boolean) {
  if (!isIOS) return {top: 24, right: 0, bottom: 48, left: 0}
  return isTablet()
    ? {top: 24, right: 0, bottom: 20, left: 0}
    : {top: 47, right: 0, bottom: 34, left: 0}
}

/** The window as React Native is told of it. */
export function dimensionsFor(isIOS: boolean) {
  if (isIOS) return {window: WINDOW, screen: WINDOW}
  const {height, scale, width} = WINDOW
  const pixels = {...WINDOW, width: width * scale, height: height * scale, densityDpi: 160 * scale}
  return {windowPhysicalPixels: pixels, screenPhysicalPixels: pixels}
}
