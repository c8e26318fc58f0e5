import { type Picture, takePicture } from './studio.ts'

export interface Order {
  /** The file in `pictures/`. */
  name: string
  height: number
  /** More passes make softer light. */
  passes: number
  type: 'image/webp' | 'image/png'
  quality?: number
}

const pictures = import.meta.glob<Record<string, () => Picture>>('./pictures/*.ts')

declare global {
  interface Window {
    /** Called by the render script; answers with the picture as a data address. */
    renderArt(order: Order): Promise<string>
  }
}

window.renderArt = async ({ name, height, passes, type, quality }) => {
  const load = pictures[`./pictures/${name}.ts`]
  if (!load) throw new Error(`No picture is called ${name}.`)
  const [make] = Object.values(await load())
  return (await takePicture(make!(), height, passes)).toDataURL(type, quality)
}
