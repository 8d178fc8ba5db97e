import {crc32, deflateSync} from 'node:zlib'

export type Colour = readonly [red: number, green: number, blue: number, alpha: number]
/** The colour at a place of the picture, both from 0 to 1; y grows downwards. */
export type Painter = (x: number, y: number) => Colour

const SAMPLES = [0.17, 0.5, 0.83]

function chunk(name: string, content: Buffer) {
  const named = Buffer.concat([Buffer.from(name), content])
  const frame = Buffer.alloc(8)
  frame.writeUInt32BE(content.length, 0)
  frame.writeUInt32BE(crc32(named), 4)
  return Buffer.concat([frame.subarray(0, 4), named, frame.subarray(4)])
}

/** The mean of nine samples in a pixel, so that edges are smooth. */
function mix(paint: Painter, x: number, y: number, width: number, height: number): Colour {
  let [red, green, blue, alpha] = [0, 0, 0, 0]
  for (const down of SAMPLES) {
    for (const across of SAMPLES) {
      const sample = paint((x + across) / width, (y + down) / height)
      red += sample[0] * sample[3]
      green += sample[1] * sample[3]
      blue += sample[2] * sample[3]
      alpha += sample[3]
    }
  }
  return alpha === 0 ? [0, 0, 0, 0] : [red / alpha, green / alpha, blue / alpha, alpha / 9]
}

/** Too little to be seen. */
const isAlike = (one: Colour, other: Colour) =>
  one === other ||
  one.every((part, index) => Math.abs(part - other[index]!) < (index === 3 ? 0.01 : 3))

/** Creates a PNG picture. Pixels are calculated exactly only where colours meet. */
export function paintPng(width: number, height: number, paint: Painter): Buffer {
  const rows = Buffer.alloc((width * 4 + 1) * height)
  const paintCorners = (y: number) =>
    Array.from({length: width + 1}, (_, x) => paint(x / width, y / height))
  let below = paintCorners(0)
  let position = 0
  for (let y = 0; y < height; y += 1) {
    const above = below
    below = paintCorners(y + 1)
    position += 1
    for (let x = 0; x < width; x += 1) {
      const colour = above[x]!
      const isEven = [above[x + 1]!, below[x]!, below[x + 1]!].every(other =>
        isAlike(colour, other),
      )
      const [red, green, blue, alpha] = isEven ? colour : mix(paint, x, y, width, height)
      rows[position] = red
      rows[position + 1] = green
      rows[position + 2] = blue
      rows[position + 3] = Math.round(alpha * 255)
      position += 4
    }
  }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header.set([8, 6, 0, 0, 0], 8)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
