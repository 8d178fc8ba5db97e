/** Only the browser's tests need it. */
export async function markPressesIgnored(_until: Promise<unknown>): Promise<void> {}
