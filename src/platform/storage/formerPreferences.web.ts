/** A text that the previous generation of the application left in this browser. */
export const readFormerPreference = async (key: string): Promise<string | null> =>
  localStorage.getItem(key)
