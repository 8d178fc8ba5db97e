/** For a level in percent, rounded to steps of five. */
export const isFuelLow = (level: number) => level <= 5
