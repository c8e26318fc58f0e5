/*
 * Builds the steps for the result bar: a rewrite menu, a menu of other channels and one for
 * everything else. The config decides what is on offer, the open ad narrows it by channel,
 * language and versions, and the lock takes away the press handlers. A step with nothing to offer
 * stays in the returned array as false, so the consumer has to skip it.
 */
import { Target, TextCursorInput } from 'lucide-react'
import { copyText } from '#core/theme/copy-text.ts'
import type { ResultStep } from '#features/ai/hub/result/ResultBar.tsx'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AiIcon, alongText, HistoryIcon, LanguagesIcon, MegaphoneIcon, MoreIcon } from '#ui/icons.tsx'
import { type AdContent, adLanguage } from '../ad-content.ts'
import { type AdCopyConfig, partsFor } from '../ad-copy-config.ts'
import type { AdCopyScreenState } from '../ad-copy-screen-state.ts'

/**
 * A channel is offered only if it is both here and in the config; the menu follows the order of
 * the config.
 */
const adaptable = ['telegram', 'website_banner', 'sms', 'landing_page', 'push_notification']

/** Has the ad written in another way, or for another place. */
export function adSteps(
  state: AdCopyScreenState,
  config: AdCopyConfig,
  open: AdContent,
  isLocked: boolean,
): readonly (ResultStep | false)[] {
  const { versions, channel } = open
  // A locked entry stays visible and merely loses its handler, so the menus don't change shape
  // while an action runs.
  const unlessLocked = (onPress: () => unknown) => (isLocked ? undefined : () => void onPress())
  // The ad's own channel is left out: with telegram and sms in the config, an open sms ad can only
  // go to telegram.
  const channels = hasAction(config, 'adapt')
    ? config.channels.filter(({ key }) => adaptable.includes(key) && key !== channel)
    : []
  const rewrites = hasAction(config, 'rewrite') ? config.rewrites : []
  const isEnglish = adLanguage(open) === 'en'
  // An entry whose condition fails is false and gets filtered out at the end, so that more.length
  // counts real entries and an empty menu isn't shown. A new CTA also needs a channel that has a
  // cta part, translation needs both the action and the feature, and the version list needs at
  // least two versions.
  const more = [
    hasAction(config, 'hooks') && {
      icon: alongText(TextCursorInput),
      label: copyText('هوک تازه'),
      onPress: unlessLocked(() => state.writeHooks()),
      'data-testid': 'ad-write-hooks',
    },
    hasAction(config, 'cta') &&
      partsFor(config, channel).includes('cta') && {
        icon: Target,
        label: copyText('CTA تازه'),
        onPress: unlessLocked(() => state.writeCta()),
        'data-testid': 'ad-write-cta',
      },
    hasAction(config, 'translate') &&
      config.features.has('translation') && {
        icon: LanguagesIcon,
        label: isEnglish ? copyText('نسخهٔ فارسی') : 'English version',
        onPress: unlessLocked(() => state.translate(isEnglish ? 'fa' : 'en')),
        'data-testid': 'ad-translate',
      },
    versions.length > 1 && {
      icon: HistoryIcon,
      label: copyText('نسخه‌ها ({n})', { n: versions.length }),
      onPress: unlessLocked(() => showVersions(state, open)),
      'data-testid': 'ad-versions',
    },
  ].filter((step) => step !== false)

  return [
    rewrites.length > 0 && {
      icon: AiIcon,
      label: copyText('بازنویسی'),
      'data-testid': 'ad-rewrites',
      menu: rewrites.map(({ key, label }) => ({
        label,
        onPress: unlessLocked(() => state.rewrite(key)),
        'data-testid': `rewrite-${key}`,
      })),
    },
    channels.length > 0 && {
      icon: MegaphoneIcon,
      label: copyText('کانال دیگر'),
      'data-testid': 'ad-adapt',
      menu: channels.map(({ key, label }) => ({
        label,
        onPress: unlessLocked(() => state.adapt(key)),
        'data-testid': `adapt-${key}`,
      })),
    },
    more.length > 0 && { icon: MoreIcon, label: copyText('بیشتر'), 'data-testid': 'ad-more', menu: more },
  ]
}
