import type {Client} from '@bugsnag/js'

import {buildConfig} from '../buildConfig/buildConfig'
import {redact} from '../redaction/redaction'
import type {CrashReporter} from './crash.types'
import {completeReport, markReport, redactBreadcrumb, toError} from './reports'

/** Settled once the reporter is there; what is reported before waits for it. Null without a key. */
let loading: Promise<Client | null> = Promise.resolve(null)

const whenLoaded = (use: (client: Client) => void) => {
  void loading.then(client => client && use(client))
}

export const crashReporter: CrashReporter = {
  start(readUser) {
    const apiKey = buildConfig.BUGSNAG_API_KEY
    if (!apiKey) return
    loading = import('@bugsnag/js').then(
      ({default: Bugsnag}) =>
        Bugsnag.start({
          apiKey,
          autoTrackSessions: false,
          onError: completeReport(readUser),
          onBreadcrumb: redactBreadcrumb,
        }),
      () => null,
    )
  },
  notify(failure, mark) {
    const error = toError(failure)
    // Developers look into the console, and without a key there is nothing else.
    console.error(redact(error.stack ?? error.message))
    whenLoaded(client => client.notify(error, markReport(mark)))
  },
  leaveBreadcrumb(message, details) {
    whenLoaded(client => client.leaveBreadcrumb(message, details))
  },
  addMetadata(section, key, value) {
    whenLoaded(client => client.addMetadata(section, key, redact(value)))
  },
  setUser({id, email, name}) {
    whenLoaded(client => client.setUser(id, email, name))
  },
}
