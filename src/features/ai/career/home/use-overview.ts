/*
 * Joins the profile and the resume list, each watched through its own provider, into one loading,
 * error or value result. There is a value only once both halves have one, except that an error
 * asking for a sign-in becomes an empty overview with a message. The list is read again on a timer
 * while a resume in it is being generated.
 */
import { ApiException } from '#core/api/api-exception.ts'
import type { AsyncValue, Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useReread } from '#core/use-reread.ts'
import { CareerProfile } from '../career-profile.ts'
import { careerProfileProvider } from '../career-profile-repository.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'
import type { ResumeSummary } from '../resume.ts'
import { resumesProvider } from '../resumes-repository.ts'

/** What the user has here so far. */
export interface Overview {
  /** An empty one where the server keeps none. */
  readonly profile: CareerProfile
  readonly resumes: readonly ResumeSummary[]
  /** Why guests see nothing of their own. */
  readonly signInMessage?: string
}

const noProfile = CareerProfile.fromJson({})
/**
 * Stands in where the tool lacks the `career_profile` feature, so that the hook can watch a
 * provider either way. It is never loading, and the overview then waits for the resumes alone.
 */
const noProfileProvider = provider<AsyncValue<CareerProfile>>('noCareerProfile', () => ({
  loading: false,
  value: noProfile,
}))

const profileProviderOf = ({ features, paths }: CareerToolConfig) =>
  features.has('career_profile') ? careerProfileProvider(paths.profile) : noProfileProvider

const rereadAfter = 5000

/** While the user sees it, resumes that are still written become ready by themselves. */
export function useOverview(config: CareerToolConfig, isSeen: boolean): AsyncValue<Overview> {
  const container = useContainer()
  const path = config.paths.resumes
  const profile = useWatch(profileProviderOf(config))
  const resumes = useWatch(resumesProvider(path))
  // Pauses while a read is under way, and ends once no resume is generating or the page is out of
  // sight.
  const isWaiting = isSeen && !resumes.loading && resumes.value?.some(({ status }) => status === 'generating')
  useReread(isWaiting ?? false, rereadAfter, () => container.invalidate(resumesProvider(path)))

  const error = resumes.error ?? profile.error
  // Comes before the values are looked at, so a sign-in error from either half also hides data
  // that is already loaded.
  if (error instanceof ApiException && error.outcomeCode === 'sign_in') {
    return { loading: false, value: { profile: noProfile, resumes: [], signInMessage: error.firstMessage } }
  }
  const loading = profile.loading || resumes.loading
  // Values that are still held win over any other error: a failed re-read leaves the page as it
  // was.
  if (profile.value && resumes.value) {
    return { loading, value: { profile: profile.value, resumes: resumes.value } }
  }
  // One half alone would pass for everything.
  return { loading, error: loading ? undefined : error }
}

/**
 * With `allSettled`, one failed reload neither rejects the promise nor cuts short the wait for the
 * other.
 */
export const reloadOverview = (container: Container, config: CareerToolConfig): Promise<unknown> =>
  Promise.allSettled([
    container.reload(profileProviderOf(config)),
    container.reload(resumesProvider(config.paths.resumes)),
  ])
