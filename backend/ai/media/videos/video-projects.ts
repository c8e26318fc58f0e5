import type { Face } from '#backend/ai/media/media-thread.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { FoundPerson } from './clips/clip-thread.ts'
import { assetJson, type MediaAsset } from './media-asset.ts'
import type { VideoTool } from './video-tools.ts'

/** With its file, for the work on it. */
export interface SentFile extends MediaAsset {
  content: Uint8Array<ArrayBuffer>
  name: string
}

export interface SentPhoto extends SentFile {
  /** The key of what it shows. */
  label?: string
  faces: (Pick<Face, 'x' | 'y' | 'width' | 'height'> & { crop: MediaAsset })[]
  /** The index of the face that the user meant. */
  chosen?: number
}

interface Person extends Pick<FoundPerson, 'firstSeen' | 'lastSeen' | 'isClear' | 'path'> {
  id: string
  label: string
  crop: MediaAsset
  /** The photo's id, and which of its faces. */
  replacement?: { photo: string; face?: number }
}

export interface VideoProject {
  id: string
  owner: Owner
  tool: VideoTool
  status: 'draft' | 'preparing' | 'analyzing' | 'ready' | 'no_faces' | 'preparation_failed' | 'analysis_failed'
  source?: SentFile
  people: Person[]
  /** Of those who are to take somebody's place. */
  photos: SentPhoto[]
  /** For a new video, in their order. */
  references: SentPhoto[]
  referenceVideos: SentFile[]
  pending: { id: string; name: string }[]
  referenceError?: string
  createdAt: string
}

const statusLabels: Partial<Record<VideoProject['status'], string>> = {
  preparing: 'در حال آماده‌سازی ویدئو…',
  analyzing: 'در حال شناسایی چهره‌ها…',
  no_faces: 'چهره‌ای پیدا نشد.',
}

const failures: Partial<Record<VideoProject['status'], string>> = {
  preparation_failed: 'این بخش از ویدئو آماده نشد؛ بخش دیگری را انتخاب کنید.',
  analysis_failed: 'چهره‌های این ویدئو پیدا نشد؛ دوباره تلاش کنید.',
}

/** Narrower faces lose their details. */
const clearFace = 70

export class VideoProjects {
  readonly #projects = new OwnedThings<VideoProject>('این پروژه پیدا نشد.')

  constructor(private readonly clock: Clock) {}

  create(owner: Owner, tool: VideoTool): VideoProject {
    return this.#projects.add({
      id: newId('vp'),
      owner,
      tool,
      status: 'draft',
      people: [],
      photos: [],
      references: [],
      referenceVideos: [],
      pending: [],
      createdAt: this.clock.iso(),
    })
  }

  find(owner: Owner, id: string): VideoProject {
    return this.#projects.find(owner, id)
  }

  /** For another video from the same beginnings: what is changed there leaves the first one alone. */
  copy({ owner, tool, ...project }: VideoProject): VideoProject {
    const { people, photos, references, referenceVideos, source, status } = project
    return Object.assign(this.create(owner, tool), {
      source,
      status,
      people: people.map((person) => ({ ...person })),
      photos: photos.map((photo) => ({ ...photo })),
      references: references.map((photo) => ({ ...photo })),
      referenceVideos: [...referenceVideos],
    })
  }

  /** The project that a reference video belongs to. */
  withVideo(owner: Owner, id: string): VideoProject {
    const holds = ({ referenceVideos }: VideoProject) => referenceVideos.some((video) => video.id === id)
    return this.#projects.of(owner).find(holds) ?? fail('NOT_FOUND', 404, 'این ویدئو پیدا نشد.')
  }

  json(project: VideoProject): Json {
    const { id, tool, status, source, people, photos, references, referenceVideos, pending, referenceError } = project
    return {
      id,
      tool,
      status,
      status_label: statusLabels[status] ?? '',
      source: source ? assetJson(source) : null,
      people: people.map(personJson),
      replacement_faces: photos.map((photo) => ({ ...assetJson(photo), faces: facesJson(photo) })),
      merge_suggestions: tool === 'generator' ? [] : lookAlikes(people),
      qualities: [
        { key: 'standard', label: 'معمولی', default: true },
        { key: 'high', label: 'بالا' },
      ],
      error: failures[status] ? { message: failures[status] } : null,
      references: references.map((photo, position) => ({ ...assetJson(photo), position, label: photo.label ?? null })),
      reference_videos: referenceVideos.map(assetJson),
      reference_videos_pending: pending.map(({ id, name }) => ({ id, filename: name })),
      reference_video_seconds: secondsOf(referenceVideos),
      reference_video_error: referenceError ?? null,
    }
  }
}

export const secondsOf = (videos: readonly SentFile[]): number =>
  Math.round(videos.reduce((sum, { seconds = 0 }) => sum + seconds, 0) * 10) / 10

const personJson = ({ id, label, crop, firstSeen, lastSeen, isClear, replacement }: Person): Json => ({
  id,
  label,
  crop: assetJson(crop),
  first_seen: firstSeen,
  last_seen: lastSeen,
  quality_label: isClear ? 'خوب' : 'کم',
  action: replacement ? 'replace' : 'keep',
  replacement: replacement?.photo ?? null,
  replacement_face: replacement?.face ?? null,
})

export const facesJson = ({ faces, chosen }: Pick<SentPhoto, 'faces' | 'chosen'>): Json[] =>
  faces.map(({ width, crop }, index) => ({
    index,
    usable: width >= clearFace,
    issues: width >= clearFace ? [] : [{ key: 'small', label: 'چهره در عکس کوچک است.' }],
    crop: assetJson(crop),
    chosen: index === chosen,
  }))

/** Who leaves the picture and comes back later may be taken for two. */
function lookAlikes(people: readonly Person[]): Json[] {
  return people.flatMap((a, index) => {
    const b = people.slice(index + 1).find((other) => other.firstSeen >= a.lastSeen || a.firstSeen >= other.lastSeen)
    return b ? [{ a: a.id, b: b.id }] : []
  })
}
