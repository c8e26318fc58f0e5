/*
 * Sorts the refinements on offer into two menus: one for those that have the translation written
 * anew, one for the questions about it, together with the glossary and the export. A press on a
 * refinement passes its key to `state.refine`. The result holds `false` in the place of a menu
 * with nothing to offer, so whoever shows it has to skip those.
 */
import { BriefcaseBusiness, FilePlus2, Smile, Undo2, WandSparkles } from 'lucide-react'
import { copyText } from '#core/theme/copy-text.ts'
import type { ResultStep } from '#features/ai/hub/result/ResultBar.tsx'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AiIcon, DocumentIcon, HelpIcon, type IconDrawing, MoreIcon, RetryIcon } from '#ui/icons.tsx'
import type { TranslatorState } from '../translator-state.ts'
import { exportTranslation } from './export-translation.tsx'

const icons = new Map<string, IconDrawing>([
  ['again', RetryIcon],
  ['natural', AiIcon],
  ['formal', BriefcaseBusiness],
  ['casual', Smile],
  ['reverse', Undo2],
  ['explain', HelpIcon],
])

/** These leave the translation as it is. */
const questions = ['reverse', 'explain']

interface Offer {
  refinements: readonly ToolOption[]
  isLocked: boolean
  isCustomer: boolean
  /** Without it there is no glossary. */
  addToGlossary?: () => void
}

/** Has a translation written in another way, asks about it, or takes it along. */
export function translationSteps(
  state: TranslatorState,
  { refinements, isLocked, isCustomer, addToGlossary }: Offer,
): readonly (ResultStep | false)[] {
  // A lock takes away the handler and not the entry: the step stays in its menu with `onPress`
  // undefined.
  const unlessLocked = (onPress: () => unknown) => (isLocked ? undefined : () => void onPress())
  // A key that `questions` doesn't list counts as a rewrite. From "again", "formal" and "reverse",
  // `refining(false)` takes the first two and `refining(true)` the last.
  const refining = (isQuestion: boolean) =>
    refinements
      .filter(({ key }) => questions.includes(key) === isQuestion)
      .map(({ key, label }) => ({
        icon: icons.get(key) ?? WandSparkles,
        label,
        onPress: unlessLocked(() => state.refine(key)),
        'data-testid': `refine-${key}`,
      }))
  const [changes, asking] = [refining(false), refining(true)]
  // `addToGlossary` alone doesn't bring up the second menu; that takes a question or a customer.
  // Its entry also works under a lock.
  return [
    changes.length > 0 && {
      icon: AiIcon,
      label: copyText('بازنویسی'),
      menu: changes,
      'data-testid': 'translation-refine',
    },
    (asking.length > 0 || isCustomer) && {
      icon: MoreIcon,
      label: copyText('بیشتر'),
      'data-testid': 'translation-more',
      menu: [
        ...asking,
        addToGlossary !== undefined && {
          icon: FilePlus2,
          label: copyText('افزودن به واژه‌نامه'),
          onPress: addToGlossary,
          'data-testid': 'translation-add-term',
        },
        isCustomer && {
          icon: DocumentIcon,
          label: 'Word / TXT',
          onPress: unlessLocked(() => exportTranslation(state)),
          'data-testid': 'translation-export',
        },
      ],
    },
  ]
}
