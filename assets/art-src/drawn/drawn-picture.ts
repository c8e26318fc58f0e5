/** A flat picture: drawn as SVG, kept as WebP. */
export interface DrawnPicture {
  file: string
  svg: string
  width: number
  height: number
}
