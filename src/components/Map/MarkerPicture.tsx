import {Image} from 'expo-image'
import {useContext, useState} from 'react'
import {type ImageStyle, Image as PlainImage, type StyleProp} from 'react-native'

import {DrawMarkerContext, useMarkerDrawing} from './markerDrawing'
import type {PictureProps} from './picture.types'

/** An image that can be used in a marker. */
export const MarkerPicture = (props: PictureProps) =>
  useContext(DrawMarkerContext) ? <PictureInMarker {...props} /> : <Image {...props} />

/** Android draws markers in software, where images kept by the graphics unit would crash the application. */
function PictureInMarker({onError, onLoad, placeholder, source, style}: PictureProps) {
  // Each time is a new one: Android gives up the images of a covered map, and loads them again for whoever returns.
  const [loaded, setLoaded] = useState({address: ''})
  useMarkerDrawing(loaded)
  const draw = (address: string, onDraw?: () => void) => (
    <PlainImage
      key={address}
      // The marker's picture would otherwise be taken during the fade, when the image is still invisible.
      fadeDuration={0}
      resizeMode="contain"
      source={{uri: address}}
      style={style as StyleProp<ImageStyle>}
      onLoad={() => {
        setLoaded({address})
        onDraw?.()
      }}
      onError={address === source ? onError : undefined}
    />
  )
  return (
    <>
      {placeholder && loaded.address !== source && draw(placeholder)}
      {draw(source, onLoad)}
    </>
  )
}
