// All code that can wait is loaded through this one file. If a browser could load two such files separately,
// the code that both share would be loaded before the first screen. Each module runs only when it is called
// for, so that a form does not wait until all screens are set up.

export const remainingComponents = () =>
  require('./registerRemainingComponents') as typeof import('./registerRemainingComponents')

export const liveMapParts = () =>
  require('@/screens/liveMap/later/laterParts') as typeof import('@/screens/liveMap/later/laterParts')

export const phoneNumberFormats = () =>
  require('@/components/PhoneNumberInput/phoneNumber') as typeof import('@/components/PhoneNumberInput/phoneNumber')

export const gallery = () => require('../gallery/Gallery') as typeof import('../gallery/Gallery')
