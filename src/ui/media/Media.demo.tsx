import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from './ArtImage.tsx'
import demoVideo from './demo-video.webm?url'
import { InlineVideoPlayer } from './InlineVideoPlayer.tsx'
import { RemoteImage } from './RemoteImage.tsx'

export const title = 'Pictures and videos'

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"><rect width="4" height="3" fill="#0b5c44"/><circle cx="2" cy="1.5" r="1" fill="#00e39b"/></svg>`
const picture = `data:image/svg+xml,${encodeURIComponent(drawing)}`
const frame = { blockSize: 200, borderRadius: 16, overflow: 'clip', background: 'var(--color-sunken)' }

export default function MediaDemo() {
  return (
    <Column gap={16}>
      <Row gap={12} wrap>
        <RemoteImage url={picture} width={76} height={76} label="نمونه" />
        <RemoteImage url={picture} width={76} height={76} fit="contain" radius={38} background="raised" />
        <RemoteImage url="https://picture.invalid/missing.png" width={76} height={76} />
        <RemoteImage url={null} width={76} height={76} />
      </Row>
      <Row gap={12} wrap>
        {['wallet', 'gaming', 'no such picture', 'ai'].map((key) => (
          <ArtImage key={key} artKey={key} size={72} />
        ))}
      </Row>
      <div style={frame}>
        <InlineVideoPlayer source={demoVideo} autoplay={false} />
      </div>
      <div style={frame}>
        <InlineVideoPlayer source="https://video.invalid/missing.mp4" />
      </div>
    </Column>
  )
}
