/*
 * Describes one build of a project and shapes it for clients. A build stores no status of its own:
 * it is read from the run each time, so the answer follows the run without anything to keep in
 * step.
 */
import type { Json } from '#backend/core/answers.ts'
import type { Run } from '#backend/core/runs.ts'
import { type Profile, profiles } from '../ivr-options.ts'

export interface RenderFile {
  /**
   * Used in addresses, such as mp3_01, while the name, such as mp3/01-welcome.mp3, finds the bytes
   * in contents.
   */
  key: string
  /** Its place in the package. */
  name: string
  title: string
  profile: Profile
  /**
   * An estimate at first; making the files puts the real length here.
   */
  durationMs: number
  /** How often its message is heard in it. */
  repeats: number | null
}

export interface Render {
  id: string
  version: number
  run: Run
  /**
   * Stays "0" until the build is finished.
   */
  charged: string
  files: RenderFile[]
  /** What the files hold, by their names. */
  contents: () => Promise<Map<string, Uint8Array<ArrayBuffer>>>
}

function statusOf({ status, members }: Run): [status: string, label: string] {
  if (status === 'queued') return ['queued', 'در صف']
  if (status === 'running') return ['rendering', 'در حال ساخت']
  if (status === 'completed') return ['completed', 'آماده']
  // Whatever isn't queued, running or completed ends here, and only the failure code tells a
  // cancelled build from a failed one.
  return members.failure_code === 'cancelled' ? ['cancelled', 'لغو شد'] : ['failed', 'ناموفق']
}

/**
 * The package address appears only once the run is completed; until then it is null.
 */
export function renderJson({ id, version, run, charged, files }: Render): Json {
  const [status, status_label] = statusOf(run)
  return {
    id,
    version,
    status,
    status_label,
    charged_credits: charged,
    files: files.map((file) => ({
      key: file.key,
      name: file.name,
      title: file.title,
      profile: file.profile,
      profile_label: profiles[file.profile],
      duration_ms: file.durationMs,
      repeats: file.repeats,
      urls: { api: `/ai/ivr/renders/${id}/files/${file.key}` },
    })),
    package: status === 'completed' ? { urls: { api: `/ai/ivr/renders/${id}/files` } } : null,
  }
}
