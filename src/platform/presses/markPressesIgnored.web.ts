const MARK = 'data-ignores-presses'

let reasons = 0

/** Marks the page while it may ignore a press. Tests in a browser wait until the mark is gone, as a hand would. */
export async function markPressesIgnored(until: Promise<unknown>): Promise<void> {
  reasons += 1
  document.documentElement.setAttribute(MARK, '')
  await until
  reasons -= 1
  if (reasons === 0) document.documentElement.removeAttribute(MARK)
}
