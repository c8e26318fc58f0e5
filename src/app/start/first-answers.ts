import { appConfigProvider } from '#app/config/providers.ts'
import { homeDataProvider } from '#app/home/providers.ts'
import { provider } from '#core/state/providers.ts'

/** How much later than the configuration home's data may come: a cheap phone takes as long to draw a skeleton. */
const patience = 300

/** Sends the first requests. True until they bring something to show: on home, its data too. */
export const firstAnswersPendingProvider = provider<boolean>('firstAnswersPending', ({ container }, own) => {
  const config = container.load(appConfigProvider).catch(() => {})
  if (location.pathname !== '/' && location.pathname !== '/home') return false
  const home = container.load(homeDataProvider).catch(() => {})
  const delay = () => new Promise((resolve) => setTimeout(resolve, patience))
  void config.then(() => Promise.race([home, delay()])).then(() => own.set(false))
  return true
})
