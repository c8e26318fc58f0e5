import { useEffect, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ReplyStatusRowProps {
  text: string
  /** The server writes it, whether anybody waits or not. */
  isTaken?: boolean
}

/** What the assistant is doing, and once it takes long, that nobody has to wait for it here. */
export function ReplyStatusRow({ text, isTaken = true }: ReplyStatusRowProps) {
  const copyText = useCopyText()
  const isLong = useHasLasted(20_000)
  return (
    <Column gap={4} role="status">
      <Row gap={8}>
        <Spinner size={16} stroke={1.8} />
        <Text type="body-2" color="text-secondary">
          {text}
        </Text>
      </Row>
      {isLong && isTaken && (
        <Text type="body-3" color="text-muted">
          {copyText('کمی طول می‌کشد. می‌توانید از این صفحه بیرون بروید؛ پاسخ همین‌جا می‌ماند.')}
        </Text>
      )}
    </Column>
  )
}

/** Below a growing text that stands still, which might be taken for the whole one. Its key has to change with what shows. */
export function StillWriting() {
  const copyText = useCopyText()
  return useHasLasted(3000) && <ReplyStatusRow text={copyText('در حال نوشتن…')} />
}

/** Whether the component has been there for so many milliseconds. */
function useHasLasted(time: number): boolean {
  const [hasLasted, setLasted] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLasted(true), time)
    return () => clearTimeout(timer)
  }, [time])
  return hasLasted
}
