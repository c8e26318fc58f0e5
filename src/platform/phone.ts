/** Ends what `addListener` began. */
interface Subscription {
  remove(): unknown
}

interface PushedMessage {
  readonly title?: string
  readonly body?: string
  readonly data: unknown
}

/** What the Android package puts into the page: its own five plugins (android/app/src/main/java), then Capacitor's. */
export interface PhonePlugins {
  readonly Phone: {
    describe(): Promise<{ version: string; build: string; manufacturer: string; model: string; androidRelease: string }>
    tap(options: { strength: 'selection' | 'light' | 'medium' }): Promise<void>
    openOutside(options: { address: string }): Promise<{ isOpen: boolean }>
    useLoudspeaker(): Promise<void>
    colorBars(options: { color: string }): Promise<void>
  }
  readonly Security: {
    setSecure(options: { isSecure: boolean }): Promise<void>
    copy(options: { text: string; isSensitive: boolean }): Promise<void>
    isClipOurs(): Promise<{ isOurs: boolean }>
    paste(): Promise<{ text?: string }>
    readStore(): Promise<{ text?: string }>
    writeStore(options: { text: string }): Promise<void>
    deleteStore(): Promise<void>
  }
  readonly Files: {
    append(options: { folder: string; name: string; data: string }): Promise<{ path: string }>
    forget(): Promise<void>
    addListener(
      event: 'shared',
      listener: (item: { text?: string; path?: string; type?: string }) => void,
    ): Subscription
  }
  /** Both take the path that `append` has given, and delete what lies there. */
  readonly Saving: {
    save(options: { path: string; type: string }): Promise<{ isSaved: boolean }>
    keep(options: { path: string; type: string }): Promise<{ isSaved: boolean }>
  }
  readonly Notices: {
    hasMessaging(): Promise<{ value: boolean }>
    show(options: { channel: string; title: string; body: string; message: string }): Promise<void>
    addListener(event: 'opened', listener: (notice: { message: string }) => void): Subscription
  }

  readonly App: {
    minimizeApp(): Promise<void>
    addListener(event: 'backButton', listener: () => void): Subscription
    addListener(event: 'appUrlOpen', listener: (link: { url: string }) => void): Subscription
  }
  readonly Browser: { open(options: { url: string }): Promise<void> }
  readonly Network: {
    getStatus(): Promise<{ connected: boolean }>
    addListener(event: 'networkStatusChange', listener: (status: { connected: boolean }) => void): Subscription
  }
  readonly PushNotifications: {
    createChannel(channel: { id: string; name: string; description: string; importance: number }): Promise<void>
    requestPermissions(): Promise<unknown>
    register(): Promise<void>
    unregister(): Promise<void>
    removeAllDeliveredNotifications(): Promise<void>
    addListener(event: 'registration', listener: (token: { value: string }) => void): Subscription
    addListener(event: 'pushNotificationReceived', listener: (message: PushedMessage) => void): Subscription
    addListener(
      event: 'pushNotificationActionPerformed',
      listener: (tap: { notification: PushedMessage }) => void,
    ): Subscription
  }
  readonly Share: {
    share(options: { title?: string; text?: string; files?: string[]; dialogTitle: string }): Promise<unknown>
  }
  readonly SystemBars: { setStyle(options: { style: 'DARK' | 'LIGHT' }): Promise<void> }
}

/** Undefined in a browser. */
export const phone = (globalThis as { Capacitor?: { Plugins: PhonePlugins } }).Capacitor?.Plugins
