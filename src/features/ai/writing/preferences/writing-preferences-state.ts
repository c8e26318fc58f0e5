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
  #stored: WritingPreferences['texts']

  constructor(
    container: Container,
    stored: WritingPreferences,
    private readonly config: FormConfig,
  ) {
    super(container, { ...stored, texts: textsOfFields(stored, config), saving: false })
    this.#stored = this.state.texts
    this.keepDraft('ai/writing-preferences', ({ texts }) => ({ texts: changesOf(this.#stored, texts) }))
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
    const { texts } = this.state
    return this.send('saving', () => repository.updateWritingPreferences(this.state), {
      endsDraft: true,
      onDone: () => {
        this.#stored = texts
        showToast(copyText('ذخیره شد.'), 'success')
      },
    })
  }
}

/** Each field has a text, if only an empty one: the server is told of those that hold nothing, too. */
function textsOfFields({ texts }: WritingPreferences, config: FormConfig): WritingPreferences['texts'] {
  const empty = Object.fromEntries(textLanguages(config).map(({ key }) => [key, '']))
  return {
    signature: { ...empty, ...texts.signature },
    business_signature: { ...(config.features.has('business_profile') && empty), ...texts.business_signature },
    preferred_greeting: { ...empty, ...texts.preferred_greeting },
    preferred_closing: { ...empty, ...texts.preferred_closing },
  }
}
