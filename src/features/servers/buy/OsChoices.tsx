/*
 * Draws a plan's operating systems as one radio group split under family headings. It keeps no
 * selection itself: the chosen code, the error text and the count of refusals come from the plan
 * page's state, and a press goes back up through onSelect. A rise in the refusal count brings the
 * section into view.
 */
import { useEffect, useId, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Radio } from '#ui/fields/Radio.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { Text } from '#ui/text/Text.tsx'
import { osChoiceGroups, type VpsPlan } from '../vps-plan.ts'
import styles from './buy.module.css'
import type { VpsPlanPageState } from './vps-plan-page-state.ts'

interface OsChoicesProps {
  plan: VpsPlan
  values: VpsPlanPageState['state']
  onSelect: (code: string) => void
}

/** Which operating system the server is built with. */
export function OsChoices({ plan, values: { os, osError, refusals }, onSelect }: OsChoicesProps) {
  const copyText = useCopyText()
  // Shared by the radios of all families, so that they form one group; being unique per instance,
  // it keeps a second list from joining in.
  const group = useId()
  const section = useRef<HTMLElement>(null)
  // Follows the count and not osError, because a second refusal may carry the same text. Going
  // from 1 to 2 reveals the section again, while a first render with 0 leaves the page where it
  // is.
  useEffect(() => {
    if (refusals > 0) reveal(section.current, 'start')
  }, [refusals])
  return (
    <section ref={section} className={styles.systems}>
      <SectionTitle title={copyText('سیستم‌عامل')} />
      <Column gap={12} role="radiogroup" aria-label={copyText('سیستم‌عامل')}>
        <Text color="text-secondary">{copyText('سرور با سیستم‌عاملی که اینجا انتخاب می‌کنید ساخته می‌شود.')}</Text>
        {osChoiceGroups(plan).map(({ family, label, choices }) => (
          <Column key={family} gap={8}>
            <Text type="label-2" color="text-secondary">
              {label}
            </Text>
            {choices.map((choice) => (
              <label key={choice.code} className={styles.system} data-testid={`os-${choice.code}`}>
                <Radio name={group} checked={choice.code === os} onChange={() => onSelect(choice.code)} />
                <Text dir="ltr" align="end" style={{ flex: 1 }}>
                  {choice.label}
                </Text>
              </label>
            ))}
          </Column>
        ))}
        {osError && (
          <Text role="alert" color="danger" weight={600}>
            {osError}
          </Text>
        )}
      </Column>
    </section>
  )
}
