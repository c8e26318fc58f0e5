/*
 * Lists the audio made earlier in a sheet, where a file can be played, saved, deleted or opened.
 * openMyVoices gives the sheet to chooseFromHistory, which links the chosen run to resumeRun on
 * the state. The sheet loads the list from the repository and holds the actions, while a row draws
 * one file and calls back. A deleted file leaves the list on screen without a new request.
 */
import { useContainer } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { formatPlaybackClock } from '#ui/format/clock.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { AudioFileIcon, DeleteIcon, DownloadIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { inOwnDirection } from '#ui/text/in-own-direction.ts'
import { SampleButton } from '../../SampleButton.tsx'
import { isPlayable, type SpeechAudio } from '../../speech-audio.ts'
import { speechAudioFile } from '../../speech-audio-file.ts'
import { deleteAudio, downloadAudio } from '../speech-files.ts'
import type { TextToSpeechConfig } from '../text-to-speech-config.ts'
import type { TextToSpeechState } from '../text-to-speech-state.ts'

/** Lets the user play, keep or delete what was made before, and opens what they choose. */
export const openMyVoices = (state: TextToSpeechState) =>
  chooseFromHistory(state, {
    title: copyText('صداهای من'),
    // What is passed to choose is the id of a run, not of a file, since resumeRun below works with
    // runs.
    build: (choose) => <SpeechHistorySheet state={state} onChoose={choose} />,
    open: (runId) => state.resumeRun(runId),
  })

interface SpeechHistorySheetProps {
  state: TextToSpeechState
  onChoose: (runId: string) => void
}

function SpeechHistorySheet({ state, onChoose }: SpeechHistorySheetProps) {
  const copyText = useCopyText()
  // Read straight from the state without subscribing, so a change of the config does not by itself
  // draw the sheet again.
  const { config } = state.state
  // One answer counts as the whole list: hasMore is always false, so no older page is announced,
  // and page is merely handed back.
  const list = usePagedList(async (page) => {
    const items = await state.repository.fetchSpeechHistory(config.historyPath)
    return { items, hasMore: false, page }
  })
  // The row goes only after deleteAudio has answered with true. On any other answer the file stays
  // listed, so the list never hides a file that was not deleted.
  const remove = async (audio: SpeechAudio) => {
    if (await deleteAudio(state, audio)) list.remove(audio)
  }
  // A file with a null runId gets no onOpen, so its row cannot be opened but keeps its buttons.
  // The ! in that callback is sound because the null check is made on the same audio just before;
  // TypeScript drops the narrowing of a property inside a callback.
  return (
    <HistoryList list={list} emptyText={copyText('هنوز فایل صوتی‌ای نساخته‌اید.')} moreLabel={copyText('قدیمی‌ترها')}>
      {(audio) => (
        <SpeechHistoryRow
          key={audio.id}
          audio={audio}
          config={config}
          onSave={() => void downloadAudio(state, audio)}
          onDelete={() => void remove(audio)}
          onOpen={audio.runId === null ? undefined : () => onChoose(audio.runId!)}
        />
      )}
    </HistoryList>
  )
}

interface SpeechHistoryRowProps {
  audio: SpeechAudio
  config: TextToSpeechConfig
  onSave: () => void
  onDelete: () => void
  /** Nothing for a file whose run is not known. */
  onOpen?: () => void
}

function SpeechHistoryRow({ audio, config, onSave, onDelete, onOpen }: SpeechHistoryRowProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { id, isPreview } = audio
  // Decides both ends of the row: a playable file gets the play and the download button, another
  // one a still icon in a box 48 wide. Deleting is offered either way, so a file that failed can
  // be removed too.
  const canPlay = isPlayable(audio)
  // The title falls through from the file's own title to the voice and then to a general label.
  // Using || after trim means that a title of spaces alone is passed over as well.
  return (
    <ActionRow
      titleLines={2}
      title={inOwnDirection(audio.title?.trim() || audio.voiceName || copyText('فایل صوتی'))}
      subtitle={
        <Column as="span" gap={4} align="start">
          <Facts of={detailsOf(audio, config)} />
          {isPreview && <TonePill label={copyText('پیش‌نمایش')} tone="warning" />}
        </Column>
      }
      chevron={false}
      leading={
        canPlay ? (
          <SampleButton
            loadAudio={(again) => speechAudioFile(container, audio, { again })}
            data-testid={`history-play-${id}`}
          />
        ) : (
          <Row justify="center" style={{ inlineSize: 48 }}>
            <Icon icon={AudioFileIcon} size={22} color="text-muted" />
          </Row>
        )
      }
      trailing={
        <Row flush="end">
          {canPlay && (
            <IconButton
              icon={DownloadIcon}
              size={20}
              color="text-muted"
              label={copyText('ذخیرهٔ فایل')}
              onPress={onSave}
              data-testid={`history-download-${id}`}
            />
          )}
          <IconButton
            icon={DeleteIcon}
            size={20}
            color="text-muted"
            label={copyText('حذف فایل')}
            onPress={onDelete}
            data-testid={`history-delete-${id}`}
          />
        </Row>
      }
      onPress={onOpen}
      data-testid={`history-${id}`}
    />
  )
}

/**
 * Parts that don't apply stay in the array as falsy values, and Facts receives them as they are.
 * The stage is given only while the file can't be played. The voice is given only next to a real
 * title, because without one the row already uses the voice as its title. A duration of null or 0
 * gives no clock.
 */
function detailsOf(audio: SpeechAudio, { styles, formats }: TextToSpeechConfig) {
  const { stageLabel, title, voiceName, durationMs, style, format, createdAt } = audio
  return [
    !isPlayable(audio) && stageLabel,
    title?.trim() && voiceName,
    durationMs && formatPlaybackClock(durationMs),
    optionLabel(styles, style),
    optionLabel(formats, format),
    createdAt && relativeTimeText(createdAt),
  ]
}
