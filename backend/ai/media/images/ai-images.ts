import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { MadePicture } from '../media-thread.ts'
import { shrink } from '../pictures.ts'

type Bytes = Uint8Array<ArrayBuffer>

const typeLabels = {
  original: 'عکس اصلی',
  background_removed: 'بدون پس‌زمینه',
  background_replaced: 'پس‌زمینهٔ تازه',
  upscaled: 'بزرگ‌شده',
}

/** What is known of a picture before anybody has looked at it. */
interface PictureFacts {
  type: keyof typeof typeLabels
  width: number
  height: number
  /** "image/png" */
  mime: string
  hasAlpha: boolean
  /** How it was made. */
  settings?: Json
  notices?: Json[]
}

/** A user's photo, or what a tool has made of one. */
export interface AiImage extends PictureFacts {
  id: string
  owner: Owner
  /** What it was made of. */
  parent: AiImage | undefined
  createdAt: string
  /** In bytes, once that is known. */
  size: number
  /** Samples are only made when somebody looks at them. */
  load: () => Promise<Bytes>
  preview: Promise<MadePicture> | undefined
}

/** On a phone's whole width. */
const previewSize = 1080

export class AiImages {
  readonly #images = new OwnedThings<AiImage>('این عکس پیدا نشد.')

  constructor(private readonly clock: Clock) {}

  add(owner: Owner, facts: PictureFacts, content: Bytes | (() => Promise<Bytes>), parent?: AiImage): AiImage {
    let loading: Promise<Bytes> | undefined
    const image: AiImage = {
      ...facts,
      id: newId('image'),
      owner,
      parent,
      createdAt: this.clock.iso(),
      size: typeof content === 'function' ? 0 : content.length,
      preview: undefined,
      load: () => {
        loading ??= typeof content === 'function' ? content() : Promise.resolve(content)
        return loading.then((loaded) => {
          image.size = loaded.length
          return loaded
        })
      },
    }
    return this.#images.add(image)
  }

  /** What a tool has made of `parent`, unless that was deleted meanwhile. */
  addMade(parent: AiImage, facts: Pick<PictureFacts, 'type' | 'settings' | 'notices'>, made: MadePicture): AiImage {
    this.find(parent.owner, parent.id)
    const { width, height, type: mime, content } = made
    const hasAlpha = facts.type === 'background_removed' || (facts.type === 'upscaled' && parent.hasAlpha)
    return this.add(parent.owner, { ...facts, width, height, mime, hasAlpha }, content, parent)
  }

  find(owner: Owner, id: string): AiImage {
    return this.#images.find(owner, id)
  }

  /** Those that users have brought themselves, latest first. */
  originalsOf(owner: Owner): AiImage[] {
    return this.#images.of(owner).filter(({ parent }) => !parent)
  }

  /** All that was made of it, and of that in turn, in the order of their making. */
  madeOf(image: AiImage): AiImage[] {
    const comesFrom = ({ parent }: AiImage): boolean => parent !== undefined && (parent === image || comesFrom(parent))
    return this.#images.of(image.owner).filter(comesFrom).reverse()
  }

  /** With all that was made of it. */
  remove(image: AiImage): void {
    for (const each of [image, ...this.madeOf(image)]) this.#images.remove(each)
  }

  preview(image: AiImage): Promise<MadePicture> {
    image.preview ??= image.load().then((content) => shrink(content, previewSize))
    return image.preview
  }

  json(image: AiImage): Json {
    const { id, type, parent, width, height, mime, size, hasAlpha, settings = {}, notices = [], createdAt } = image
    return {
      id,
      type,
      type_label: typeLabels[type],
      parent_id: parent?.id ?? null,
      root_id: parent ? rootOf(parent).id : null,
      width,
      height,
      format: formatOf(image),
      mime,
      file_size: size,
      has_alpha: hasAlpha,
      status: 'ready',
      settings,
      notices,
      created_at: createdAt,
    }
  }

  /** What a run has brought. It may be read again later: a picture that was deleted meanwhile is missing then. */
  resultOf(image: AiImage, source: AiImage): Json {
    const jsonOrNull = (each: AiImage) => (this.#images.get(each.owner, each.id) ? this.json(each) : null)
    return {
      get image() {
        return jsonOrNull(image)
      },
      get source_image() {
        return jsonOrNull(source)
      },
    }
  }
}

export const formatOf = ({ mime }: Pick<AiImage, 'mime'>) => mime.slice('image/'.length) as 'png' | 'jpeg' | 'webp'

const rootOf = (image: AiImage): AiImage => (image.parent ? rootOf(image.parent) : image)
