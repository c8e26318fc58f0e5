import { type Being, sizeOf } from './being.ts'
import { canRest, drawAnimal } from './draw-animals.ts'
import { type Drawn, scaled } from './figures.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { moving } from './moving.ts'

interface Beast {
  fur: string
  muzzle: string
  legs: string
  /** Of the legs in front, if those aren't as the fur. */
  shins?: string
  /** Drawn on the body. */
  marks?: string
  /** Drawn on the head, which looks to the left. */
  horns?: string
  mane?: string
}

const stripes = '<path d="M-40-172v60M-10-176v80M20-176v64M50-176v80M80-172v60" stroke="#33363d" stroke-width="9"/>'
const wool = (color: string) =>
  `<g fill="${color}">${[-58, -22, 16, 54, 92].map((x, i) => `<circle cx="${x}" cy="${-170 + (i % 2) * 8}" r="32"/><circle cx="${x}" cy="${-96 - (i % 2) * 8}" r="30"/>`).join('')}</g>`
const bent = '<path d="M20-14Q44-34 34-50" fill="none" stroke="#b9a077" stroke-width="8" stroke-linecap="round"/>'
const antlers =
  '<path d="M20-14L48-46M34-30L28-52M42-38L62-40" stroke="#7d4533" stroke-width="6" stroke-linecap="round"/>'

/** Those who graze, with the head on the ground. */
const grazers: Record<string, Beast> = {
  cow: {
    fur: '#f4f4f4',
    muzzle: '#ff9fa0',
    legs: '#d8d3cc',
    horns: bent,
    marks:
      '<path d="M-30-178Q-50-130 0-128Q30-140 22-178zM60-120Q40-86 80-78Q112-90 104-124Q80-140 60-120z" fill="#4b4f5a"/><path d="M50-80q16 26 34 0" fill="#ff9fa0"/>',
  },
  ox: { fur: '#a56953', muzzle: '#7d4533', legs: '#7d4533', horns: bent },
  'water-buffalo': { fur: '#4b4f5a', muzzle: '#33363d', legs: '#33363d', horns: bent },
  horse: { fur: '#a56953', muzzle: '#7d4533', legs: '#7d4533', mane: '#33262a' },
  donkey: { fur: '#9b9b9b', muzzle: '#ded7d0', legs: '#7d7d7d', mane: '#4b4f5a' },
  zebra: { fur: '#f4f4f4', muzzle: '#4b4f5a', legs: '#d3d3d3', mane: '#33363d', marks: stripes },
  ewe: { fur: '#e6e1ee', muzzle: '#f3ad61', legs: '#c98a42', shins: '#f3ad61', marks: wool('#e6e1ee') },
  ram: { fur: '#e6e1ee', muzzle: '#f3ad61', legs: '#c98a42', shins: '#f3ad61', marks: wool('#e6e1ee'), horns: bent },
  goat: { fur: '#f3ad61', muzzle: '#e6c08e', legs: '#c98a42', horns: bent },
  deer: { fur: '#d99a5b', muzzle: '#7d4533', legs: '#a56953', horns: antlers },
}

const grass = `<path d="${[-44, -26, -10, 6, 22, 40].map((x, i) => `M${x} 4q${i % 2 ? 8 : -8}-20 ${(i - 2.5) * 4}-${34 + (i % 3) * 8}`).join('')}" fill="none" stroke="#86d72f" stroke-width="8" stroke-linecap="round"/>`

/** 230 high at its back. */
function grazing({ fur, muzzle, legs, shins, marks = '', horns = '', mane }: Beast, color = fur): Drawn {
  const hair = mane ? `<path d="M-10-24L-82 62" stroke="${mane}" stroke-width="13" stroke-linecap="round"/>` : ''
  return {
    width: 330,
    height: 215,
    drawing: `<path d="M-26-90V-8M92-90V-8" stroke="${legs}" stroke-width="22" stroke-linecap="round"/>
      <g transform="translate(104 -160)"><g ${moving('swing', 12, 0.5)}><path d="M0 0Q26 20 18 78" fill="none" stroke="${mane ?? legs}" stroke-width="${mane ? 16 : 9}" stroke-linecap="round"/></g></g>
      <rect x="-70" y="-182" width="182" height="108" rx="48" fill="${color}"/>${marks}<path d="M-50-70V-6M70-70V-6" stroke="${shins ?? color}" stroke-width="24" stroke-linecap="round"/>
      <g transform="translate(-52 -138)"><g ${moving('swing', 5, 0.6)}><path d="M4 0L-62 82" stroke="${color}" stroke-width="46" stroke-linecap="round"/>${hair}
      <g transform="translate(-76 94) rotate(-38)"><path d="M16-14Q44-14 50 2Q30 12 14 2z" fill="${legs}"/>${horns}<ellipse rx="40" ry="22" fill="${color}"/><ellipse cx="-27" cy="2" rx="17" ry="17" fill="${muzzle}"/><circle cx="4" cy="-7" r="5" fill="#212121"/></g></g></g>`,
  }
}

const eating = /^(?:eat|graze|peck|lick|drink|drinkWater|drinkMilk)$/

export const isEating = (one: Being) =>
  one.kind === 'animal' && !one.at && !one.goes && one.deeds.some((name) => eating.test(name))

/** With the mouth at its food. */
export function drawEating(one: Being): Drawn {
  const { icon, color } = one
  const [food] = one.near
  const size = sizeOf(one)
  const drinks = one.deeds.some((name) => /^drink/.test(name)) || food?.kind === 'drink'
  const meal = (x: number, y: number, large: number) =>
    drinks && food
      ? /^(?:cat|dog)$/.test(icon)
        ? drawIcon('bowl', { size: large * 1.1, x, y: y + 14 })
        : `<ellipse cx="${x}" cy="${y}" rx="80" ry="15" fill="#3f9fc8"/>`
      : food
        ? drawIcon(food.icon === 'fallen-leaf' ? 'herb' : food.icon, { size: large, x, y, color: food.color })
        : ''
  const beast = grazers[icon]
  if (beast) {
    const { drawing, ...room } = grazing(beast, color)
    const own = food && food.icon !== 'hay' ? meal(-176, 4, 90) : `<g transform="translate(-176 0)">${grass}</g>`
    return scaled({ ...room, drawing: drawing + (drinks ? meal(-172, 2, 90) : own) }, size / 230)
  }
  if (canRest(icon)) {
    const { drawing, ...room } = drawAnimal(icon, 'eating', { color })
    return scaled({ ...room, drawing: drawing + meal(-112, 8, 74) }, size / 230)
  }
  // So tall that they needn't bow.
  const tall = { giraffe: [-0.34, -0.72], elephant: [-0.4, -0.12], camel: [-0.44, -0.62] }[icon]
  if (tall)
    return {
      width: size * 1.2,
      height: size,
      drawing: `<g ${moving('breathe', 0.02, 0.8)}>${drawAfloat(icon, { size, color })}${food ? meal(tall[0]! * size, tall[1]! * size, 80) : drawIcon('hay', { size: 80, x: tall[0]! * size, y: tall[1]! * size + 20 })}</g>`,
    }
  // Birds bow down to it.
  const seeds =
    drinks || food ? meal(-size * 0.62, 4, Math.max(60, size * 0.4)) : drawIcon('seeds', { size: 60, x: -size * 0.5 })
  return {
    width: size * 1.5,
    height: size,
    drawing: `${seeds}<g ${moving('swing', 6, 0.9)}><g transform="rotate(-16)">${drawAfloat(icon, { size, color })}</g></g>`,
  }
}
