export const WORD = 'DELETE'

/** What keeps the user from typing the word that confirms; no text while all is well. */
export function findHint(text: string): string {
  const isUpperCase = text === text.toUpperCase()
  const isPart = WORD.includes(text.toUpperCase())
  if (isUpperCase && isPart && text.startsWith('D')) return ''
  return isPart && !isUpperCase ? 'Make sure you type in UPPERCASE.' : 'Check your spelling.'
}
