/*
 * Puts the career studio together: one set of stores lives as long as the studio, and the routes
 * and the resume tool share it, so what one writes the others can read. Resumes is built on the
 * profiles and therefore comes after them.
 */
import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { CareerImports, importRoutes } from './career-imports.ts'
import { CareerProfiles } from './career-profiles.ts'
import { JobPostings, jobRoutes } from './job-postings.ts'
import { profileRoutes } from './profile-routes.ts'
import { resumeRoutes } from './resume-routes.ts'
import { resumeTool } from './resume-tool.ts'
import { Resumes } from './resumes.ts'
import { addSampleCareer } from './sample-career.ts'

/** Career profiles, and the resumes that are made from them. */
export const careerStudio: Studio = (backend) => {
  const { clock } = backend
  const profiles = new CareerProfiles()
  const resumes = new Resumes(clock, profiles)
  const imports = new CareerImports()
  const postings = new JobPostings(clock)
  // Only registered here; the samples are added when the backend calls this, into the same stores
  // that the routes use.
  backend.aiSamples.push(() => addSampleCareer(backend, profiles, resumes))

  const routes = newRoutes()
  routes.route('/', profileRoutes(profiles, resumes))
  routes.route('/', importRoutes(imports, profiles, resumes))
  routes.route('/', jobRoutes(postings))
  routes.route('/', resumeRoutes(backend, profiles, resumes))
  return { tools: [resumeTool(backend, { imports, postings, resumes })], routes }
}
