/*
 * Runs the seller's actions on one offer: changing its state, saving its stock and taking codes
 * out of the sale. They share one path, `#runOfferAction`, which marks the page busy, sends the
 * call, can check a freshly fetched offer for the result if no answer comes, and then invalidates
 * the offer. While the page is open it also listens to that offer, so the selection of codes
 * shrinks when some of them can no longer be voided.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showSuccessToast, showToast } from '#ui/overlays/toast.ts'
import { type SellerOffer, shownStock } from '../seller-offer.ts'
import {
  type ChangedOffer,
  invalidateSellerOffer,
  sellerOfferProvider,
  sellerOffersRepositoryProvider,
} from '../seller-offers-repository.ts'
import { showAddCodesSheet } from './AddCodesSheet.tsx'
import { canVoid, isVoided } from './code-status.ts'

interface SellerOfferPageValues {
  readonly busy: boolean
  /** The ids of the codes that are to be taken out of the sale. */
  readonly selected: ReadonlySet<string>
}

/** What the parts of the page get. */
export interface OfferPartProps {
  readonly offer: SellerOffer
  readonly state: SellerOfferPageValues
  readonly page: SellerOfferPageState
}

/**
 * One shared empty set serves as the initial and the cleared selection, so a selection must be
 * replaced by a new set and not changed in place.
 */
const nothing: ReadonlySet<string> = new Set()

const stockHasChanged = 'موجودی در این فاصله تغییر کرده است. عدد تازه را ببینید و دوباره ذخیره کنید.'

export class SellerOfferPageState extends SendingNotifier<SellerOfferPageValues> {
  /**
   * Does nothing until `onOpen` puts the real function here, so `onClose` can call it without a
   * check.
   */
  #stopListening = () => {}

  constructor(
    container: Container,
    private readonly offerId: string,
  ) {
    super(container, { busy: false, selected: nothing })
  }

  protected override onOpen() {
    this.#stopListening = this.container.listen(sellerOfferProvider(this.offerId), ({ value }) => {
      if (value) this.#dropSoldCodes(value)
    })
  }

  protected override onClose() {
    this.#stopListening()
  }

  toggleCode(id: string, isSelected: boolean) {
    // The id is taken out first in either case, so selecting a code twice keeps it once.
    const others = [...this.state.selected].filter((each) => each !== id)
    this.update({ selected: new Set(isSelected ? [...others, id] : others) })
  }

  async changeState(action: string) {
    if (action === 'archive') {
      const isSure = await showConfirmSheet({
        title: copyText('بایگانی محصول'),
        message: copyText('محصول بایگانی‌شده دیگر به خریداران نمایش داده نمی‌شود و فروشی نخواهد داشت. بایگانی شود؟'),
        confirmLabel: copyText('بایگانی'),
        danger: true,
      })
      // The page may have been closed while the question was shown; then nothing is sent, even
      // after a yes.
      if (!isSure || !this.isOpen) return
    }
    // An action counts as done once the offer no longer lists it among its possible `actions`.
    await this.#runOfferAction(
      () => this.#repository.changeSellerOfferState(this.offerId, action),
      ({ actions }) => !actions.includes(action),
      'وضعیت محصول تغییر کرد.',
    )
  }

  /** `seen` is the offer whose stock the seller has changed. */
  saveStock(text: string, seen: SellerOffer) {
    // Lets through digits alone: an empty text, '-3' and '2.5' end here with a toast and no
    // request.
    if (!/^\d+$/.test(text.trim())) return showToast(copyText('موجودی را به عدد بنویسید.'), 'warning')
    const stock = Number(text)
    return this.#runOfferAction(
      async () => {
        // Fetched anew, since the offer on the page may be old. If the seller saw 5 and one was
        // sold meanwhile, 4 !== 5 ends the action with the conflict message and the typed number
        // is not written.
        const now = await this.#repository.fetchSellerOffer(this.offerId)
        // Whoever counts from an older number would sell what is gone.
        if (shownStock(now) !== shownStock(seen)) throw new ApiException('CONFLICT', stockHasChanged)
        return this.#repository.setSellerOfferStock(this.offerId, stock)
      },
      ({ stockTotal }) => stockTotal === stock,
      'موجودی ذخیره شد.',
    )
  }

  async voidCodes() {
    const { size } = this.state.selected
    const isSure = await showConfirmSheet({
      title: copyText('خارج کردن از فروش'),
      message: `${size} ${copyText('کد از فروش خارج می‌شود و دیگر به خریداری تحویل داده نمی‌شود. ادامه می‌دهید؟')}`,
      confirmLabel: copyText('خارج کردن'),
      danger: true,
    })
    // Read again after the question, as `#dropSoldCodes` may have run meanwhile: three codes were
    // asked about, one was sold, and two are sent. `size` above belongs to the question alone.
    const codes = [...this.state.selected]
    // One may have been sold while the question stood there.
    if (!isSure || !this.isOpen || codes.length === 0) return
    await this.#runOfferAction(
      () => this.#repository.voidOfferCodes(this.offerId, codes),
      // One that is no longer free may have been sold.
      ({ recentCodes }) => codes.every((id) => recentCodes.some((code) => code.id === id && isVoided(code))),
      'کدها از فروش خارج شد.',
    )
  }

  addCodes() {
    return showAddCodesSheet(this.container, this.offerId)
  }

  get #repository() {
    return this.container.read(sellerOffersRepositoryProvider)
  }

  /** `isDone` tells from the offer whether it was done, should no answer come. */
  #runOfferAction(call: () => Promise<ChangedOffer>, isDone: (offer: SellerOffer) => boolean, success: string) {
    // Asks the repository directly instead of using the offer on the page, which may date from
    // before the call.
    const isSeen = async () => isDone(await this.#repository.fetchSellerOffer(this.offerId))
    // Also after a failure: the offer may have changed meanwhile.
    const reload = () => invalidateSellerOffer(this.container, this.offerId)
    return this.send('busy', () => unlessDone(call(), isSeen, { onlyOnce: true }).finally(reload), {
      // `changed` can be missing when the result was found by looking at the offer instead of in
      // an answer, hence the fallback to `success`. The selection is cleared after a success of
      // any action, not just after voiding.
      onDone: (changed) => {
        showSuccessToast(changed?.message ?? null, copyText(success))
        this.update({ selected: nothing })
      },
    })
  }

  #dropSoldCodes({ recentCodes }: SellerOffer) {
    // Codes that have left `recentCodes` are dropped as well, not only those whose status has
    // changed. With a and b selected and b now 'delivered', a remains.
    const free = new Set(recentCodes.filter(canVoid).map(({ id }) => id))
    const selected = [...this.state.selected].filter((id) => free.has(id))
    // The selection can only shrink here, so comparing sizes is enough to skip an update that
    // would change nothing.
    if (selected.length < this.state.selected.size) this.update({ selected: new Set(selected) })
  }
}
