import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { findInPages } from '#ui/lists/find-in-pages.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { invalidateSellerHub } from '../panel/hub-repository.ts'
import { type Decision, repliesRepositoryProvider } from './replies-repository.ts'

interface PriceOfferDecisionValues {
  /** The id of the proposal that is being answered. */
  readonly deciding: ReadonlySet<string>
}

const texts = {
  accept: {
    title: 'پذیرش پیشنهاد',
    message: 'خریدار می‌تواند تا مدت محدودی با همین قیمت خرید کند. پیشنهاد پذیرفته شود؟',
    confirm: 'پذیرش',
    done: 'پیشنهاد پذیرفته شد.',
  },
  reject: {
    title: 'رد پیشنهاد',
    message: 'خریدار از رد پیشنهادش باخبر می‌شود. رد شود؟',
    confirm: 'رد',
    done: 'پیشنهاد رد شد.',
  },
}

/** How a proposal stands after each answer; the buyer may have bought at its price by then. */
const outcomes = { accept: ['accepted', 'ordered', 'used'], reject: ['rejected'] }

/** The seller's answer to one proposal at a time. */
export class PriceOfferDecisionState extends SendingNotifier<PriceOfferDecisionValues> {
  constructor(
    container: Container,
    private readonly reloadList: () => unknown,
  ) {
    super(container, { deciding: new Set() })
  }

  async decide(id: string, decision: Decision) {
    const { title, message, confirm, done } = texts[decision]
    const isSure = await showConfirmSheet({
      title: copyText(title),
      message: copyText(message),
      confirmLabel: copyText(confirm),
      danger: decision === 'reject',
    })
    if (!isSure || !this.isOpen) return
    const replies = this.container.read(repliesRepositoryProvider)
    const isDecided = async () => {
      const offer = await findInPages(
        (page) => replies.fetchSellerPriceOffers(page),
        ({ id: other }) => other === id,
      )
      return offer !== undefined && outcomes[decision].includes(offer.status.key)
    }
    const decide = () => unlessDone(replies.decidePriceOffer(id, decision), isDecided, { onlyOnce: true })
    await this.send('deciding', () => decide().finally(() => this.#reload()), {
      key: id,
      onDone: (answer) => showSuccessToast(answer, copyText(done)),
    })
  }

  /** After a failure too: the proposal may have been answered, or withdrawn meanwhile. */
  #reload() {
    invalidateSellerHub(this.container)
    if (this.isOpen) void this.reloadList()
  }
}
