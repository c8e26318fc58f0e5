/*
 * Answers the clip jobs inside the worker thread, each by the function of the same job. Modules
 * are imported within the handlers, so starting the thread stays cheap and later jobs reuse what
 * is loaded. The names here must match the job names in clip-thread.ts.
 */
import { answerJobs } from '#backend/core/answer-jobs.mjs'

/** The codecs load with the first clip. */
answerJobs({
  look: async (details) => (await import('./change-clip.mjs')).lookAtClip(details),
  prepare: async (details) => (await import('./change-clip.mjs')).prepareClip(details),
  poster: async (details) => (await import('./change-clip.mjs')).posterOf(details),
  findPeople: async (details) => (await import('./find-people.mjs')).findPeople(details),
  swapPeople: async (details) => (await import('./swap-people.mjs')).swapPeople(details),
  makeFilm: async (details) => (await import('./make-film.mjs')).makeFilm(details),
})
