import { bootstrap } from '#app/bootstrap.ts'
import { firstAnswers } from '#app/start/first-answers.ts'

async function start(startedAt: number) {
  const container = await bootstrap()
  const answers = firstAnswers(container)
  // The views have arrived with this file (index-page.ts) but run only now: the first requests are on their way.
  const { showApplication } = await import('#app/show-application.tsx')
  await showApplication(container, answers, startedAt)
}

void start(Date.now())
