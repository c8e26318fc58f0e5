import { createContext, Fragment, type ReactNode, useContext, useEffect, useState } from 'react'
import { draftFromJson, draftToJson, restored } from '#core/drafts/draft-json.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showRemoved } from '#ui/overlays/toast.ts'
import { Text } from '#ui/text/Text.tsx'

const KeepContext = createContext<(typed: unknown) => void>(() => {})

/** `useState` for what users type in a `showEditorSheet`: however it closes, they find that again. */
export function useEditorDraft<Draft>(draft: Draft) {
  const keep = useContext(KeepContext)
  const [start] = useState(draft)
  const [edited, setEdited] = useState(start)
  useEffect(() => {
    if (edited !== start) keep(edited)
  }, [edited, start, keep])
  return [edited, setEdited] as const
}

interface EditorDraftProps<Draft> {
  place: DraftPlace
  draft: Draft
  /** Draws the editor for the text that it begins with. */
  children: (draft: Draft) => ReactNode
}

/** An editor that begins with what was left unsaved in it, which the user may throw away. */
export function EditorDraft<Draft>({ place, draft, children }: EditorDraftProps<Draft>) {
  const copyText = useCopyText()
  const readBegun = () => {
    const { typed } = draftFromJson(place.text)
    return typed === undefined ? undefined : { draft: restored(draft, typed) as Draft }
  }
  const [begun, setBegun] = useState(readBegun)
  const [keep] = useState(() => (typed: unknown) => {
    const isAsBefore = draftToJson(restored(draft, typed)) === draftToJson(draft)
    place.keep(isAsBefore ? undefined : draftToJson({ typed }))
  })
  const discard = () => {
    const { text } = place
    place.keep(undefined)
    setBegun(undefined)
    showRemoved(copyText('نوشتهٔ ذخیره‌نشده کنار گذاشته شد.'), () => {
      place.keep(text)
      setBegun(readBegun())
    })
  }
  return (
    <KeepContext value={keep}>
      <Column gap={16}>
        {begun && (
          <Row gap={8} data-testid="editor-draft">
            <Text type="body-3" color="text-muted" style={{ flex: 1 }}>
              {copyText('نوشتهٔ ذخیره‌نشدهٔ شما برگشت.')}
            </Text>
            <AppButton variant="ghost" fullWidth={false} label={copyText('کنار گذاشتن')} onPress={discard} />
          </Row>
        )}
        <Fragment key={begun ? 'begun' : 'fresh'}>{children(begun ? begun.draft : draft)}</Fragment>
      </Column>
    </KeepContext>
  )
}
