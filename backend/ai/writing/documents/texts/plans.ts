import { subjectOf } from '#backend/ai/hub/text-tools/subject-of-request.ts'
import { knownSections } from './general-knowledge.ts'
import { partsFor } from './outlines.ts'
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

/** «سرفصل برای پایان‌نامهٔ …» */
const outlineOf = new RegExp(
  [
    '^(?:یه |یک )?(?:اوت ?لاین|سر ?فصل(?:[ ‌]?ها(?:ی)?)?|فهرست مطالب|ساختار|چارچوب|طرح کلی)(?: (?:برای|واسه|از))? ',
    '(?:(?:یه |یک )?(?:مقاله|تحقیق|پایان[ ‌]?نامه|پروپوزال|گزارش|ارائه(?: کلاسی)?)[ٔ‌ی]* )?',
    '(?:(?:درباره|در مورد|راجع به|با موضوع)[ٔ‌ی]* )?',
  ].join(''),
  'u',
)

/** What the plan or text is about; whatever else was said stands in it. */
export function titleOf(topic: string): string {
  // «درباره ما» is the name of a page.
  const asked = topic
    .trim()
    .replace(/^(?:(?:اوت ?لاین|طرح|ساختار|سرفصل|عنوان|موضوع) ?)?(?:مقاله|تحقیق|انشا)?\s*[:：]\s*/u, '')
    .replace(outlineOf, '')
  const title = asTitle(/^درباره[ٔ‌ی]* ما(?!\p{L})/u.test(asked) ? asked : subjectOf(asked)).replace(
    / (?:برای|واسه) (?:(?:سایت|وبلاگ|پیج|کانال|مجله|مدرسه|کلاس|دانشگاه)(?: \S+)?‌?(?:م|مون|مان)|روزنامه[ ‌]?دیواری(?: مدرسه)?)$/u,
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
  const known = knownSections(titleOf(topic))
  return {
    title: titleOf(topic),
    subtitle:
      known.length > 0
        ? 'آغاز این متن از دانسته‌های عمومی همین برنامه است؛ هنوز منبعی برای آن خوانده نشده است. پس از آن، راه ادامهٔ تحقیق می‌آید.'
        : 'این یک طرح تحقیق است؛ هنوز منبعی برای آن خوانده نشده است.',
    summary: '',
    kind: 'plan',
    sections: [
      { heading: 'پرسش شما', paragraphs: [`«${topic.trim()}»`, ...others] },
      ...known,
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
          `${partsFor(titleOf(topic), topic)
            .map(([heading]) => heading)
            .join('؛ ')}؛ و در پایان جاهایی که منابع با هم نمی‌خوانند و فهرست منابع.`,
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

/** What is generally known here about a topic, as an article; nothing where that is too little. */
export function knownArticle({ topic, others, links }: Wishes): WrittenText | undefined {
  const sections = knownSections(titleOf(topic))
  if (sections.flatMap(({ paragraphs }) => paragraphs).length < 3) return undefined
  return {
    title: titleOf(topic),
    subtitle:
      'این متن از دانسته‌های عمومی همین برنامه است و هنوز منبعی برای آن خوانده نشده؛ پیش از انتشار آن را بسنجید و از خودتان چیزی به آن بیفزایید.',
    summary: '',
    kind: 'known',
    sections: sections.map((section) => ({ ...section, points: section.paragraphs })),
    limitations: [
      ...others.map((wish) => `این خواسته انجام نشد: «${wish}»`),
      ...(links.length > 0 ? [`لینک‌ها خوانده نشدند: ${links.join(' ، ')}`] : []),
    ],
    sources: [],
  }
}

/** The parts of an article, each with what its writer has to say there. */
export function articlePlan({ topic, others, links }: Wishes): WrittenText {
  const isPersian = isPersianText(topic)
  const parts = isPersian ? partsFor(titleOf(topic), topic) : englishParts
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

const englishParts: [heading: string, ...points: string[]][] = [
  ['Introduction', 'Which question or need brings readers here?'],
  ['Background', 'What do readers have to know first?'],
  ['Main points', 'Three things that you want to say, one in each line'],
  ['Example', 'A real example or experience'],
  ['Conclusion', 'What should readers do next?'],
]
