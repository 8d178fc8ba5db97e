/** For a level in percent, as the service rounds it. */
export const isFuelLow = (level: number) => level <= 5
