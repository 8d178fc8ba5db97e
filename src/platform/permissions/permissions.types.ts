/** "undetermined": the user has not been asked yet. */
export type PermissionStatus = 'granted' | 'denied' | 'undetermined'
