/** Shortens a text to a number of characters, with an ellipsis at the end. */
export const truncateString = (text: string | undefined, limit: number) =>
  text && text.length > limit ? `${text.slice(0, limit)}…` : text
