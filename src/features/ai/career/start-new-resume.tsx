import { AttemptKey } from '#core/api/attempt-key.ts'
import { provider } from '#core/state/providers.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ownLanguage } from './career-profile.ts'
import { careerProfileProvider } from './career-profile-repository.ts'
import type { CareerToolConfig } from './career-tool-config.ts'
import { NewResumeForm } from './NewResumeForm.tsx'
import type { Resume } from './resume.ts'
import { type NewResume, resumesProvider, resumesRepositoryProvider } from './resumes-repository.ts'

/** Outlives the pages: whoever comes back after a lost answer gets the resume that was made. */
const newResumeAttemptProvider = provider('newResumeAttempt', ({ container }) => new AttemptKey(container))

/** Makes a resume of the user's profile. Without a choice they are asked what it is to be like. Gives nothing if none came. */
export async function startNewResume(
  tool: Pick<ToolState<unknown>, 'container' | 'actions' | 'isOpen' | 'track'>,
  config: CareerToolConfig,
  ready?: NewResume,
): Promise<Resume | undefined> {
  const { container, actions } = tool
  const choice = ready ?? (await askChoice(tool, config))
  if (!choice || !tool.isOpen) return undefined
  const path = config.paths.resumes
  const create = async () => {
    const attempt = container.read(newResumeAttemptProvider)
    const key = attempt.keyFor(JSON.stringify(choice))
    try {
      const resume = await container.read(resumesRepositoryProvider(path)).createResume(choice, key)
      attempt.succeeded()
      return resume
    } catch (failure) {
      attempt.failed(key, failure)
      throw failure
    } finally {
      container.invalidate(resumesProvider(path))
    }
  }
  const resume = await actions.perform('create', create, { busyLabel: copyText('در حال ساخت رزومه…') })
  if (resume) tool.track('resume_started', { language: choice.language })
  return resume
}

function askChoice({ container }: Pick<ToolState<unknown>, 'container'>, config: CareerToolConfig) {
  const { value: profile } = container.read(careerProfileProvider(config.paths.profile))
  return showUserSheet<NewResume>(container, {
    title: copyText('رزومهٔ تازه'),
    build: (close) => (
      <NewResumeForm config={config} ownLanguage={profile && ownLanguage(config, profile)} onDone={close} />
    ),
  })
}
