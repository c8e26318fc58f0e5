/*
 * Checks which screen a tool leads to and when a change of origin gives that screen a new key.
 * Only the type and key of the returned element are compared, so nothing is rendered.
 */
import { expect, test } from 'vitest'
import { GenericAiToolScreen } from '#features/ai/hub/generic/GenericAiToolScreen.tsx'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AdCopyScreen, SocialContentScreen } from '#features/ai/marketing/tool-screens.tsx'
import { ImageToolScreen, VideoStudioPage } from '#features/ai/media/tool-screens.tsx'
import { PresentationToolScreen } from '#features/ai/presentations/tool-screens.tsx'
import { CommunicationWriterScreen } from '#features/ai/writing/tool-screens.tsx'
import { buildAiToolScreen } from './build-ai-tool-screen.tsx'

// The first three rows have a slug and a result kind that point to different screens, and so pin
// the order of the checks. The last one shows that matching heeds case: neither spelling fits,
// which leaves the generic screen.
test.each([
  ['ad_copy_generator', 'presentation', PresentationToolScreen],
  ['video_face_swap', 'image', VideoStudioPage],
  ['ad_copy_generator', 'social_content', AdCopyScreen],
  ['new_tool', 'social_content', SocialContentScreen],
  ['image_upscaler', '', ImageToolScreen],
  ['email_writer', '', CommunicationWriterScreen],
  ['Email_writer', 'Communication', GenericAiToolScreen],
])('%s with the result "%s" opens its screen', (slug, resultKind, Screen) => {
  const tool = AiToolDefinition.fromJson({ slug, result_kind: resultKind })
  expect(buildAiToolScreen(tool, {}).type).toBe(Screen)
})

test('another origin is another visit; a letter goes on wherever one comes from', () => {
  // Gives the keys for a visit without an origin and for one from 'r1', such as
  // "summarizer-undefined" and "summarizer-r1".
  const keysOf = (slug: string) => {
    const tool = AiToolDefinition.fromJson({ slug })
    return [{}, { from: 'r1' }].map((page) => buildAiToolScreen(tool, page).key)
  }
  for (const slug of ['presentation_builder', 'summarizer']) expect(new Set(keysOf(slug)).size).toBe(2)
  // Both visits give "communication-email_writer", so the set keeps one key.
  expect(new Set(keysOf('email_writer')).size).toBe(1)
})
