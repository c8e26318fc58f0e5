/*
 * Decides which photo replaces which person and saves that with the project. A new photo is
 * uploaded first; then it is mapped at once, or waits in undecided until chooseFace settles which
 * face is meant. The people are read from job.project each time, while this state holds only what
 * the page needs around them. Replacements pass the limit in #replace, and #map then sends the
 * complete list.
 */
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { VideoJob } from '../../job/video-job.ts'
import { choosePhoto } from '../../parts/choose-photo.tsx'
import { type FaceMergeSuggestion, hasReplacement, type VideoPerson } from '../../video-project.ts'
import { type PersonMapping, videoRepositoryProvider } from '../../video-repository.ts'
import type { VideoToolConfig } from '../../video-tool-config.ts'
import { isFaceSwap, type TrackSwap } from '../swap-tool.ts'

/** A photo, and which of the faces in it counts. */
interface GivenPhoto {
  readonly photo: string
  readonly face?: number
}

interface PeopleValues {
  /** Photos with several faces, by the id of the person who is to get one of them. */
  readonly undecided: ReadonlyMap<string, string>
  /** Whose photo has just been sent: the page goes on there. */
  readonly lastPerson?: string
  /** What there is to say about the last photo. */
  readonly remark?: { readonly person: string; readonly notice: string }
}

export const weakFaceText = 'این چهره برای تعویض مناسب نیست؛ عکس واضح‌تری از روبه‌رو انتخاب کنید.'

/** Who takes the place of whom. */
export class PeopleWork extends Notifier<PeopleValues> {
  /**
   * The limit comes as a function because it depends on the model chosen at the moment, so it is
   * asked for anew with each replacement.
   */
  constructor(
    private readonly container: Container,
    private readonly tool: VideoToolConfig,
    private readonly job: VideoJob,
    private readonly track: TrackSwap,
    /** How many can be replaced; 0 is no limit. */
    private readonly maxFaces: () => number,
  ) {
    super({ undecided: new Map() })
  }

  async addPhoto({ id }: VideoPerson) {
    const { photo: texts, maxImageMb } = this.tool
    const title = texts.label ?? copyText('عکس جایگزین')
    const file = await choosePhoto(this.job, { title, name: 'swap-face', maxImageMb })
    if (!file) return
    const label = copyText('در حال بارگذاری عکس…')
    const upload = await this.job.uploads.send(file, { purpose: 'replacement_face', label })
    // Comes before the check, so it is set even when the upload brought nothing back.
    this.update({ lastPerson: id })
    if (!upload) return
    this.track('replacement_image_added', { count: String(this.job.project.state?.replacementFaces.length ?? 1) })

    const { asset, faces } = upload
    // A notice that came with the upload wins. The text about weak faces is for face swaps alone,
    // as whole people can be replaced without a detected face.
    const notice = upload.notice ?? (isFaceSwap(this.tool) && faces.length === 0 ? copyText(weakFaceText) : undefined)
    if (notice !== undefined) {
      // The same text goes to the job and into the remark: usePhotoRemark compares the two to tell
      // whether the page's notice still belongs to this person.
      this.job.tell(notice)
      this.update({ remark: { person: id, notice } })
    }
    const usable = faces.filter(({ isUsable }) => isUsable)
    // A lone face counts even if it isn't marked usable. Among several, a single usable one does:
    // with face 0 unusable and face 1 usable this is face 1, with both usable it is undefined.
    const only = faces.length === 1 ? faces[0] : usable.length === 1 ? usable[0] : undefined
    if (!isFaceSwap(this.tool)) await this.#replace(id, { photo: asset.id })
    else if (only) await this.#replace(id, { photo: asset.id, face: only.index })
    else if (faces.length > 0) this.#decideLater(id, asset.id)
  }

  forgetLast() {
    this.update({ lastPerson: undefined })
  }

  /** Gives a photo that is there already. */
  reuse({ id }: VideoPerson, given: GivenPhoto) {
    this.job.clearNotices()
    void this.#replace(id, given)
  }

  keep({ id }: VideoPerson) {
    this.job.clearNotices()
    void this.#map(id, { person: id, action: 'keep' })
  }

  async chooseFace({ id }: VideoPerson, photo: string, face: number) {
    const repository = this.container.read(videoRepositoryProvider)
    // The choice is stored with the photo first. The person is mapped to it afterwards, and only
    // if the job is still open.
    await this.job.change(`face:${photo}`, () =>
      this.job.project.change((project) => repository.chooseReplacementFace(project, photo, face)),
    )
    if (this.job.isOpen) await this.#replace(id, { photo, face })
  }

  merge({ a, b }: FaceMergeSuggestion) {
    const repository = this.container.read(videoRepositoryProvider)
    void this.job.change('merge', () =>
      this.job.project.change((project) => repository.mergeVideoPeople(project, { keep: a, other: b })),
    )
  }

  get #people(): readonly VideoPerson[] {
    return this.job.project.state?.people ?? []
  }

  async #replace(id: string, { photo, face }: GivenPhoto) {
    const limit = this.maxFaces()
    const replaced = this.#people.filter(({ action }) => action === 'replace')
    // Somebody who is replaced already may get another photo at the limit. With a limit of 1 and
    // Ali replaced, Ali's photo can change, but Sara gets the toast.
    if (limit > 0 && replaced.length >= limit && !replaced.some((person) => person.id === id)) {
      showToast(copyText('حداکثر {n} چهره در هر ویدئو عوض می‌شود.', { n: limit }), 'warning')
      return
    }
    await this.#map(id, { person: id, action: 'replace', face: photo, face_index: face })
  }

  /** The server wants to hear of everybody each time. */
  async #map(id: string, change: PersonMapping) {
    const mappings = this.#people.map((person) => (person.id === id ? change : mappingOf(person)))
    // Compares by identity. If the person has left the project in the meantime, the change found
    // no place in the list and there is nothing to save.
    if (!mappings.includes(change)) return
    const repository = this.container.read(videoRepositoryProvider)
    const project = await this.job.actions.perform(`map:${id}`, () =>
      this.job.project.change((project) => repository.saveVideoMapping(project, mappings)),
    )
    // Without a saved project the open question stays, so the face can still be chosen.
    if (project) this.#decideLater(id, undefined)
  }

  #decideLater(id: string, photo: string | undefined) {
    // Copied, so that a map handed out earlier doesn't change under its readers.
    const undecided = new Map(this.state.undecided)
    if (photo === undefined) undecided.delete(id)
    else undecided.set(id, photo)
    this.update({ undecided })
  }
}

function mappingOf(person: VideoPerson): PersonMapping {
  const { id, replacement, replacementFace } = person
  if (!hasReplacement(person)) return { person: id, action: 'keep' }
  return { person: id, action: 'replace', face: replacement!, face_index: replacementFace ?? undefined }
}
