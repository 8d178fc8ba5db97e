import type {CroppedPhoto} from '@/platform/photos/cropToCircle.types'

/** A photo as the service takes it. It knows JPEG by the short name only. */
export const toDataAddress = ({data, mime = ''}: Pick<CroppedPhoto, 'data'> & {mime?: string}) =>
  `data:image/${mime.replace('jpeg', 'jpg').split('/').at(-1)};base64,${data}`
