import { authStateProvider } from '#core/api/providers.ts'
import { storeUnsavedWork } from '#core/api/session/unsaved-work.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'

interface SignOutQuestion {
  readonly title: string
  readonly message: string
  readonly confirmLabel: string
  readonly allDevices: boolean
}

const othersStayed = 'دستگاه‌های دیگر شاید هنوز در حساب شما باشند. دوباره وارد شوید و آن‌ها را خارج کنید.'

const unsaved = 'بخشی از نوشته‌های شما هنوز ذخیره نشده است و با خروج پاک می‌شود.'

/** Signs the user out once they have confirmed it. Its state tells whether that is under way. */
export class SignOut extends Notifier<boolean> {
  constructor(private readonly container: Container) {
    super(false)
  }

  confirmSignOut() {
    return this.#signOut({
      title: copyText('خروج از حساب؟'),
      message: copyText('از این دستگاه خارج می‌شوید. سفارش‌ها و موجودی شما محفوظ است.'),
      confirmLabel: copyText('خروج'),
      allDevices: false,
    })
  }

  signOutEverywhereAction() {
    return this.#signOut({
      title: copyText('خروج از همه‌جا؟'),
      message: copyText('همهٔ دستگاه‌ها، از جمله همین گوشی، از حساب خارج می‌شوند.'),
      confirmLabel: copyText('خروج از همه'),
      allDevices: true,
    })
  }

  async #signOut({ allDevices, message, ...question }: SignOutQuestion) {
    const isStored = await this.#busyWith(storeUnsavedWork(this.container))
    // The question says more than the notice of a failed save that would stand over it.
    if (!isStored) toastQueue.hide()
    const whole = isStored ? message : `${copyText(unsaved)} ${message}`
    if (!(await showConfirmSheet({ ...question, message: whole, danger: true }))) return
    const isDone = await this.#busyWith(this.container.read(authStateProvider.notifier).signOut({ allDevices }))
    // Nobody should take a lost phone for signed out that isn't.
    if (allDevices && !isDone) showToast(copyText(othersStayed), 'danger')
  }

  #busyWith<Result>(work: Promise<Result>): Promise<Result> {
    this.state = true
    return work.finally(() => {
      this.state = false
    })
  }
}
