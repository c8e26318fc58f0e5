import { Path, Polyline, Svg, Text } from '@react-pdf/renderer'
import { fontFamily } from '#backend/documents/pdf/pdf-fonts.ts'

const width = 180

/** A question's figure on paper: its paths, lines and texts. */
export function FigureDrawing({ svg }: { svg: string }) {
  const [root, ...shapes] = [...svg.matchAll(/<(\w+)([^>]*?)\/?>([^<]*)/g)]
  const { viewBox = '0 0 1 1', fill, 'font-size': fontSize } = attributesOf(root![2]!)
  const [, , across, along] = viewBox.split(' ').map(Number)
  return (
    <Svg viewBox={viewBox} style={{ width, height: (width * along!) / across!, marginTop: 6 }}>
      {shapes.map(([, tag, written, text], index) => {
        const { x = 0, y = 0, d = '', points = '', ...own } = attributesOf(written!)
        const pen = { stroke: own.stroke, strokeWidth: own['stroke-width'], fill: own.fill ?? fill }
        if (tag === 'path') return <Path key={index} d={d} {...pen} />
        if (tag === 'polyline') return <Polyline key={index} points={points} {...pen} />
        return (
          <Text
            key={index}
            x={x}
            y={y}
            fill={fill}
            // Persian texts begin at their right end.
            textAnchor={own.direction === 'rtl' ? 'end' : (own['text-anchor'] as 'end')}
            style={{ fontFamily, fontSize: Number(fontSize) }}
          >
            {text}
          </Text>
        )
      })}
    </Svg>
  )
}

const attributesOf = (written: string): Record<string, string | undefined> =>
  Object.fromEntries([...written.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]))
