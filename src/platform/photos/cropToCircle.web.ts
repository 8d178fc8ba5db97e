import {createElement} from 'react'
import {createRoot} from 'react-dom/client'
import type {Area} from 'react-easy-crop'

import {showAlert} from '../dialogs/dialogs'
import type {CropOptions, CroppedPhoto, CropToCircle} from './cropToCircle.types'

const MIME = 'image/jpeg'

async function cut(path: string, area: Area, options: CropOptions): Promise<CroppedPhoto> {
  const image = new Image()
  image.src = path
  await image.decode()
  const scale = Math.min(1, options.maximumWidth / area.width, options.maximumHeight / area.height)
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(area.width * scale)
  canvas.height = Math.round(area.height * scale)
  canvas
    .getContext('2d')
    ?.drawImage(image, area.x, area.y, area.width, area.height, 0, 0, canvas.width, canvas.height)
  const address = canvas.toDataURL(MIME, options.quality)
  return {data: address.slice(address.indexOf(',') + 1), mime: MIME, path: address}
}

export const cropToCircle: CropToCircle = async (path, options) => {
  // Few sessions crop a photo: the cropper is loaded when one does.
  const {CropDialog} = await import('./CropDialog')
  const container = document.createElement('div')
  document.body.append(container)
  const root = createRoot(container)
  const area = await new Promise<Area | null>(resolve =>
    root.render(
      createElement(CropDialog, {
        image: path,
        colors: options,
        onChoose: resolve,
        onCancel: () => resolve(null),
        onFail() {
          showAlert(
            'Unable to open photo',
            'Your browser cannot read this photo. Please choose another one.',
          )
          resolve(null)
        },
      }),
    ),
  )
  root.unmount()
  container.remove()
  return area && cut(path, area, options)
}
