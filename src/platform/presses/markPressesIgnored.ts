/** The browser's side tells tests when they can press. */
export async function markPressesIgnored(_until: Promise<unknown>): Promise<void> {}
