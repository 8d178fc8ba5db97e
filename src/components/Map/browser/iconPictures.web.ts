import {isEqual} from 'es-toolkit'

/** Every graphics unit takes a texture of this width and height. */
const LARGEST_TEXTURE = 4096
/** Room for pictures to come, so that the texture is not made anew for each of them. */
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

/** Lays pictures out in a single texture, so that all icons can be drawn at once. Those that are not shown
 * any more stay: most of them come back. */
export function createIconPictures(gl: WebGL2RenderingContext, onArrive: () => void) {
  const pictures = new Map<string, Picture>()
  const canvas = document.createElement('canvas')
  const drawing = canvas.getContext('2d', {willReadFrequently: true})
  let texture: WebGLTexture | null = null
  let columns = 0
  let look: PictureLook = {size: 0, borderWidth: 0}
  /** Loaded, and not in the texture yet. */
  let arrived: Picture[] = []

  const load = (uri: string): Picture => {
    const image = new Image()
    image.crossOrigin = 'anonymous'
    image.src = uri
    const picture = {image, index: pictures.size}
    // A picture that cannot be had leaves its place on the map empty, as on the phones.
    image.decode().then(
      () => {
        arrived.push(picture)
        onArrive()
      },
      () => {},
    )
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
    arrived = [...pictures.values()].filter(({image}) => image.complete && image.naturalWidth > 0)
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
    context.drawImage(image, border, border, width - 2 * border, width - 2 * border)
  }

  return {
    /** Fetches what is new. */
    show(uris: Iterable<string>, wanted: PictureLook) {
      for (const uri of uris) if (!pictures.has(uri)) pictures.set(uri, load(uri))
      if (pictures.size <= columns ** 2 && isEqual(look, wanted)) return
      look = wanted
      layOut()
    },
    /** The width of a cell, where that of the texture is 1. */
    cellWidth: () => 1 / columns,
    /** The corner of the picture's cell, in the same measure. */
    cornerOf(uri: string): [x: number, y: number] {
      const index = pictures.get(uri)?.index ?? 0
      return [(index % columns) / columns, Math.floor(index / columns) / columns]
    },
    /** Binds the texture, with the pictures that have arrived since the last time. */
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
