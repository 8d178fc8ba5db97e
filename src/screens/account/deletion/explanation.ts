export const WHAT_IS_LOST =
  'This will permanently delete all account, subscription, and vehicle information and remove access to any vehicle you have shared with other users. All previous driving and trip information will no longer be available.'
