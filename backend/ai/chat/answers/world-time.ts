import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import type { Answerer } from './answer.ts'
import { phrases } from './sayings.ts'

/** Of countries with several times, the city that most people mean; it is named in the answer. */
const places = `
لندن، انگلیس، انگلستان = Europe/London
برلین، آلمان، هامبورگ، مونیخ، فرانکفورت = Europe/Berlin
پاریس، فرانسه = Europe/Paris
رم، ایتالیا، میلان = Europe/Rome
مادرید، اسپانیا، بارسلونا = Europe/Madrid
آمستردام، هلند = Europe/Amsterdam
بروکسل، بلژیک = Europe/Brussels
وین، اتریش = Europe/Vienna
زوریخ، سوئیس، سوییس = Europe/Zurich
استکهلم، سوئد = Europe/Stockholm
اسلو، نروژ = Europe/Oslo
کپنهاگ، دانمارک = Europe/Copenhagen
هلسینکی، فنلاند = Europe/Helsinki
آتن، یونان = Europe/Athens
استانبول، ترکیه، آنکارا = Europe/Istanbul
مسکو، روسیه = Europe/Moscow
تورنتو، کانادا، مونترال = America/Toronto
ونکوور = America/Vancouver
نیویورک، آمریکا، امریکا، واشنگتن = America/New_York
لس‌آنجلس، لوس‌آنجلس، کالیفرنیا = America/Los_Angeles
سیدنی، استرالیا، ملبورن = Australia/Sydney
توکیو، ژاپن = Asia/Tokyo
سئول، کره، کره جنوبی = Asia/Seoul
پکن، چین، شانگهای = Asia/Shanghai
دهلی، هند = Asia/Kolkata
کوالالامپور، مالزی = Asia/Kuala_Lumpur
بانکوک، تایلند = Asia/Bangkok
دبی، امارات، ابوظبی = Asia/Dubai
دوحه، قطر = Asia/Qatar
کویت = Asia/Kuwait
مسقط، عمان = Asia/Muscat
مکه، عربستان، مدینه، ریاض = Asia/Riyadh
بغداد، عراق، کربلا، نجف = Asia/Baghdad
کابل، افغانستان = Asia/Kabul
کراچی، پاکستان = Asia/Karachi
ایروان، ارمنستان = Asia/Yerevan
تفلیس، گرجستان = Asia/Tbilisi
باکو، آذربایجان = Asia/Baku
`
  .trim()
  .split('\n')
  .map((row) => {
    const [names = '', zone = ''] = row.split(' = ')
    return { names: phrases(names), zone }
  })

const asking = phrases(
  'ساعت، چنده، چند، چند است، الان، الآن، تو، توی، در، به، وقت، ایران، تهران، اختلاف، تفاوت، و، با، چقدره، چقدر، چقدر است، میشه، می‌شه، می‌شود، صبح، ظهر، بعدازظهر، بعد از ظهر، عصر، شب، است، هست',
)

const day = 24 * 60

/** Minutes that a place is ahead of Greenwich, on that day. */
function offsetOf(zone: string, now: Date): number {
  const parts = new Intl.DateTimeFormat('en', { timeZone: zone, timeZoneName: 'longOffset' }).formatToParts(now)
  const name = parts.find(({ type }) => type === 'timeZoneName')?.value ?? ''
  const [, sign, hours = 0, minutes = 0] = /([+-])(\d\d):(\d\d)/.exec(name) ?? []
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes))
}

const clock = (minutes: number) => {
  const ofDay = ((minutes % day) + day) % day
  return persianDigits(`${Math.floor(ofDay / 60)}:${String(ofDay % 60).padStart(2, '0')}`)
}

function inHours(minutes: number): string {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60]
  const half = rest === 30 ? 'نیم' : rest > 0 ? `${persianDigits(rest)} دقیقه` : ''
  const whole = hours > 0 ? `${persianDigits(hours)} ساعت` : ''
  return [whole, whole || rest !== 30 ? half : 'نیم ساعت'].filter(Boolean).join(' و ')
}

/** «۸ شب» is 20, «۱ شب» is 1, «۱۲ شب» is midnight. */
function hourOfDay(hour: number, words: Words): number {
  if (words.has('شب')) return hour === 12 ? 0 : hour > 5 && hour < 12 ? hour + 12 : hour
  return hour < 12 && words.has('عصر', 'ظهر', 'بعدازظهر', 'بعد از ظهر') ? hour + 12 : hour
}

/** «الان لندن ساعت چنده», «ساعت ۸ شب تهران تو آلمان چنده», «اختلاف ساعت ایران و کانادا» */
export const worldTime: Answerer = ({ text, now }) => {
  const words = readWords(text)
  const place = words.has('ساعت') ? places.find(({ names }) => words.has(...names)) : undefined
  const [given] = /\d{1,2}(?::\d\d)?/.exec(latinDigits(text)) ?? []
  const numbers = latinDigits(text).match(/\d+/g) ?? []
  if (!place || !words.isAllOf([...asking, ...place.names, ...numbers])) return undefined
  const ahead = offsetOf(place.zone, now) - offsetOf('Asia/Tehran', now)
  const name = place.names[0]!
  const distance =
    ahead === 0 ? 'هم‌زمان با تهران' : `${inHours(Math.abs(ahead))} ${ahead < 0 ? 'عقب‌تر' : 'جلوتر'} از تهران`
  if (!given) {
    const there = clock(Math.floor(now.getTime() / 60_000) + offsetOf(place.zone, now))
    return { text: `در ${name} ساعت ${there} است؛ ${distance}.` }
  }
  const [hour = 0, minute = 0] = given.split(':').map(Number)
  if (hour > 24 || minute > 59) return undefined
  const here = hourOfDay(hour, words) * 60 + minute
  // «ساعت ۵ عصر تورنتو میشه چند تهران»
  const isToldThere = text.search(new RegExp(place.names.join('|'))) < text.search(/تهران|ایران/)
  const there = isToldThere ? here - ahead : here + ahead
  const other = there < 0 ? '، روز پیش' : there >= day ? '، روز بعد' : ''
  const [from, to] = isToldThere ? [name, 'تهران'] : ['تهران', name]
  return {
    text: `ساعت ${clock(here)} ${from}، در ${to} ${clock(there)} است${other} (${isToldThere ? `${name} ` : ''}${distance}).`,
  }
}

/** «تابستونم همینه؟» */
export const worldTimeInSeason: Answerer = ({ text, now, earlierMessages, ...rest }) => {
  const [, season] = /(تابست[او]ن|زمست[او]ن)/u.exec(text) ?? []
  const before = earlierMessages.at(-1)
  if (!season || !before || text.split(' ').length > 5) return undefined
  const then = new Date(Date.UTC(now.getUTCFullYear(), season.startsWith('ت') ? 6 : 0, 15, 12))
  return worldTime({ ...rest, text: before, earlierMessages, now: then })
}
