import type {ImageProps} from 'expo-image'

export interface PictureProps
  extends Omit<ImageProps, 'onError' | 'onLoad' | 'placeholder' | 'source'> {
  /** The address of the image. */
  source: string
  /** The address of the image that is shown until the first one is loaded. */
  placeholder?: string
  onLoad?: () => void
  onError?: () => void
}
