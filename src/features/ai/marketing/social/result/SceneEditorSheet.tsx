/*
 * Lets the four texts of a scene be edited together and saved in one go. The sheet works on a
 * draft of the texts, while the scene as it was on opening is kept by the `save` callback and
 * passed to `editScene` next to the edited ones. The fields follow `scenePartLabels`, so they
 * stand in the same order as on the card.
 */
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ReelScene, ScenePart } from '../social-content.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { scenePartLabels } from './part-labels.ts'

/**
 * Texts only: the number and the times of a scene can't be edited here.
 */
type SceneTexts = Readonly<Record<ScenePart, string>>

/** Has the user change what is shown and said in a scene. */
export function openSceneEditor(state: SocialContentScreenState, scene: ReelScene) {
  // Picked one by one so that the draft doesn't carry the scene's other fields along.
  const { visual, spokenText, onScreenText, notes } = scene
  return showEditorSheet<SceneTexts>(state, {
    title: copyText('ویرایش صحنهٔ {n}', { n: scene.order }),
    draft: { visual, spokenText, onScreenText, notes },
    save: (edited) => state.editScene(scene, edited),
    build: (draft, save) => <SceneEditorSheet draft={draft} actions={state.actions} save={save} />,
  })
}

interface SceneEditorSheetProps {
  draft: SceneTexts
  actions: ToolActions
  save: (edited: SceneTexts) => void
}

function SceneEditorSheet({ draft, actions, save }: SceneEditorSheetProps) {
  const copyText = useCopyText()
  const { visual, spokenText, onScreenText, notes } = draft
  // All four live in one object, so a change must spread the old ones first: `{ ...texts, visual:
  // 'x' }` keeps the spoken text, where `{ visual: 'x' }` would lose it.
  const [texts, setTexts] = useEditorDraft<SceneTexts>({ visual, spokenText, onScreenText, notes })
  return (
    <Column gap={12}>
      {scenePartLabels.map(([part, label]) => (
        <ProseField
          key={part}
          label={copyText(label)}
          value={texts[part]}
          onChange={(text) => setTexts({ ...texts, [part]: text })}
          minLines={part === 'spokenText' ? 3 : 1}
          maxLines={6}
          data-testid={`scene-${part}`}
        />
      ))}
      <Text type="body-3" color="text-muted">
        {copyText('زمان صحنه‌ها پس از ذخیره براساس گفتار دوباره تنظیم می‌شود.')}
      </Text>
      <SaveButton
        actions={actions}
        label={copyText('ذخیرهٔ صحنه')}
        onSave={() => save(texts)}
        data-testid="scene-save"
      />
    </Column>
  )
}
