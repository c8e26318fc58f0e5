/** A flat picture: drawn as SVG, kept as WebP or PNG, as its file's name says. */
export interface DrawnPicture {
  file: string
  svg: string
  width: number
  height: number
}
