/*
 * Shows a picture in a dialog where the user moves and zooms it behind a round frame, and hands
 * over the chosen area. Position and zoom are state: dragging changes the one, Cropper and the
 * slider both change the other. The area lies in a ref that Cropper refreshes and the Choose
 * button reads. Leaving the dialog or pressing Escape counts as Cancel. The component does not
 * close itself: it calls back, and its owner decides.
 */
import {type CSSProperties, useRef, useState} from 'react'
import Cropper, {type Area} from 'react-easy-crop'

import {DialogFrame} from '../dialogs/DialogFrame'
import type {CropOptions} from './cropToCircle.types'

interface Props {
  image: string
  colors: Pick<CropOptions, 'toolbarColor' | 'toolbarWidgetColor'>
  /**
   * The area is measured in pixels of the picture, not of the screen. It is a square, since the
   * frame is round but the aspect is 1.
   */
  onChoose: (area: Area) => void
  onCancel: () => void
  /** Called when the browser cannot show the picture. */
  onFail: () => void
}

/**
 * Limits both Cropper and the slider, so that neither can reach a zoom that the other cannot show.
 */
const LARGEST_ZOOM = 5

/** Covers the page, as the phones' own cropper covers the application. */
export function CropDialog({image, colors, onChoose, onCancel, onFail}: Props) {
  const [position, setPosition] = useState({x: 0, y: 0})
  const [zoom, setZoom] = useState(1)
  // A ref, because a new area changes nothing on the screen and needs no render. It is null until
  // Cropper reports an area, and until then Choose does nothing.
  const area = useRef<Area | null>(null)

  const button: CSSProperties = {...styles.button, color: colors.toolbarWidgetColor}
  return (
    <DialogFrame
      role="dialog"
      label="Crop photo"
      placement={{}}
      isDimmed={false}
      onLeave={onCancel}
      onEscape={onCancel}
    >
      <div style={styles.page}>
        <div style={{...styles.toolbar, background: colors.toolbarColor}}>
          <button type="button" style={button} onClick={onCancel}>
            Cancel
          </button>
          <button
            type="button"
            style={button}
            onClick={() => area.current && onChoose(area.current)}
          >
            Choose
          </button>
        </div>
        <div style={styles.photo}>
          <Cropper
            image={image}
            crop={position}
            zoom={zoom}
            maxZoom={LARGEST_ZOOM}
            aspect={1}
            cropShape="round"
            showGrid={false}
            onCropChange={setPosition}
            onZoomChange={setZoom}
            onCropAreaChange={(_, pixels) => {
              area.current = pixels
            }}
            mediaProps={{onError: onFail}}
          />
        </div>
        <input
          type="range"
          aria-label="Zoom"
          min={1}
          max={LARGEST_ZOOM}
          step="any"
          value={zoom}
          onChange={({target}) => setZoom(target.valueAsNumber)}
          style={styles.zoom}
        />
      </div>
    </DialogFrame>
  )
}

/**
 * The photo's box is positioned because Cropper lays itself out absolutely within it, and its flex
 * gives it the height that the toolbar and the slider leave.
 */
const styles: Record<string, CSSProperties> = {
  page: {flex: 1, display: 'flex', flexDirection: 'column', minWidth: 0, background: '#000'},
  toolbar: {display: 'flex', justifyContent: 'space-between', padding: 10},
  button: {
    padding: 10,
    border: 0,
    background: 'none',
    font: '17px system-ui, sans-serif',
    cursor: 'pointer',
  },
  photo: {position: 'relative', flex: 1},
  zoom: {alignSelf: 'center', width: 'min(80%, 320px)', height: 44, margin: '12px 0 24px'},
}
