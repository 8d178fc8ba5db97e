/** Parameters in the address of a browser build, to try what other devices and settings show. */
export type DevelopmentParameter = 'os' | 'tablet' | 'safeArea' | 'appearance' | 'tour'
