import {
  isJsonMap,
  isNumber,
  type JsonMap,
  readIntField,
  readLtrStringField,
  readMapField,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'

interface SlidePicture {
  readonly src: string
  /** 0 when unknown. */
  readonly width: number
  readonly height: number
}

type Breakpoint = 'mobile' | 'tablet' | 'desktop'

/** A banner at the top of home. */
export type HomeSlide = ReturnType<typeof HomeSlide.fromJson>

export const HomeSlide = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    /** Read aloud. */
    alt: readLtrStringField(json, 'alt'),
    /** What a tap opens. */
    url: readStringOrNull(json, 'url'),
    pictures: readPictures(readMapField(json, 'images')),
  }),
}

function readPictures(images: JsonMap): ReadonlyMap<Breakpoint, SlidePicture> {
  const pictures = new Map<Breakpoint, SlidePicture>()
  for (const name of ['mobile', 'tablet', 'desktop'] as const) {
    const image = images[name]
    if (!isJsonMap(image)) continue
    const src = readStringField(image, 'src')
    if (isTrusted(src)) pictures.set(name, { src, width: readSize(image.width), height: readSize(image.height) })
  }
  return pictures
}

const readSize = (value: unknown) => (isNumber(value) ? value : 0)

/** Nobody on the way can have changed it; what comes from where the application came from is as good as that. */
const isTrusted = (address: string) =>
  address.startsWith('https://') || address.startsWith(`${globalThis.location?.origin}/`)

/** The best picture for a width. Phones take the tablet's where there is one: it is sharper. */
export function pictureFor({ pictures }: HomeSlide, width: number): SlidePicture | undefined {
  const desktop = pictures.get('desktop')
  const tablet = pictures.get('tablet')
  return (width >= 700 ? (desktop ?? tablet) : (tablet ?? desktop)) ?? pictures.get('mobile')
}

const usualRatio = 1.6

/** Width by height. */
export const ratioOf = (picture: SlidePicture | undefined): number =>
  picture && picture.width > 0 && picture.height > 0 ? picture.width / picture.height : usualRatio
