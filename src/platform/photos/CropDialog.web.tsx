import {type CSSProperties, useEffect, useRef, useState} from 'react'
import Cropper, {type Area} from 'react-easy-crop'

import type {CropOptions} from './cropToCircle.types'

interface Props {
  image: string
  colors: Pick<CropOptions, 'toolbarColor' | 'toolbarWidgetColor'>
  onChoose: (area: Area) => void
  onCancel: () => void
}

/** Covers the page, as the phones' own cropper covers the application. */
export function CropDialog({image, colors, onChoose, onCancel}: Props) {
  const [position, setPosition] = useState({x: 0, y: 0})
  const [zoom, setZoom] = useState(1)
  const area = useRef<Area | null>(null)
  const dialog = useRef<HTMLDialogElement>(null)
  useEffect(() => dialog.current?.showModal(), [])

  const button: CSSProperties = {...styles.button, color: colors.toolbarWidgetColor}
  return (
    <dialog ref={dialog} aria-label="Crop photo" style={styles.dialog} onCancel={onCancel}>
      <div style={{...styles.toolbar, background: colors.toolbarColor}}>
        <button type="button" style={button} onClick={onCancel}>
          Cancel
        </button>
        <button type="button" style={button} onClick={() => area.current && onChoose(area.current)}>
          Choose
        </button>
      </div>
      <div style={styles.photo}>
        <Cropper
          image={image}
          crop={position}
          zoom={zoom}
          aspect={1}
          cropShape="round"
          showGrid={false}
          onCropChange={setPosition}
          onZoomChange={setZoom}
          onCropAreaChange={(_, pixels) => {
            area.current = pixels
          }}
        />
      </div>
    </dialog>
  )
}

const styles: Record<string, CSSProperties> = {
  dialog: {
    position: 'fixed',
    inset: 0,
    display: 'flex',
    flexDirection: 'column',
    width: '100%',
    height: '100%',
    maxWidth: 'none',
    maxHeight: 'none',
    padding: 0,
    border: 0,
    background: '#000',
  },
  toolbar: {display: 'flex', justifyContent: 'space-between', padding: 10},
  button: {
    padding: 10,
    border: 0,
    background: 'none',
    font: '17px system-ui, sans-serif',
    cursor: 'pointer',
  },
  photo: {position: 'relative', flex: 1},
}
