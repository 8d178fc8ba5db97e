// All screens that can wait come in one file, which a browser loads ahead: whoever loses the network can still open them.
// Each module runs only when it is called for, so that a form does not wait until all screens are set up.

export const remainingComponents = () =>
  require('./registerRemainingComponents') as typeof import('./registerRemainingComponents')

export const liveMapParts = () =>
  require('@/screens/liveMap/later/laterParts') as typeof import('@/screens/liveMap/later/laterParts')

export const gallery = () => require('../gallery/Gallery') as typeof import('../gallery/Gallery')
