import { SpellCheck2, TextSearch } from 'lucide-react'
import { copyText } from '#core/theme/copy-text.ts'
import type { ResultStep } from '#features/ai/hub/result/ResultBar.tsx'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AiIcon, HistoryIcon, LanguagesIcon, MoreIcon } from '#ui/icons.tsx'
import type { Communication } from '../communication.ts'
import { actionLabel, type CommunicationConfig, translationTarget } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { rewriteStyleIcon } from './rewrite-style-icon.ts'

/** Has all of a text written in another way, checked or brought back. */
export function wholeTextSteps(
  state: CommunicationWriterScreenState,
  config: CommunicationConfig,
  open: Communication,
  isLocked: boolean,
): readonly (ResultStep | false)[] {
  const { language, versions } = open
  const otherLanguage = hasAction(config, 'translate') ? translationTarget(config, language) : undefined
  const unlessLocked = (onPress: () => unknown) => (isLocked ? undefined : () => void onPress())
  return [
    hasAction(config, 'rewrite') &&
      config.rewrites.length > 0 && {
        icon: AiIcon,
        label: copyText('بازنویسی'),
        'data-testid': 'communication-rewrite',
        menu: config.rewrites.map(({ key, label }) => ({
          icon: rewriteStyleIcon(key),
          label,
          onPress: unlessLocked(() => state.rewriteWithStyle(key)),
          'data-testid': `rewrite-${key}`,
        })),
      },
    {
      icon: MoreIcon,
      label: copyText('بیشتر'),
      'data-testid': 'communication-more',
      menu: [
        hasAction(config, 'check') && {
          icon: TextSearch,
          label: actionLabel(config, 'check', 'بررسی متن'),
          onPress: unlessLocked(() => state.checkText()),
          'data-testid': 'communication-check-text',
        },
        config.features.has('spell_check') &&
          language === 'fa' && {
            icon: SpellCheck2,
            label: copyText('اصلاح نگارشی'),
            onPress: unlessLocked(() => state.fixSpelling()),
            'data-testid': 'communication-spelling',
          },
        otherLanguage !== undefined && {
          icon: LanguagesIcon,
          label: copyText('نسخهٔ {x}', { x: otherLanguage.label }),
          onPress: unlessLocked(() => state.translate(otherLanguage.key)),
          'data-testid': 'communication-translate',
        },
        versions.length > 0 && {
          icon: HistoryIcon,
          label: copyText('نسخه‌ها ({n})', { n: versions.length }),
          onPress: unlessLocked(() => showVersions(state, { ...open, versions: describedVersions(open, config) })),
          'data-testid': 'communication-versions',
        },
      ],
    },
  ]
}

/** They tell their language where there are several. */
const describedVersions = ({ versions }: Communication, { languages }: CommunicationConfig) =>
  versions.map(({ language, ...version }) => ({
    ...version,
    summary: [
      version.summary !== version.label && version.summary,
      languages.length > 1 && language && optionLabel(languages, language),
    ]
      .filter(Boolean)
      .join(' · '),
  }))
