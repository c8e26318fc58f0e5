import { type PhonePlugins, phone } from './phone.ts'

export interface PushListener {
  /** By this the server reaches the phone. Told again when it has changed or the server may have forgotten it. */
  onToken(token: string): void
  /** A message that arrives while the application is open, as JSON with its `data`. */
  onMessage(message: string): void
  /** A message that the user has tapped. */
  onOpened(message: string): void
}

/** Users turn each kind of notification off by itself, in the phone's settings. */
export interface PushChannel {
  readonly id: string
  readonly name: string
  readonly description: string
  readonly importance: 'high' | 'default'
}

/** The phone's messaging service. */
export interface PushMessaging {
  /**
   * Connects with the project's settings. Gives the message that started the application, if one did;
   * `onOpened` doesn't tell it again.
   */
  connect(
    settings: Readonly<Record<string, string>>,
    channels: readonly PushChannel[],
    listener: PushListener,
  ): Promise<string | null>
  /** Asks for the permission to notify, then tells the token, whatever the answer. */
  register(): Promise<void>
  /** Nothing arrives any more, and what was shown disappears. */
  unregister(): Promise<void>
  /** Notifies the user; a tap gives `message` to `onOpened`. */
  show(channel: string, text: { title: string; body: string }, message: string): void
}

/**
 * Browsers have no such service. The local back end stands in for it, at the address in the settings. They notify where
 * that is allowed already: who is asked at once says no for ever.
 */
class BrowserPushMessaging implements PushMessaging {
  #address = ''
  #listener: PushListener | undefined
  #messages: EventSource | undefined
  readonly #shown = new Set<Notification>()

  async connect({ address = '' }: Readonly<Record<string, string>>, _: readonly PushChannel[], listener: PushListener) {
    this.#address = address
    this.#listener = listener
    return null
  }

  async register() {
    this.#messages?.close()
    if (!this.#address) return
    const token = crypto.randomUUID()
    const messages = new EventSource(`${this.#address}/${token}`)
    messages.onopen = () => this.#listener?.onToken(token)
    messages.onmessage = ({ data }) => this.#listener?.onMessage(data)
    messages.addEventListener('opened', ({ data }) => this.#listener?.onOpened(data))
    this.#messages = messages
  }

  async unregister() {
    this.#messages?.close()
    this.#messages = undefined
    for (const notification of this.#shown) notification.close()
    this.#shown.clear()
  }

  show(_: string, { title, body }: { title: string; body: string }, message: string) {
    if (globalThis.Notification?.permission !== 'granted') return
    try {
      const notification = new Notification(title, { body, dir: 'rtl', lang: 'fa' })
      this.#shown.add(notification)
      notification.onclick = () => {
        window.focus()
        notification.close()
        this.#listener?.onOpened(message)
      }
      notification.onclose = () => this.#shown.delete(notification)
    } catch {
      // Mobile browsers have the constructor, but refuse it.
    }
  }
}

/** The phone keeps what arrives or is tapped until somebody listens, so nothing has to be asked for at the start. */
class PhonePushMessaging implements PushMessaging {
  constructor(private readonly plugins: PhonePlugins) {}

  async connect(_: Readonly<Record<string, string>>, channels: readonly PushChannel[], listener: PushListener) {
    const { PushNotifications: push, Notices: notices } = this.plugins
    for (const { importance, ...channel } of channels) {
      await push.createChannel({ ...channel, importance: importance === 'high' ? 4 : 3 })
    }
    push.addListener('registration', ({ value }) => listener.onToken(value))
    push.addListener('pushNotificationReceived', ({ data, title, body }) =>
      listener.onMessage(JSON.stringify({ data, ...((title || body) && { notification: { title, body } }) })),
    )
    push.addListener('pushNotificationActionPerformed', ({ notification: { data } }) =>
      listener.onOpened(JSON.stringify({ data })),
    )
    notices.addListener('opened', ({ message }) => listener.onOpened(message))
    return null
  }

  async register() {
    const { PushNotifications: push, Notices: notices } = this.plugins
    // A package without the service's settings ends when that is asked for anything.
    if (!(await notices.hasMessaging()).value) return
    await push.requestPermissions()
    await push.register()
  }

  async unregister() {
    const { PushNotifications: push, Notices: notices } = this.plugins
    await push.removeAllDeliveredNotifications()
    if ((await notices.hasMessaging()).value) await push.unregister()
  }

  show(channel: string, text: { title: string; body: string }, message: string) {
    void this.plugins.Notices.show({ channel, ...text, message })
  }
}

export const pushMessaging: PushMessaging = phone ? new PhonePushMessaging(phone) : new BrowserPushMessaging()
