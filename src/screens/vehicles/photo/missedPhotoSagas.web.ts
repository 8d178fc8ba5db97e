/** No browser ends a page while the user picks a photo, and the first screen should not wait for what goes on with it. */
export function* missedPhotoSagas() {}
