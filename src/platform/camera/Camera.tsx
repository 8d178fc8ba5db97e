import {type BarcodeType, CameraView} from 'expo-camera'
import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'

import {prepareBarcodeReader} from './barcodeReader'

export interface CameraHandle {
  /** Takes a still picture, at a quality from 0 to 1, and answers with its local address. */
  takePicture(quality: number): Promise<string>
}

interface Props {
  ref?: Ref<CameraHandle>
  facing?: 'front' | 'back'
  /** Called with the text of every barcode in the picture, again and again while it is there. */
  onBarcode?: (text: string) => void
  style?: StyleProp<ViewStyle>
}

const barcodeTypes: BarcodeType[] = [
  'code128',
  'code39',
  'code93',
  'codabar',
  'itf14',
  'ean13',
  'ean8',
  'upc_a',
  'upc_e',
  'qr',
  'datamatrix',
  'pdf417',
  'aztec',
]

/** The live picture of the camera. Draw it only once the user has granted the camera. */
export function Camera({ref, facing = 'back', onBarcode, style}: Props) {
  const camera = useRef<CameraView>(null)
  useImperativeHandle(
    ref,
    () => ({
      async takePicture(quality) {
        if (!camera.current) throw new Error('The camera is closed')
        return (await camera.current.takePictureAsync({quality})).uri
      },
    }),
    [],
  )

  const readsBarcodes = onBarcode !== undefined
  const [isReaderReady, setIsReaderReady] = useState(false)
  useEffect(() => {
    if (readsBarcodes) void prepareBarcodeReader().then(() => setIsReaderReady(true))
  }, [readsBarcodes])

  // In a browser the camera keeps calling the first function that it was given.
  const latestOnBarcode = useRef(onBarcode)
  useEffect(() => {
    latestOnBarcode.current = onBarcode
  })
  const [report] = useState(
    () =>
      ({data}: {data: string}) =>
        latestOnBarcode.current?.(data),
  )

  return (
    <CameraView
      ref={camera}
      facing={facing}
      barcodeScannerSettings={{barcodeTypes}}
      onBarcodeScanned={readsBarcodes && isReaderReady ? report : undefined}
      style={style}
    />
  )
}
