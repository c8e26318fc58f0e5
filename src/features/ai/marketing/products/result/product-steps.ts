/*
 * Builds the steps of the result bar for a whole description: a menu of rewrites, and a menu with
 * earlier versions and deletion. Which rewrites are offered depends on the config's actions, and
 * translation needs its feature too. Entries that do not apply are false instead of being left
 * out. Handlers are made from the lock given at the call, so the steps have to be built again
 * whenever it changes.
 */
import { FoldHorizontal } from 'lucide-react'
import { copyText } from '#core/theme/copy-text.ts'
import type { ResultStep } from '#features/ai/hub/result/ResultBar.tsx'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AiIcon, alongText, DeleteIcon, HistoryIcon, LanguagesIcon, MoreIcon } from '#ui/icons.tsx'
import type { ProductContent } from '../product-content.ts'
import type { ProductDescriptionConfig } from '../product-description-config.ts'
import type { ProductDescriptionScreenState } from '../product-description-screen-state.ts'

/** Has the whole description written in another way, brought back or deleted. */
export function productSteps(
  state: ProductDescriptionScreenState,
  config: ProductDescriptionConfig,
  open: ProductContent,
  isLocked: boolean,
): readonly (ResultStep | false)[] {
  const { versions } = open
  // A locked step keeps its place in the menu but has no handler. Otherwise the returned promise
  // is discarded, so the caller does not wait for it.
  const unlessLocked = (onPress: () => unknown) => (isLocked ? undefined : () => void onPress())
  // Translation goes to the other language of the pair, and the label names that target: English
  // leads to Persian, and any other language leads to English.
  const isEnglish = open.language === 'en'
  // The false entries are filtered out here because the length decides below whether the menu
  // appears; three of them would otherwise count as 3.
  const rewrites = [
    hasAction(config, 'improve') && {
      icon: AiIcon,
      label: optionLabel(config.actions, 'improve'),
      onPress: unlessLocked(() => state.improve()),
      'data-testid': 'product-improve',
    },
    hasAction(config, 'shorten') && {
      icon: alongText(FoldHorizontal),
      label: optionLabel(config.actions, 'shorten'),
      onPress: unlessLocked(() => state.shorten()),
      'data-testid': 'product-shorten',
    },
    hasAction(config, 'translate') &&
      config.features.has('translation') && {
        icon: LanguagesIcon,
        label: isEnglish ? copyText('فارسی') : 'English',
        onPress: unlessLocked(() => state.translate(isEnglish ? 'fa' : 'en')),
        'data-testid': 'product-translate',
      },
  ].filter((step) => step !== false)

  // The second menu is never empty, since deletion is offered whatever the config says. Versions
  // need at least two, as a single one leaves nothing to go back to.
  return [
    rewrites.length > 0 && {
      icon: AiIcon,
      label: copyText('بازنویسی'),
      'data-testid': 'product-rewrite',
      menu: rewrites,
    },
    {
      icon: MoreIcon,
      label: copyText('بیشتر'),
      'data-testid': 'product-more',
      menu: [
        versions.length > 1 && {
          icon: HistoryIcon,
          label: copyText('نسخه‌ها ({n})', { n: versions.length }),
          onPress: unlessLocked(() => showVersions(state, open)),
          'data-testid': 'product-versions',
        },
        {
          icon: DeleteIcon,
          label: copyText('حذف'),
          danger: true,
          onPress: unlessLocked(() => state.deleteOpen()),
          'data-testid': 'product-delete',
        },
      ],
    },
  ]
}
