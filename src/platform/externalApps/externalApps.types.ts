interface InAppBrowserColors {
  toolbar: string
  controls: string
  secondaryToolbar: string
}

/** Opens what lies outside the application. */
export interface ExternalApps {
  /** Opens the system browser, the dialler or the application that the address belongs to. Fails with
   * "URL not supported: " and the address when there is none. */
  openUrl(url: string): Promise<void>
  openInAppBrowser(url: string, colors: InAppBrowserColors): Promise<void>
  /** Opens this application's page of the system settings. */
  openSettings(): Promise<void>
}
