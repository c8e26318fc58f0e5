/*
 * Builds a fixed profile and three resumes that differ only in their id, parsed by `fromJson` so
 * that they have the shape of real ones.
 */
import { CareerProfile } from '../career-profile.ts'
import { ResumeSummary } from '../resume.ts'
import type { Overview } from './use-overview.ts'

const resume = (id: string) =>
  ResumeSummary.fromJson({ id, title: 'رزومهٔ کارشناس فروش', template: { name: 'ساده' }, updated_at: '2026-01-01' })

/** Drawn as bones while the real one loads. */
export const sampleOverview: Overview = {
  profile: CareerProfile.fromJson({ display_name: 'سارا رضایی', professional_title: 'کارشناس فروش' }),
  resumes: ['1', '2', '3'].map(resume),
}
