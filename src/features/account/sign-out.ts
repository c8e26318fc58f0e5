import { authStateProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'

const othersStayed = 'دستگاه‌های دیگر شاید هنوز در حساب شما باشند. دوباره وارد شوید و آن‌ها را خارج کنید.'

/** Signs the user out once they have confirmed it. Its state tells whether that is under way. */
export class SignOut extends Notifier<boolean> {
  constructor(private readonly container: Container) {
    super(false)
  }

  async confirmSignOut() {
    const isConfirmed = await showConfirmSheet({
      title: copyText('خروج از حساب؟'),
      message: copyText('از این دستگاه خارج می‌شوید. سفارش‌ها و موجودی شما محفوظ است.'),
      confirmLabel: copyText('خروج'),
      danger: true,
    })
    if (isConfirmed) await this.#signOut({ allDevices: false })
  }

  async signOutEverywhereAction() {
    const isConfirmed = await showConfirmSheet({
      title: copyText('خروج از همه‌جا؟'),
      message: copyText('همهٔ دستگاه‌ها، از جمله همین گوشی، از حساب خارج می‌شوند.'),
      confirmLabel: copyText('خروج از همه'),
      danger: true,
    })
    if (isConfirmed) await this.#signOut({ allDevices: true })
  }

  async #signOut(options: { allDevices: boolean }) {
    this.state = true
    try {
      const isDone = await this.container.read(authStateProvider.notifier).signOut(options)
      // Nobody should take a lost phone for signed out that isn't.
      if (options.allDevices && !isDone) showToast(copyText(othersStayed), 'danger')
    } finally {
      this.state = false
    }
  }
}
