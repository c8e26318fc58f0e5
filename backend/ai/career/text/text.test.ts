import { expect, test } from 'vitest'
import { noFacts } from '../career-facts.ts'
import { contentFrom, type ExperienceItem } from '../resume-content.ts'
import { sampleFacts } from '../sample-facts.ts'
import { aboutPosting } from './about-posting.ts'
import { monthsOf, monthText, readYearMonth } from './dates.ts'
import { missedWork } from './missed-work.ts'
import { skillGap } from './posting.ts'
import { readCareer } from './read-resume.ts'
import { styles } from './styles.ts'
import { writeSummary } from './summary.ts'
import { draftIn } from './translate.ts'
import { readInstruction } from './wishes.ts'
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
          { company: 'شهرداری', is_current: true, status: 'confirmed', uncertain: ['role', 'start'] },
          { role: 'مهندس ناظر', company: 'شرکت سازه‌گستر', start: '2012', end: '2016', status: 'confirmed' },
        ],
        education: [{ degree: 'لیسانس', field: 'عمران' }],
        skills: [{ name: 'اتوکد' }],
        languages: [{ language: 'انگلیسی' }],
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
          { role: 'انباردار', company: 'شرکت پخش البرز', is_current: false, description_source: 'دو سال سابقه' },
        ],
        certifications: [{ name: 'گواهینامه پایه یک' }],
      },
    },
  ],
])('%s is read', (_, text, facts) => {
  expect(readCareer(text)).toMatchObject(facts)
})

/** Entries as «title، company (start–end)»; "?" marks what its user has to tick. */
function told(text: string): string[] {
  const { display_name, professional_title, contact, sections, about } = readCareer(text)
  const entries = [...Object.values(sections).flat(), ...about].map((fact) => {
    const { role, degree, field, institution, language, name, title, company, items, start, end } = fact
    const years = start || end ? ` (${start ?? ''}–${end ?? ''})` : ''
    const words = [role, degree, field, institution, language, name, title, company, items].flat().filter(Boolean)
    return `${fact.status === 'confirmed' ? '' : '? '}${words.join('، ')}${years}`
  })
  return [display_name, professional_title, ...Object.values(contact), ...entries].filter(Boolean)
}

test.each([
  [
    'اکبر زارع هستم نونوام بیست ساله تو نونوایی محل کار میکنم سنگک و بربری بلدم',
    ['اکبر زارع', 'نانوا', 'نانوا، نانوایی محل'],
  ],
  [
    'سلام، مریم احمدی هستم ۳۴ ساله. از سال ۸۸ تا ۹۳ در بانک ملت کارمند باجه بودم. بعدش بچه‌دار شدم و ۴ سال خونه بودم.',
    [
      'مریم احمدی',
      'کارمند باجه',
      'کارمند باجه، بانک ملت (2009–2014)',
      '? ۳۴ ساله',
      '? بعدش بچه‌دار شدم و ۴ سال خونه بودم',
    ],
  ],
  [
    'رضا کریمی هستم ۳۵ ساله، الان تو نانوایی سنگکی حاج اکبر شاطرم. قبلش دو سال تو مغازه لوازم خانگی فروشنده بودم',
    ['رضا کریمی', 'شاطر', 'شاطر، نانوایی سنگکی حاج اکبر', 'فروشنده، مغازه لوازم خانگی', '? ۳۵ ساله'],
  ],
  [
    'حسین رستمی\nجوشکار آرگون\n۱۲ سال سابقه کار\nپتروشیمی ماهشهر ۹۲ تا ۹۶\nکارشناسی مترجمی زبان دانشگاه علامه ۱۳۹۳\nبلوچی فارسی اردو بلدم',
    [
      'حسین رستمی',
      'جوشکار آرگون',
      'پتروشیمی ماهشهر (2013–2017)',
      'کارشناسی، مترجمی زبان، دانشگاه علامه (–2014)',
      'بلوچی',
      'فارسی',
      'اردو',
      'جوشکار آرگون با ۱۲ سال سابقهٔ کار',
    ],
  ],
  [
    'سوابق:\n1- سرپرست کارگاه، شرکت کیسون، ۱۳۹۵ تا ۱۳۹۹\n2- ناظر مقیم، مهندسین مشاور مهاب قدس، ۱۳۹۹ تا کنون\nمهارت‌ها\nتست A/B، اکسل/ورد\nزبان\nانگلیسی (پیشرفته)، فرانسه (مبتدی)',
    [
      'ناظر مقیم',
      'سرپرست کارگاه، شرکت کیسون (2016–2020)',
      'ناظر مقیم، مهندسین مشاور مهاب قدس (2020–)',
      'تست A/B',
      'اکسل',
      'ورد',
      'انگلیسی',
      'فرانسه',
    ],
  ],
  [
    'مهماندار قطار بودم، شرکت رجا، از ۱۳۹۴ تا ۱۴۰۰. مسئول دفتر مدیرعامل هم بودم',
    ['مهماندار قطار، شرکت رجا (2015–2021)', 'مسئول دفتر مدیرعامل هم بودم'],
  ],
  [
    'نرگس رحیمی - تعمیرکار موبایل - خانم، ۳۲ - پاساژ علاالدین ۹۶ تا ۱۴۰۰، آیفون',
    ['نرگس رحیمی', 'تعمیرکار موبایل', 'پاساژ علاالدین (2017–2021)', '? خانم، ۳۲', '? آیفون'],
  ],
  ['مترجم آلمانی، ترجمه متون فنی، از ۹۸ تا کنون', ['مترجم آلمانی', 'ترجمه متون فنی، از ۹۸ تا کنون']],
  [
    'مغازه داییم موبایل تعمیر می‌کردم. لحیم‌کاری بلدم. رانندگی بلد نیستم',
    ['لحیم‌کاری', 'مغازه دایی‌ام موبایل تعمیر می‌کردم', '? رانندگی بلد نیستم'],
  ],
  [
    'پرستارم. یازده سال است در بخش اورژانس کار می‌کنم و تریاژ درس می‌دهم.',
    ['پرستار', 'یازده سال است که در بخش اورژانس کار می‌کنم و تریاژ درس می‌دهم'],
  ],
  [
    'فروشنده پوشاک پاساژ گلستان ۹۸-۱۴۰۰، صندوقدار هایپراستار ۱۴۰۰-۱۴۰۲\nتلفن ثابت ۰۲۶۳۴۴۵۵۶۶۷، همراه ۰۹۰۱۲۲۳۳۴۴۵',
    [
      'صندوقدار',
      '09012233445',
      'صندوقدار، هایپراستار (2021–2023)',
      'فروشنده پوشاک، پاساژ گلستان (2019–2021)',
      '? تلفن ثابت ۰۲۶۳۴۴۵۵۶۶۷',
    ],
  ],
  [
    '# سمیرا نوری\n# سوابق کاری\nمتصدی پذیرش، بیمارستان لاله، ۱۳۹۷-۱۳۹۵\n# مهارت‌ها\nscss\n## معرف‌ها\nدکتر رضایی',
    ['سمیرا نوری', 'متصدی پذیرش', 'متصدی پذیرش، بیمارستان لاله (2016–2018)', 'SCSS', '? معرف‌ها، دکتر رضایی'],
  ],
  [
    'سلام وقت بخیر من حسین قاسمی هستم ۴۵ سالمه راننده کامیونم هفت سال تو شرکت پخش البرز کار کردم بار یخچالی میبرم دو ساله از زنم جدا شدم سیگاری نیستم',
    [
      'حسین قاسمی',
      'راننده کامیون',
      'شرکت پخش البرز',
      '? ۴۵ سالمه',
      '? بار یخچالی میبرم دو ساله از زنم جدا شدم',
      '? سیگاری نیستم',
    ],
  ],
  [
    'من هم معلم قرآنم هم خیاط. مانتو و چادر میدوزم. سه تا دختر دارم شوهرم فوت شده. پروانه کسب دارم. راضیه',
    ['راضیه', 'معلم قرآن', 'پروانه کسب', '? خیاط', 'مانتو و چادر می‌دوزم', '? سه تا دختر دارم', '? شوهرم فوت شده'],
  ],
  [
    'کارشناس مالی بودم در بیمه آسیا از مهر ۱۳۹۳ تا شهریور ۱۳۹۹ و بعد از آن مدیر مالی شرکت نیک‌گستر شدم. امید باقری',
    ['امید باقری', 'مدیر مالی', 'مدیر مالی، شرکت نیک‌گستر', 'کارشناس مالی، بیمه آسیا (2014-10–2020-09)'],
  ],
  [
    'مدیر اجرایی کنسرت. هنرپرداز ۱۳۹۴ تا ۱۳۹۸. پروانه سازمان نظام. کوشا نامدار',
    ['مدیر اجرایی کنسرت', 'پروانه سازمان نظام', 'هنرپرداز ۱۳۹۴ تا ۱۳۹۸', '? کوشا نامدار'],
  ],
  [
    'قبل از ازدواج کارمند بانک صادرات بودم ۴ سال. با مدیر شعبه به مشکل خوردم. رضا اکبری لیسانس حسابداری پیام نور',
    ['رضا اکبری', 'کارمند، بانک صادرات', 'لیسانس، حسابداری، پیام نور', '? با مدیر شعبه به مشکل خوردم'],
  ],
  [
    'صندوقدار فروشگاه افق بودم از ۱۴۰۰ تا ۱۴۰۲ که زایمان کردم. حسابدار شرکت پدر همسرم بودم',
    ['صندوقدار، فروشگاه افق (2021–2023)', '? که زایمان کردم', '? حسابدار شرکت پدر همسرم بودم'],
  ],
  [
    'مهندس نرم‌افزار با ۷ سال تجربه در جاوا و اسپرینگ. بانک سامان (۱۳۹۶ تا ۱۴۰۰) و زرین‌پال (۱۴۰۰ تا الان)',
    [
      'مهندس نرم‌افزار',
      'بانک سامان (2017–2021)',
      'مهندس نرم‌افزار با ۷ سال تجربه در جاوا و اسپرینگ',
      '? زرین‌پال (۱۴۰۰ تا الان',
    ],
  ],
  [
    'مینا راد\nسوابق\nمنشی، هلدینگ پارس، ۴ سال\nمسئول پذیرش، کلینیک بهار، ۲ سال\nتحصیلات\nدانشگاه تهران\nکارشناسی، حقوق\n۱۳۹۰ - ۱۳۹۴\nآخرین حقوق: ۱۸ میلیون',
    ['مینا راد', 'منشی، هلدینگ پارس', 'مسئول پذیرش، کلینیک بهار', 'کارشناسی، حقوق، دانشگاه تهران (2011–2015)'],
  ],
  [
    'Contact\nwww.linkedin.com/in/negar-tabesh (LinkedIn)\nTop Skills\nSQL\nNegar Tabesh\nProduct Manager\nExperience\nUnilever\n9 years\nBrand Manager\nJanuary 2020 - Present (5 years)\nSales Analyst\nMay 2016 - December 2019 (3 years 8 months)\nPets\nTwo cats',
    [
      'Negar Tabesh',
      'Product Manager',
      'www.linkedin.com/in/negar-tabesh',
      'Brand Manager، Unilever (2020-01–)',
      'Sales Analyst، Unilever (2016-05–2019-12)',
      'SQL',
      '? Pets',
      '? Two cats',
    ],
  ],
  [
    'لیلا قنبری\nسوابق کاری:\n| ردیف | نام شرکت | سمت | مدت همکاری | علت ترک کار |\n| ۱ | پخش رازی | حسابدار فروش | ۹۰ تا ۹۴ | زایمان |\n| ۲ | داروگر | حسابدار انبار | ۹۴/۰۵ تا ۱۴۰۰/۱۲ | اتمام قرارداد |\nمهارت‌ها: اکسل، طراحی و اجرای گزارش\nآماده به کار',
    [
      'لیلا قنبری',
      'حسابدار انبار',
      'حسابدار فروش، پخش رازی (2011–2015)',
      'حسابدار انبار، داروگر (2015-08–2022-03)',
      'اکسل',
      'طراحی و اجرای گزارش',
      '? آماده به کار',
    ],
  ],
  [
    'اطلاعات تماس\tسوابق کاری\nنازنین فتاحی\tمدیر روابط عمومی\n۰۹۱۲۰۰۱۱۲۲۳\tهلدینگ گلرنگ\nتهران\t۱۳۹۹ - اکنون\nمهارت‌ها\tپایش هوای اراک، مشاور بهکارآب\nعکاسی\t۱۳۹۵ - ۱۳۹۹',
    [
      'نازنین فتاحی',
      'مدیر روابط عمومی',
      '09120011223',
      'تهران',
      'مدیر روابط عمومی، هلدینگ گلرنگ (2020–)',
      'پایش هوای اراک، مشاور بهکارآب (2016–2020)',
      'عکاسی',
    ],
  ],
  [
    'Sara Amini\nRegistered Nurse\nHead Nurse\nMehr Hospital, Tabriz\n2015 to 2021\nNurse\nRazi Hospital, Tabriz\n2011 to 2015\nReferences\nMs Karimi, 0915 000 0000',
    [
      'Sara Amini',
      'Registered Nurse',
      'Head Nurse، Mehr Hospital (2015–2021)',
      'Nurse، Razi Hospital (2011–2015)',
      '? References، Ms Karimi, 0915 000 0000',
    ],
  ],
  [
    'مظفر کریمی\nسرایدار\nمتولد قم\n\nگواهی‌ها\nکارت بهداشت\nI can swim\n\nمحصولات\nترشی، مربا\n\nمهارت‌ها\nهرس، قد ۱۸۰\n\nمعرف: دکتر امیری ۰۹۱۲۱۰۰۲۰۰۳\nتلفن: ۰۹۳۹۴۴۴۵۵۶۶',
    [
      'مظفر کریمی',
      'سرایدار',
      '09394445566',
      'هرس',
      '? قد ۱۸۰',
      'کارت بهداشت',
      '? I can swim',
      '? محصولات، ترشی، مربا',
      '? معرف، دکتر امیری ۰۹۱۲۱۰۰۲۰۰۳',
    ],
  ],
  [
    'Elaheh Norouzi\nChemist\nEmployer: Arak Petrochemical\nRole: Engineer\nDates: 2011 – 2017\nEmployer: Bandar Imam Petrochemical\nRole: Senior Engineer\nDates: 2017 – present\nUniversity of Art, Tehran\nMA Museum Studies, 2010',
    [
      'Elaheh Norouzi',
      'Chemist',
      'Engineer، Arak Petrochemical (2011–2017)',
      'Senior Engineer، Bandar Imam Petrochemical (2017–)',
      'MA، Museum Studies، University of Art (–2010)',
    ],
  ],
  [
    'نمایندگی بوش بودم از ۸۸ تا ۹۴. اسلحه بلدم. خیاطی در حد خودم. آنلاینشو هم میفروشم',
    ['نمایندگی بوش (2009–2015)', 'خیاطی', '? اسلحه بلدم', '? آنلاینشو هم میفروشم'],
  ],
  [
    'تو داروخونه صندوق بودم و قفسه میچیدم. از تهران خسته شدم. ممنون',
    ['در داروخانه صندوق بودم و قفسه می‌چیدم', '? از تهران خسته شدم'],
  ],
  [
    'من رضا محمدی ام، راننده پایه یکم. ۵ سال تو شرکت پخش البرز کمک حسابدار بودم. روانشناسی خوندم ولی ولش کردم. فتوشاپ، پاورپوینت عالی، اکسل یکم',
    [
      'رضا محمدی',
      'راننده پایه یک',
      'کمک حسابدار، شرکت پخش البرز',
      'فتوشاپ',
      'پاورپوینت',
      '? روانشناسی خوندم ولی ولش کردم',
      '? اکسل یکم',
    ],
  ],
  [
    'برنامه‌نویس پایتونم. الان در شرکت رایان کار می‌کنم و قبلا فریلنسر بودم. ترکی و کردی هم حرف می‌زنم. عباس میری',
    ['عباس میری', 'برنامه‌نویس پایتون', 'شرکت رایان', 'ترکی', 'کردی', '? قبلا فریلنسر بودم'],
  ],
  [
    'گلخونه دارم و خیار تولید میکنم، ده ساله. از ۱۴۰۰ تا ۱۴۰۲ اسنپ‌فود بودم. قبل استخدام مکانیک بودم. ماهک رضوی شیراز',
    [
      'ماهک رضوی',
      'شیراز',
      'گلخانه شخصی',
      'اسنپ‌فود (2021–2023)',
      'ده سال است که خیار تولید می‌کنم',
      'قبل استخدام مکانیک بودم',
    ],
  ],
  [
    'نگهبان بودم شرکت ایران ترانسفو زنجان ده سال، شیفت شب. بعدش رفتم نمایندگی سایپا کد ۱۲۴۸ تا الانم همونجام. کارم بیشتر جلوبندی و سیستم ترمزه',
    ['نمایندگی سایپا کد ۱۲۴۸', 'نگهبان، شرکت ایران ترانسفو زنجان'],
  ],
  [
    'یک سال هم تو مزون ترمه بودم. کارگاه دارم تو شادآباد. قبل کرونا قنادی لادن کار میکردم دو سال. مانتو میدوزم ۱۲ ساله. سوادم سیکله',
    [
      'کارگاه شخصی',
      'مزون ترمه',
      '? قبل کرونا قنادی لادن کار میکردم دو سال',
      '۱۲ سال است که مانتو می‌دوزم',
      '? سوادم سیکله',
    ],
  ],
  [
    'چوپان بودم. بعد شدم کارگر دامداری ورامین. اکبر شیرازی. از ۹۵ تا ۹۹ ناظر شرکت کیسون بودم از ۹۹ تا حالا سرپرست کارگاهم تو مپنا',
    [
      'اکبر شیرازی',
      'سرپرست کارگاه',
      'سرپرست کارگاه، مپنا (2020–)',
      'ناظر، شرکت کیسون (2016–2020)',
      'کارگر، دامداری ورامین',
      'چوپان بودم',
    ],
  ],
  [
    'لیلا شمس\nکارآموز دفتر آوا، تابستان ۱۳۹۹\nهدف شغلی: کار در مهد\nسوابق\nگرافیست | استودیو خط | ۱۴۰۱ تا کنون\nدوره‌ها\nاینکوترمز ۲۰۲۰ - اتاق بازرگانی - ۱۳۹۹\nCELTA (2016)، IELTS 8\nزبان\nانگلیسی خوب و ترکی روان',
    [
      'لیلا شمس',
      'گرافیست',
      'گرافیست، استودیو خط (2022–)',
      '? انگلیسی',
      'ترکی',
      'اینکوترمز ۲۰۲۰ - اتاق بازرگانی - ۱۳۹۹',
      'CELTA',
      'IELTS 8',
      '? کارآموز دفتر آوا، تابستان ۱۳۹۹',
      '? هدف شغلی: کار در مهد',
    ],
  ],
  [
    'سلام من سمانه‌ام ۲۲ سالمه. تایپم سریعه و با اکسل آشنام. رنگ و مش کار می‌کنم ولی ناخن کار نمی‌کنم. پروانه‌ام را سال ۹۸ گرفتم. دنبال کارم. سمانه اکبرپور',
    [
      'سمانه اکبرپور',
      'اکسل',
      '? ۲۲ سالمه',
      '? تایپم سریعه',
      '? رنگ و مش کار می‌کنم ولی ناخن کار نمی‌کنم',
      '? پروانه‌ام را سال ۹۸ گرفتم',
      '? دنبال کارم',
    ],
  ],
  [
    'از ۱۳۹۵ تا ۱۳۹۸ کارمند اداری شرکت سیمان تهران، از ۱۳۹۸ تا ۱۴۰۲ کارشناس جذب و استخدام در گروه گلرنگ. الان کافه دوستم کمک میکنم. بعد از اون همون جا موندم. دکتر کسری بامداد',
    [
      'دکتر کسری بامداد',
      'کارشناس جذب و استخدام، گروه گلرنگ (2019–2023)',
      'کارمند اداری، شرکت سیمان تهران (2016–2019)',
      'اکنون در کافه دوستم کمک می‌کنم',
      '? بعد از اون همون جا موندم',
    ],
  ],
  [
    'اینجانب حسن یوسفی فرزند احمد متولد ۱۳۵۵ دارای مدرک فوق لیسانس عمران از دانشگاه امیرکبیر\nسوابق تحصیلی و شغلی\n- رئیس کارگاه سد کارون ۸۶ تا ۹۰\n- ناظر مقیم مترو اصفهان ۹۸ تاکنون\nعضو سازمان نظام مهندسی پایه یک',
    [
      'حسن یوسفی',
      'ناظر مقیم',
      'رئیس کارگاه، سد کارون (2007–2011)',
      'ناظر مقیم، مترو اصفهان (2019–)',
      'فوق لیسانس، عمران، دانشگاه امیرکبیر',
      '? عضو سازمان نظام مهندسی پایه یک',
    ],
  ],
  [
    // What spoken words leave out, and names that look like mistakes.
    'تکنسین آسانسورم. شرکت آسانسور بهران ۵ سال بودم. نقشه‌کشی میکنم با اتوکد. مینا فرهی',
    ['مینا فرهی', 'تکنسین آسانسور', 'شرکت آسانسور بهران', '? نقشه‌کشی میکنم با اتوکد'],
  ],
  [
    'گوینده هستم. ۲ سال رادیو اصفهان، ۵ سال استودیو قرن. ارشد شیمی. شهرزاد کامکار',
    ['شهرزاد کامکار', 'گوینده', 'استودیو قرن', 'رادیو اصفهان', 'ارشد، شیمی'],
  ],
  [
    'رزومه برای شوهرم میخوام. اسمش حمید رضایی. ۲۰ سال جوشکار ایران خودرو بوده. کارت مهارت داره',
    ['حمید رضایی', 'جوشکار', 'جوشکار، ایران خودرو', 'کارت مهارت', '? رزومه برای شوهرم میخوام'],
  ],
  [
    'حسین بابایی\nکارشناس شبکه\n۱۳۹۵ - ۱۳۹۸\nشرکت رایان — پشتیبان شبکه\n۱۳۹۸ - تاکنون\nبانک مسکن — کارشناس شبکه\nمدرک: کارشناسی کامپیوتر — دانشگاه اراک',
    [
      'حسین بابایی',
      'کارشناس شبکه',
      'پشتیبان شبکه، شرکت رایان (2016–2019)',
      'کارشناس شبکه، بانک مسکن (2019–)',
      'کارشناسی، کامپیوتر، دانشگاه اراک',
    ],
  ],
  ['دانشجوی حسابداری دانشگاه ایلام. اکسل بلدم.', ['دانشجوی حسابداری، دانشگاه ایلام', 'اکسل']],
  ['آشپز هستم. پنج سال در رستوران نگین کار کردم. کباب و دیزی و خورشت.', ['آشپز', 'رستوران نگین']],
  [
    // A table that lost its cells, and what belongs to no job of it.
    'سعید نظری\nسوابق کاری\nردیف شرکت سمت از تا\n۱ شرکت کروز مونتاژکار ۱۳۹۰ ۱۳۹۴\n۲ شرکت پارس‌خودرو سرشیفت ۱۳۹۴ ۱۴۰۰\nاکسل در حد خوب و تایپ سریع\nدکتر شهلا احمدی',
    [
      'سعید نظری',
      'سرشیفت',
      'مونتاژکار، شرکت کروز (2011–2015)',
      'سرشیفت، شرکت پارس‌خودرو (2015–2021)',
      '? دکتر شهلا احمدی',
    ],
  ],
  [
    'کارمند هتل. پذیرش شب هتل هما ۹۴ تا ۹۸. گل محمد ۴۴ ساله',
    ['گل محمد', 'کارمند هتل', 'پذیرش شب، هتل هما (2015–2019)', '? ۴۴ ساله'],
  ],
  [
    'با احترام اینجانب یوسف رستمی دارای مدرک فوق دیپلم ساختمان و ۷ سال سابقه کار به عنوان تکنسین در شرکت راه سازان متقاضی همکاری می باشم.',
    ['یوسف رستمی', 'تکنسین', 'تکنسین، شرکت راه سازان', 'فوق دیپلم، ساختمان'],
  ],
  [
    'آبدارچی شرکت بودم. شرکت پخش البرز. ۸ سال. ۴ سال صدور کارت ملی. الان دانشجوی حقوق پیام نورم ترم ۵. مهدیس ۲۹',
    [
      'مهدیس',
      'آبدارچی شرکت',
      'دانشجوی حقوق، پیام نور',
      'آبدارچی شرکت بودم',
      'شرکت پخش البرز. ۸ سال',
      '۴ سال صدور کارت ملی',
      '? ترم ۵',
      '? ۲۹',
    ],
  ],
  // Without a full stop: the years belong to the job that follows one's degree.
  [
    'لیسانس حسابداری از دانشگاه آزاد قزوین دارم از سال ۹۵ تا ۹۸ تو شرکت پخش البرز حسابدار بودم از ۹۸ تا الان هم تو کارخانه کاشی نیلو رئیس حسابداری هستم',
    [
      'رئیس حسابداری',
      'رئیس حسابداری، کارخانه کاشی نیلو (2019–)',
      'حسابدار، شرکت پخش البرز (2016–2019)',
      'لیسانس، حسابداری، دانشگاه آزاد قزوین',
    ],
  ],
  [
    'قبلا تو رستوران گارسون بودم بعد شدم معاون شعبه الان سه ساله معاون شعبه م',
    ['معاون شعبه', 'معاون شعبه', 'گارسون، رستوران', '? بعد شدم معاون شعبه'],
  ],
  [
    'سارا احمدی هستم. برنامه‌نویسم. ۴ سال شرکت ابر آروان نه یه شرکت کوچیک‌تر',
    ['سارا احمدی', 'برنامه‌نویس', '? ۴ سال شرکت ابر آروان نه یه شرکت کوچیک‌تر'],
  ],
])('of "%s" nothing is lost that a resume could say, and only what is surely understood is ticked', (text, entries) => {
  expect(told(text)).toEqual(entries)
})

test.each([
  ['تسلط به React، Zustand و Playwright لازم است. نیازی به Figma نیست.', ['React'], ['Zustand', 'Playwright']],
  ['نگهبان برای گیت ورودی، آشنا با اکسل', [], ['اکسل']],
  ['لیسانس حسابداری، مدرک C1 گوته، آشنا با اکسل، GD&T', [], ['اکسل', 'GD&T']],
  ['کارشناس فروش مسلط به اکسل، آشنایی با فتوشاپ مزیت است', [], ['اکسل', 'فتوشاپ']],
  ['React یا Angular و Jira یا Trello', ['React'], ['Jira', 'Trello']],
  ['حسابدار با ۵ سال سابقه، آشنا با استانداردهای حسابداری و Sepidar', [], ['Sepidar']],
  ['حسابدار\nحقوق ۲۰ میلیون\nمسلط به اکسل', [], ['اکسل']],
  ['Required: TypeScript, Redux Toolkit\nNo need for PHP', ['TypeScript'], []],
  ['حسابدار، حداقل ۵ سال سابقه در حسابداری صنعتی، آشنا به فروش اینستاگرامی', [], []],
  ['طراح مسلط به React پیشرفته', [], []],
  ['طراح مسلط به ساخت پنل با React در تیم، ساکن تهران', ['React', 'ساکن تهران'], []],
])('the posting "%s" finds %j and misses %j', (posting, matched, missing) => {
  const gap = skillGap(contentFrom(sampleFacts(), 'fa'), posting)
  expect([gap.matched, gap.missing].map((skills) => skills.map(({ name }) => name))).toEqual([matched, missing])
})

test('whatever a resume says is found where a posting asks for it, however it is typed', () => {
  const content = contentFrom(sampleFacts(), 'fa')
  const own = content.experience.flatMap(({ bullets = [] }) => bullets)
  const asked = own.map((line) => `- ${line.replaceAll('‌', ' ').replace(/\.$/, '')}`).join('\n')
  const { matched, missing, unjudged } = skillGap(content, `شرایط:\n${asked}\n- جوشکاری لوله`)
  expect([matched.length > 0, missing, unjudged]).toEqual([true, [], ['جوشکاری لوله']])
})

test.each([
  ['برنج هم به نان و شیرینی اضافه کن', ['فروش نان، شیرینی و برنج', 'پخت غذا']],
  ['نان رو عوض کن با کیک', ['فروش کیک و شیرینی', 'پخت غذا']],
  ['خط اول و دوم رو یکی کن', ['فروش نان و شیرینی و پخت غذا']],
  ['پخت غذا رو ببر بالا', ['پخت غذا', 'فروش نان و شیرینی']],
  ['یه خط اضافه کن که نظافت مغازه رو هم انجام میدم', ['فروش نان و شیرینی', 'پخت غذا', 'نظافت مغازه']],
  ['برنج هم به غذاهای محلی اضافه کن', ['فروش نان و شیرینی', 'پخت غذا']],
  ['به نان و شیرینی، کیک هم اضافه کن', ['فروش نان، شیرینی و کیک', 'پخت غذا']],
  ['شیرینی رو پاک کن، دیگه نمیفروشم', ['فروش نان', 'پخت غذا']],
  ['شیرینی رو شیرینی و کیک کن', ['فروش نان و شیرینی و کیک', 'پخت غذا']],
  ['شیرینی نبود، کلوچه بود', ['فروش نان و کلوچه', 'پخت غذا']],
])('the wish "%s" for two lines of work gives %j', (wish, lines) => {
  expect(readInstruction(wish, 'experience')!(['فروش نان و شیرینی', 'پخت غذا'])).toEqual(lines)
})

test.each([
  [
    'بیمارستان مهر پرستار استخدام می‌کند. پروانه کار، سرم درمانی. طرح گذرانده',
    ['پروانه کار', 'سرم درمانی', 'طرح گذرانده'],
  ],
  ['به یک کارمند خانم آشنا به اکسل و تایپ در محدوده میدان سعدی نیازمندیم', ['خانم', 'آشنا به اکسل و تایپ']],
  ['گرافیست، آشنا با موشن گرافیک مزیت، حقوق ۲۰ میلیون', ['آشنا با موشن گرافیک']],
  [
    'جوشکار آرگون با گواهینامه ۶G، دانشجو یا فارغ‌التحصیل، امکان استخدام رسمی',
    ['با گواهینامه ۶G', 'دانشجو یا فارغ‌التحصیل'],
  ],
])('of the posting "%s" every want that is no plain skill stands in its own words', (posting, wants) => {
  expect(skillGap(contentFrom(sampleFacts(), 'fa'), posting).unjudged).toEqual(wants)
})

test.each([
  'برج ۱۲ طبقه نبود ۱۴ طبقه بود',
  '۱۴ طبقه نه ۱۲ طبقه',
  'دوازده طبقه اشتباهه، چهارده طبقه بود',
  'برج رو بکن ۱۴ طبقه',
])('"%s" corrects the one figure that it can mean', (wish) => {
  const lines = ['ساخت برج ۱۲ طبقه', 'سرپرستی ۱۲ کارگر']
  expect(readInstruction(wish, 'experience')!(lines)).toEqual(['ساخت برج ۱۴ طبقه', 'سرپرستی ۱۲ کارگر'])
})

test('what a job consists in is looked for in the resume, wherever the posting says it', () => {
  const content = contentFrom({ ...sampleFacts(), professional_title: 'حسابدار' }, 'fa')
  const { bullets } = content.experience[0]!
  bullets!.push('مغایرت‌گیری بانکی', 'دادن نوبت به بیماران')
  const posting = 'به یک حسابدار آقا جهت ثبت فاکتور و مغایرت گیری بانکی نیازمندیم. نوبت دهی با شماست'
  const { matched, unjudged } = skillGap(content, posting)
  expect(matched.map(({ name }) => name)).toEqual(['حسابدار', 'مغایرت گیری بانکی', 'نوبت دهی'])
  expect(unjudged).toEqual(['آقا', 'ثبت فاکتور'])
})

test.each([
  ['راننده تاکسی از ۱۴۰۰ تا الان', 'راننده تاکسی از ۱۴۰۰ تاکنون'],
  ['دایرکتا رو جواب میدم', 'دایرکت‌ها را جواب می‌دهم'],
  ['خیاطی زنونه میکنم. مشتریام از محل خودمونن', 'خیاطی زنونه میکنم. مشتریام از محل خودمونن'],
  ['مدیر بازاریابی استارتاپ باسلام هستم', 'مدیر بازاریابی استارتاپ باسلام هستم'],
])('"%s" is written properly throughout, or left alone', (said, written) => {
  expect(styles.professional!([said])).toEqual([written])
})

test.each([
  ['خیلی کوتاه‌ترش کن', 'فروش برای رشد'],
  ['کلمهٔ «واقعاً» را حذف کن', 'فروش به منظور رشد'],
  ['به جای فروش بنویس درآمد', 'واقعاً درآمد به منظور رشد'],
  ['روان‌شناس بودنم را هم اضافه کن', undefined],
  ['کوتاهش کن ولی به انگلیسی', undefined],
  ['درباره فروش بیشتر بنویس', undefined],
  ['اضافه کن: انبار هم با من بود', 'واقعاً فروش به منظور رشد. انبار هم با من بود.'],
  ['بنویس گواهینامه هم دارم', 'واقعاً فروش به منظور رشد. گواهینامه هم دارم.'],
  ['اول بنویس سرپرست هم بودم', 'سرپرست هم بودم. واقعاً فروش به منظور رشد'],
])('the wish "%s" is done whole, or not at all', (wish, result) => {
  expect(readInstruction(wish)?.(['واقعاً فروش به منظور رشد'])[0]).toBe(result)
})

test.each([
  ['جمله آخر رو حذف کن', ['یک', 'دو با اکسل کار کردم', 'سه']],
  ['رو اکسل تاکید کن', ['دو با اکسل کار کردم', 'یک', 'سه', 'چهار']],
  ['مورد اول و آخر رو پاک کن', ['دو با اکسل کار کردم', 'سه']],
  ['این رو حذف کن کلا', []],
  ['بدون اکسل', ['یک', 'دو با اکسل کار کردم', 'سه', 'چهار']],
  ['قسمت اکسل رو بردار', ['یک', 'سه', 'چهار']],
  ['چهار رو بذار بعد از یک', ['یک', 'چهار', 'دو با اکسل کار کردم', 'سه']],
  ['اکسل رو سوم بنویس', ['یک', 'سه', 'دو با اکسل کار کردم', 'چهار']],
  ['اکسل رو دقیق‌تر بنویس', undefined],
])('"%s" changes which lines stand where, and breaks none', (wish, lines) => {
  expect(readInstruction(wish, 'experience')?.(['یک', 'دو با اکسل کار کردم', 'سه', 'چهار'])).toEqual(lines)
})

test.each([
  ['رسمی‌تر', ['تو شرکت سرویس کاران کار میکنم'], ['در شرکت سرویس کاران کار می‌کنم']],
  ['رسمی‌تر', ['چندتا سایت رو آوردم صفحه اول گوگل'], ['چندتا سایت رو آوردم صفحه اول گوگل']],
  ['پذیرایی رو حذف کن', ['نامه‌ها رو تایپ میکنم', 'مهمونا رو پذیرایی می‌کنم'], ['نامه‌ها رو تایپ میکنم']],
  ['کراتین رو حذف کن', ['رنگ، لایت، کراتین و کوتاهی', 'ناخن'], ['رنگ، لایت و کوتاهی', 'ناخن']],
  ['بازی‌درمانی رو حذف کن', ['با بازی‌درمانی کار می‌کنم و راضی‌ام'], ['با بازی‌درمانی کار می‌کنم و راضی‌ام']],
  ['تو خونه رو حذف کن', ['خیاط هستم و تو خونه سفارش میگیرم'], ['خیاط هستم و سفارش میگیرم']],
  ['رولت رو حذف کن', ['کیک می‌پزم و با رولت و خامه‌کاری هم آشنام'], ['کیک می‌پزم و با خامه‌کاری هم آشنام']],
  ['بیمه رو حذف کن', ['ثبت و بررسی بیمه', 'تعیین بیمه و هدف'], ['تعیین هدف']],
  ['۳۰ تا تلفن نه ۴۰ تا', ['روزی ۳۰ تا تلفن جواب میدم'], ['روزی ۴۰ تا تلفن جواب میدم']],
  ['۵ رو بکن ۶', ['۵ نفر', '۵ سال'], ['۵ نفر', '۵ سال']],
  ['هر ترم ۵ کلاس رو بکن ۶ کلاس', ['هر ترم ۵ کلاس دارم'], ['هر ترم ۶ کلاس دارم']],
  ['بنویس ۱۰ نفر انباردار نه ۸ نفر', ['مدیریت ۸ نفر انباردار'], ['مدیریت ۱۰ نفر انباردار']],
  ['دوازده سال رو به عدد بنویس', ['دوازده سال خیاط بودم'], ['۱۲ سال خیاط بودم']],
  ['خرید رو پاک کن و بقیه اش رسمی بشه', ['خرید', 'آموزش میدم'], ['آموزش می‌دهم']],
  ['۶۰ درصد رو حذف کن', ['نظافت', 'افزایش فروش به میزان ۶۰ درصد'], ['نظافت', 'افزایش فروش به میزان ۶۰ درصد']],
  ['تزیین کیک تولد و عروسی بنویس', ['تزیین کیک تولد'], ['تزیین کیک تولد و عروسی']],
  ['رسمی‌تر', ['انجمن حسابداران خبره', 'سفارش گرفتن از مشتری'], ['انجمن حسابداران خبره', 'سفارش گرفتن از مشتری']],
])('"%s" leaves no broken sentence of %j', (wish, lines, result) => {
  expect(readInstruction(wish, 'experience')?.(lines)).toEqual(result)
})

// Reasons and asides are no part of the wish, and a wish that isn't surely understood changes nothing.
test.each([
  ['خط دوم بدیهیه حذف', ['فروش ۴۰ کفش در روز', 'ثبت فاکتور']],
  ['چیدن ویترین رو بردار دیگه با من نیست', ['فروش ۴۰ کفش در روز', 'چیدن قفسه‌ها', 'ثبت فاکتور']],
  ['۴۰ نیست ۵۰ تاست جابجا نوشتم', ['فروش ۵۰ کفش در روز', 'چیدن ویترین و قفسه‌ها', 'ثبت فاکتور']],
  ['جای کفش بنویس کیف چون میخوام برم چرم', ['فروش ۴۰ کیف در روز', 'چیدن ویترین و قفسه‌ها', 'ثبت فاکتور']],
  ['ثبت فاکتور رو بیار اول مهم تره', ['ثبت فاکتور', 'فروش ۴۰ کفش در روز', 'چیدن ویترین و قفسه‌ها']],
  ['فاکتور اشتباهه من تو انبار بودم', undefined],
  ['طوری بنویس انگار مدیر بودم', undefined],
])('of "%s" only the wish is done', (wish, lines) => {
  const own = ['فروش ۴۰ کفش در روز', 'چیدن ویترین و قفسه‌ها', 'ثبت فاکتور']
  expect(readInstruction(wish, 'experience')?.(own) ?? own).toEqual(lines ?? own)
})

test('a page that leaves out a job, or more than it says, is none to print', () => {
  const job = 'پنج سال در بیمارستان مهر پرستار بخش اطفال بودم'
  const present = 'سه سال است که در درمانگاه شفا پرستار هستم و تزریقات انجام می‌دهم'
  const missed = (waits: string, shown: string) =>
    missedWork({
      ...noFacts(),
      about: [
        { id: 'a', status: 'needs_review', name: waits },
        { id: 'b', status: 'confirmed', name: shown },
      ],
    })
  expect(missed(job, 'ماشین دارم')).toBe(job)
  expect(missed(job, present)).toBe(job)
  expect(missed('با مادرم زندگی می‌کنم', present)).toBeUndefined()
})

test('years are those of all jobs of that trade, and are not told where one has no dates', () => {
  const content = contentFrom(sampleFacts(), 'fa')
  const now = monthsOf('2027-01')
  const summary = (more: ExperienceItem) =>
    writeSummary({ ...content, experience: [...content.experience, more] }, 'fa', now)
  expect(summary({ company: 'بیمارستان رجایی', start: '2010', end: '2015' })).toContain('۱۳ سال')
  expect(summary({ role: 'فروشنده', company: 'فروشگاه رفاه', start: '2010', end: '2015' })).toContain('۸ سال')
  expect(summary({ company: 'بیمارستان رجایی' })).not.toContain('سال')
})

test.each([
  ['پنل را با React بازنویسی کردم', 'بازنویسی پنل با React'],
  ['من سایت را طراحی کردم و سرعت آن را ۳۰٪ افزایش دادم.', 'طراحی سایت و افزایش ۳۰ درصدی سرعت آن'],
  ['نمونه‌ها را تست و اجرا کردم', 'تست و اجرای نمونه‌ها'],
  ['بعد از تعطیلی مغازه حساب‌ها رو بررسی می‌کردم', 'بعد از تعطیلی مغازه حساب‌ها رو بررسی می‌کردم'],
  ['من و همکارم سیستم را طراحی کردیم', 'من و همکارم سیستم را طراحی کردیم'],
  ['فروش را به ۲ میلیارد رساندم', 'رساندن فروش به ۲ میلیارد'],
  ['I am responsible for sales', 'Responsible for sales'],
  ['We were a small team', 'We were a small team'],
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
  ['رستوران شاطر عباس استخدام می‌کند: سالن‌کار و ظرفشور با سابقه', 'سالن‌کار و ظرفشور', 'رستوران شاطر عباس'],
  ['کارشناس جذب و استخدام | اسنپ‌مارکت', 'کارشناس جذب و استخدام', null],
  ['Frontend Engineer (React) - Digipay', 'Frontend Engineer', null],
  ['Assistant Accountant\nTehran', 'Assistant Accountant', null],
  ['مهندس عمران - دفتر فنی\nنیازی به حضور در شرکت نیست', 'مهندس عمران', null],
  ['Senior Accountant at Acme', 'Senior Accountant', 'Acme'],
  ['Sales Representative - Kalleh Dairy, Karaj. Diploma needed.', 'Sales Representative', null],
  ['شرکت تاسیساتی گرماگستر لوله کش ماهر استخدام می‌کند', null, null],
  ['انباردار با سابقه، سرویس از مرکز شهر', 'انباردار', null],
  ['آموزشگاه زبان ایران‌زمین مدرس زبان انگلیسی استخدام میکنه', 'مدرس زبان انگلیسی', 'آموزشگاه زبان ایران‌زمین'],
])('"%s" looks for a %s at %s', (text, title, company) => {
  expect(aboutPosting(text)).toEqual({ title, company })
})

test('an English page has no Persian letter, and names what it lacks', () => {
  const facts = {
    ...sampleFacts(),
    display_name: 'پریسا جعفری',
    personal: {},
    summary_source: 'ده سال سابقه در شرکت‌های خصوصی دارم، منظم و دقیق هستم و گاهی شعر می‌خوانم',
  }
  const job = {
    ...facts.sections.experiences[0]!,
    description_source: 'فاکتورها را ثبت می‌کردم\nگاهی هم می‌دویدم',
    achievements: [],
  }
  const jobs = [
    ['سرپرست منابع انسانی', 'شرکت پخش البرز'],
    ['دبیر ریاضی', 'بیمارستان نمازی شعبه شیراز'],
    ['کارشناس نت', 'بیمارستان امام خمینی ساری'],
    ['تکنسین برق', 'خشکاب گردون'],
    ['پیرانشهربان', 'خشکاب گردون'],
    ['برقکار ساختمان', 'آزاد'],
    ['مکانیک خودرو', 'باربری کویر'],
  ]
  facts.sections = {
    ...noFacts().sections,
    experiences: jobs.map(([role = '', company = '']) => ({ ...job, role, company, location: '' })),
    skills: [{ id: 's', status: 'confirmed', name: 'کامپیوتر' }],
    languages: [{ id: 'l', status: 'confirmed', language: 'زبان گل‌ها', level: 'native' }],
  }
  const { content, left } = draftIn('en', facts, monthsOf('2027-01'))
  expect(JSON.stringify(content)).not.toMatch(/\p{Script=Arabic}/u)
  expect(content.basics.display_name).toBe('Parisa Jafari')
  expect(content.summary).toMatch(/ with 10 years of experience in private companies\. Organised and precise\.$/)
  expect(content.experience.map(({ role, company }) => [role, company])).toEqual([
    ['HR Supervisor', 'Alborz Distribution Company'],
    ['Mathematics Teacher', 'Namazi Hospital, Shiraz Branch'],
    ['Maintenance Specialist', 'Imam Khomeini Hospital, Sari'],
    ['Electrical Technician', ''],
    ['Building Electrician', 'Self-employed'],
    ['Car Mechanic', 'Kavir Freight'],
  ])
  expect(content.experience[0]!.bullets).toEqual(['Record invoices'])
  expect(content.skills.groups).toEqual([{ name: 'Skills', items: ['Computer Skills'] }])
  expect(left).toEqual(expect.arrayContaining(['خشکاب گردون', 'گاهی هم می‌دویدم', 'گاهی شعر می‌خوانم', 'زبان گل‌ها']))
})

test('an employer and a trade keep their names, whoever is told first', () => {
  const employers = [
    'رستوران شاطر عباس',
    'کافه رئیس',
    'کارخانه لبنیات پاک',
    'موسسه قلم چی',
    'بیمارستان شهید مدرس',
    'سالن گلبرگ',
  ]
  const trades = ['منشی', 'مدیر انبار', 'کارشناس کنترل کیفیت', 'کمک حسابدار', 'جوشکار', 'تکنسین برق']
  const ways = [
    (employer: string, trade: string) => `${employer} ۱۳۹۶ تا ۱۴۰۱ ${trade}`,
    (employer: string, trade: string) => `پنج سال ${trade} ${employer} بودم`,
    (employer: string, trade: string) => `${employer} پنج سال ${trade}`,
    (employer: string, trade: string) => `از ۱۳۹۶ تا ۱۴۰۱ ${employer} ${trade} بودم`,
  ]
  const letters = (text: unknown) =>
    String(text ?? '')
      .replace(/[\s‌]/g, '')
      .replaceAll('ؤ', 'و')
  for (const employer of employers)
    for (const trade of trades)
      for (const way of ways) {
        const story = `${way(employer, trade)}. دیپلم. سارا نوری`
        const { sections, about } = readCareer(story)
        const [job, ...more] = sections.experiences
        expect(more, story).toEqual([])
        // What isn't parted stands there as it was told.
        if (job) expect([job.company, job.role].map(letters), story).toEqual([employer, trade].map(letters))
        else expect(about.map(({ name }) => letters(name)).join(), story).toContain(letters(employer))
      }
})
