/*
 * Stacks the parts of the form and hands each the same `state`, so that what is chosen in one part
 * reaches the others through it and not through this component. The part for reference videos
 * appears just for a tool that has rules for them, and gets those rules instead of the whole tool.
 */
import { Column } from '#ui/layout/Column.tsx'
import { PromptCard } from './prompt/PromptCard.tsx'
import { ReferenceImages } from './references/ReferenceImages.tsx'
import { ReferenceVideos } from './references/ReferenceVideos.tsx'
import { AdvancedSettings } from './settings/AdvancedSettings.tsx'
import { ModelSection } from './settings/ModelSection.tsx'
import { VideoShape } from './settings/VideoShape.tsx'
import type { GeneratorPartProps } from './video-generator-state.ts'

/** What the video is to be like. */
export function GeneratorForm({ tool, state }: GeneratorPartProps) {
  return (
    <Column gap={20}>
      <ReferenceImages tool={tool} state={state} />
      {tool.referenceVideos && <ReferenceVideos rules={tool.referenceVideos} state={state} />}
      <PromptCard tool={tool} state={state} />
      <VideoShape tool={tool} state={state} />
      <ModelSection tool={tool} state={state} />
      <AdvancedSettings tool={tool} state={state} />
    </Column>
  )
}
