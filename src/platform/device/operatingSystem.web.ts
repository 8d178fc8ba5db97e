import {developmentParameter} from './launchAddress'

export {developmentParameter}

/** A browser is neither system. It counts as Android unless the address says `os=ios`. */
export const isIOS = () => developmentParameter('os') === 'ios'
export const isAndroid = () => !isIOS()
