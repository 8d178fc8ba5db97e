/** What the camera can follow. */
export type CameraTarget = 'trip' | 'vehicles' | 'vehicle'

/** Who moves the live map's camera. */
export type CameraState =
  /** The user. Also while the phone or another place is shown: the camera has gone there once, and follows
   * nothing. */
  | {
      state: 'free'
      target: null
      /** Whether a hint may explain how to get back to what the camera has just followed. */
      hasHint: boolean
    }
  /** The camera goes to its target once the sheets rest. Until then, gestures do not free the camera. */
  | {state: 'waiting'; target: CameraTarget}
  | {state: 'following'; target: CameraTarget}

export const FREE: CameraState = {state: 'free', target: null, hasHint: true}
