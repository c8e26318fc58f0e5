import { subjectOf } from '#backend/ai/hub/text-tools/subject-of-request.ts'
import { isPersianText } from './own-text.ts'
import { asTitle } from './written-persian.ts'
import type { WrittenText } from './written-text.ts'

export interface Wishes {
  /** As it was typed. */
  topic: string
  /** What else the user wants, each in a line: "مخاطب: …". */
  others: readonly string[]
  links: readonly string[]
}

const longestTitle = 120

/** What the plan or text is about; whatever else was said stands in it. */
export function titleOf(topic: string): string {
  // «درباره ما» is the name of a page.
  const title = asTitle(/^درباره[ٔ‌ی]* ما(?!\p{L})/u.test(topic) ? topic.trim() : subjectOf(topic)).replace(
    / (?:برای|واسه) (?:سایت|وبلاگ|پیج|کانال|مجله|مدرسه|کلاس|دانشگاه)(?: \S+)?‌?(?:م|مون|مان)$/u,
    '',
  )
  return title.length <= longestTitle ? title : `${title.slice(0, title.lastIndexOf(' ', longestTitle - 10))}…`
}

const nextStep =
  'منبع‌ها را که خواندید، متن یا فایلشان را در «منابع شما» بگذارید؛ گزارش از همان‌ها و با ارجاع ساخته می‌شود.'
const caution = 'برای تصمیم دربارهٔ درمان، حقوق یا پول، پیش از هر کار با پزشک، وکیل یا کارشناس همان کار مشورت کنید.'

/** How to go about a question that nothing has been read for yet. */
export function researchPlan({ topic, others, links }: Wishes): WrittenText {
  if (!isPersianText(topic)) return englishPlan({ topic, others, links })
  return {
    title: titleOf(topic),
    subtitle: 'این یک طرح تحقیق است؛ هنوز منبعی برای آن خوانده نشده است.',
    summary: '',
    kind: 'plan',
    sections: [
      { heading: 'پرسش شما', paragraphs: [`«${topic.trim()}»`, ...others] },
      {
        heading: '۱. پیش از جست‌وجو بنویسید',
        paragraphs: [
          'معنای واژه‌های اصلی پرسش، هر کدام در یک جمله.',
          'پاسخ دربارهٔ چه کسانی، کجا و چه سال‌هایی باشد.',
          'آنچه خودتان حدس می‌زنید، و شاهدی که می‌تواند آن را رد کند.',
        ],
      },
      {
        heading: '۲. دنبال منبع بگردید',
        paragraphs: [
          'مقاله‌های فارسی در نورمگز، مگیران و SID؛ پایان‌نامه‌ها در گنج ایرانداک؛ مقاله‌های جهانی در Google Scholar.',
          'آمار رسمی ایران در سایت مرکز آمار ایران. برای موضوع درسی، کتاب درسی و کتابخانهٔ مدرسه هم منبع است.',
          ...(links.length > 0 ? [`لینک‌هایی که داده‌اید هنوز خوانده نشده‌اند: ${links.join(' ، ')}`] : []),
        ],
      },
      {
        heading: '۳. از هر منبع یادداشت بردارید',
        paragraphs: ['نویسنده، سال، عنوان و نشانی؛ آنچه می‌گوید؛ و شاهدی که برای آن می‌آورد.'],
      },
      {
        heading: '۴. گزارش را بچینید',
        paragraphs: [
          'مقدمه و پرسش، تعریف‌ها، آنچه منابع می‌گویند، جاهایی که با هم نمی‌خوانند، نتیجه، فهرست منابع.',
          nextStep,
        ],
      },
    ],
    limitations: [caution],
    sources: [],
  }
}

const englishPlan = ({ topic, others, links }: Wishes): WrittenText => ({
  title: titleOf(topic),
  subtitle: 'This is a research plan; no source has been read for it yet.',
  summary: '',
  kind: 'plan',
  language: 'en',
  sections: [
    { heading: 'Your question', paragraphs: [`“${topic.trim()}”`, ...others] },
    {
      heading: '1. Write down before you search',
      paragraphs: [
        'What the main words of the question mean, in one sentence each.',
        'Whom, where and which years the answer should be about.',
        'What you expect to find, and what evidence would prove you wrong.',
      ],
    },
    {
      heading: '2. Look for sources',
      paragraphs: [
        'Papers on Google Scholar, figures on the pages of national statistics offices, books in your library.',
        ...(links.length > 0 ? [`The links that you gave have not been read yet: ${links.join(' , ')}`] : []),
      ],
    },
    {
      heading: '3. Take notes on each source',
      paragraphs: ['Its author, year, title and address; what it says; and the evidence that it gives.'],
    },
    {
      heading: '4. Put the report together',
      paragraphs: [
        'Introduction and question, definitions, what the sources say, where they disagree, conclusion, references.',
        'Once you have read your sources, add their text or files here: the report is made from them, with citations.',
      ],
    },
  ],
  limitations: ['For decisions about health, law or money, ask a doctor, a lawyer or another expert first.'],
  sources: [],
})

/** The parts of an article, each with what its writer has to say there. */
export function articlePlan({ topic, others, links }: Wishes): WrittenText {
  const isPersian = isPersianText(topic)
  const parts = isPersian ? persianParts : englishParts
  const rest = [
    ...others,
    ...(links.length > 0 ? [`${isPersian ? 'خوانده‌نشده' : 'Not read yet'}: ${links.join(' ، ')}`] : []),
  ]
  return {
    title: titleOf(topic),
    subtitle: isPersian
      ? 'این طرح یک مقاله است؛ هنوز منبعی برای آن خوانده نشده و متنی نوشته نشده است.'
      : 'This is the plan of an article; no source has been read and no text written yet.',
    summary: rest.join('\n'),
    kind: 'plan',
    language: isPersian ? 'fa' : 'en',
    sections: parts.map(([heading, ...points]) => ({ heading, points, paragraphs: points })),
    sources: [],
  }
}

const persianParts: [heading: string, ...points: string[]][] = [
  ['مقدمه', 'خواننده با چه پرسش یا نیازی سراغ این مطلب می‌آید؟'],
  ['پیش‌زمینه', 'خواننده پیش از هر چیز چه چیزی را باید بداند؟'],
  ['نکته‌های اصلی', 'سه نکته‌ای که می‌خواهید بگویید، هر کدام در یک خط'],
  ['نمونه', 'یک تجربه یا نمونهٔ واقعی'],
  ['جمع‌بندی', 'خواننده بعد از خواندن چه کاری بکند؟'],
]

const englishParts: [heading: string, ...points: string[]][] = [
  ['Introduction', 'Which question or need brings readers here?'],
  ['Background', 'What do readers have to know first?'],
  ['Main points', 'Three things that you want to say, one in each line'],
  ['Example', 'A real example or experience'],
  ['Conclusion', 'What should readers do next?'],
]
