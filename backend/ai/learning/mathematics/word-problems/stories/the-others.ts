import { plainQuestion } from '../../plain-question.ts'
import { withoutCourtesy } from '../../question-words.ts'
import { article, type Told } from '../scenes/telling.ts'

const spoilt = /خراب|شکس|پوسید|گندید|سوخ|ترکید|پاره/u

/** «۳۵ درصد از ۸۰ نفر عینکی‌اند؛ چند نفر عینک ندارند؟», «یک هشتمش خراب شده؛ چند تا سالم است؟» */
export function theOthers(text: string): Told | undefined {
  const plain = withoutCourtesy((text.length < 300 && plainQuestion(text)) || '').replace(article, '')
  const [, told = '', unit = '', asked = ''] = /^(.*?)(?<!\p{L})چند (\p{L}+)(.*)$/su.exec(plain) ?? []
  const [, denied] = /(\p{L}{3,})\p{L}* (?:ن?دار|نیست|نبود|نشد)/u.exec(asked) ?? []
  const isOther = denied
    ? /(?:ندار|نیست|نبود|نشد)/.test(asked) && told.includes(denied) && !/(?<!\p{L})ن(?:دار|یست|بود|شد)/u.test(told)
    : /(?<!\p{L})سالم/u.test(asked) && spoilt.test(told)
  const amounts = told.match(/\d+\/\d+|\d+(?:\.\d+)? ?%|\d+(?:\.\d+)?/g) ?? []
  const [share, ...shares] = amounts.filter((one) => /[/%]/.test(one))
  const [all, ...more] = amounts.filter((one) => !/[/%]/.test(one))
  if (
    !isOther ||
    !share ||
    !all ||
    shares.length + more.length > 0 ||
    /\d|بقیه|(?<!\p{L})(?:یا|هم|هر)(?!\p{L})/u.test(asked)
  )
    return undefined
  return {
    formula: `${all}*(1-${share.includes('%') ? `${share.replace(/ ?%/, '')}/100` : share})`,
    reason: 'بقیه یعنی همه منهای این قسمت.',
    isCounted: true,
    unit: unit === 'تا' ? undefined : unit,
  }
}
