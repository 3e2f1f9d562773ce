/** What the poster service draws. Places and sizes are in pixels of the background. */
export interface PosterLayout {
  /** The address of the background */
  main_pic: string
  components: PosterPart[]
}

export type PosterPart = PosterText | PosterPicture | PosterCode

interface Placed {
  x: number
  y: number
  content: string
}

export interface PosterText extends Placed {
  type: 1
  font_size: number
  line_spacing: number
  /** Where the text wraps */
  max_width: number
  is_bold: 0 | 1
  /** "red,green,blue" */
  color: string
}

export interface PosterPicture extends Placed {
  type: 2
  /** "width,height" */
  img_size: string
  /** 1 cuts it round. */
  inscribed_circle: 0 | 1
  transparent?: 1
}

/** The QR code of its content */
export interface PosterCode extends Placed {
  type: 3
  /** "width,height" */
  img_size: string
}
