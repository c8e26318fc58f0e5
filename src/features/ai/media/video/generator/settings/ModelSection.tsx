/*
 * Lets the user pick a model and switch sound on or off, each only where there is something to
 * decide. Choices go to the generator's state, and a running action disables both controls. The
 * project is watched too, because the clips in it decide which models the picker marks with an
 * obstacle.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { autoModel, offeredVideoModels } from '../../offered-video-models.ts'
import { VideoModelPicker } from '../../parts/VideoModelPicker.tsx'
import { referenceVideoObstacle } from '../references/reference-rules.ts'
import type { GeneratorPartProps } from '../video-generator-state.ts'

/** Who makes the video, and whether it gets sound. */
export function ModelSection({ tool, state }: GeneratorPartProps) {
  const copyText = useCopyText()
  const { modelKey, settings } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { value: price } = useNotifierState(state.job.price)
  const project = useNotifierState(state.job.project)
  // The automatic entry doesn't count as a choice: one real model beside it shows no picker, two
  // do.
  const hasChoice = tool.models.filter(({ key }) => key !== autoModel).length >= 2
  // The sound switch depends on the selected model alone, so it can show without the picker.
  return (
    <>
      {hasChoice && (
        <Column gap={10}>
          <Text as="h2" type="heading-5" weight={800} onPage>
            {copyText('مدل')}
          </Text>
          <VideoModelPicker
            models={offeredVideoModels(tool)}
            selected={modelKey}
            onSelect={(key) => state.selectModel(key)}
            disabled={action !== undefined}
            defaultModel={tool.hasModelChoice ? tool.defaultModel : null}
            quote={price?.quote}
            obstacleOf={(model) => referenceVideoObstacle(model, project)}
          />
        </Column>
      )}
      {state.model.hasAudio && (
        <SwitchLine
          title={copyText('صدای هم‌زمان با تصویر')}
          checked={settings.hasAudio}
          disabled={action !== undefined}
          onChange={(hasAudio) => state.set({ hasAudio })}
          data-testid="video-audio"
        />
      )}
    </>
  )
}
