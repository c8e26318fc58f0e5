import { findFaces, lookAtPicture, shrink } from '#backend/ai/media/pictures.ts'
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Files } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { type FoundPerson, onClips } from './clips/clip-thread.ts'
import { assetJson, type MediaAsset } from './media-asset.ts'
import { facesJson, type SentFile, type SentPhoto, secondsOf, type VideoProject } from './video-projects.ts'
import type { VideoSettings } from './video-settings.ts'
import { limits } from './video-tools.ts'
import type { VideoUpload } from './video-uploads.ts'

interface Part {
  start: number
  end: number
}

type Content = Uint8Array<ArrayBuffer>

/** Takes a file that has come whole into its project, and gives what the answer says besides the project. */
export class FileTaker {
  constructor(
    private readonly files: Files,
    private readonly settings: VideoSettings,
  ) {}

  take({ project, purpose, name }: VideoUpload, content: Content, trim?: Part): Promise<Json> {
    if (purpose === 'source_video') return this.#takeSource(project, { name, content }, trim)
    if (purpose === 'reference_video') return this.#takeReferenceVideo(project, { name, content })
    return this.#takePhoto(project, purpose, { name, content })
  }

  async #takePhoto(project: VideoProject, purpose: VideoUpload['purpose'], file: Pick<SentFile, 'name' | 'content'>) {
    if (!(await lookAtPicture(file.content))) {
      refuse('file', 'این فایل عکس نیست یا خراب است؛ عکس دیگری انتخاب کنید.')
    }
    const { content, ...picture } = await shrink(file.content, 1600)
    const photo: SentPhoto = { ...this.#keep(content, picture), name: file.name, content, faces: [] }
    if (purpose === 'reference_image') {
      project.references.push(photo)
      return { asset: assetJson(photo) }
    }
    photo.faces = (await findFaces(content)).map(({ crop, ...face }) => ({
      ...face,
      crop: this.#keep(crop.content, crop),
    }))
    project.photos.push(photo)
    const isMissing = project.tool === 'face_swap' && photo.faces.length === 0
    const notice = isMissing ? 'در این عکس چهره‌ای پیدا نشد؛ عکسی واضح از روبه‌رو انتخاب کنید.' : null
    return { asset: assetJson(photo), faces: facesJson(photo), notice }
  }

  async #takeSource(project: VideoProject, { name, content }: Pick<SentFile, 'name' | 'content'>, trim?: Part) {
    const look = await onClips('look', { file: content })
    if (!look) {
      fail('VALIDATION_FAILED', 422, 'این ویدئو خوانده نشد؛ ویدئوی دیگری انتخاب کنید.', {
        meta: { error_code: 'UNSUPPORTED_CODEC', tool_code: 'unsupported_codec' },
      })
    }
    const { start = 0, end = look.seconds } = trim ?? {}
    if (end - start > limits.maxTrimSeconds + 0.1) {
      refuse('trim', `حداکثر ${limits.maxTrimSeconds} ثانیه از ویدئو را انتخاب کنید.`)
    }
    Object.assign(project, { status: 'preparing', source: undefined, people: [] })
    void this.#prepare(project, name, { file: content, start, end })
    return { asset: { id: newId('clip') } }
  }

  /** Goes on after the answer: the application reads the project again until it is over. */
  async #prepare(project: VideoProject, name: string, part: { file: Content } & Part) {
    const { projectFailure } = this.settings
    let failure: VideoProject['status'] = 'preparation_failed'
    try {
      project.source = { name, ...(await this.#keepClip(part)) }
      if (projectFailure === failure) return void (project.status = failure)
      project.status = 'analyzing'
      failure = 'analysis_failed'
      const people = await onClips('findPeople', { file: project.source.content })
      project.people = people.map((person, index) => this.#personOf(person, index))
      project.status = projectFailure ?? (people.length > 0 ? 'ready' : 'no_faces')
    } catch (fault) {
      console.error(fault)
      project.status = failure
    }
  }

  #personOf({ crop, ...person }: FoundPerson, index: number) {
    return { ...person, id: newId('who'), label: `شخص ${index + 1}`, crop: this.#keep(crop.content, crop) }
  }

  async #takeReferenceVideo(project: VideoProject, { name, content }: Pick<SentFile, 'name' | 'content'>) {
    const look = await onClips('look', { file: content })
    if (!look) refuse('file', 'این ویدئو خوانده نشد؛ ویدئوی دیگری انتخاب کنید.')
    const pending = { id: newId('clip'), name }
    project.pending.push(pending)
    project.referenceError = undefined
    void this.#addReferenceVideo(project, pending, content)
    return { asset: { id: pending.id } }
  }

  async #addReferenceVideo(project: VideoProject, pending: { id: string; name: string }, file: Content) {
    try {
      const clip = await this.#keepClip({ file })
      const isFull = secondsOf(project.referenceVideos) + clip.seconds! > limits.maxReferenceSeconds + 0.1
      if (isFull) project.referenceError = `مجموع ویدئوهای مرجع حداکثر ${limits.maxReferenceSeconds} ثانیه است.`
      else project.referenceVideos.push({ ...clip, id: pending.id, name: pending.name })
    } catch (fault) {
      console.error(fault)
      project.referenceError = 'این ویدئو آماده نشد؛ ویدئوی دیگری انتخاب کنید.'
    }
    project.pending = project.pending.filter((other) => other !== pending)
  }

  async #keepClip(part: { file: Content } & Partial<Part>): Promise<Omit<SentFile, 'name'>> {
    const { content, ...clip } = await onClips('prepare', { ...part, shortSide: 720 })
    const poster = await onClips('poster', { file: content, size: 360 })
    return { ...this.#keep(content, clip), content, poster: this.#keep(poster.content, poster).address }
  }

  #keep(
    content: Content,
    { type, width, height, seconds }: Omit<MediaAsset, 'id' | 'address'> & { type: string },
  ): MediaAsset {
    const address = this.files.lend(async () => ({ type, content }))
    return { id: newId('media'), address, width, height, ...(seconds !== undefined && { seconds }) }
  }
}
