import type {serviceKeys, vendorKeys} from './keys'

type BuildConfigKey = (typeof serviceKeys)[number] | (typeof vendorKeys)[number]

/** A value that the build was not given is an empty text. */
export type BuildConfig = Readonly<Record<BuildConfigKey, string>>
