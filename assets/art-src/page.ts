import { takePicture, type Picture } from './studio.ts'

const pictures = import.meta.glob<Record<string, () => Picture>>('./pictures/*.ts')

declare global {
  interface Window {
    renderArt(name: string, height: number, type: string, quality: number): Promise<string>
  }
}

/** Called by the render script: the picture as a data address. */
window.renderArt = async (name, height, type, quality) => {
  const load = pictures[`./pictures/${name}.ts`]
  if (!load) throw new Error(`No picture source for ${name}`)
  const [make] = Object.values(await load())
  const canvas = await takePicture(make!(), height)
  return canvas.toDataURL(type, quality)
}
