/*
 * Shows one render as a card: buttons to download or share the whole of it, then a block for each
 * message with a player and a row per file. The first playable file of a message gets the full
 * player, further playable ones a small sample button. Saving and sharing go through the state,
 * and stop while any of its actions is under way. Listening needs only the container, so it stays
 * possible meanwhile.
 */
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AudioFilePlayer } from '#ui/audio/AudioFilePlayer.tsx'
import { useAudioPlayer } from '#ui/audio/use-audio-player.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { DownloadIcon, ShareIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SampleButton } from '../../SampleButton.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import { filesByMessage, type IvrRender, type IvrRenderFile } from '../records/ivr-render.ts'
import { renderFile, saveRenderFile, shareRenderFiles } from './render-files.ts'

/**
 * Files of other profiles get neither player nor sample button, only their row with the download.
 */
const isPlayable = ({ profile }: IvrRenderFile) => profile === 'mp3' || profile === 'wav_hq'

interface FilesCardProps {
  state: IvrGeneratorState
  render: IvrRender
}

/** What was built, to be heard and taken along. */
export function FilesCard({ state, render }: FilesCardProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  // Any action counts, not just a download: without a handler neither button can start a second
  // one on top of it.
  const isBusy = action !== undefined
  return (
    <AppCard padding={16} data-testid="ivr-files">
      <Column gap={16}>
        <Text type="heading-5">{copyText('فایل‌های نسخهٔ {n}', { n: render.version })}</Text>
        <EqualColumns columns={() => 2} gap={8}>
          <AppButton
            icon={DownloadIcon}
            label={copyText('دریافت ZIP')}
            onPress={isBusy ? undefined : () => void saveRenderFile(state, { render })}
            data-testid="ivr-zip"
          />
          <AppButton
            variant="secondary"
            icon={ShareIcon}
            label={copyText('اشتراک‌گذاری')}
            onPress={isBusy ? undefined : () => void shareRenderFiles(state, { render })}
            data-testid="ivr-share"
          />
        </EqualColumns>
        {filesByMessage(render).map((files) => (
          <MessageFiles key={files[0]!.key} state={state} render={render} files={files} />
        ))}
      </Column>
    </AppCard>
  )
}

/** One message, to be heard once, and the kinds of files that it comes in. */
function MessageFiles({ state, render, files }: FilesCardProps & { files: readonly IvrRenderFile[] }) {
  const copyText = useCopyText()
  // A group must hold at least one file, since the first is read unchecked, here and for the
  // block's key. Its title and repeats speak for the whole group.
  const { title, repeats } = files[0]!
  // The first playable file in list order, whatever its quality. With mp3 before wav_hq, mp3 goes
  // into the player and wav_hq gets a sample button in its row. With no playable file there is no
  // player, and hasSample is true for all rows, yet isPlayable still keeps the sample button away.
  const heard = files.find(isPlayable)
  return (
    <Column gap={12}>
      <Divider />
      <Column gap={2}>
        <Text as="h3" type="heading-6">
          {title}
        </Text>
        {repeats !== null && (
          <Text type="body-3" color="text-muted">
            {copyText('{n} بار تکرار', { n: repeats })}
          </Text>
        )}
      </Column>
      {heard && <FilePlayer render={render} file={heard} />}
      <Column>
        {files.map((file) => (
          <FileRow key={file.key} state={state} render={render} file={file} hasSample={file !== heard} />
        ))}
      </Column>
    </Column>
  )
}

interface FileRowProps extends FilesCardProps {
  file: IvrRenderFile
  /** The message has its player already, but this one sounds finer. */
  hasSample: boolean
}

/**
 * Sampling and downloading take different routes: renderFile needs just the container, while
 * saveRenderFile gets the state. Only the download is held back during an action.
 */
function FileRow({ state, render, file, hasSample }: FileRowProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { action } = useNotifierState(state.actions)
  return (
    <Row flush="end" gap={4} data-testid={`ivr-file-${file.key}`}>
      <Column grow style={{ paddingBlock: 6 }}>
        <Text>{file.profileLabel}</Text>
        <Text type="body-3" color="text-muted" dir="ltr" align="end" lines={1}>
          {file.name}
        </Text>
      </Column>
      {hasSample && isPlayable(file) && (
        <SampleButton loadAudio={(again) => renderFile(container, { render, file }, { again })} />
      )}
      <IconButton
        icon={DownloadIcon}
        size={20}
        color="readable-accent"
        label={copyText('دانلود')}
        onPress={action === undefined ? () => void saveRenderFile(state, { render, file }) : undefined}
      />
    </Row>
  )
}

/**
 * A component of its own because useAudioPlayer is a hook: MessageFiles draws a player only where
 * something is playable, and a hook must not be called conditionally.
 */
function FilePlayer({ render, file }: { render: IvrRender; file: IvrRenderFile }) {
  const container = useContainer()
  // The player decides when to load and passes again along; durationMs gives it a length to go by.
  const load = (again: boolean) => renderFile(container, { render, file }, { again })
  return <AudioFilePlayer player={useAudioPlayer(load, { lengthHint: file.durationMs })} />
}
