import { bootstrap } from '#app/bootstrap.ts'

async function start(startedAt: number) {
  const container = await bootstrap()
  // The views have arrived with this file (index-page.ts) but run only now: the first requests are on their way.
  const { showApplication } = await import('#app/show-application.tsx')
  showApplication(container, startedAt)
}

void start(Date.now())
