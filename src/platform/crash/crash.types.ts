export interface CrashReportUser {
  id?: string
  email?: string
  name?: string
}

export interface CrashReporter {
  /** `readUser` is called for each report, just before it is sent. */
  start(readUser: () => CrashReportUser): void
  notify(failure: unknown, mark: {severity: 'info' | 'warning' | 'error'; unhandled: boolean}): void
  /** Adds one step to the trail that later reports carry. */
  leaveBreadcrumb(message: string, details?: Record<string, unknown>): void
  /** Attaches a named value to every later report. */
  addMetadata(section: string, key: string, value: unknown): void
  /** The user named in reports that the phone's system makes when the application no longer can. */
  setUser(user: CrashReportUser): void
}
