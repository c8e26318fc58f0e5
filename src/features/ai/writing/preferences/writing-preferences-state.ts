import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { changesOf } from '#core/drafts/draft-json.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { CommunicationConfig } from '../letters/communication-config.ts'
import {
  type PreferenceKey,
  type WritingPreferences,
  writingPreferencesRepositoryProvider,
} from './writing-preferences.ts'

type Texts = WritingPreferences['texts'][PreferenceKey]
type FormConfig = Pick<CommunicationConfig, 'languages' | 'features' | 'preferencesPath'>

const usualLanguages = [
  { key: 'fa', label: 'فارسی' },
  { key: 'en', label: 'English' },
]

/** Those that have texts of their own. */
export const textLanguages = ({ languages }: Pick<FormConfig, 'languages'>) =>
  languages.length > 0 ? languages : usualLanguages

interface WritingPreferencesValues extends WritingPreferences {
  readonly saving: boolean
}

/** The form, which begins with all that is stored, so that saving takes nothing away that it doesn't show. */
export class WritingPreferencesState extends SendingNotifier<WritingPreferencesValues> {
  /** What the server has. */
  #stored: WritingPreferences

  constructor(
    container: Container,
    stored: WritingPreferences,
    private readonly config: FormConfig,
  ) {
    super(container, { ...withAllFields(stored, config), saving: false })
    this.#stored = this.state
    this.keepDraft('ai/writing-preferences', ({ texts }) => ({
      texts: changedTexts(this.#stored, { texts }),
    }))
  }

  choose(change: Partial<Pick<WritingPreferences, 'defaultLanguage' | 'defaultTone' | 'defaultLength'>>) {
    this.update(change)
  }

  setText(key: PreferenceKey, language: string, text: string) {
    const { texts } = this.state
    this.update({ texts: { ...texts, [key]: { ...texts[key], [language]: text } } })
  }

  save(): Promise<void> {
    const repository = this.container.read(writingPreferencesRepositoryProvider(this.config.preferencesPath))
    const typed = this.state
    const store = async () => {
      // All is sent, and another phone may have stored something since.
      const now = withAllFields(await repository.fetchWritingPreferences(), this.config)
      const preferences = changesOver(now, this.#stored, typed)
      await repository.updateWritingPreferences(preferences)
      return preferences
    }
    return this.send('saving', store, {
      endsDraft: true,
      onDone: (stored) => {
        this.#stored = stored
        this.update(changesOver(stored, typed, this.state))
        showToast(copyText('ذخیره شد.'), 'success')
      },
    })
  }
}

/** What was changed since `before`, over what is stored now. */
function changesOver(now: WritingPreferences, before: WritingPreferences, typed: WritingPreferences) {
  const changed = changedTexts(before, typed)
  const choice = (key: 'defaultLanguage' | 'defaultTone' | 'defaultLength') =>
    typed[key] === before[key] ? now[key] : typed[key]
  return {
    defaultLanguage: choice('defaultLanguage'),
    defaultTone: choice('defaultTone'),
    defaultLength: choice('defaultLength'),
    texts: eachText((key) => ({ ...now.texts[key], ...changed[key] })),
  }
}

/** Each language by itself. */
const changedTexts = (before: Pick<WritingPreferences, 'texts'>, typed: Pick<WritingPreferences, 'texts'>) =>
  eachText((key) => changesOf(before.texts[key], typed.texts[key]) as Texts)

/** Each field has a text, if only an empty one: the server is told of those that hold nothing, too. */
function withAllFields(stored: WritingPreferences, config: FormConfig): WritingPreferences {
  const empty = Object.fromEntries(textLanguages(config).map(({ key }) => [key, '']))
  const hasField = (key: PreferenceKey) => key !== 'business_signature' || config.features.has('business_profile')
  return { ...stored, texts: eachText((key) => ({ ...(hasField(key) && empty), ...stored.texts[key] })) }
}

const eachText = (textsOf: (key: PreferenceKey) => Texts) => ({
  signature: textsOf('signature'),
  business_signature: textsOf('business_signature'),
  preferred_greeting: textsOf('preferred_greeting'),
  preferred_closing: textsOf('preferred_closing'),
})
