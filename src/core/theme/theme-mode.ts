import { preferencesProvider } from '#core/api/providers.ts'
import { Notifier, notifierProvider } from '#core/state/notifier.ts'
import { provider } from '#core/state/providers.ts'
import type { Preferences } from '#platform/preferences.ts'

type ThemeMode = 'light' | 'dark' | 'system'

/** index.html reads it too, for the very first frame. */
const preferenceKey = 'vl.theme_mode'

export class ThemeModeNotifier extends Notifier<ThemeMode> {
  constructor(private readonly preferences: Preferences) {
    const stored = preferences.get(preferenceKey)
    super(stored === 'light' || stored === 'system' ? stored : 'dark')
  }

  /** In force at once; settles when it is stored. */
  setMode(mode: ThemeMode): Promise<void> {
    this.state = mode
    return this.preferences.set(preferenceKey, mode)
  }
}

export const themeModeProvider = notifierProvider(
  'themeMode',
  (ref) => new ThemeModeNotifier(ref.watch(preferencesProvider)),
)

const phoneSetting = (name: string, query: string) =>
  provider<boolean>(name, (ref, own) => {
    const list = matchMedia(query)
    const look = () => own.set(list.matches)
    list.addEventListener('change', look)
    ref.onDispose(() => list.removeEventListener('change', look))
    return list.matches
  })

const phoneIsDarkProvider = phoneSetting('phoneIsDark', '(prefers-color-scheme: dark)')
export const highContrastProvider = phoneSetting('highContrast', '(prefers-contrast: more)')

/** The theme to show now. */
export const brightnessProvider = provider<'dark' | 'light'>('brightness', (ref) => {
  const mode = ref.watch(themeModeProvider)
  if (mode !== 'system') return mode
  return ref.watch(phoneIsDarkProvider) ? 'dark' : 'light'
})
