/*
 * Shows a sheet with the topics of a deck and how many cards each has, and gives the key of the
 * one pressed. The caller waits for it before making a quiz and takes `undefined` to mean that
 * nothing was chosen.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import type { FlashcardTopic } from '../../records/flashcard-deck.ts'

/** Lets the user choose what a quiz is to be about. */
export const chooseTopic = (container: Container, topics: readonly FlashcardTopic[]) =>
  showUserSheet<string>(container, {
    title: copyText('آزمون از یک مبحث'),
    // Closes with the key and not the label, because the key is what the quiz request sends as its
    // topic.
    build: (close) => (
      <WideRows>
        {topics.map(({ topic, label, total }) => (
          <ActionRow
            key={topic}
            title={wrapLtrRuns(label)}
            subtitle={copyText('{n} کارت', { n: total })}
            onPress={() => close(topic)}
            data-testid={`quiz-topic-${topic}`}
          />
        ))}
      </WideRows>
    ),
  })
