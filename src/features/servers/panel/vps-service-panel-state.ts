import type { ChangeEvent } from '#core/api/event-bus.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { changeEventsProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { vpsRepositoryProvider, vpsServiceProvider } from '../providers.ts'
import { runServerAction } from '../run-server-action.ts'
import { needsFollowing, type VpsService, type VpsServiceAction } from '../vps-service.ts'
import { powerActionLook } from './power-actions.ts'

interface VpsServicePanelValues {
  /** Keys of the power actions that are being sent. */
  readonly sending: ReadonlySet<string>
  /** What the password is fetched for: "show", "copy". */
  readonly fetching: ReadonlySet<string>
  /** Null until it is asked for; kept while hidden, so that copying needs no call. */
  readonly password: string | null
  readonly isPasswordShown: boolean
}

const noKeys: ReadonlySet<string> = new Set()

/** Follows a server while something is done to it, and holds its password. */
export class VpsServicePanelState extends SendingNotifier<VpsServicePanelValues> {
  readonly #service
  #poller: BackoffPoller | undefined
  #followed: VpsService | undefined
  #fetches = new AbortController()
  #stops: readonly (() => void)[] = []

  constructor(
    container: Container,
    private readonly serviceId: string,
    private readonly page: { isOnTop: () => boolean },
  ) {
    super(container, { sending: noKeys, fetching: noKeys, password: null, isPasswordShown: false })
    this.#service = vpsServiceProvider(serviceId)
  }

  protected override onOpen() {
    this.#stops = [
      this.container.listen(this.#service, () => this.#follow()),
      this.container.read(changeEventsProvider).listen((event) => this.#onChangeEvent(event)),
    ]
    this.#follow()
  }

  protected override onClose() {
    for (const stop of this.#stops) stop()
    this.#stopPolling()
    this.#forgetPassword()
  }

  async runPowerAction({ key, label }: VpsServiceAction) {
    const { question, danger } = powerActionLook(key)
    const isConfirmed = await showConfirmSheet({
      title: label + copyText('؟'),
      message: copyText(question),
      confirmLabel: label,
      danger,
    })
    if (!isConfirmed || !this.isOpen) return
    const request = { serviceId: this.serviceId, action: key }
    await this.send('sending', (isWanted) => runServerAction(this.container, request, isWanted), { key })
  }

  togglePassword() {
    if (this.state.isPasswordShown) this.update({ isPasswordShown: false })
    else void this.#withPassword('show', () => this.update({ isPasswordShown: true }))
  }

  copyPassword() {
    void this.#withPassword('copy', (password) =>
      ClipboardCopier.copy(password, {
        isSensitive: true,
        message: copyText('رمز کپی شد؛ تا یک دقیقه در حافظه می‌ماند.'),
      }),
    )
  }

  async #withPassword(key: 'show' | 'copy', use: (password: string) => unknown) {
    const { password } = this.state
    if (password !== null) return use(password)
    const { signal } = this.#fetches
    const servers = this.container.read(vpsRepositoryProvider)
    await this.send('fetching', () => servers.fetchCredentials(this.serviceId, signal), {
      key,
      onDone: ({ password }) => {
        if (signal.aborted) return
        this.update({ password })
        return use(password)
      },
    })
  }

  #onChangeEvent(event: ChangeEvent) {
    if (event.scope === 'vps' && event.matches('vps', this.serviceId)) this.#forgetPassword()
  }

  /** An operation may change it: a reinstalled server has a new one. */
  #forgetPassword() {
    this.#fetches.abort()
    this.#fetches = new AbortController()
    this.update({ password: null, isPasswordShown: false })
  }

  /** The server has loaded again: another phone may have installed it anew meanwhile, and this one not heard of it. */
  async #renewPassword() {
    const { password, isPasswordShown } = this.state
    if (password === null) return
    if (!isPasswordShown) return this.update({ password: null })
    const { signal } = this.#fetches
    const latest = await this.container.read(vpsRepositoryProvider).fetchCredentials(this.serviceId, signal)
    if (!signal.aborted) this.update(latest)
  }

  #follow() {
    const service = this.container.read(this.#service).value
    if (!service) return
    const before = this.#followed ?? service
    this.#followed = service
    if (service.hasOpenOperation !== before.hasOpenOperation) this.#forgetPassword()
    else if (service !== before) this.#renewPassword().catch(unlessRefused)
    if (!needsFollowing(service)) return this.#stopPolling()
    // One that has given up stays: the same state again starts no other.
    if (this.#poller) return
    this.#poller = new BackoffPoller({
      check: () => this.#poll(),
      initial: 10_000,
      maximum: 15_000,
      cap: 30 * 60_000,
    })
    this.#poller.begin()
  }

  async #poll(): Promise<boolean> {
    return this.page.isOnTop() && !needsFollowing(await this.container.reload(this.#service))
  }

  #stopPolling() {
    this.#poller?.stop()
    this.#poller = undefined
  }
}
