import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { notifierProvider } from '#core/state/notifier.ts'
import { provider } from '#core/state/providers.ts'
import { currentAppearance } from '#core/theme/appearance.ts'
import { type CopyText, copyText } from '#core/theme/copy-text.ts'
import { AppConfigNotifier } from './app-config-notifier.ts'

export const appConfigProvider = notifierProvider(
  'appConfig',
  (ref) => new AppConfigNotifier(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)

/** The server's looks and texts; before its answer, those of the last run. */
export const appearanceProvider = provider(
  'appearance',
  (ref) => ref.watch(appConfigProvider, (config) => config.value?.appearance) ?? currentAppearance(),
)

/** Another function for each version of the appearance: what `CopyTextContext` holds. */
export const copyTextProvider = provider<CopyText>('copyText', (ref) => {
  ref.watch(appearanceProvider, (appearance) => appearance.version)
  return (text, values) => copyText(text, values)
})
