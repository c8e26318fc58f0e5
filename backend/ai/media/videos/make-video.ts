import type { Json } from '#backend/core/answers.ts'
import type { Files } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { type MadeClip, onClips, type Replacement } from './clips/clip-thread.ts'
import type { MediaAsset } from './media-asset.ts'
import { sampleFilm } from './sample-film.ts'
import { secondsFor, type VideoOrder } from './video-prices.ts'
import type { VideoProject } from './video-projects.ts'

/** Makes what was ordered from what the project holds, and keeps it with a still picture. */
export async function makeVideo(files: Files, project: VideoProject, order: VideoOrder): Promise<MediaAsset> {
  const isNew = project.tool === 'generator'
  const clip = await (isNew ? makeNew(project, order) : swap(project, order.options))
  const { content, type, ...size } = clip
  // Lists write the prompt over it: the film's own words aren't there yet in its first moment.
  const poster = await onClips('poster', { file: content, size: 360, ...(isNew && { part: 0 }) })
  return {
    id: newId('clip'),
    address: files.lend(async () => ({ type, content })),
    ...size,
    poster: files.lend(async () => poster),
  }
}

async function makeNew(project: VideoProject, { text, options }: VideoOrder): Promise<MadeClip> {
  const { references, referenceVideos } = project
  const stills = await Promise.all(
    referenceVideos.map(({ content }) => onClips('poster', { file: content, size: 720 })),
  )
  const photos = [...references, ...stills].map(({ content }) => content)
  const aspect = aspectOf(options.aspect_ratio)
  const seed = Number(options.seed) || text.length
  return onClips('makeFilm', {
    ...(photos.length > 0 ? { pictures: photos, aspect } : sampleFilm(text, { aspect, seed })),
    seconds: secondsFor(project, options),
    shortSide: shortSideOf(options),
    camera: typeof options.camera_motion === 'string' ? options.camera_motion : undefined,
    hasSound: options.audio === true,
    seed,
  })
}

const shortSideOf = (options: Json) => (options.resolution === '720p' || options.quality === 'high' ? 720 : 480)

/** From "16:9"; nothing for "image", where the first photo decides. */
function aspectOf(ratio: unknown): number | undefined {
  const [width, height] = String(ratio).split(':').map(Number)
  return width && height ? width / height : undefined
}

const middle = [0.5, 0.5] as const

async function swap({ tool, source, people, photos }: VideoProject, options: Json): Promise<MadeClip> {
  const replacements = people.flatMap(({ path, replacement }): Replacement[] => {
    const photo = photos.find(({ id }) => id === replacement?.photo)
    if (!photo) return []
    const face = photo.faces[replacement?.face ?? photo.chosen ?? 0]
    const place =
      face && ([(face.x + face.width / 2) / photo.width, (face.y + face.height / 2) / photo.height] as const)
    return [{ path, photo: photo.content, face: place ?? middle }]
  })
  return onClips('swapPeople', {
    file: source!.content,
    people: replacements,
    isWhole: tool === 'character_swap',
    isSharper: options.enhance === true,
    isVivid: options.style === 'vivid',
    keepsSound: options.keep_audio !== false,
    shortSide: shortSideOf(options),
  })
}
