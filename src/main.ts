import { bootstrap } from '#app/bootstrap.ts'
import { firstAnswers } from '#app/start/first-answers.ts'

async function start(startedAt: number) {
  const container = await bootstrap()
  const answers = firstAnswers(container)
  // The views have arrived with this file (index-page.ts) but run only now: the first requests are on their way.
  const { showApplication } = await import('#app/show-application.tsx').catch(startAnew)
  await showApplication(container, answers, startedAt)
}

/** The views got lost on a bad network; index.html does the same for this file. */
function startAnew(): Promise<never> {
  setTimeout(() => location.reload(), 2000)
  return new Promise(() => {})
}

void start(Date.now())
