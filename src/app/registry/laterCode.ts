// Code that two files share is fetched before the first screen if a browser can fetch either by itself.
// So this file alone is fetched later, with everything that can wait. What stands in it is run when it is
// asked for: no form waits until all screens have been set up.

export const remainingComponents = () =>
  require('./registerRemainingComponents') as typeof import('./registerRemainingComponents')

export const liveMapParts = () =>
  require('@/screens/liveMap/later/laterParts') as typeof import('@/screens/liveMap/later/laterParts')

export const registrationForm = () =>
  require('@/screens/signIn/AuthenticationScreen/RegistrationForm') as typeof import('@/screens/signIn/AuthenticationScreen/RegistrationForm')

export const gallery = () => require('../gallery/Gallery') as typeof import('../gallery/Gallery')
