/*
 * Turns SVG pictures into Android vector drawables by matching tags with regular expressions
 * instead of parsing XML. Gradients are gathered first, keyed by the text with which a path refers
 * to them, so that such a fill or stroke becomes a nested gradient while plain values stay
 * attributes. The list at the end reads and converts its sources as soon as the module loads, with
 * paths relative to the working directory, so a missing source fails the import.
 */
import { readFileSync } from 'node:fs'

type Attributes = Record<string, string>

const attributesOf = (tag: string): Attributes =>
  Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]))

/**
 * Leaves the tag open: the caller adds the closing bracket, or the slash and bracket of an empty
 * element.
 */
const write = (tag: string, attributes: Attributes) =>
  `<${tag}${Object.entries(attributes)
    .map(([name, value]) => ` android:${name}="${value}"`)
    .join('')}`

/** What Android calls the attributes of a path. */
const names: Attributes = {
  d: 'pathData',
  fill: 'fillColor',
  stroke: 'strokeColor',
  'stroke-width': 'strokeWidth',
  'stroke-linecap': 'strokeLineCap',
  'stroke-linejoin': 'strokeLineJoin',
}

function gradients(svg: string): Map<string, string> {
  const found = svg.matchAll(/<(linear|radial)Gradient ([^>]*)>(.*?)<\/\1Gradient>/gs)
  return new Map(
    [...found].map(([, type, head, stops]) => {
      // A linear gradient must give all four coordinates and a radial one its centre and radius,
      // because an absent value would be written as the word undefined.
      const { id, x1, y1, x2, y2, cx, cy, r } = attributesOf(head!)
      const place: Attributes =
        type === 'linear'
          ? { startX: x1!, startY: y1!, endX: x2!, endY: y2! }
          : { centerX: cx!, centerY: cy!, gradientRadius: r! }
      const items = [...stops!.matchAll(/<stop [^>]*>/g)].map(([stop]) => {
        const { offset = '0', 'stop-color': color } = attributesOf(stop)
        // Number gives a short offset its leading zero: .5 becomes 0.5.
        return `${write('item', { offset: `${Number(offset)}`, color: color! })} />`
      })
      return [`url(#${id})`, `${write('gradient', { type: type!, ...place })}>${items.join('')}</gradient>`]
    }),
  )
}

/** Android's own vector format, from a picture of groups and paths: all that the brand's pictures are made of. */
function vectorDrawable(svg: string): string {
  // The viewBox must start at 0 0 and have whole sides; otherwise there is no match and the
  // destructuring throws.
  const [, width, height] = /viewBox="0 0 (\d+) (\d+)"/.exec(svg)!
  const colours = gradients(svg)
  const path = (tag: string) => {
    // A fill or stroke of none is expressed by leaving the attribute out.
    const given = Object.entries(attributesOf(tag)).filter(([, value]) => value !== 'none')
    const plain = given.filter(([, value]) => !colours.has(value)).map(([name, value]) => [names[name], value])
    const drawn = given
      .filter(([, value]) => colours.has(value))
      .map(([name, value]) => `<aapt:attr name="android:${names[name]}">${colours.get(value)}</aapt:attr>`)
    return `${write('path', Object.fromEntries(plain))}>${drawn.join('')}</path>`
  }
  const group = (tag: string) => {
    // The first three numbers of the tag are x, y and one scale for both axes, so translate(10 20)
    // scale(.5) gives 10, 20 and 0.5. They must come in that order and carry no minus sign.
    const [x, y, scale] = [...tag.matchAll(/[\d.]+/g)].map(([number]) => `${Number(number)}`)
    return `${write('group', { translateX: x!, translateY: y!, scaleX: scale!, scaleY: scale! })}>`
  }
  // Tags are taken in document order, which keeps the nesting of groups without building a tree.
  // The definitions go first, since their gradients are already gathered.
  const body = [...svg.replace(/<defs>.*<\/defs>/s, '').matchAll(/<(?:g|path) [^>]*>|<\/g>/g)].map(([tag]) => {
    if (tag === '</g>') return '</group>'
    return tag.startsWith('<g') ? group(tag) : path(tag)
  })
  const size = { width: `${width}dp`, height: `${height}dp`, viewportWidth: width!, viewportHeight: height! }
  const spaces =
    'xmlns:android="http://schemas.android.com/apk/res/android" xmlns:aapt="http://schemas.android.com/aapt"'
  return `${write(`vector ${spaces}`, size)}>\n  ${body.join('')}\n</vector>\n`
}

/** The launcher icon's two layers, the picture while the application starts, and the mark beside notifications. */
export const androidPictures = [
  ['ic_launcher_background', 'launcher-background'],
  ['ic_launcher_foreground', 'launcher-foreground'],
  ['start_picture', 'start-picture'],
  ['ic_notification', 'ic_notification'],
].map(([name, source]) => ({
  file: `android/app/src/main/res/drawable/${name}.xml`,
  text: vectorDrawable(readFileSync(`assets/brand/${source}.svg`, 'utf8')),
}))
