/** At most so many characters, with an ellipsis where the rest was. */
export const truncateString = (text: string | undefined, limit: number) =>
  text && text.length > limit ? `${text.slice(0, limit)}…` : text
