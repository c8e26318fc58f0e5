/*
 * Shows a question's drawing as a pressable picture and opens it enlarged on a dark cover. The SVG
 * is first turned into an image address by figureSource, which takes a moment, so the picture
 * starts out empty and disabled. The cover reuses the finished address and prepares nothing again.
 */
import { ZoomIn } from 'lucide-react'
import { useEffect, useState } from 'react'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { ZoomablePicture } from '#ui/attachments/ZoomablePicture.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { CloseIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showCover } from '#ui/overlays/app-dialog.ts'
import { Text } from '#ui/text/Text.tsx'
import type { QuizFigure } from '../records/quiz-question.ts'
import { figureSource } from './figure-picture.ts'
import styles from './QuizFigureView.module.css'

/** The drawing that belongs to a question; a press shows it in full size. */
export function QuizFigureView({ figure }: { figure: QuizFigure }) {
  const copyText = useCopyText()
  // Undefined until the first address is ready. The press is disabled for that time, which is why
  // the handler may assert that a source exists.
  const [source, setSource] = useState<string>()
  useEffect(() => {
    // Each run of the effect has its own flag. When the SVG changes or the view goes away, the
    // cleanup lowers it, so a slow earlier drawing can't replace a newer one.
    let isShown = true
    void figureSource(figure.svg).then((address) => isShown && setSource(address))
    return () => {
      isShown = false
    }
  }, [figure.svg])
  return (
    <Pressable
      data-testid="edu-figure"
      className={styles.figure}
      label={[copyText('بزرگ‌نمایی شکل'), figure.label].filter(Boolean).join('، ')}
      disabled={!source}
      onPress={() => void zoomInto(source!, figure.label)}
    >
      {source && <img src={source} alt={figure.label} className={styles.drawing} draggable={false} />}
      <span className={styles.glyph}>
        <Icon icon={ZoomIn} size={18} color="inherit" />
      </span>
    </Pressable>
  )
}

/**
 * Runs from a press and not while rendering, hence the imported copyText in place of the hook. A
 * figure with an empty label gets a general name, here and in the heading.
 */
const zoomInto = (source: string, label: string) =>
  showCover({
    label: label || copyText('شکل سؤال'),
    build: (close) => <FigureZoom source={source} label={label} onClose={close} />,
  })

function FigureZoom({ source, label, onClose }: { source: string; label: string; onClose: () => void }) {
  const copyText = useCopyText()
  return (
    <Column style={{ blockSize: '100%', background: 'black' }}>
      <Row gap={8} padding={{ x: 8, y: 8 }}>
        <IconButton icon={CloseIcon} label={copyText('بستن')} color="white" onPress={onClose} />
        <Text type="heading-5" color="white" lines={2}>
          {label || copyText('شکل سؤال')}
        </Text>
      </Row>
      <div className={styles.paper}>
        <ZoomablePicture source={source} onZoomedChange={() => {}} />
      </div>
    </Column>
  )
}
