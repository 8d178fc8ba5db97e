import {createIconPictures, type PictureLook} from './iconPictures'
import {
  attributes,
  CORNERS_OF_ICON,
  fragmentShader,
  NUMBERS_OF_ICON,
  vertexShader,
} from './iconShaders'
import type {MercatorPoint} from './mercator'

const BYTES = Float32Array.BYTES_PER_ELEMENT

export interface DrawnIcon {
  uri: string
  start: MercatorPoint
  end: MercatorPoint
  /** When the icon began to move, on the clock of `now`. */
  startTime: number
}

interface IconFrame {
  /** Converts positions relative to the origin to the canvas. */
  matrix: Float32Array
  /** The size of an icon, in units of which the canvas has 2 in each direction. */
  size: [width: number, height: number]
  now: number
  /** The duration of a movement, in milliseconds. */
  duration: number
}

function createProgram(gl: WebGL2RenderingContext) {
  const program = gl.createProgram()
  const add = (type: number, source: string) => {
    const shader = gl.createShader(type)
    if (!shader) return
    gl.shaderSource(shader, source)
    gl.compileShader(shader)
    gl.attachShader(program, shader)
  }
  add(gl.VERTEX_SHADER, vertexShader)
  add(gl.FRAGMENT_SHADER, fragmentShader)
  gl.linkProgram(program)
  return program
}

/** Describes the layout of the buffer to the graphics unit. Binding the result restores it. */
function describe(gl: WebGL2RenderingContext, program: WebGLProgram, buffer: WebGLBuffer) {
  const description = gl.createVertexArray()
  gl.bindVertexArray(description)
  gl.bindBuffer(gl.ARRAY_BUFFER, buffer)
  let offset = 0
  for (const {name, count} of attributes) {
    const location = gl.getAttribLocation(program, name)
    gl.enableVertexAttribArray(location)
    gl.vertexAttribPointer(location, count, gl.FLOAT, false, NUMBERS_OF_ICON * BYTES, offset)
    offset += count * BYTES
  }
  gl.bindVertexArray(null)
  return description
}

/** Draws all icons at once on the canvas of the map, which restores its own settings afterwards. */
export function createIconDrawing(gl: WebGL2RenderingContext, onPictureArrive: () => void) {
  const program = createProgram(gl)
  const buffer = gl.createBuffer()
  const description = describe(gl, program, buffer)
  const pictures = createIconPictures(gl, onPictureArrive)
  const uniform = (name: string) => gl.getUniformLocation(program, name)
  const uniforms = {
    matrix: uniform('matrix'),
    size: uniform('size'),
    now: uniform('now'),
    duration: uniform('duration'),
    cellWidth: uniform('cellWidth'),
  }
  let count = 0

  return {
    place(icons: readonly DrawnIcon[], origin: MercatorPoint, look: PictureLook) {
      count = icons.length
      if (count === 0) return
      pictures.show(new Set(icons.map(({uri}) => uri)), look)
      const numbers = new Float32Array(count * CORNERS_OF_ICON * NUMBERS_OF_ICON)
      let written = 0
      for (const {end, start, startTime, uri} of icons) {
        const [startX, startY] = [start.x - origin.x, start.y - origin.y]
        const [endX, endY] = [end.x - origin.x, end.y - origin.y]
        const own = [startX, startY, endX, endY, startTime, ...pictures.cornerOf(uri)]
        for (let corner = 0; corner < CORNERS_OF_ICON; corner++) {
          numbers.set(own, written)
          written += NUMBERS_OF_ICON
        }
      }
      gl.bindBuffer(gl.ARRAY_BUFFER, buffer)
      gl.bufferData(gl.ARRAY_BUFFER, numbers, gl.DYNAMIC_DRAW)
    },
    draw({matrix, size, now, duration}: IconFrame) {
      if (count === 0) return
      pictures.bind()
      gl.useProgram(program)
      gl.uniformMatrix4fv(uniforms.matrix, false, matrix)
      gl.uniform2f(uniforms.size, ...size)
      gl.uniform1f(uniforms.now, now)
      gl.uniform1f(uniforms.duration, Math.max(1, duration))
      gl.uniform1f(uniforms.cellWidth, pictures.cellWidth())
      gl.bindVertexArray(description)
      gl.drawArrays(gl.TRIANGLES, 0, count * CORNERS_OF_ICON)
      gl.bindVertexArray(null)
    },
  }
}
