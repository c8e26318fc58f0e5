/*
 * Turns icon components into round badges, each a separate SVG with the file and size it is meant
 * for. Both tables pass through badge, the plain one twice, so a new row there yields two
 * pictures.
 */
import {
  Apple,
  AppWindow,
  Camera,
  Feather,
  Gamepad2,
  Headphones,
  type LucideIcon,
  Music2,
  Phone,
  Search,
  Send,
  Sparkles,
  ThumbsUp,
} from 'lucide-react'
import { createElement } from 'react'
import { renderToStaticMarkup } from 'react-dom/server'
import type { DrawnPicture } from './drawn-picture.ts'

/**
 * The light colour starts the gradient at the top and the deep one ends it at the bottom; the sign
 * itself is white.
 */
const colored: [name: string, sign: LucideIcon, light: string, deep: string][] = [
  ['telegram', Send, '#4cc4ff', '#1c8fd6'],
  ['whatsapp', Phone, '#43e97b', '#12a650'],
  ['google', Search, '#6ea5ff', '#2b62e0'],
  ['discord', Headphones, '#8c98ff', '#4a55dd'],
  ['facebook', ThumbsUp, '#57a0ff', '#1463dc'],
  ['instagram', Camera, '#ff9a4d', '#cf2a8e'],
  ['microsoft', AppWindow, '#43d0f5', '#0b7fc4'],
]

/** White on a dark page; their "-ink" twins are dark, for a light one. */
const plain: [name: string, sign: LucideIcon][] = [
  ['apple', Apple],
  ['openai', Sparkles],
  ['steam', Gamepad2],
  ['tiktok', Music2],
  ['twitter', Feather],
]

/** Signs of the services that send codes to virtual numbers: what they are for, not their trademarks. */
export const serviceBadges: DrawnPicture[] = [
  ...colored.map(([name, sign, light, deep]) => badge(name, sign, [light, deep], '#fff')),
  ...plain.map(([name, sign]) => badge(name, sign, ['#ffffff', '#d3dee6'], '#0b1620')),
  ...plain.map(([name, sign]) => badge(`${name}-ink`, sign, ['#2b3d4c', '#0b1620'], '#fff')),
]

function badge(name: string, sign: LucideIcon, [light, deep]: [string, string], color: string): DrawnPicture {
  // The icon becomes an svg nested in the badge. At size 96 on a 192 field, an offset of 48 on
  // both axes centres it.
  const drawn = renderToStaticMarkup(createElement(sign, { color, size: 96, x: 48, y: 48, strokeWidth: 2.2 }))
  // Every badge uses the gradient id "ground", so two of them inlined in one page would clash.
  return {
    file: `assets/images/vn/${name}.webp`,
    width: 144,
    height: 144,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192" viewBox="0 0 192 192">
      <linearGradient id="ground" x2=".5" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient>
      <circle cx="96" cy="96" r="92" fill="url(#ground)"/>${drawn}</svg>`,
  }
}
