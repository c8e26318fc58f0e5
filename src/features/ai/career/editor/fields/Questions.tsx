/*
 * Lists the questions for one job as bullets in an info card, which asks for the answers to be
 * written in the profile. Each text is its own React key, so the texts of one list have to differ.
 * The `id` goes into the test id alone.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { HelpIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'

/** What could make a line of a job say more. */
export function Questions({ id, texts }: { id: string; texts: readonly string[] }) {
  const copyText = useCopyText()
  return (
    <CalloutCard
      tone="info"
      icon={HelpIcon}
      message={copyText('برای دستاوردهای دقیق‌تر به این‌ها فکر کنید و جواب را در پروفایل بنویسید:')}
      data-testid={`questions-${id}`}
    >
      <Column as="ul" gap={8} style={{ paddingInlineStart: 16, listStyle: 'disc' }}>
        {texts.map((text) => (
          <Text key={text} as="li" lineHeight={1.7} style={{ display: 'list-item' }}>
            {wrapLtrRuns(text)}
          </Text>
        ))}
      </Column>
    </CalloutCard>
  )
}
