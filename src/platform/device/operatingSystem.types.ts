/** What the address of a browser build can ask for, so that every branch can be looked at there. */
export type DevelopmentParameter = 'os' | 'tablet' | 'safeArea' | 'appearance' | 'tour'
