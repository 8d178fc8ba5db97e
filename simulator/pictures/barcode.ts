import {html} from '../pages/page'

/** Code 39: nine bars and gaps by turns to each character, of which `w` are the wide ones. */
const CHARACTERS: Record<string, string> = {
  0: 'nnnwwnwnn',
  1: 'wnnwnnnnw',
  2: 'nnwwnnnnw',
  3: 'wnwwnnnnn',
  4: 'nnnwwnnnw',
  5: 'wnnwwnnnn',
  6: 'nnwwwnnnn',
  7: 'nnnwnnwnw',
  8: 'wnnwnnwnn',
  9: 'nnwwnnwnn',
}
const START_AND_STOP = 'nwnnwnwnn'
const WIDE = 3
const MARGIN = 12
const HEIGHT = 90

/** The code on the back of a device, with its digits below, to be held in front of a camera. */
export function drawBarcode(digits: string) {
  let x = MARGIN
  const bars: string[] = []
  for (const elements of [
    START_AND_STOP,
    ...[...digits].map(digit => CHARACTERS[digit] ?? ''),
    START_AND_STOP,
  ]) {
    for (const [index, element] of [...elements].entries()) {
      const width = element === 'w' ? WIDE : 1
      if (index % 2 === 0) bars.push(`M${x} ${MARGIN}h${width}v${HEIGHT}h${-width}z`)
      x += width
    }
    x += 1
  }
  const width = x + MARGIN
  const height = HEIGHT + 3 * MARGIN
  return html`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><rect width="${width}" height="${height}" fill="#fff"/><path d="${bars.join('')}"/><text x="${width / 2}" y="${height - MARGIN / 2}" text-anchor="middle" font-family="sans-serif" font-size="12">${digits}</text></svg>`
    .text
}
