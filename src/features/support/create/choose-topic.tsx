/*
 * Lets the user pick a ticket topic in a bottom sheet with a search box. The sheet keeps its own
 * selection and filter, and a tap on a card only changes that selection. The confirm button alone
 * hands the id out, by closing the sheet with it as the result.
 */
import { useState } from 'react'
import { holdsWords } from '#core/search-text.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { CheckIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { topicVisualFor } from '../support-icons.ts'
import type { SupportCategory } from '../support-overview.ts'
import styles from './create.module.css'

/** Gives the id of the chosen topic; nothing when the user leaves it. */
export const chooseTopic = (topics: readonly SupportCategory[], chosen: number | undefined) =>
  showAppBottomSheet<number>({
    title: copyText('انتخاب موضوع'),
    // `close` serves directly as `onConfirm`, so the id passed to it becomes the result of
    // `chooseTopic`.
    build: (close) => <TopicPickerSheet topics={topics} chosen={chosen} onConfirm={close} />,
  })

interface TopicPickerSheetProps {
  topics: readonly SupportCategory[]
  chosen: number | undefined
  onConfirm: (id: number) => void
}

const columns = columnsFrom([[560, 3]], 2)

function TopicPickerSheet({ topics, chosen, onConfirm }: TopicPickerSheetProps) {
  const copyText = useCopyText()
  // Starts from the topic chosen earlier. A new tap stays in the sheet until it is confirmed, so
  // leaving does not change the caller's topic.
  const [selected, setSelected] = useState(chosen)
  const [filter, setFilter] = useState('')
  // The filter narrows the cards but not the selection: a selected topic that the search hides is
  // still the one that gets confirmed. The button has no action while `selected` is undefined. The
  // test is for undefined and not for a falsy value, so an id of 0 would count as a choice.
  const found = topics.filter(({ name }) => holdsWords([name], filter))
  return (
    <Column gap={12}>
      <SearchBox data-testid="topic-search" hint={copyText('جست‌وجو در موضوعات…')} onSearch={setFilter} />
      <EqualColumns columns={columns} gap={8}>
        {found.map(({ id, name }) => (
          <GlowCard
            key={id}
            data-testid={`topic-${id}`}
            radius={18}
            padding={12}
            glow={id === selected ? 1 : 0}
            selected={id === selected}
            label={name}
            onPress={() => setSelected(id)}
          >
            <div className={styles.topic}>
              <Icon icon={topicVisualFor(name).icon} size={26} color="readable-accent" />
              <Text type="label-1" align="center" lines={2}>
                {name}
              </Text>
            </div>
          </GlowCard>
        ))}
      </EqualColumns>
      <PrimaryButton
        data-testid="topic-confirm"
        label={copyText('تأیید و ادامه')}
        icon={CheckIcon}
        onPress={selected === undefined ? undefined : () => onConfirm(selected)}
      />
    </Column>
  )
}
