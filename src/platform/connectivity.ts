import { phone } from './phone.ts'

/** Whether the phone reports any network connection. */
interface Connectivity {
  isOnline(): Promise<boolean>
  listen(listener: (isOnline: boolean) => void): () => void
}

export const connectivity: Connectivity = {
  isOnline: async () => (phone ? (await phone.Network.getStatus()).connected : navigator.onLine),
  listen(listener) {
    if (phone) {
      const changes = phone.Network.addListener('networkStatusChange', ({ connected }) => listener(connected))
      return () => changes.remove()
    }
    const look = () => listener(navigator.onLine)
    addEventListener('online', look)
    addEventListener('offline', look)
    return () => {
      removeEventListener('online', look)
      removeEventListener('offline', look)
    }
  },
}
