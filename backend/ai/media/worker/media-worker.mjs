import { answerJobs } from '#backend/core/answer-jobs.mjs'

const job = (load) => async (details) => (await load())(details)

/** Their packages are large, so each loads what it needs when it is first asked for. */
answerJobs({
  look: job(async () => (await import('./change-picture.mjs')).look),
  draw: job(async () => (await import('./change-picture.mjs')).draw),
  shrink: job(async () => (await import('./change-picture.mjs')).shrink),
  enlarge: job(async () => (await import('./change-picture.mjs')).enlarge),
  onColor: job(async () => (await import('./change-picture.mjs')).onColor),
  cutOut: job(async () => (await import('./cut-out.mjs')).cutOut),
  findFaces: job(async () => (await import('./find-faces.mjs')).facesOfFile),
})
