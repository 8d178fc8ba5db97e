import type {ImageProps} from 'expo-image'

export interface PictureProps
  extends Omit<ImageProps, 'onError' | 'onLoad' | 'placeholder' | 'source'> {
  /** Its address. */
  source: string
  /** The address of what is shown until the picture is there. */
  placeholder?: string
  onLoad?: () => void
  onError?: () => void
}
