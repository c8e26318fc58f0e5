import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import {
  type PreferenceKey,
  type WritingPreferences,
  writingPreferencesRepositoryProvider,
} from './writing-preferences.ts'

interface WritingPreferencesValues extends WritingPreferences {
  readonly saving: boolean
}

/** The form, which begins with all that is stored, so that saving takes nothing away that it doesn't show. */
export class WritingPreferencesState extends SendingNotifier<WritingPreferencesValues> {
  constructor(
    container: Container,
    stored: WritingPreferences,
    private readonly path: string,
  ) {
    super(container, { ...stored, saving: false })
  }

  choose(change: Partial<Pick<WritingPreferences, 'defaultLanguage' | 'defaultTone' | 'defaultLength'>>) {
    this.update(change)
  }

  setText(key: PreferenceKey, language: string, text: string) {
    const { texts } = this.state
    this.update({ texts: { ...texts, [key]: { ...texts[key], [language]: text } } })
  }

  save(): Promise<void> {
    const repository = this.container.read(writingPreferencesRepositoryProvider(this.path))
    return this.send('saving', () => repository.updateWritingPreferences(this.state), {
      onDone: () => showToast(copyText('ذخیره شد.'), 'success'),
    })
  }
}
