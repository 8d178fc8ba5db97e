import pluralize from 'pluralize'

/** `pluralizeByCount(1.5)('Hour')` is "Hours": only exactly one has the singular. */
export const pluralizeByCount = (count: number) => (word: string) => pluralize(word, count)
