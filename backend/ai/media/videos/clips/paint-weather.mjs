const kinds = {
  snow: { count: 170, fall: 0.16, drift: 0.03, length: 3, opacity: 0.85 },
  rain: { count: 130, fall: 1.5, drift: -0.08, length: 16, opacity: 0.4 },
  leaves: { count: 46, fall: 0.11, drift: -0.05, length: 9, opacity: 1.4, colors: ['#f2b82c', '#e07b2c', '#c9502b'] },
  dust: { count: 40, fall: -0.03, drift: 0.02, length: 2, opacity: 0.35 },
}

const rgb = (color) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))

/** Gives a function that lets it snow or rain, leaves fall, or some dust shine in the light. The same seed is the same weather. */
export function weatherOf(kind, seed) {
  const { count, fall, drift, length, opacity, colors = ['#ffffff'] } = kinds[kind]
  const tints = colors.map(rgb)
  const random = randomFrom(seed)
  const flakes = Array.from({ length: count }, () => ({ x: random(), y: random(), pace: 0.6 + random() * 0.8 }))
  return ({ data, info: { width, height }, time }) => {
    const size = Math.max(1, Math.round(Math.min(width, height) / 240))
    const [wide, high] = [(kind === 'rain' ? 1 : length) * size, length * size]
    for (const [index, { x, y, pace }] of flakes.entries()) {
      const tint = tints[index % tints.length]
      const sway = kind === 'leaves' ? Math.sin(time * 2 + index) * 0.02 : 0
      const left = Math.floor(wrap(x + time * drift * pace + sway) * width)
      const top = Math.floor(wrap(y + time * fall * pace) * height)
      for (let row = top; row < Math.min(height, top + high); row++) {
        for (let column = left; column < Math.min(width, left + wide); column++) {
          const [fromX, fromY] = [(column - left + 0.5) / wide - 0.5, (row - top + 0.5) / high - 0.5]
          const shine = Math.min(1, Math.max(0, 2 - Math.hypot(fromX, fromY) * 4)) * opacity * pace * 0.7
          const at = (row * width + column) * 4
          for (let color = 0; color < 3; color++)
            data[at + color] += (tint[color] - data[at + color]) * Math.min(1, shine)
        }
      }
    }
  }
}

const wrap = (value) => value - Math.floor(value)

export function randomFrom(seed) {
  let state = (seed % 2_147_483_646) + 1
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}
