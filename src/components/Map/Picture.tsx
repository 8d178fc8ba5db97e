import {Image} from 'expo-image'
import {useContext, useState} from 'react'
import {type ImageStyle, Image as PlainImage, type StyleProp} from 'react-native'

import {DrawMarkerContext, useMarkerDrawing} from './markerDrawing'
import type {PictureProps} from './picture.types'

/** A picture that may lie in a marker. */
export const Picture = (props: PictureProps) =>
  useContext(DrawMarkerContext) ? <PictureInMarker {...props} /> : <Image {...props} />

/** Android draws a marker without the graphics unit, to which other images leave their picture: that would end the
 * application. */
function PictureInMarker({onError, onLoad, placeholder, source, style}: PictureProps) {
  const [loaded, setLoaded] = useState('')
  useMarkerDrawing(loaded)
  const draw = (address: string, onDraw?: () => void) => (
    <PlainImage
      key={address}
      // It would be drawn in the marker before it can be seen.
      fadeDuration={0}
      resizeMode="contain"
      source={{uri: address}}
      style={style as StyleProp<ImageStyle>}
      onLoad={() => {
        setLoaded(address)
        onDraw?.()
      }}
      onError={address === source ? onError : undefined}
    />
  )
  return (
    <>
      {placeholder && loaded !== source && draw(placeholder)}
      {draw(source, onLoad)}
    </>
  )
}
