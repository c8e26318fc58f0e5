const wave = (time, pace, start) => Math.sin(2 * Math.PI * (time * pace + start))

/** What each way of moving does to a part after some seconds, when so much of the clip has passed. */
const moves = {
  /** From right to left, through its place in the middle. */
  travel: ({ part }, by) => `translate(${by * (0.5 - part)} 0)`,
  swing: ({ time }, degrees, pace, start) => `rotate(${degrees * wave(time, pace, start)})`,
  hop: ({ time }, high, pace, start) => `translate(0 ${-high * Math.abs(wave(time, pace / 2, start))})`,
  /** Begins at the top. */
  leap: ({ time }, high, pace) => `translate(0 ${high * (1 - Math.abs(Math.cos(Math.PI * time * pace)))})`,
  /** Over something in the middle, and again. */
  vault: ({ time }, by, pace, start) => {
    const done = (time * pace + start) % 1
    return `translate(${by * (0.5 - done)} ${-by * 2 * done * (1 - done)})`
  },
  float: ({ time }, by, pace, start) =>
    `translate(${by * wave(time, pace, start)} ${by * 0.6 * wave(time, pace * 0.7, start)})`,
  breathe: ({ time }, by, pace, start) => `scale(1 ${1 + by * wave(time, pace, start)})`,
  flow: ({ time }, by, pace, start) => `translate(${by * ((time * pace + start) % 1)} 0)`,
  fall: ({ time }, by, pace, start) => `translate(0 ${by * ((time * pace + start) % 1)})`,
  /** Lightning, now and then. */
  flash: ({ time }, _, pace) => `translate(0 0)" opacity="${(time * pace + 0.6) % 1 < 0.45 ? 1 : 0}`,
  /** From its middle outwards, while it fades. */
  burst: ({ time }, _, pace, start) => {
    const done = (time * pace + start) % 1
    return `scale(${0.25 + 0.85 * Math.sqrt(done)})" opacity="${Math.min(1, 1.6 - 1.6 * done)}`
  },
  /** Up, or down, while the clip lasts. */
  lift: ({ part }, by) => `translate(0 ${by * (0.5 - part)})`,
  wheel: ({ time }, _, pace) => `rotate(${(360 * time * pace) % 360})`,
  /** Around an upright axis. */
  spin: ({ time }, _, pace) => {
    const side = Math.cos(2 * Math.PI * time * pace)
    return `scale(${Math.sign(side) * Math.max(0.12, Math.abs(side))} 1)`
  },
  /** From a bud to its full size. */
  grow: ({ part }, from) => `scale(${from + (1 - from) * Math.min(1, part * 1.3)})`,
  /** Lower and broader. */
  melt: ({ part }, by) => `scale(${1 + by * 0.5 * part} ${1 - by * part})`,
  rise: ({ time }, by, pace, start) => {
    const done = (time * pace + start) % 1
    return `translate(${by * 0.12 * wave(done, 1, start)} ${-by * done})" opacity="${Math.sin(Math.PI * done)}`
  },
}

/** The drawing as it looks at a moment of its clip. */
export const movedParts = (svg, moment) =>
  svg.replace(/(?:transform="[^"]*" )?data-move="(\w+)([^"]*)"/g, (_, kind, numbers) => {
    const [by, pace, start] = numbers.trim().split(' ').map(Number)
    return `transform="${moves[kind](moment, by, pace, start)}"`
  })
