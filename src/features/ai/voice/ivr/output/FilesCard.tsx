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
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import type { IvrRender, IvrRenderFile } from '../records/ivr-render.ts'
import { renderFile, saveRenderFile, shareRenderFiles } from './render-files.ts'

const playableProfiles = new Set(['mp3', 'wav_hq'])

/** What was built, to be heard and taken along. */
export function FilesCard({ state, render }: { state: IvrGeneratorState; render: IvrRender }) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  return (
    <AppCard padding={16} data-testid="ivr-files">
      <Column gap={14}>
        <Text type="heading-5">{copyText('فایلهای نسخهٔ {n}', { n: render.version })}</Text>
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
            label={copyText('اشتراکگذاری')}
            onPress={isBusy ? undefined : () => void shareRenderFiles(state, { render })}
            data-testid="ivr-share"
          />
        </EqualColumns>
        {render.files.map((file) => (
          <div key={file.key} data-testid={`ivr-file-${file.key}`}>
            <Divider space={[0, 10]} />
            <Row gap={8}>
              <Column grow gap={2}>
                <Text dir="ltr" align="end" lines={1}>
                  {file.name}
                </Text>
                <Text type="body-3" color="text-muted" lineHeight={1.6}>
                  <Facts
                    of={[
                      file.title,
                      file.profileLabel,
                      file.repeats !== null && copyText('{n} بار تکرار', { n: file.repeats }),
                    ]}
                  />
                </Text>
              </Column>
              <IconButton
                icon={DownloadIcon}
                size={20}
                label={copyText('دانلود')}
                onPress={isBusy ? undefined : () => void saveRenderFile(state, { render, file })}
              />
            </Row>
            {playableProfiles.has(file.profile) && (
              <div style={{ paddingBlockStart: 10 }}>
                <FilePlayer render={render} file={file} />
              </div>
            )}
          </div>
        ))}
      </Column>
    </AppCard>
  )
}

function FilePlayer({ render, file }: { render: IvrRender; file: IvrRenderFile }) {
  const container = useContainer()
  const load = (again: boolean) => renderFile(container, { render, file }, { again })
  return <AudioFilePlayer player={useAudioPlayer(load, { lengthHint: file.durationMs })} />
}
