import { type JsonMap, readStringOrNull } from '#core/api/json.ts'
import { type IvrProject, musicSettings } from '../records/ivr-project.ts'
import { firstRecommended, type IvrToolConfig } from '../records/ivr-tool-config.ts'

/** The library begins with what was chosen there, else with what suits; a piece of the user's own stays until "none". */
export function chooseMusicMode(mode: string, config: IvrToolConfig, project: IvrProject): JsonMap {
  const music = musicSettings(project)
  if (mode === 'upload') return { ...music, mode }
  if (mode !== 'library') return { mode }
  return { mode, track: readStringOrNull(music, 'track') ?? firstRecommended(config, project) }
}
