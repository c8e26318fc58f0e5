export interface PushListener {
  /** By this the server reaches the phone. Told again when it has changed or the server may have forgotten it. */
  onToken(token: string): void
  /** A message that arrives while the application is open, as JSON with its `data`. */
  onMessage(message: string): void
}

/** The phone's messaging service. */
export interface PushMessaging {
  /** Connects with the project's settings. Gives the message that started the application, if one did. */
  connect(settings: Readonly<Record<string, string>>, listener: PushListener): Promise<string | null>
}

/** Browsers have no such service. The local back end stands in for it, at the address in the settings. */
export const pushMessaging: PushMessaging = {
  async connect({ address }, { onToken, onMessage }) {
    const token = crypto.randomUUID()
    const messages = new EventSource(`${address}/${token}`)
    messages.onopen = () => onToken(token)
    messages.onmessage = ({ data }) => onMessage(data)
    return null
  },
}
