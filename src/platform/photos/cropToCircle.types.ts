export interface CropOptions {
  /** The result is scaled down to at most this size, in pixels. */
  maximumWidth: number
  maximumHeight: number
  /** The quality of the compression, from 0 to 1. */
  quality: number
  toolbarColor: string
  toolbarWidgetColor: string
}

export interface CroppedPhoto {
  /** In base64. */
  data: string
  /** Such as "image/jpeg". */
  mime: string
  /** The local address of the result. */
  path: string
}

/** Lets the user move and scale the photo under a circular mask. Null when the user backed out. */
export type CropToCircle = (path: string, options: CropOptions) => Promise<CroppedPhoto | null>
