import { Column } from '#ui/layout/Column.tsx'
import { LinkifiedText } from './LinkifiedText.tsx'

export const title = 'Linked text'

export default function LinkifiedTextDemo() {
  return (
    <Column gap={12}>
      <LinkifiedText text="سلام، کد را از example.com/orders بردارید (یا https://example.com/help_(fa))." />
      <LinkifiedText
        type="body-3"
        text={'خط اول\nWWW.Example.ORG/a/long/path/that/does/not/fit/on/one/line?and=more، پایان.'}
      />
      <LinkifiedText text="بدون پیوند: me@example.com" />
    </Column>
  )
}
