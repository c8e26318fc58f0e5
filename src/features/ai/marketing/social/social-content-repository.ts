import { asIs, readMapField } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { thinkingTimeout } from '#features/ai/hub/thinking-timeout.ts'
import { ContentStore } from '../content-store.ts'
import { InstagramGuidance } from './check/instagram-guidance.ts'
import { PrePublishCheck } from './check/pre-publish-check.ts'
import { SocialContent } from './social-content.ts'

/** The calls for captions and scripts, and for what they are checked against. */
class SocialContentRepository extends ContentStore<SocialContent> {
  async runPrePublishCheck(id: string): Promise<PrePublishCheck> {
    const path = apiPath`/ai/social-content/${id}/pre-publish-check`
    const { data } = await this.api.post(path, asIs, { answerTimeout: thinkingTimeout })
    return PrePublishCheck.fromJson(readMapField(data, 'check'))
  }

  /** For all kinds of content without one. */
  async fetchInstagramGuidance(contentType: string): Promise<InstagramGuidance> {
    const query = contentType === '' ? {} : { content_type: contentType }
    const { data } = await this.api.get('/ai/social/guidance/instagram', asIs, { query })
    return InstagramGuidance.fromJson(readMapField(data, 'guidance'))
  }
}

export const socialContentRepositoryProvider = provider(
  'socialContentRepository',
  (ref) => new SocialContentRepository(ref.watch(apiClientProvider), SocialContent.fromJson),
)

export const instagramGuidanceProvider = family((contentType: string) =>
  sharedDataProvider(`instagramGuidance(${contentType})`, (ref) =>
    ref.watch(socialContentRepositoryProvider).fetchInstagramGuidance(contentType),
  ),
)

export const socialContentByIdProvider = family((id: string) =>
  userDataProvider(`socialContent(${id})`, (ref) => ref.watch(socialContentRepositoryProvider).fetch(id)),
)
