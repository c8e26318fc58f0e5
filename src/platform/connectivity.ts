/** Whether the phone reports any network connection. */
interface Connectivity {
  isOnline(): Promise<boolean>
  listen(listener: (isOnline: boolean) => void): () => void
}

export const connectivity: Connectivity = {
  isOnline: async () => navigator.onLine,
  listen(listener) {
    const look = () => listener(navigator.onLine)
    addEventListener('online', look)
    addEventListener('offline', look)
    return () => {
      removeEventListener('online', look)
      removeEventListener('offline', look)
    }
  },
}
