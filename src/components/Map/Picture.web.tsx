import {Image} from 'expo-image'

import type {PictureProps} from './picture.types'

/** A picture that may lie in a marker. */
export const Picture = (props: PictureProps) => <Image {...props} />
