import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { marketRepositoryProvider, sellerStorefrontProvider } from '../market-repository.ts'
import { startConversationFlow } from '../messages/start-conversation.ts'

interface StorefrontValues {
  readonly toggling: boolean
  readonly asking: boolean
}

/** What a signed-in user can do on the page of a store. */
export class StorefrontState extends SendingNotifier<StorefrontValues> {
  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly slug: string,
  ) {
    super(container, { toggling: false, asking: false })
  }

  toggleFollow() {
    const storefront = sellerStorefrontProvider(this.slug)
    const wasFollowing = this.container.read(storefront).value?.seller.following ?? false
    const isDone = async () => (await this.container.reload(storefront)).seller.following !== wasFollowing
    const toggle = async () =>
      (await unlessDone(this.container.read(marketRepositoryProvider).toggleFollow(this.slug), isDone)) ?? !wasFollowing
    return this.send('toggling', toggle, {
      onDone: (following) => this.#showFollowing(following),
      onRefused: (refusal) => {
        // It may still be done, and the next press would undo it.
        this.container.invalidate(storefront)
        this.showFailure(refusal)
      },
    })
  }

  writeToSeller() {
    return this.send('asking', () => startConversationFlow(this.container, this.navigator, { seller: this.slug }))
  }

  #showFollowing(following: boolean) {
    showToast(copyText(following ? 'فروشگاه را دنبال می‌کنید.' : 'دنبال کردن لغو شد.'), 'success')
    const storefront = sellerStorefrontProvider(this.slug)
    const { value } = this.container.read(storefront)
    if (!value) return
    this.container.replace(storefront, { loading: false, value: { ...value, seller: { ...value.seller, following } } })
  }
}
