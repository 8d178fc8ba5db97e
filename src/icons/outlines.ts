/** Path data of shapes that several icons use. */

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0z`

export const roundedBox = (x: number, y: number, width: number, height: number, radius = 2) => {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx} ${dy}`
  return [
    `M${x + radius} ${y}h${width - 2 * radius}${corner(radius, radius)}`,
    `v${height - 2 * radius}${corner(-radius, radius)}`,
    `h${2 * radius - width}${corner(-radius, -radius)}`,
    `v${2 * radius - height}${corner(radius, -radius)}z`,
  ].join('')
}

/** The corners alternate between both radii. */
export const star = (x: number, y: number, radii: readonly [number, number], points: number) => {
  const corners = Array.from({length: points * 2}, (_, index) => {
    const angle = (index * Math.PI) / points - Math.PI / 2
    const radius = radii[index % 2 === 0 ? 0 : 1]
    return `${(x + radius * Math.cos(angle)).toFixed(2)} ${(y + radius * Math.sin(angle)).toFixed(2)}`
  })
  return `M${corners.join('L')}z`
}
