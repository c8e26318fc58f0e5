import type { JsonMap } from '#core/api/json.ts'

/** The phone's messaging service. */
export interface PushMessaging {
  /** Connects with the project's settings. Gives the data of the message that started the application, if one did. */
  connect(settings: Readonly<Record<string, string>>): Promise<JsonMap | null>
}

/** Browsers have none. */
export const pushMessaging: PushMessaging | null = null
