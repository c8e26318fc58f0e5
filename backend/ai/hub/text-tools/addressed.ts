import { asToStrangers } from '#backend/ai/voice/as-to-strangers.ts'
import { withoutGreeting } from './courtesy.ts'

/** «سلام استاد», «استاد نمره‌ام …», but «استاد راهنمایم» */
const called =
  /^(?:(?:خانم|آقا|(?:جناب|سرکار|آقای|خانم) مدیر)(?=[،,])|استاد|رئیس|مهندس(?=[،,])|دکتر(?=[،,])|عزیز(?:م| دلم|(?=[،,]))|گلم|جانم|دوست عزیز|مشتری (?:عزیز|گرامی)|مدیر (?:عزیز|گرامی|محترم))(?: (?:گرامی|عزیز|محترم|جان))?(?:[،,.]\s*|\s+)(?!راهنما|مشاور|داور|ما |خود)/u
/** Whoever is greeted by name needs no other line. */
const isNamed = /^(?:جناب |سرکار )?(?:آقای|خانم|آقا|دکتر|مهندس) /

/** A formal text to somebody: «سلام استاد، میشه …» begins as letters do, and nobody is called «تو». */
export function addressed(text: string, whom: string): string {
  let rest = text
  for (let before = ''; before !== rest; ) {
    before = rest
    rest = withoutGreeting(rest).trim().replace(called, '')
  }
  if (isNamed.test(rest)) return asToStrangers(text)
  const isGreeted = /سلام|درود/.test(text.slice(0, -rest.length))
  return `${whom}،\n${isGreeted ? 'با سلام و احترام،\n' : ''}${asToStrangers(rest)}`
}
