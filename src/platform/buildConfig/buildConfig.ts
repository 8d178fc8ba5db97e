import type {BuildConfig} from './buildConfig.types'
import {configuredValues} from './configuredValues'

export const buildConfig: BuildConfig = configuredValues()
