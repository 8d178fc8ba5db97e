import type {Breadcrumb, Event} from '@bugsnag/js'

import {redact} from '../redaction/redaction'
import type {CrashReporter, CrashReportUser} from './crash.types'

/** Everything that can be thrown, as the error that a report needs. */
export const toError = (failure: unknown): Error => {
  if (failure instanceof Error) return failure
  return new Error(typeof failure === 'string' ? failure : JSON.stringify(redact(failure)))
}

export const markReport =
  ({severity, unhandled}: Parameters<CrashReporter['notify']>[1]) =>
  (report: Event) => {
    report.severity = severity
    report.unhandled = unhandled
  }

export const completeReport = (readUser: () => CrashReportUser) => (report: Event) => {
  const {id, email, name} = readUser()
  report.setUser(id, email, name)
  for (const error of report.errors) error.errorMessage = redact(error.errorMessage)
  if (report.request.url) report.request.url = redact(report.request.url)
}

/** The reporter itself records calls, navigation and console output, addresses included. */
export const redactBreadcrumb = (breadcrumb: Breadcrumb) => {
  breadcrumb.message = redact(breadcrumb.message)
  breadcrumb.metadata = redact(breadcrumb.metadata)
}
