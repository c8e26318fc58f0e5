import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapField, readMapList } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { SpeechAudio } from '../speech-audio.ts'
import { SpeechReadingAnalysis } from './pronunciation/pronunciation-fix.ts'
import { SpeechEstimate } from './speech-result.ts'

/** The calls for texts that are read aloud; the paths are those of the tool's configuration. */
class SpeechRepository {
  constructor(private readonly api: ApiClient) {}

  async analyzeReading(source: JsonMap): Promise<SpeechReadingAnalysis> {
    const { data } = await this.api.post('/ai/tts/analyze', asIs, { body: source })
    return SpeechReadingAnalysis.fromJson(readMapField(data, 'analysis'))
  }

  async fetchSpeechEstimate(path: string, body: JsonMap, signal: AbortSignal): Promise<SpeechEstimate> {
    const { data } = await this.api.post(path, asIs, { body, signal })
    return SpeechEstimate.fromJson(readMapField(data, 'estimate'))
  }

  async fetchSpeechHistory(path: string): Promise<SpeechAudio[]> {
    const { data } = await this.api.get(path, asIs)
    return readMapList(data, 'audio').map(SpeechAudio.fromJson)
  }

  async deleteAudio(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/audio/${id}`, asIs)
  }
}

export const speechRepositoryProvider = provider(
  'speechRepository',
  (ref) => new SpeechRepository(ref.watch(apiClientProvider)),
)
