export type Impact = 'light' | 'medium' | 'heavy'
