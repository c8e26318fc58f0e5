import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { offeredVideoModels } from '../offered-video-models.ts'
import { VideoModelPicker } from '../parts/VideoModelPicker.tsx'
import type { SwapProjectProps } from './swap-props.ts'
import { isFaceSwap } from './swap-tool.ts'
import { chosenQuality } from './video-swap-state.ts'

/** How the video is to be made. What leaves no choice is not asked. */
export function SwapOptions({ tool, state, project }: SwapProjectProps) {
  const copyText = useCopyText()
  const { modelKey, quality, keepsAudio, enhances, style } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { value: price } = useNotifierState(state.job.price)
  const disabled = action !== undefined
  const models = offeredVideoModels(tool)
  return (
    <Column gap={20}>
      {tool.hasModelChoice && models.length > 1 && (
        <Column gap={10} data-testid="swap-models">
          <Title>{copyText('مدل')}</Title>
          <VideoModelPicker
            models={models}
            selected={modelKey}
            onSelect={(modelKey) => state.set({ modelKey })}
            disabled={disabled}
            defaultModel={tool.defaultModel}
            quote={price?.quote}
          />
        </Column>
      )}
      {project.qualities.length > 1 && (
        <Column gap={10} data-testid="swap-qualities">
          <Title>{copyText('کیفیت')}</Title>
          <OptionChipGroup
            name="quality"
            label={copyText('کیفیت')}
            options={project.qualities}
            selected={chosenQuality(project, quality)}
            disabled={disabled}
            onChange={(quality) => state.set({ quality })}
          />
        </Column>
      )}
      <AppCard padding={{ x: 16, y: 8 }}>
        <SwitchLine
          title={copyText('صدای اصلی ویدئو')}
          checked={keepsAudio}
          disabled={disabled}
          onChange={(keepsAudio) => state.set({ keepsAudio })}
          data-testid="swap-keep-audio"
        />
        {state.canEnhance && (
          <SwitchLine
            title={copyText('بهبود چهره')}
            checked={enhances}
            disabled={disabled}
            onChange={(enhances) => state.set({ enhances })}
            data-testid="swap-enhance"
          />
        )}
      </AppCard>
      {isFaceSwap(tool) && tool.styles.length > 1 && (
        <Expander title={<Text weight={700}>{copyText('تنظیمات پیشرفته')}</Text>} data-testid="swap-advanced">
          <Column gap={10} padding={{ top: 12 }} data-testid="video-styles">
            <Text type="label-2">{copyText('سبک')}</Text>
            <OptionChipGroup
              name="style"
              label={copyText('سبک')}
              options={tool.styles}
              selected={style}
              disabled={disabled}
              onChange={(style) => state.set({ style })}
            />
          </Column>
        </Expander>
      )}
    </Column>
  )
}

function Title({ children }: { children: string }) {
  return (
    <Text as="h2" type="heading-5" weight={800} onPage>
      {children}
    </Text>
  )
}
