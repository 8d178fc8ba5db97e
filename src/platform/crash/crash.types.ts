export interface CrashReportUser {
  id?: string
  email?: string
  name?: string
}

export interface CrashReporter {
  /** `readUser` is asked for the user of the moment whenever a report is about to leave. */
  start(readUser: () => CrashReportUser): void
  notify(failure: unknown, mark: {severity: 'info' | 'warning' | 'error'; unhandled: boolean}): void
  /** Adds one step to the trail that later reports carry. */
  leaveBreadcrumb(message: string, details?: Record<string, unknown>): void
  /** Attaches a named value to every later report. */
  addMetadata(section: string, key: string, value: unknown): void
  /** The user of reports that the phone's system makes when the application is no longer able to. */
  setUser(user: CrashReportUser): void
}
