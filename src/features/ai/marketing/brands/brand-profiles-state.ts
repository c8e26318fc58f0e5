import type { JsonMap } from '#core/api/json.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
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

/** Keeps the user's brands. */
export class BrandProfilesState extends SendingNotifier<BrandProfilesValues> {
  constructor(override readonly container: Container) {
    super(container, { saving: false, changing: false })
  }

  get #repository() {
    return this.container.read(brandProfileRepositoryProvider)
  }

  /** True once it is stored: a new one without an id. */
  async save(fields: JsonMap, id?: string): Promise<boolean> {
    let isStored = false
    const call = () => (id === undefined ? this.#create(fields) : this.#repository.save(fields, id))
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

  /** Nothing tells the server that a second attempt is one: whoever tries again would have the brand twice. */
  async #create(fields: JsonMap): Promise<unknown> {
    const known = this.container.read(brandProfilesProvider).value?.profiles ?? []
    try {
      return await this.#repository.save(fields)
    } catch (failure) {
      if (!isLost(failure)) throw failure
      const { profiles } = await this.#repository.list().catch(() => ({ profiles: known }))
      const isNew = ({ id }: BrandProfile) => !known.some((profile) => profile.id === id)
      const stored = profiles.find((profile) => profile.name === fields.name && isNew(profile))
      return stored ?? Promise.reject(failure)
    }
  }

  readonly #reload = () => this.container.invalidate(brandProfilesProvider)
}
