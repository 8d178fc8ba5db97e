import type {CroppedPhoto} from '@/platform/photos/cropToCircle.types'

/** The photo in the service's format, which calls JPEG "jpg". */
export const toDataAddress = ({data, mime = ''}: Pick<CroppedPhoto, 'data'> & {mime?: string}) =>
  `data:image/${mime.replace('jpeg', 'jpg').split('/').at(-1)};base64,${data}`
