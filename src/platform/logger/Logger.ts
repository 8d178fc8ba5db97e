import {crashReporter} from '../crash/crash'

/** Reports failures that the user is not told about. */
export const Logger = {
  /** A failure that was caught, and from which the application recovers. */
  error: (failure: unknown) => crashReporter.notify(failure, {severity: 'error', unhandled: false}),
  /** A failure that stopped the background tasks. */
  unhandledError: (failure: unknown) =>
    crashReporter.notify(failure, {severity: 'error', unhandled: true}),
}
