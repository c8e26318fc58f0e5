import { contentCalendar } from './content-calendar.ts'
import { remoteWork } from './remote-work.ts'
import type { WrittenText } from './written-text.ts'

/** What is written about a topic: one of the two long samples where it fits, else a short text made for it. */
export function textFor(tool: 'research_writer' | 'article_writer', topic = ''): WrittenText {
  const isResearch = tool === 'research_writer'
  const fits = isResearch ? /دورکار|کار در خانه|کار ترکیبی|بهره.?وری/ : /محتوا/
  if (!topic.trim() || fits.test(topic)) return isResearch ? remoteWork : contentCalendar
  return textAbout(topic.trim())
}

const questionWord = /(?:^|\s)(?:آیا|چه|چرا|چطور|چگونه|چقدر|چند|چیست|کدام|کجا|کی)(?=\s|$)/

/** What a topic is about, short enough for a heading: "قهوه چه اثری بر خواب دارد؟" is about "قهوه". */
function subjectOf(topic: string): string {
  const whole = topic.split(questionWord)[0]!.replace(/[؟?.!:،]+$/, '')
  const subject = whole.length > 30 ? whole.replace(/\s(?:در|برای|با)\s.*$/, '') : whole
  return subject && subject.length <= 50 ? subject : 'این موضوع'
}

function textAbout(topic: string): WrittenText {
  const subject = subjectOf(topic)
  const title = topic.length <= 120 ? topic : `${topic.slice(0, topic.lastIndexOf(' ', 110))}…`
  const query = encodeURIComponent(subject === 'این موضوع' ? title : subject)
  return {
    title,
    subtitle: 'آنچه منابع می‌گویند، جایی که باید محتاط بود و قدم بعدی',
    summary: `دربارهٔ ${subject} منابع در کلیات هم‌نظرند، اما نتیجه به شرایط هر کس بستگی دارد. این نوشته نخست می‌گوید چه چیزی روشن است، بعد جاهایی را نشان می‌دهد که شواهد کم است و در پایان یک قدم کوچک و کم‌خرج پیشنهاد می‌کند.`,
    findings: [
      `در کلیات ${subject}، منابع مستقل به یک نتیجه رسیده‌اند. [2][3]`,
      'نسخه‌ای که برای همه جواب بدهد پیدا نشد؛ شرایط شما تعیین‌کننده است. [2]',
      'تجربه‌های شخصی ایده می‌دهند، اما جای شاهد را نمی‌گیرند. [4]',
    ],
    sections: [
      {
        heading: `${subject} در یک نگاه`,
        points: ['تعریف کوتاه', 'برای چه کسی مهم است'],
        paragraphs: [
          `وقتی از ${subject} حرف می‌زنیم، هر کس گوشه‌ای از آن را در نظر دارد: یکی تعریفش را، یکی کاربردش را و یکی هزینه‌اش را. جدا کردن این سه، نیمی از اختلاف‌ها را از میان می‌برد. [1]`,
          'برای کسی که تازه شروع کرده، یک تعریف کوتاه و یک نمونهٔ واقعی از فهرست بلند اصطلاح‌ها مفیدتر است.',
        ],
      },
      {
        heading: `چه چیزی دربارهٔ ${subject} روشن است`,
        points: ['نقطه‌های توافق', 'تفاوت منابع فارسی و جهانی'],
        paragraphs: [
          'جایی که چند پژوهش مستقل به یک نتیجه رسیده‌اند، می‌توان با اطمینان بیشتری تصمیم گرفت. در بقیهٔ موارد، نتیجه به مکان، زمان و بودجه وابسته است. [2]',
          'منابع فارسی کمترند، اما به وضع ایران نزدیک‌ترند. عددهای جهانی را نقطهٔ شروع بدانید و با نمونه‌های داخلی بسنجید. [3]',
        ],
      },
      {
        heading: 'کجا باید محتاط بود',
        points: ['خبرهای بدون منبع', 'نمونه‌های بسیار موفق'],
        paragraphs: [
          'خبرها زود تازه می‌شوند، ولی بیشتر نمونه‌های بسیار موفق یا بسیار بد را نشان می‌دهند. آن‌ها را نشانه بدانید، نه دلیل. [4]',
        ],
      },
      {
        heading: `قدم بعدی دربارهٔ ${subject}`,
        points: ['یک پرسش روشن', 'یک آزمایش کوچک'],
        paragraphs: [
          'پرسش خودتان را در یک جمله بنویسید و کنارش بگویید چه پاسخی تصمیمتان را عوض می‌کند. با همین جمله، از میان ده‌ها مطلب دو یا سه منبع به‌دردبخور می‌ماند.',
          'بعد یک آزمایش کوچک انتخاب کنید، برایش زمان بگذارید و نتیجه را یادداشت کنید. اگر جواب داد، ادامه دهید؛ اگر نه، هزینهٔ کمی داده‌اید.',
        ],
      },
    ],
    faq: [['از کدام منبع شروع کنم؟', 'از تعریف کوتاه دانشنامه؛ بعد یک مقالهٔ مروری بخوانید. [1][2]']],
    limitations: ['کتاب‌های چاپی و منابع پولی بررسی نشده‌اند.'],
    seo: {
      seo_title: `${title} | راهنمای کوتاه`,
      meta_description: `دربارهٔ ${subject} چه چیزی روشن است، کجا باید محتاط بود و از کجا شروع کنیم؟`,
      suggested_slug: subject.replace(/\s+/g, '-'),
      h1: title,
      internal_link_suggestions: [`پرسش‌های رایج دربارهٔ ${subject}`],
    },
    sources: [
      {
        title: `${subject} در دانشنامهٔ آزاد`,
        publisher: 'ویکی‌پدیا',
        url: `https://fa.wikipedia.org/w/index.php?search=${query}`,
        type: 'دانشنامه',
      },
      {
        title: `مقاله‌های مروری دربارهٔ ${subject}`,
        publisher: 'Google Scholar',
        url: `https://scholar.google.com/scholar?q=${query}`,
        type: 'مقالهٔ علمی',
      },
      {
        title: `پژوهش‌های فارسی دربارهٔ ${subject}`,
        publisher: 'نورمگز',
        url: `https://www.noormags.ir/view/fa/search?q=${query}`,
        type: 'مقالهٔ علمی',
      },
      {
        title: `خبرها و تجربه‌ها دربارهٔ ${subject}`,
        url: `https://news.google.com/search?q=${query}`,
        type: 'خبر',
        opinion: true,
      },
    ],
    quality: { verified: 7, softened: 0, removed: 1, unverifiedNumbers: 0, found: 12 },
  }
}
