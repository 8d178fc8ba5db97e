export const WORD = 'DELETE'

/** Why the typed text does not confirm the deletion; empty while it is correct so far. */
export function findHint(text: string): string {
  const isUpperCase = text === text.toUpperCase()
  const isPart = WORD.includes(text.toUpperCase())
  if (isUpperCase && isPart && text.startsWith('D')) return ''
  return isPart && !isUpperCase ? 'Make sure you type in UPPERCASE.' : 'Check your spelling.'
}
