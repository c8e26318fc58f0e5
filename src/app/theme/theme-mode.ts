import { jsonCacheProvider } from '#core/api/providers.ts'
import { Notifier, notifierProvider } from '#core/state/notifier.ts'
import { provider } from '#core/state/providers.ts'
import type { Preferences } from '#platform/preferences.ts'

export type ThemeMode = 'light' | 'dark' | 'system'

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
  (ref) => new ThemeModeNotifier(ref.watch(jsonCacheProvider).preferences),
)

const phoneIsDarkProvider = provider<boolean>('phoneIsDark', (ref, own) => {
  const query = matchMedia('(prefers-color-scheme: dark)')
  const look = () => own.set(query.matches)
  query.addEventListener('change', look)
  ref.onDispose(() => query.removeEventListener('change', look))
  return query.matches
})

/** The theme to show now. */
export const brightnessProvider = provider<'dark' | 'light'>('brightness', (ref) => {
  const mode = ref.watch(themeModeProvider)
  if (mode !== 'system') return mode
  return ref.watch(phoneIsDarkProvider) ? 'dark' : 'light'
})
