import { expect, test } from 'vitest'
import { monthText, readYearMonth } from './dates.ts'
import { aboutPosting } from './posting.ts'
import { readCareer } from './read-resume.ts'
import { resumeLine } from './wording.ts'

const english = `John Smith
Senior Accountant
Toronto | john.smith@mail.com | +98 912 345 6789
PROFESSIONAL SUMMARY
Accountant with a love for clean books.
WORK EXPERIENCE
Acme Corp
Senior Accountant
January 2019 - Present
- Closed the books for 12 companies each month
Blue Ltd
Accountant
03/2015 – 12/2018
- Prepared tax reports
EDUCATION
University of Toronto
Bachelor of Commerce, 2011 - 2015
SKILLS
Excel, SAP
LANGUAGES
English (native), French - intermediate`

const persian = `رزومه
نام و نام خانوادگی: مريم احمدی
شماره تماس: ۰۹۱۲ ۳۴۵ ۶۷ ۸۹
سوابق شغلی
شرکت فولاد پارس | کارشناس فروش | ۱۳۹۵ تا ۱۳۹۹
پیگیری سفارش‌های عمده و ارتباط با مشتری‌ها
فروشگاه آرا | مدیر فروش | از ۱۳۹۹ تاکنون
سوابق تحصیلی
کارشناسی ارشد مدیریت بازرگانی - دانشگاه شیراز - ۱۳۹۳
مهارت‌ها
اکسل (پیشرفته)`

const yearsOnly =
  'سلام. اسم من علی رضایی است. هفت ساله که راننده کامیون هستم. قبلش دو سال توی شرکت پخش البرز انباردار بودم. گواهینامه پایه یک دارم.'

const spoken =
  'من مهندس عمران هستم. ۹۱ تا ۹۵ تو شرکت سازه‌گستر مهندس ناظر بودم. پس از آن تا امروز در شهرداری کار می‌کنم. لیسانس عمران دارم. به اتوکد مسلط هستم و انگلیسی را خوب صحبت می‌کنم.'

test.each([
  [
    'an English resume with its titles above the dates',
    english,
    {
      display_name: 'John Smith',
      professional_title: 'Senior Accountant',
      contact: { email: 'john.smith@mail.com', phone: '+989123456789' },
      sections: {
        experiences: [
          { role: 'Senior Accountant', company: 'Acme Corp', start: '2019-01', is_current: true },
          { role: 'Accountant', company: 'Blue Ltd', start: '2015-03', end: '2018-12' },
        ],
        education: [{ degree: 'Bachelor', field: 'Commerce', institution: 'University of Toronto' }],
        skills: [{ name: 'Excel' }, { name: 'SAP' }],
        languages: [{ level: 'native' }, { language: 'French', level: 'intermediate' }],
      },
    },
  ],
  [
    'a Persian one with all in a line',
    persian,
    {
      display_name: 'مریم احمدی',
      contact: { phone: '09123456789' },
      sections: {
        experiences: [
          { role: 'کارشناس فروش', company: 'شرکت فولاد پارس', start: '2016', end: '2020' },
          { role: 'مدیر فروش', company: 'فروشگاه آرا', start: '2020', is_current: true },
        ],
        education: [{ degree: 'کارشناسی ارشد', field: 'مدیریت بازرگانی', institution: 'دانشگاه شیراز', end: '2014' }],
        skills: [{ name: 'اکسل', level: 'advanced' }],
      },
    },
  ],
  [
    'what somebody tells',
    spoken,
    {
      display_name: '',
      professional_title: 'مهندس عمران',
      sections: {
        experiences: [
          { role: 'مهندس ناظر', company: 'سازه‌گستر', start: '2012', end: '2016', status: 'confirmed' },
          { company: 'شهرداری', is_current: true, status: 'needs_review', uncertain: ['role', 'start'] },
        ],
        education: [{ degree: 'لیسانس', field: 'عمران' }],
        skills: [{ name: 'اتوکد' }],
        languages: [{ language: 'انگلیسی', level: 'intermediate' }],
      },
    },
  ],
  [
    'a story that counts years and names no dates',
    yearsOnly,
    {
      display_name: 'علی رضایی',
      professional_title: 'راننده کامیون',
      sections: {
        experiences: [
          { role: 'راننده کامیون', is_current: true, status: 'needs_review' },
          { role: 'انباردار', company: 'پخش البرز', is_current: false },
        ],
        certifications: [{ name: 'گواهینامه پایه یک' }],
      },
    },
  ],
])('%s is read', (_, text, facts) => {
  expect(readCareer(text)).toMatchObject(facts)
})

test.each([
  ['پنل را با React بازنویسی کردم', 'بازنویسی پنل با React'],
  ['من سایت را طراحی کردم و سرعت آن را ۳۰٪ افزایش دادم.', 'طراحی سایت و افزایش ۳۰ درصدی سرعت آن'],
  ['نمونه‌ها را تست و اجرا کردم', 'تست و اجرای نمونه‌ها'],
  ['با مشتری‌های بزرگ مذاکره کردم', 'مذاکره با مشتری‌های بزرگ'],
  ['مسئول پشتیبانی بودم', 'مسئول پشتیبانی'],
  ['همیشه به موقع می‌رسیدم', 'همیشه به موقع می‌رسیدم'],
  ['I rebuilt the panel.', 'Rebuilt the panel'],
])('%s → %s', (said, written) => {
  expect(resumeLine(said)).toBe(written)
  expect(resumeLine(written)).toBe(written)
})

test('every solar month is the same one after it was stored', () => {
  for (let month = 1; month <= 12; month += 1) {
    const shown = monthText(readYearMonth(`1401/${month}`)!, 'fa', 'jalali')
    expect([shown, readYearMonth(shown)]).toEqual([expect.stringMatching(/ ۱۴۰۱$/), readYearMonth(`1401/${month}`)])
  }
  expect(['1401/13', 'بهار ۱۴۰۱', '140'].map(readYearMonth)).toEqual([undefined, undefined, undefined])
})

test.each([
  ['شرکت فناوری سپهر\nتوسعه‌دهندهٔ ارشد فرانت‌اند (React)', 'توسعه‌دهندهٔ ارشد فرانت‌اند', 'شرکت فناوری سپهر'],
  ['گروه صنعتی ماهان به یک حسابدار ارشد نیاز دارد', 'حسابدار ارشد', 'گروه صنعتی ماهان'],
  ['استودیو نیک‌پرداز استخدام می‌کند: طراح محصول', 'طراح محصول', 'استودیو نیک‌پرداز'],
  ['مدیر محصول برای شرکت در جلسه‌ها و همراهی با شرکت ما', 'مدیر محصول', null],
  ['Senior Accountant at Acme', 'Senior Accountant', 'Acme'],
])('"%s" looks for a %s at %s', (text, title, company) => {
  expect(aboutPosting(text)).toEqual({ title, company })
})
