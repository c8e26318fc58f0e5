import { drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import { fronts, hats, type Outfit, plainTrousers, type Role, roles } from './outfits.ts'
import { type Facing, type Hand, hands, type Mood, type Pose, type Who } from './postures.ts'

const skin = '#eebfaa'
const [hair, lips] = ['#4a342c', '#990838']

export const heightOf = (who: Who) => ({ boy: 0.76, girl: 0.76, baby: 0.5 })[who as string] ?? 1

/** Something in a hand, or between both, drawn around the middle of its lower edge. */
export interface Held {
  drawing: string
  size: number
  /** How much of it is below the hand. */
  grip?: number | undefined
}

export interface Figure {
  who: Who
  role?: Role | undefined
  /** Of their hair and beard. */
  look?: string | undefined
  shirt: string
  scarf?: string | undefined
  pose: Pose
  left?: Hand | readonly [x: number, y: number]
  right?: Hand | readonly [x: number, y: number]
  /** Between both hands. */
  held?: string
  inLeft?: Held | undefined
  inRight?: Held | undefined
  mood?: Mood | undefined
  /** Drawn on a head of 32 × 32. */
  worn?: string
  /** Their arms move as they work. */
  isBusy?: boolean
  hair?: string | undefined
  /** The colour of what they have on their back. */
  pack?: string | undefined
  trousers?: string | undefined
  /** Though they lie. */
  isAwake?: boolean
  facing?: Facing | undefined
}

export interface Drawn {
  drawing: string
  width: number
  height: number
}

export const scaled = ({ drawing, width, height }: Drawn, scale: number): Drawn => ({
  drawing: scale === 1 ? drawing : `<g transform="scale(${scale})">${drawing}</g>`,
  width: width * scale,
  height: height * scale,
})

const eyes: Partial<Record<Who, number>> = { boy: 18.2, girl: 18.2, baby: 19.4 }

/** From head to foot, as tall as 400. */
export function drawFigure(figure: Figure): Drawn {
  const { who, role, pose, left = 'rest', right = 'rest', held = '' } = figure
  const outfit: Outfit = role ? roles[role] : { shirt: figure.shirt }
  const isVeiled = /^(?:chador|veiled)$/.test(role ?? '') && figure.scarf
  const shirt = isVeiled ? figure.scarf! : role ? outfit.shirt : figure.shirt
  const scale = heightOf(who)
  const head = drawHead(figure, outfit)
  if (who === 'baby') return scaled(swaddled(head, shirt), scale)
  if (pose === 'lying') {
    const { drawing, width, height } = lying(head, shirt, figure.isAwake)
    return scaled(
      {
        drawing:
          drawing +
          (held &&
            `<path d="M-70-62L-28-112" stroke="${shirt}" stroke-width="28" stroke-linecap="round"/><g transform="translate(-24 -112)">${held}</g><circle cx="-26" cy="-122" r="15" fill="${skin}"/>`),
        width,
        height,
      },
      scale,
    )
  }
  if (pose === 'flat') {
    const { drawing, width, height } = drawFigure({
      ...figure,
      pose: 'standing',
      left: 'head',
      right: 'head',
      held: '',
    })
    return {
      drawing: `<g transform="translate(${height / 2} ${-width * 0.3}) rotate(-90)">${drawing}</g>`,
      width: height,
      height: width * 0.7,
    }
  }
  const isWoman = /woman|girl/.test(who)
  const skirt = outfit.skirt ?? (isWoman && !outfit.trousers && !outfit.front ? 'knee' : undefined)
  const isUpright = !['behind', 'sitting', 'floor'].includes(pose)
  const torso =
    skirt && isUpright
      ? `M-${skirt === 'floor' ? 96 : 74} ${skirt === 'floor' ? 112 : 52}L-56-96Q-54-134-26-136H26Q54-134 56-96L${skirt === 'floor' ? '96 112' : '74 52'}Q0 ${skirt === 'floor' ? 130 : 64} -${skirt === 'floor' ? '96 112' : '74 52'}z`
      : 'M-58 6V-98Q-58-134-28-136H28Q58-134 58-98V6z'
  const { pack } = figure
  const isAway = figure.facing === 'away'
  const bag = pack
    ? `<rect x="-82" y="-146" width="164" height="138" rx="34" fill="${pack}"/><rect x="-82" y="-146" width="164" height="138" rx="34" opacity=".12"/>`
    : ''
  const straps = pack ? `<path d="M-36-134V-30M36-134V-30" stroke="${pack}" stroke-width="15"/>` : ''
  const body = `${bag}<path d="M-16-150h32v30h-32z" fill="${skin}"/><path d="${torso}" fill="${shirt}"/>${outfit.front && (!isAway || outfit.front === 'blossoms') ? fronts[outfit.front] : ''}${straps}`
  const sleeve = outfit.front === 'coat' ? '#f7f8fa' : shirt
  const swing = { pace: 0.9, degrees: 2, ...gaits[pose], ...(figure.isBusy && { pace: 1.1, degrees: 9 }) }
  const arm = (side: 1 | -1, hand: Figure['left'], thing: Held | undefined) => {
    const isFree = hand === 'rest' && pose !== 'behind'
    return drawArm(
      side,
      hand!,
      [sleeve, skin],
      thing,
      isFree ? swing : figure.isBusy ? swing : { pace: 0.4, degrees: 2 },
    )
  }
  const arms = [arm(-1, left, figure.inLeft), arm(1, right, figure.inRight)]
  const isResting = [left === 'rest' && !figure.inLeft, right === 'rest' && !figure.inRight]
  // Resting arms hang behind the body; whoever holds something has it before them.
  const [behind, before] = [
    arms.filter((_, index) => isResting[index]).join(''),
    arms.filter((_, index) => !isResting[index]).join(''),
  ]
  const isHolding = held !== '' && left === 'front'
  const front = isHolding ? `<g ${moving('swing', 2, 0.5)}>${held}</g>${before}` : held + before
  const drawn = onLegs(isAway ? `${front}${behind}${body}${head}` : `${behind}${body}${head}${front}`, pose, {
    skirt,
    trousers: outfit.trousers ?? (role ? undefined : figure.trousers),
  })
  return scaled(drawn, scale)
}

function drawArm(
  side: 1 | -1,
  hand: NonNullable<Figure['left']>,
  [sleeve, paw]: [string, string],
  thing: Held | undefined,
  { pace, degrees }: Gait,
) {
  const [sx, sy] = [54, -112]
  const [cx, cy, x, y] =
    typeof hand === 'string' ? hands[hand] : [(sx + hand[0]) / 2 + 12, (sy + hand[1]) / 2 + 20, hand[0], hand[1]]
  const path = `M0 0Q${side * (cx - sx)} ${cy - sy} ${side * (x - sx)} ${y - sy}`
  const [hx, hy] = [side * (x - sx), y - sy]
  const held = thing
    ? `<g transform="translate(${hx} ${hy + thing.size * (thing.grip ?? 0.3)})">${thing.drawing}</g>`
    : ''
  return `<g transform="translate(${side * sx} ${sy})"><g ${moving('swing', degrees, pace, side > 0 ? 0.5 : 0)}>
    <path d="${path}" stroke="${sleeve}" stroke-width="32" stroke-linecap="round" fill="none"/><path d="${path}" stroke="#000" stroke-opacity=".13" stroke-width="32" stroke-linecap="round" fill="none"/>
    ${held}<circle cx="${hx}" cy="${hy}" r="16" fill="${paw}"/></g></g>`
}

interface Gait {
  pace: number
  degrees: number
}

/** How far legs and arms swing, and how often. */
const gaits: Partial<Record<Pose, Gait>> = {
  walking: { degrees: 20, pace: 0.9 },
  running: { degrees: 38, pace: 1.6 },
  dancing: { degrees: 13, pace: 1.2 },
}

const limb = (x: number, y: number, move: string, drawing: string) =>
  `<g transform="translate(${x} ${y})"><g ${move}>${drawing}</g></g>`

const shoe = (y: number) => `<path d="M-30 ${y}q0-26 28-26t28 26z" fill="#33363d"/>`

function onLegs(
  upper: string,
  pose: Pose,
  { skirt, trousers = plainTrousers }: Pick<Outfit, 'skirt' | 'trousers'>,
): Drawn {
  const { degrees, pace } = gaits[pose] ?? { degrees: 0, pace: 1 }
  const leg = `<path d="M0 0V100" stroke="${trousers}" stroke-width="42" stroke-linecap="round"/>${shoe(128)}`
  const shin = `<path d="M0 12V84" stroke="${trousers}" stroke-width="40" stroke-linecap="round"/>${shoe(108)}`
  const legs = {
    behind: '',
    sitting: `${limb(-30, 0, '', shin)}${limb(30, 0, '', shin)}`,
    floor: `<path d="M-40 14Q-112 30-60 40H30M40 14Q112 30 60 40H-30" fill="none" stroke="${trousers}" stroke-width="36" stroke-linecap="round" stroke-linejoin="round"/>`,
  }[pose as string]
  const hips = { behind: 0, sitting: 108, floor: 58 }[pose as string] ?? 128
  const striding = [-1, 1]
    .map((side) => limb(side * 28, 0, degrees ? moving('swing', degrees, pace, side > 0 ? 0.65 : 0.15) : '', leg))
    .join('')
  const move = degrees ? moving('hop', pose === 'walking' ? 7 : 16, pace * 2) : moving('breathe', 0.008, 0.4)
  const drawing = pose === 'sitting' ? upper + legs : (legs ?? striding) + upper
  return {
    drawing: `<g ${move}><g transform="translate(0 ${-hips})${pose === 'running' ? ' rotate(-7)' : ''}">${drawing}</g></g>`,
    width: degrees > 20 ? 220 : skirt === 'floor' ? 210 : 180,
    height: 265 + hips,
  }
}

const looksOf = { 'old-man': 'old-man', 'old-woman': 'old-woman' }

function drawHead(figure: Figure, { hat, hatColor, head }: Outfit): string {
  const { who, look, mood, pose, worn = '', scarf, role } = figure
  const at = (!look && eyes[who]) || 17
  const grown = { boy: 'man', girl: 'woman', person: 'man' }[who as string] ?? who
  // Of an old man with a beard it is white.
  const isWhite = who === 'old-man' && look === 'beard'
  const face = head ?? `${isWhite ? 'man-beard' : look && !(who in looksOf) ? `${grown}-${look}` : who}-medium-light`
  const own = turned(drawIcon(face, { size: 32, x: 16, y: 32 }), figure)
  const dark =
    head || /blonde|white|red/.test(look ?? '')
      ? own
      : withDarkHair(own, isWhite ? '#dfe1e4' : figure.hair, isWhite ? '#c9ccd1' : undefined)
  const felt = pose === 'lying' && !head && !figure.isAwake ? 'sleeping' : mood
  const covered = scarf ? hats.scarf(scarf) : ''
  const isCovered = scarf && role && ['cook', 'doctor', 'teacher', 'baker'].includes(role)
  return `<svg x="-75" y="-276" width="150" height="150" viewBox="0 0 32 32" overflow="visible">
    ${dark}${felt && figure.facing !== 'away' ? moodOf(felt, at) : ''}${covered}${hat && !isCovered ? hats[hat](hatColor) : ''}${worn}</svg>`
}

const features = /<path fill="#(?:d19479|99083[89]|fff|7d4533|000|a56953|d6a089)"/g

/** The face is where they look; from behind there is hair, or a scarf. */
function turned(head: string, { facing, scarf, who }: Figure): string {
  if (!facing) return head
  if (facing !== 'away')
    return head.replace(features, (path) =>
      path.replace('<path', `<path transform="translate(${facing === 'left' ? -3.2 : 3.2} 0)"`),
    )
  const [own = ''] = /#(?:fff9ba|ffdaa3|[d-f][0-9a-f]e[0-9a-f]e[0-9a-f])/.exec(head) ?? []
  const nape = scarf || /woman|girl/.test(who) ? '' : `<path fill="${skin}" d="M6 23.500Q16 27 26 23.500L24 32H8z"/>`
  return head
    .replace(new RegExp(`${features.source}[^>]*>`, 'g'), '')
    .replaceAll(scarf ? /#[0-9a-f]{6}/g : '#eebfaa', scarf ?? (own || '#9b9b9b'))
    .replace('</g></svg>', `${nape}</g></svg>`)
}

export const withDarkHair = (drawing: string, color = hair, beard = '#33241e') =>
  drawing.replace(/#fff9ba|#ffdaa3/g, color).replaceAll('#a56953', beard)

/** As babies lie, wherever they are. */
const swaddled = (head: string, blanket: string): Drawn => ({
  drawing: `<g ${moving('breathe', 0.03, 0.4)}><path d="M-90-8Q-120-150 0-140Q200-120 230-50Q230 0 150 0z" fill="${blanket}"/><path d="M-40-4Q-10-70-40-132M40-2Q70-70 40-136" stroke="#fff" stroke-opacity=".5" stroke-width="12" fill="none"/></g><g transform="translate(-92 -78) rotate(-68) scale(1.15)"><g transform="translate(0 200)">${head}</g></g>`,
  width: 440,
  height: 190,
})

/** Under a blanket, with the head on a pillow. */
const lying = (head: string, blanket: string, isAwake = false): Drawn => ({
  drawing: `<path d="M-215-4Q-225-62-150-60Q-75-62-85-4z" fill="#f4f4f4"/><g transform="translate(-150 -72) rotate(-62)"><g transform="translate(0 200)">${head}</g></g>
    <g ${moving('breathe', 0.05, 0.3)}><path d="M-108 0Q-118-98-20-100H130Q215-96 215 0z" fill="${blanket}"/><path d="M-108 0Q-118-98-20-100H10Q-70-84-66 0z" fill="#fff" opacity=".35"/></g>${isAwake ? '' : snoring(-60, -150)}`,
  width: 440,
  height: 190,
})

export const snoring = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><g ${moving('rise', 60, 0.3, 0.4)}>${drawIcon('zzz', { size: 60 })}</g></g>`

const lids = (y: number) =>
  [11.6, 20.4]
    .map(
      (x) =>
        `<ellipse cx="${x}" cy="${y}" rx="3.1" ry="2" fill="${skin}"/><path d="M${x - 2} ${y}q2 1.6 4 0" fill="none" stroke="${hair}" stroke-width=".7" stroke-linecap="round"/>`,
    )
    .join('')

const frown = `<ellipse cx="16" cy="24.2" rx="3.7" ry="1.7" fill="${skin}"/><path d="M13.5 25.2q2.5-2.2 5 0" fill="none" stroke="${lips}" stroke-width=".9" stroke-linecap="round"/>`

const tears = (y: number) =>
  [10.6, 21.4]
    .map(
      (x) =>
        `<g ${moving('fall', 5, 0.8)}><path d="M${x} ${y + 1.5}q-3.200 4.600 0 6.200q3.200-1.600 0-6.200" fill="#26c9fc"/></g>`,
    )
    .join('')

const above = (icon: string) => `<g ${moving('float', 1, 0.5)}>${drawIcon(icon, { size: 11, x: 35, y: 7 })}</g>`

function moodOf(mood: Mood, eyes: number): string {
  return {
    sleeping: lids(eyes),
    sad: frown,
    angry: frown + above('anger-symbol'),
    crying: frown + tears(eyes),
    thinking: above('thought-balloon'),
    singing: above('musical-notes'),
    loving: above('red-heart'),
    talking: above('speech-balloon'),
  }[mood]
}
