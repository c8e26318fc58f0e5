import { type Found, type WordProblem, worded } from './word-problem.ts'

const is = 'است|ه|هست|هستیم|هستم|م|بود|ام'
const born = '(متولد|متولد سال|متولد شده در سال)'
const came =
  'به دنیا آمد|به دنیا اومد|به دنیا آمده|به دنیا اومده|به دنیا آمدم|به دنیا اومدم|متولد شد|متولد شده|متولد شدم'
const founded = 'ساخته شد|ساخته شده|تاسیس شد|تاسیس شده|تأسیس شد|تأسیس شده|شروع به کار کرد'
const now = `[و|ولی] [اگر|اگه] [الان|حالا|اکنون|امسال|در|تا] [سال] {now} [باشد|باشه|باشیم|${is}]`
const died = '[و] [در] [سال] {now} (فوت کرد|فوت شد|مرد|درگذشت|از دنیا رفت|فوت کرده)'
const old = '(سال|ساله|سالم|سالش|سالمه|سالشه|سالشان|سن)'
const howMany = `چند ${old} [دارد|داره|دارم|است|ه|هست|هستم|ام|اش|بود|بودم|می‌شود|می‌شه|می‌شم|شده|شده است|عمر کرد|عمر کرده|زندگی کرد|عمر دارد|قدمت دارد|ساخت|سن دارد|سن داره]`
/** Whoever is asked about has to be the one whose year is known. */
const who = String.raw`(?<who>(?!من )\p{L}{2,}) [من|ما]`
const howOld = String.raw`[\k<who> من|\k<who> ما|\k<who>|او|ایشان] ${howMany}`

/** Of the Persian calendar, or of the other one. */
function yearsBetween({ from = '', now: to = '' }: Found): string | undefined {
  const areIn = (first: number, last: number) =>
    [from, to].every((year) => Number(year) >= first && Number(year) <= last)
  const apart = Number(to) - Number(from)
  return (areIn(1200, 1499) || areIn(1800, 2099)) && apart > 0 ? `${to}-${from}` : undefined
}

/** How old somebody is, by the years themselves. */
export const ages: readonly WordProblem[] = [
  {
    wordings: [
      `${who} ${born} {from} [${is}] ${now} ${howOld}`,
      `${who} ${born} {from} [${is}] ${died} ${howOld}`,
      `${who} [در] [سال] {from} (${came}|${founded}) [است] ${now} ${howOld}`,
      `${who} [در] [سال] {from} (${came}) [است] ${died} ${howOld}`,
      // Found within the others, so it comes last.
      `[من] ${born} {from} [${is}] ${now} [من] ${howMany}`,
    ].map(worded),
    formula: yearsBetween,
    reason: 'سال تولد را از سال خواسته‌شده کم می‌کنیم.',
    unit: 'سال',
  },
  {
    wordings: [worded(`[من] {apart} سال (پیش|قبل) [من] {then} ${old} (بود|بودم) [الان|حالا|اکنون] [من] ${howMany}`)],
    formula: ({ apart, then }) => `${then}+${apart}`,
    reason: 'سال‌هایی را که گذشته است به سن آن زمان اضافه می‌کنیم.',
    unit: 'سال',
  },
  {
    wordings: [
      worded(
        `[من] {apart} سال (دیگر|دیگه|بعد) [من] {then} ${old} (می‌شود|می‌شه|می‌شم|می‌شوم|هستم|خواهد شد) [الان|حالا|اکنون] [من] ${howMany}`,
      ),
    ],
    formula: ({ apart, then }) => (Number(then) > Number(apart) ? `${then}-${apart}` : undefined),
    reason: 'سال‌هایی را که مانده است از سن آن زمان کم می‌کنیم.',
    unit: 'سال',
  },
]
