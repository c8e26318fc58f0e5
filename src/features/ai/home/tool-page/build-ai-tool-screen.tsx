/*
 * Turns a tool into the element of its screen. The checks run from top to bottom and the first
 * match returns, so their order decides whenever the slug and the result kind disagree. The keys
 * tell React whether to keep a mounted screen: where a key holds the origin, coming from elsewhere
 * starts the screen afresh with its own state, and where it does not, the screen goes on as it
 * was.
 */
import type { ReactElement } from 'react'
import type { SharedFile } from '#core/navigation/hand-off.ts'
import { ResumeBuilderScreen } from '#features/ai/career/tool-screens.tsx'
import { GenericAiToolScreen } from '#features/ai/hub/generic/GenericAiToolScreen.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { videoKindOf } from '#features/ai/hub/tools/ai-tool-route.ts'
import { FlashcardMakerScreen, QuestionSolverScreen, QuizGeneratorScreen } from '#features/ai/learning/tool-screens.tsx'
import { AdCopyScreen, ProductDescriptionScreen, SocialContentScreen } from '#features/ai/marketing/tool-screens.tsx'
import { ImageToolScreen, VideoStudioPage } from '#features/ai/media/tool-screens.tsx'
import { PresentationToolScreen } from '#features/ai/presentations/tool-screens.tsx'
import { IvrToolScreen, TextToSpeechScreen, TranslatorScreen } from '#features/ai/voice/tool-screens.tsx'
import { CommunicationWriterScreen, ResearchWriterScreen } from '#features/ai/writing/tool-screens.tsx'

export interface AiToolPageProps {
  /**
   * Left out of what buildAiToolScreen takes, since the tool brings its own.
   */
  slug: string
  /** The run, content or document that the user comes from. */
  from?: string
  /**
   * Not handed to the video, image, résumé and IVR screens.
   */
  prefill?: string
  /**
   * Reaches the generic screen alone.
   */
  sharedUrl?: string
  /**
   * Reaches the flashcard and generic screens.
   */
  sharedFile?: SharedFile
}

/** The screen for a tool: the first that fits what it produces or what it is called. Another key is another visit. */
export function buildAiToolScreen(tool: AiToolDefinition, page: Omit<AiToolPageProps, 'slug'>): ReactElement {
  const { slug, resultKind } = tool
  const { from, prefill, sharedUrl, sharedFile } = page
  // Either match is enough, and both are exact: 'image_upscaler' with an empty result kind still
  // gets the image screen by its slug.
  const is = (kind: string, ...slugs: string[]) => resultKind === kind || slugs.includes(slug)

  // Has to come before the image check: 'video_face_swap' with the result kind 'image' would
  // otherwise open the image screen.
  const video = videoKindOf(tool)
  if (video) return <VideoStudioPage kind={video} />
  // Without an origin the key reads "presentation-undefined", which is still the same on each
  // render and keeps the screen mounted.
  if (is('presentation', 'presentation_builder')) {
    return <PresentationToolScreen key={`presentation-${from}`} tool={tool} from={from} prefill={prefill} />
  }
  // Several tools share this screen, so the slug is in the key; moving from one writer to another
  // must not carry its state along.
  if (is('written_document', 'article_writer', 'research_writer')) {
    return <ResearchWriterScreen key={`writing-${slug}-${from}`} tool={tool} sourceId={from} prefill={prefill} />
  }
  if (is('image', 'image_background_remover', 'image_upscaler')) {
    return <ImageToolScreen key={`image-${slug}`} tool={tool} />
  }
  // Stands before the social check, so the slug 'ad_copy_generator' wins even if the result kind
  // is 'social_content'.
  if (is('ad_copy', 'ad_copy_generator')) {
    return <AdCopyScreen key={`ad-copy-${from}`} tool={tool} prefill={prefill} from={from} />
  }
  if (is('product_content', 'product_description_generator')) {
    return <ProductDescriptionScreen key="product-description" tool={tool} prefill={prefill} />
  }
  if (is('social_content', 'instagram_caption_generator', 'reels_script_writer')) {
    return <SocialContentScreen key={`social-${slug}-${from}`} tool={tool} from={from} prefill={prefill} />
  }
  if (is('translation', 'natural_translator')) {
    return (
      <TranslatorScreen key={`translator-${from}`} tool={tool} from={from} prefill={prefill} startsAtOnce={false} />
    )
  }
  if (is('career_document', 'resume_builder')) return <ResumeBuilderScreen key="resume-builder" tool={tool} />
  // The origin is left out of the key, so a letter in progress survives a change of origin. A new
  // prefill alone does not remount the screen either.
  if (is('communication', 'email_writer', 'letter_writer')) {
    return <CommunicationWriterScreen key={`communication-${slug}`} tool={tool} prefill={prefill} isReply={false} />
  }
  if (is('question', 'question_solver')) {
    return <QuestionSolverScreen key="question-solver" tool={tool} prefill={prefill} />
  }
  // The page parameters carry no question ids, hence the empty list, here and for the flashcards.
  if (is('quiz', 'quiz_generator')) {
    return <QuizGeneratorScreen key="quiz-generator" tool={tool} questionIds={[]} prefill={prefill} />
  }
  if (is('flashcards', 'flashcard_generator')) {
    return (
      <FlashcardMakerScreen key="flashcards" tool={tool} questionIds={[]} prefill={prefill} sharedFile={sharedFile} />
    )
  }
  if (is('ivr', 'ivr_voice_generator')) return <IvrToolScreen key="ivr" tool={tool} />
  if (is('speech', 'text_to_speech')) {
    return <TextToSpeechScreen key={`speech-${from}`} tool={tool} from={from} prefill={prefill} />
  }
  // Takes whatever no check has claimed and passes on all page parameters. Any number of tools can
  // end here, so the key needs the slug besides the origin.
  return (
    <GenericAiToolScreen
      key={`${slug}-${from}`}
      tool={tool}
      sourceRunId={from}
      prefillText={prefill}
      sharedUrl={sharedUrl}
      sharedFile={sharedFile}
    />
  )
}
