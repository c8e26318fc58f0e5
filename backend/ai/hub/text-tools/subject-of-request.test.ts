import { expect, test } from 'vitest'
import { isPersianInLatin } from '../words/latin-persian.ts'
import { subjectOf } from './subject-of-request.ts'

test.each([
  ['یه پاورپوینت درباره دیابت میخوام برای مدرسه', 'دیابت'],
  ['سلام میخوام درباره مهاجرت پزشک ها تحقیق کنم ممنون میشم کمک کنید', 'مهاجرت پزشک ها'],
  ['یه مقاله برای سایتم بنویس درباره گل ارکیده، گلخونه دارم تو محلات', 'گل ارکیده'],
  ['نظر مردم درباره مهاجرت', 'نظر مردم درباره مهاجرت'],
  ['دوربین مداربسته برای مدرسه', 'دوربین مداربسته برای مدرسه'],
  ['ارائه خدمات به سالمندان', 'ارائه خدمات به سالمندان'],
])('"%s" is about "%s"', (request, subject) => {
  expect(subjectOf(request)).toBe(subject)
})

test.each([
  ["hafez va ash'ar oo", true],
  ['ghimat tala emrooz chande', true],
  ['To be or not to be', false],
  ['Che Guevara', false],
])('"%s" is Persian in Latin letters: %s', (text, isPersian) => {
  expect(isPersianInLatin(text)).toBe(isPersian)
})
