/*
 * Holds the seller's unsaved changes to the store settings and sends them. The edits lie apart
 * from the loaded settings and are kept as a draft; editedSettings lays them over the loaded
 * values, once for the page and again for the request. A submit checks the store's name, fetches
 * the settings afresh, posts all of them with the edits on top, and then invalidates the settings
 * and the hub. Errors are kept by the server's field names, while general messages go to a toast.
 */
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { encodeWorkingHours, type WorkingHours } from '#features/market/records/working-hours.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.ts'
import type { AttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import { invalidateSellerHub } from '../panel/hub-repository.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import type { SellerSettings } from './seller-settings.ts'
import { sellerSettingsProvider, settingsRepositoryProvider } from './settings-repository.ts'

export const pictureRules: AttachmentRules = {
  maxFiles: 1,
  maxKilobytes: 10240,
  formats: ['jpg', 'jpeg', 'png', 'webp'],
}

interface SettingsFields {
  readonly storeName: string
  readonly tagline: string
  readonly about: string
  readonly hours: WorkingHours
  readonly vacationUntil: string
  readonly notify: ReadonlyMap<string, boolean>
  readonly picture: File | undefined
}

/** What the parts of the form get. */
export interface StoreSettingsProps {
  readonly settings: SellerSettings
  readonly state: StoreSettingsFormState['state']
  readonly form: StoreSettingsFormState
}

/** What the seller has changed: it lies above what is loaded, so that no reload takes it away. */
type SettingsEdits = Partial<SettingsFields>

/**
 * A key in the edits wins even when its value is empty, so a cleared tagline stays cleared. Notify
 * comes after the spread because it is merged key by key: with orders on and news off as loaded,
 * and news switched on, both are on. The spread alone would leave only news.
 */
export const editedSettings = (settings: SellerSettings, edits: SettingsEdits): SettingsFields => ({
  storeName: settings.storeName,
  tagline: settings.tagline ?? '',
  about: settings.about ?? '',
  hours: settings.workingHours,
  vacationUntil: settings.vacationUntil ?? '',
  picture: undefined,
  ...edits,
  notify: new Map([...settings.notify.map(({ key, on }) => [key, on] as const), ...(edits.notify ?? [])]),
})

export class StoreSettingsFormState extends SellerFormState<SettingsEdits> {
  protected override readonly isSheet = false

  constructor(container: Container) {
    super(container, {})
    this.keepDraft('seller/settings', ({ fields }) => ({ fields }))
  }

  switchNotice(key: string, isOn: boolean) {
    // Only the switched keys enter the edits. The map is copied, or started empty if there is none
    // yet, so the one in the current state stays unchanged.
    this.change({ notify: new Map(this.state.fields.notify).set(key, isOn) })
  }

  async pickPicture() {
    const [picture] = await AttachmentPicker.pick(pictureRules)
    // The pick is awaited, so the form may have closed in the meantime; a cancelled pick gives no
    // first file.
    if (!picture || !this.isOpen) return
    this.change({ picture })
    // An error about the former picture doesn't apply to the new one; those of other fields stay.
    this.update({ errors: new Map([...this.state.errors].filter(([field]) => field !== 'avatar')) })
  }

  submit(settings: SellerSettings) {
    // Taken once, so that what is sent is what stood there at the tap, even if the seller types on
    // while the settings are being fetched.
    const edits = this.state.fields
    // A name of nothing but spaces counts as empty. It is refused without a request, under the
    // server's field name, so that it shows where the server's own error would.
    if (!editedSettings(settings, edits).storeName.trim()) {
      return this.refuse(new Map([['store_name', copyText('نام فروشگاه را بنویسید.')]]))
    }
    return this.save(
      (isWanted) => this.#send(edits, isWanted),
      (message) => {
        this.endDraft({ ...this.state, fields: { ...edits, picture: undefined } })
        // Were the file to stay in the edits, the next save would upload it again and the card
        // would go on hiding the stored avatar.
        this.change({ picture: undefined })
        showSuccessToast(message, copyText('تنظیمات فروشگاه ذخیره شد.'))
      },
    )
  }

  async #send(edits: SettingsEdits, isWanted: () => boolean): Promise<string | null> {
    const repository = this.container.read(settingsRepositoryProvider)
    // All is sent, and another phone may have changed the rest since: a vacation would be over without anybody's wish.
    const fields = editedSettings(await repository.fetchSellerSettings(), edits)
    const body = bodyOf(fields)
    const { picture, hours } = fields
    try {
      // The form that carries a picture can't say that a vacation is over, or that no day is open.
      if (picture && (body.vacation_until === null || hours.size === 0)) {
        // JSON can carry the null, so it goes first and the form follows. Clearing the vacation
        // and adding a picture thus makes two posts, while a picture with a vacation set and some
        // day open makes one.
        await repository.saveSellerSettings(body)
        // Asked between the two posts, so that the upload is skipped if the save is no longer
        // wanted; what the first post stored remains.
        if (!isWanted()) return null
      }
      return await repository.saveSellerSettings(body, picture)
    } finally {
      // Also after a failure, since the first of two posts may have gone through before the second
      // failed.
      this.container.invalidate(sellerSettingsProvider)
      invalidateSellerHub(this.container)
    }
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    // Unlike in the parent, errors under the fields still bring a general message.
    return errors.size > 0 ? copyText('چند مورد نیاز به اصلاح دارد؛ توضیح زیر هر خانه آمده است.') : message
  }

  /** The page is long: a notice is seen wherever one stands. */
  protected override refuse(errors: FieldErrors, banner: string | null = null) {
    // The banner isn't passed on, so the one in the state stays null and the words appear only as
    // a toast. The name check in submit gives no banner, so its message stands under the field
    // alone.
    super.refuse(errors)
    if (banner) showToast(banner, errors.size > 0 ? 'warning' : 'danger')
  }
}

/**
 * Texts are trimmed here and not while typing. A vacation left empty becomes null, whereas an
 * empty tagline or about stays an empty string.
 */
const bodyOf = ({ storeName, tagline, about, hours, vacationUntil, notify }: SettingsFields) => ({
  store_name: storeName.trim(),
  tagline: tagline.trim(),
  about: about.trim(),
  working_hours: encodeWorkingHours(hours),
  vacation_until: vacationUntil.trim() || null,
  notify: Object.fromEntries(notify),
})
