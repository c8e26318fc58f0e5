import { readdirSync, readFileSync } from 'node:fs'
import { slidesOfText } from './text/slides-of-text.ts'

const [, , word = '', most = '10'] = process.argv
for (const name of readdirSync('/tmp/prestry/texts').sort()) {
  if (!name.includes(word)) continue
  const deck = slidesOfText(readFileSync(`/tmp/prestry/texts/${name}`, 'utf8'), { most: Number(most) })
  console.log(`\n=== ${name}: «${deck.title}» / ${deck.subtitle} / ${deck.language}`)
  for (const { layout, title, passage, flags, ...parts } of deck.slides) {
    console.log(`[${layout}] ${title} ${flags ?? ''}`)
    for (const value of Object.values(parts)) {
      if (Array.isArray(value))
        for (const line of value) console.log('    •', typeof line === 'string' ? line : JSON.stringify(line))
      else if (value) console.log('    ', JSON.stringify(value))
    }
  }
}
