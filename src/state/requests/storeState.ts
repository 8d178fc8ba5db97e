/** Its member `state` is declared by `rootReducer.ts`, which builds upon this folder: nothing here can import it. */
export interface Store {}

/** The state of all slices. */
export type StoreState = Store['state']
