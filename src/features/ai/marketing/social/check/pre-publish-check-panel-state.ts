import { ApiException } from '#core/api/api-exception.ts'
import { Notifier } from '#core/state/notifier.ts'
import type { PrePublishCheck, PrePublishNotice } from './pre-publish-check.ts'

interface PanelValues {
  readonly check?: PrePublishCheck
  readonly error?: ApiException
  readonly isChecking: boolean
  /** What runs for one of the notices: "fix-" or "dismiss-" and its key. */
  readonly busyKey?: string
}

/** What has become of a notice: "changed" where only another look at the text tells, such as after a fix was undone. */
export type NoticeOutcome = 'mended' | 'dismissed' | 'changed' | undefined

/** Checks a post, and again after each change that was made because of it. A language model may take minutes for that. */
export class PrePublishCheckPanelState extends Notifier<PanelValues> {
  #checks = 0

  constructor(private readonly load: () => Promise<PrePublishCheck>) {
    super({ isChecking: true })
  }

  protected override onOpen() {
    void this.runCheck()
  }

  async runCheck() {
    this.update({ isChecking: true, error: undefined })
    this.#checks += 1
    const number = this.#checks
    // The post may have been changed once more meanwhile.
    const isLast = () => this.isOpen && number === this.#checks
    try {
      const check = await this.load()
      if (isLast()) this.update({ check, isChecking: false })
    } catch (error) {
      if (!(error instanceof ApiException)) throw error
      if (isLast()) this.update({ error, isChecking: false })
    }
  }

  async noticeAction(
    notice: PrePublishNotice,
    action: 'fix' | 'dismiss',
    operation: (notice: PrePublishNotice) => Promise<NoticeOutcome>,
  ) {
    if (this.state.busyKey !== undefined) return
    this.update({ busyKey: `${action}-${notice.key}` })
    let outcome: NoticeOutcome
    try {
      outcome = await operation(notice)
    } finally {
      if (this.isOpen) this.update({ busyKey: undefined })
    }
    if (!outcome || !this.isOpen) return
    this.#settle(notice, outcome)
    await this.runCheck()
  }

  /** At once: should the next check fail, nobody pays for the same fix again. */
  #settle({ key }: PrePublishNotice, outcome: NoticeOutcome) {
    const { check } = this.state
    if (!check || outcome === 'changed') return
    const notices =
      outcome === 'mended'
        ? check.notices.filter((notice) => notice.key !== key)
        : check.notices.map((notice) => (notice.key === key ? { ...notice, dismissed: true } : notice))
    this.update({ check: { ...check, notices } })
  }
}
