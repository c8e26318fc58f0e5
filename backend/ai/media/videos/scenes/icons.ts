import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { facts } from './lexicon.ts'
import { ownIcons } from './own-icons.ts'

interface Icons {
  icons: Record<string, { body: string }>
}

let loaded: Icons['icons'] | undefined

/** Nobody waits for the large file before something is drawn. */
function icons() {
  const path = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji-flat/icons.json')
  loaded ??= (JSON.parse(readFileSync(path, 'utf8')) as Icons).icons
  return loaded
}

interface IconLook {
  size: number
  /** Its middle. */
  x?: number
  /** Where its lower edge lies. */
  y?: number
  /** In place of its own main one. */
  color?: string | undefined
  main?: string
}

export function drawIcon(name: string, { size, x = 0, y = 0, color, main }: IconLook): string {
  const own = ownIcons[name] ?? icons()[name]?.body ?? fail(name)
  // A chocolate cake is brown all through.
  const body = name.startsWith('cake-') && color === '#8a5a38' ? own.replaceAll('#ffdea7', '#a9744a') : own
  const place = `x="${x - size / 2}" y="${y - size}" width="${size}" height="${size}"`
  return `<svg ${place} viewBox="0 0 32 32">${color ? recolored(body, main ?? facts.get(name)?.main ?? mainOf(body), color) : body}</svg>`
}

/** What comes with some water of its own: a boat does without it, and so does a swimmer. */
export function drawAfloat(name: string, look: IconLook): string {
  const drawing = drawIcon(name, look)
  // Its moon would also shine by day.
  if (/^snowboarder/.test(name)) return drawing.replaceAll('#b4f6fc', 'none')
  if (name === 'tent') return drawing.replace(/<path fill="#ffb02e"[^>]*>/, '')
  // An olive branch is for doves of peace.
  if (name === 'dove') return drawing.replace(/<path fill="[^"]*" d="M2.538[^>]*>/, '')
  const more = { 'bullet-train': ownIcons.wagons, swing: ownIcons['swing-seat'], tractor: ownIcons.plough }[name]
  if (more) return drawing.replace('viewBox', 'overflow="visible" viewBox').replace('</svg>', `${more}</svg>`)
  if (/boat$|canoe|ferry/.test(name)) return drawing.replaceAll(/#(00a6ed|0084ce)/g, 'none')
  return /swimming|surfing|rowing/.test(name) ? drawing.replaceAll(/#(00a6ed|0084ce|26c9fc)/g, 'none') : drawing
}

function fail(name: string): never {
  throw new Error(`There is no icon "${name}"`)
}

const rgb = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))
const brightness = (color: string) => rgb(color).reduce((sum, value) => sum + value, 0) / 765

/** That of its largest part, as far as its path's length tells. */
function mainOf(body: string): string {
  const paths = [...body.replaceAll('#fff"', '#ffffff"').matchAll(/fill="(#[0-9a-f]{6})"[^>]*? d="([^"]*)"/g)]
  const reach = (path: string) => {
    const [x, y] = [/^M(-?[\d.]+)/.exec(path)?.[1], path.length]
    return Number(x ? y : 0)
  }
  return paths.toSorted((one, other) => reach(other[2]!) - reach(one[2]!))[0]?.[1] ?? '#ffffff'
}

/** The main colour, with those like it, gives way to another; light and shade stay. */
function recolored(body: string, main: string, color: string): string {
  return body.replaceAll('#fff"', '#ffffff"').replaceAll(/#[0-9a-f]{6}/g, (own) => {
    if (hueDistance(own, main) > 0.25) return own
    const shade = 1 + (brightness(own) - brightness(main)) * 0.8
    const mixed = rgb(color).map((value) => Math.min(255, Math.round(value * shade)))
    return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`
  })
}

/** Whether it is in that colour, or can be had in it. */
export function canBeIn(name: string, color: string): boolean {
  const body = (ownIcons[name] ?? icons()[name]?.body ?? '').replaceAll('#fff"', '#ffffff"')
  const isLike = (own: string) => hueDistance(own, color) < 0.3 && Math.abs(brightness(own) - brightness(color)) < 0.35
  const { main, kind } = facts.get(name) ?? {}
  const isFree = main !== undefined || !['food', 'drink', 'building'].includes(kind ?? '')
  return body.match(/#[0-9a-f]{6}/g)?.some(isLike) || (isFree && recolored(body, main ?? mainOf(body), color) !== body)
}

/** 0 for shades of the same colour. */
function hueDistance(one: string, other: string): number {
  const [a, b] = [one, other].map((color) => {
    const values = rgb(color)
    const most = Math.max(1, ...values)
    return values.map((value) => value / most)
  })
  return Math.max(...a!.map((value, index) => Math.abs(value - b![index]!)))
}
