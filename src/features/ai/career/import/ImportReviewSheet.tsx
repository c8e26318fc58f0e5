/*
 * Lists what an import holds, section by section, with a checkbox for each entry, and offers to
 * merge the ticked ones or discard the import. The ticks live in local state that starts from
 * `draft`; each change is also reported through `onChange`, so they can outlast the sheet. The
 * sheet makes no server call itself: both buttons hand the current ticks to the parent. It watches
 * `actions` to show which call is running and to lock its controls meanwhile.
 */
import { useState } from 'react'
import { readMapField, readStringField } from '#core/api/json.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { CheckIcon, Icon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CareerFact, CareerImport } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'
import { factPeriodText, factSubtitle, factTitle, sectionLabel, uncertainFieldsText } from '../fact-texts.ts'
import { factKey, type Ticked } from './import-review.ts'

interface ImportReviewSheetProps {
  found: CareerImport
  config: CareerToolConfig
  actions: ToolActions
  /**
   * The ticks to start from, as keys made by `factKey`. It is read on the first render only.
   */
  draft: Ticked
  onChange: (ticked: Ticked) => void
  onMerge: (ticked: Ticked) => void
  /**
   * Gets the ticks as well, though nothing is added.
   */
  onDiscard: (ticked: Ticked) => void
}

/** What was read from a text or a file: the user ticks what of it is right. */
export function ImportReviewSheet({
  found,
  config,
  actions,
  draft,
  onChange,
  onMerge,
  onDiscard,
}: ImportReviewSheetProps) {
  const copyText = useCopyText()
  // Undefined while nothing runs. Any running action disables the checkboxes and takes the
  // handlers off both buttons, so the ticks can't change under a merge and no second decision can
  // start. The spinner appears only on the button whose action it is.
  const { action } = useNotifierState(actions)
  const [ticked, setTicked] = useState(draft)
  // Basics have no checkbox: they are shown for information and are not counted in `left`.
  const basics = basicsText(found)
  // Five entries over all sections with three ticked leave 2. This holds as long as each tick
  // names an entry of `found`, so ticks from another import must not be passed in.
  const left = [...found.sections.values()].flat().length - ticked.size
  // Works on a copy, because `Ticked` is read-only and React would skip the render if it got the
  // same set again. `delete` returns false when the key was not there, and only then is it added.
  // From `{skills/0}`, toggling `skills/1` gives both keys, and toggling it again gives
  // `{skills/0}` back.
  const toggle = (key: string) => {
    const next = new Set(ticked)
    if (!next.delete(key)) next.add(key)
    setTicked(next)
    onChange(next)
  }

  // An entry is known by its section and its position there, in the tick keys as in the React
  // keys. The lists must therefore keep the order of `found`: sorting or filtering them before the
  // `map` would move ticks onto other entries.
  return (
    <Column gap={16}>
      <Text color="text-muted">
        {copyText(
          'این‌ها از متن یا فایل شما خوانده شد. فقط موارد تیک‌خورده به پروفایل اضافه می‌شوند؛ موارد علامت‌دار را با دقت بررسی کنید.',
        )}
      </Text>
      {basics && (
        <Column gap={6}>
          <Text type="heading-6">{copyText('اطلاعات پایه')}</Text>
          <Text>{wrapLtrRuns(basics)}</Text>
          <Text type="body-3" color="text-muted">
            {copyText('فقط جاهای خالی پروفایل را پر می‌کند.')}
          </Text>
        </Column>
      )}
      {[...found.sections].map(
        ([section, facts]) =>
          facts.length > 0 && (
            <Column key={section} gap={8}>
              <Text type="heading-6">
                {section === 'about' ? copyText('جمله‌های دیگر شما') : sectionLabel(config, section)}
              </Text>
              {section === 'about' && (
                <Text type="body-3" color="text-muted">
                  {copyText('جمله‌های تیک‌خورده در «دربارهٔ خودتان» و خلاصهٔ رزومه می‌آیند.')}
                </Text>
              )}
              <AppCard padding={{ x: 14, y: 4 }}>
                {facts.map((fact, position) => (
                  <Row
                    key={position}
                    as="label"
                    gap={12}
                    align="start"
                    padding={{ y: 10 }}
                    style={{ minBlockSize: 48, cursor: 'pointer' }}
                  >
                    <Checkbox
                      checked={ticked.has(factKey(section, position))}
                      disabled={action !== undefined}
                      onChange={() => toggle(factKey(section, position))}
                      data-testid={`review-${section}-${position}`}
                    />
                    <FactLines config={config} section={section} fact={fact} />
                  </Row>
                ))}
              </AppCard>
            </Column>
          ),
      )}
      <Column gap={8}>
        {left > 0 && (
          <Text type="body-3" color="text-secondary">
            {copyText('{n} مورد تیک ندارد و اضافه نمی‌شود.', { n: left })}
          </Text>
        )}
        <AppButton
          label={copyText('افزودن به پروفایل')}
          icon={CheckIcon}
          loading={action === 'merge'}
          onPress={action === undefined ? () => onMerge(ticked) : undefined}
          data-testid="import-merge"
        />
        <AppButton
          variant="ghost"
          label={copyText('کنار گذاشتن')}
          loading={action === 'delete'}
          onPress={action === undefined ? () => onDiscard(ticked) : undefined}
          data-testid="import-discard"
        />
      </Column>
    </Column>
  )
}

interface FactLinesProps {
  config: CareerToolConfig
  section: string
  fact: CareerFact
}

/**
 * Shows one entry as its title followed by whichever of subtitle, period, description and notes it
 * has. It sits inside the row's label, so a press on these lines toggles the checkbox too.
 */
function FactLines({ config, section, fact }: FactLinesProps) {
  const copyText = useCopyText()
  // Either text may be empty; filtering first keeps the dot from standing alone.
  const details = [factSubtitle(config, section, fact), factPeriodText(fact)].filter(Boolean).join(' · ')
  // Used in two ways below. Where the entry needs review, these fields are named in a warning, or
  // a general warning stands in if there are none. Otherwise they are listed in a muted note as
  // not written.
  const uncertain = uncertainFieldsText(fact)
  // Its line breaks are kept on screen by `pre-line`.
  const description = readStringField(fact.fields, 'description_source')
  return (
    <Column grow gap={2}>
      <Text weight={600}>{wrapLtrRuns(factTitle(section, fact))}</Text>
      {details && (
        <Text type="body-3" color="text-secondary">
          {wrapLtrRuns(details)}
        </Text>
      )}
      {description && (
        <Text type="body-3" color="text-secondary" style={{ whiteSpace: 'pre-line' }}>
          {wrapLtrRuns(description)}
        </Text>
      )}
      {fact.needsReview && (
        <Row gap={6} style={{ color: 'var(--color-warning)' }}>
          <Icon icon={WarningIcon} size={15} />
          <Text type="body-3" color="inherit">
            {uncertain ? copyText('نامطمئن: {f}', { f: uncertain }) : copyText('نامطمئن؛ بررسی کنید')}
          </Text>
        </Row>
      )}
      {!fact.needsReview && uncertain && (
        <Text type="body-3" color="text-muted">
          {copyText('نوشته نشده: {f}', { f: uncertain })}
        </Text>
      )}
    </Column>
  )
}

/**
 * Puts name, title and every contact field on one line, whatever the contact keys are. Blank ones
 * drop out: no name, the title "Designer" and a contact city "Shiraz" give "Designer · Shiraz".
 * With nothing to show the result is empty, and the sheet leaves out the whole block.
 */
function basicsText({ basics }: CareerImport): string {
  const contact = readMapField(basics, 'contact')
  const texts = [
    readStringField(basics, 'display_name'),
    readStringField(basics, 'professional_title'),
    ...Object.keys(contact).map((field) => readStringField(contact, field)),
  ]
  return texts.filter((text) => text.trim()).join(' · ')
}
