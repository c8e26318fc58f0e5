import { decodeJsonMap, type JsonMap, readStringField, readStringList } from '#core/api/json.ts'
import { draftsProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { isLost } from '#features/ai/hub/runs/start-ai-tool-run.ts'
import { unlessGone } from '#features/ai/hub/runs/unless-gone.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { type BrandProfile, brandProfileRepositoryProvider, brandProfilesProvider } from '../brand-profiles.ts'

interface BrandProfilesValues {
  readonly saving: boolean
  /** One is being deleted or made the default. */
  readonly changing: boolean
}

/** A new brand of which nobody knows whether the server has it. */
type LostBrand = ReturnType<typeof LostBrand.fromJson>

const LostBrand = {
  fromJson: (json: JsonMap) => ({
    name: readStringField(json, 'name'),
    /** The ids that were there before. */
    known: readStringList(json, 'known'),
  }),
}

/** Keeps the user's brands. */
export class BrandProfilesState extends SendingNotifier<BrandProfilesValues> {
  /** Lies beside what was typed for it, and so is known after a restart too. */
  readonly #lostPlace: DraftPlace
  /** The open form has sent it, and may say something else by now. */
  #isLostHere = false
  /** The server has it after all. */
  #arrivedId: string | undefined

  constructor(override readonly container: Container) {
    super(container, { saving: false, changing: false })
    this.#lostPlace = container.read(draftsProvider).open('brand/lost')
  }

  get #repository() {
    return this.container.read(brandProfileRepositoryProvider)
  }

  /** Whoever opens the form again may mean another brand: one of another name. */
  startNew() {
    this.#isLostHere = false
    this.#arrivedId = undefined
  }

  /** True once it is stored: a new one without an id. */
  async save(fields: JsonMap, id?: string): Promise<boolean> {
    let isStored = false
    const call = (): Promise<unknown> => (id === undefined ? this.#create(fields) : this.#repository.save(fields, id))
    await this.send('saving', () => call().finally(this.#reload), {
      onDone: () => {
        isStored = true
        showToast(copyText('ذخیره شد.'), 'success')
      },
    })
    return isStored
  }

  makeDefaultBrandProfile({ id }: BrandProfile) {
    return this.send('changing', () => this.#repository.save({ is_default: true }, id).finally(this.#reload))
  }

  async deleteBrandProfile({ id, name }: BrandProfile) {
    const isWanted = await showConfirmSheet({
      title: copyText('حذف پروفایل برند'),
      message: copyText('«{n}» حذف شود؟ محتواهایی که با آن ساخته شده‌اند می‌مانند.', { n: name }),
      confirmLabel: copyText('حذف'),
      danger: true,
    })
    if (!isWanted || !this.isOpen) return
    await this.send('changing', () => this.#repository.delete(id).catch(unlessGone).finally(this.#reload), {
      onDone: () => showToast(copyText('حذف شد.')),
    })
  }

  /**
   * Nothing tells the server that a second attempt is one: whoever tries again would have the brand twice. So the brand
   * whose answer got lost is looked for among those that weren't there before the first attempt, and what the user has
   * changed since is stored in it.
   */
  async #create(fields: JsonMap): Promise<void> {
    const last = LostBrand.fromJson(decodeJsonMap(this.#lostPlace.text))
    const lost = this.#isLostHere || last.name === fields.name ? last : undefined
    if (lost) this.#arrivedId ??= (await this.#findNew(lost))?.id
    if (this.#arrivedId !== undefined) {
      await this.#repository.save(fields, this.#arrivedId)
    } else {
      const { profiles } = this.container.read(brandProfilesProvider).value ?? (await this.#repository.list())
      const sent = { name: readStringField(fields, 'name'), known: lost?.known ?? profiles.map(({ id }) => id) }
      // Before it goes out: the phone may end the application meanwhile.
      this.#lostPlace.keep(JSON.stringify(sent))
      this.#isLostHere = true
      try {
        await this.#repository.save(fields)
      } catch (failure) {
        if (!isLost(failure)) this.#forgetLost()
        if (!isLost(failure) || !(await this.#findNew(sent).catch(() => undefined))) throw failure
      }
    }
    this.#forgetLost()
  }

  #forgetLost() {
    this.#lostPlace.keep(undefined)
    this.startNew()
  }

  async #findNew({ name, known }: LostBrand): Promise<BrandProfile | undefined> {
    const { profiles } = await this.#repository.list()
    return profiles.find((profile) => profile.name === name && !known.includes(profile.id))
  }

  readonly #reload = () => this.container.invalidate(brandProfilesProvider)
}
