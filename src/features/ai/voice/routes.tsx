import { handOffOf } from '#core/navigation/hand-off.ts'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'

const TranslatorToolPage = lazyPage(
  async () => (await import('./translator/TranslatorToolPage.tsx')).TranslatorToolPage,
)
const GlossaryPage = lazyPage(async () => (await import('./glossary/GlossaryPage.tsx')).GlossaryPage)
const TextToSpeechToolPage = lazyPage(
  async () => (await import('./speech/TextToSpeechToolPage.tsx')).TextToSpeechToolPage,
)
const IvrToolPage = lazyPage(async () => (await import('./ivr/IvrToolPage.tsx')).IvrToolPage)
const PronunciationDictionaryPage = lazyPage(
  async () => (await import('./pronunciations/PronunciationDictionaryPage.tsx')).PronunciationDictionaryPage,
)

const sharedTextIdentity = (page: PageState) =>
  identityOf(queryText(page, 'run'), queryText(page, 'from'), queryText(page, 'sharedText'), page.extra)

const prefillOf = (page: PageState) => handOffOf(page).prefill ?? queryText(page, 'sharedText')

export const voiceRoutes: Route[] = [
  {
    path: '/ai/tools/translator',
    identity: sharedTextIdentity,
    build: (page) => (
      <TranslatorToolPage
        runId={queryText(page, 'run')}
        from={queryText(page, 'from')}
        prefill={prefillOf(page)}
        startsAtOnce={handOffOf(page).autorun === true}
      />
    ),
  },
  { path: '/ai/glossary', build: () => <GlossaryPage /> },
  {
    path: '/ai/tools/text-to-speech',
    identity: sharedTextIdentity,
    build: (page) => (
      <TextToSpeechToolPage runId={queryText(page, 'run')} from={queryText(page, 'from')} prefill={prefillOf(page)} />
    ),
  },
  {
    path: '/ai/tools/ivr-voice-generator',
    identity: (page) => identityOf(queryText(page, 'project')),
    build: (page) => <IvrToolPage projectId={queryText(page, 'project')} />,
  },
  { path: '/ai/pronunciations', build: () => <PronunciationDictionaryPage /> },
]
