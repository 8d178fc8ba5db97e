import Bugsnag from '@bugsnag/react-native'

import {buildConfig} from '../buildConfig/buildConfig'
import {redact} from '../redaction/redaction'
import type {CrashReporter} from './crash.types'
import {completeReport, markReport, redactBreadcrumb, toError} from './reports'

// Its native half reads the key from the project files and throws when there is none.
const isConfigured = Boolean(buildConfig.BUGSNAG_API_KEY)

export const crashReporter: CrashReporter = {
  start(readUser) {
    if (!isConfigured) return
    Bugsnag.start({onError: completeReport(readUser), onBreadcrumb: redactBreadcrumb})
  },
  notify(failure, mark) {
    if (__DEV__) console.warn(failure)
    if (isConfigured) Bugsnag.notify(toError(failure), markReport(mark))
  },
  leaveBreadcrumb(message, details) {
    if (isConfigured) Bugsnag.leaveBreadcrumb(message, details)
  },
  addMetadata(section, key, value) {
    if (isConfigured) Bugsnag.addMetadata(section, key, redact(value))
  },
  setUser({id, email, name}) {
    if (isConfigured) Bugsnag.setUser(id, email, name)
  },
}
