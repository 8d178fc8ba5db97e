/** "DriveSettingsScreen" is reported as "Drive Settings". */
export const makeFriendlyScreenNameFromComponentName = (name: string) =>
  name
    .replace(/[A-Z]/g, ' $&')
    .replace(/(Screen|Overlay)$/, '')
    .trim()
