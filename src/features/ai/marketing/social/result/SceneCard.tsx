/*
 * Draws one scene as a header with its time and number, followed by a row for each text it has.
 * `scenePartLabels` sets the order of the rows, `icons` their drawings, and the scene the words.
 * What is spoken stands out by size, weight and color. In editing mode a button in the header
 * opens the scene editor, which takes the whole scene rather than a single row.
 */
import { Captions, Mic, StickyNote, Video } from 'lucide-react'
import { use } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { EditIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { postDirection, type ReelScene, type ScenePart } from '../social-content.ts'
import { scenePartLabels } from './part-labels.ts'
import styles from './SceneCard.module.css'
import { openSceneEditor } from './SceneEditorSheet.tsx'
import type { SocialViewProps } from './SocialPart.tsx'
import { sceneTimeRange } from './scene-time.ts'

/**
 * Typed by `ScenePart`, so a part added there won't compile until it has an icon here. The list of
 * labels has no such check: a part left out of it is simply not drawn.
 */
const icons: Record<ScenePart, IconDrawing> = {
  visual: Video,
  spokenText: Mic,
  onScreenText: Captions,
  notes: StickyNote,
}

/** One scene: when, what one sees and, largest, what is said. */
export function SceneCard({ state, open, scene, isLocked }: SocialViewProps & { scene: ReelScene }) {
  const copyText = useCopyText()
  const isEditing = use(PartsEditingContext)
  // Taken from the post as a whole, so all rows run the same way. Left-to-right runs are wrapped
  // only where this is 'rtl'.
  const direction = postDirection(open)
  return (
    <section className={styles.scene} data-testid={`scene-${scene.order}`}>
      <Row gap={8} style={{ minBlockSize: 32, marginInlineEnd: isEditing ? -12 : undefined }}>
        <span className={styles.time} dir="ltr">
          <Text type="label-2" weight={700} color="inherit" tabular>
            {sceneTimeRange(scene)}
          </Text>
        </span>
        <Text as="h3" type="label-2" color="text-muted" style={{ flex: 1 }}>
          {copyText('صحنهٔ {n}', { n: scene.order })}
        </Text>
        {isEditing && (
          <IconButton
            icon={EditIcon}
            size={18}
            color="readable-accent"
            label={copyText('ویرایش صحنه')}
            onPress={isLocked ? undefined : () => void openSceneEditor(state, scene)}
            data-testid={`scene-edit-${scene.order}`}
          />
        )}
      </Row>
      {scenePartLabels.map(([part, label]) => {
        const text = scene[part]
        // A text of spaces alone counts as empty, and its icon goes with it.
        if (!text.trim()) return null
        const isSpoken = part === 'spokenText'
        return (
          <Row key={part} gap={8} align="start">
            <span className={isSpoken ? styles.spokenIcon : styles.icon}>
              <Icon
                icon={icons[part]}
                size={16}
                color={isSpoken ? 'readable-accent' : 'text-muted'}
                label={copyText(label)}
              />
            </span>
            <Text
              as="div"
              type={isSpoken ? 'heading-3' : 'body-2'}
              weight={isSpoken ? 600 : undefined}
              color={isSpoken ? 'text' : 'text-secondary'}
              lineHeight={1.8}
              dir={direction}
              className={styles.text}
              data-selectable
            >
              {direction === 'rtl' ? wrapLtrRuns(text) : text}
            </Text>
          </Row>
        )
      })}
    </section>
  )
}
