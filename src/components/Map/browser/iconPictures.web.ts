import {isEqual} from 'es-toolkit'

import {drawings} from '@/icons/drawings'
import {palette} from '@/themes/palette'

/** Every graphics unit supports textures of this width and height. */
const LARGEST_TEXTURE = 4096
/** How long after a failure a picture is requested again, in milliseconds. */
const RETRY_DELAY = 15_000
const CAR = drawings.car
/** Reserves room for further pictures, so that the texture is not created again for each of them. */
const HEADROOM = 1.3

interface Picture {
  index: number
  image: HTMLImageElement
}

export interface PictureLook {
  /** In pixels, with the border. */
  size: number
  /** In pixels. */
  borderWidth: number
  borderColor?: string
}

/** Puts all pictures into one texture, so that all icons can be drawn at once. Pictures that are no longer
 * shown are kept, because most of them come back. */
export function createIconPictures(gl: WebGL2RenderingContext, onArrive: () => void) {
  const pictures = new Map<string, Picture>()
  const canvas = document.createElement('canvas')
  const drawing = canvas.getContext('2d', {willReadFrequently: true})
  let texture: WebGLTexture | null = null
  let columns = 0
  let look: PictureLook = {size: 0, borderWidth: 0}
  /** Pictures that are loaded or have failed, and are not in the texture yet. */
  let arrived: Picture[] = []

  const add = (uri: string): Picture => {
    const picture = {image: new Image(), index: pictures.size}
    const arrive = () => {
      arrived.push(picture)
      onArrive()
    }
    const load = () => {
      // A closed map has no graphics context any more.
      if (gl.isContextLost()) return
      picture.image = new Image()
      picture.image.crossOrigin = 'anonymous'
      picture.image.src = uri
      picture.image.decode().then(arrive, () => {
        arrive()
        setTimeout(load, RETRY_DELAY)
      })
    }
    load()
    return picture
  }

  function layOut() {
    columns = Math.ceil(Math.sqrt(pictures.size * HEADROOM))
    canvas.width = Math.min(Math.ceil(look.size), Math.floor(LARGEST_TEXTURE / columns))
    canvas.height = canvas.width
    gl.deleteTexture(texture)
    texture = gl.createTexture()
    gl.bindTexture(gl.TEXTURE_2D, texture)
    gl.texStorage2D(gl.TEXTURE_2D, 1, gl.RGBA8, columns * canvas.width, columns * canvas.width)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR)
    arrived = [...pictures.values()].filter(({image}) => image.complete)
  }

  function paint(context: CanvasRenderingContext2D, image: HTMLImageElement) {
    const {width} = canvas
    const border = (look.borderWidth * width) / look.size
    context.clearRect(0, 0, width, width)
    if (look.borderColor) {
      context.fillStyle = look.borderColor
      context.beginPath()
      context.arc(width / 2, width / 2, width / 2, 0, 2 * Math.PI)
      context.fill()
    }
    if (image.naturalWidth > 0) {
      context.drawImage(image, border, border, width - 2 * border, width - 2 * border)
    } else paintCar(context, width)
  }

  return {
    /** Loads new pictures. */
    show(uris: Iterable<string>, wanted: PictureLook) {
      for (const uri of uris) if (!pictures.has(uri)) pictures.set(uri, add(uri))
      if (pictures.size <= columns ** 2 && isEqual(look, wanted)) return
      look = wanted
      layOut()
    },
    /** The width of a cell, as a fraction of the texture. */
    cellWidth: () => 1 / columns,
    /** The corner of the picture's cell, as fractions of the texture. */
    cornerOf(uri: string): [x: number, y: number] {
      const index = pictures.get(uri)?.index ?? 0
      return [(index % columns) / columns, Math.floor(index / columns) / columns]
    },
    /** Binds the texture, after adding the pictures that have arrived meanwhile. */
    bind() {
      gl.bindTexture(gl.TEXTURE_2D, texture)
      if (!drawing || arrived.length === 0) return
      gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
      const {width} = canvas
      for (const {image, index} of arrived.splice(0)) {
        paint(drawing, image)
        const [x, y] = [(index % columns) * width, Math.floor(index / columns) * width]
        gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, canvas)
      }
    },
  }
}

/** Drawn in place of a picture that could not be loaded. */
function paintCar(context: CanvasRenderingContext2D, width: number) {
  const [carWidth, carHeight] = CAR.size
  const scale = width / 2 / carWidth
  context.save()
  context.translate((width - carWidth * scale) / 2, (width - carHeight * scale) / 2)
  context.scale(scale, scale)
  context.lineWidth = 2
  context.strokeStyle = palette['neutral/default']
  context.stroke(new Path2D(CAR.lines))
  context.restore()
}
