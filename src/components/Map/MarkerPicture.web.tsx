import {Image} from 'expo-image'

import type {PictureProps} from './picture.types'

/** An image that can be used in a marker. */
export const MarkerPicture = (props: PictureProps) => <Image {...props} />
