import { argv } from 'node:process'

// What each learns and how its texts are written, its file says. Some read words with the weights of those before them.
const learners = [
  'sentence-borders',
  'spoken-choices',
  'heard-ezafe',
  'spoken-of',
  'parts-of-request',
  'labels',
  'request-marks',
  'headings',
  'asked-topic',
  'sentence-worth',
  'likely-answers',
]

const learner = argv[2] ?? ''
if (!learners.includes(learner)) {
  console.log(`Learns weights from the texts in scripts/learning/: npm run learn ${learners.join(' | ')}`)
  process.exit(1)
}
await import(`./learning/${learner}.ts`)
