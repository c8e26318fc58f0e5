import { expect, test } from 'vitest'
import { composeAd, lengthOf } from './ad.ts'
import type { Brief } from './brief.ts'
import { composeCaption } from './caption.ts'
import { claimsIn, withoutClaims, withoutPhones } from './claims.ts'
import { readFilmRequest } from './film-request.ts'
import { whyNoScript } from './no-script.ts'
import { readRequest } from './read-request.ts'
import { toldIn } from './request-pieces.ts'
import { composeScript, timeScenes } from './script.ts'
import { readSpecs } from './specs.ts'
import { whyUnsure, whyUnwritable } from './unwritable.ts'

const briefOf = (request: string, rest: Partial<Brief> = {}): Brief => ({
  request,
  objective: 'sales',
  tone: 'friendly',
  language: 'fa',
  length: 'medium',
  attempt: 0,
  ...rest,
})

test.each([
  ['سلام میخوام برای پیجم تبلیغ کنم، کیف چرم دارم، ارسال به همه شهرها', 'کیف چرم', ['ارسال به همه شهرها']],
  ['یه کپشن برای افتتاح کافه مون بنویس، پنجشنبه ساعت ۵', 'افتتاح کافه‌مون', ['پنجشنبه ساعت ۵']],
  ['لباس بچگانه دخترانه سایز ۲ تا ۸ سال قیمت ۴۵۰ تومن', 'لباس بچگانه دخترانه', ['سایز ۲ تا ۸ سال', 'قیمت ۴۵۰ تومن']],
  ['۲۰ درصد تخفیف تا جمعه، شمع‌های معطر', 'شمع‌های معطر', ['۲۰ درصد تخفیف تا جمعه']],
  ['موجود شد! هدفون سونی، ۱،۲۰۰،۰۰۰ تومان', 'هدفون سونی موجود شد', ['۱،۲۰۰،۰۰۰ تومان']],
  ['کتونی سایز ۴۰ تا ۴۴ فقط ۳ میلیون و ۸۰۰ هزار تومان', 'کتونی', ['سایز ۴۰ تا ۴۴', 'فقط ۳ میلیون و ۸۰۰ هزار تومان']],
  ['میخوام یه پست بذارم برای فروش شمع های دست سازم که خوش بو هستن', 'فروش شمع‌های دست‌ساز که خوش‌بو هستن', []],
  ['برای روز مادر چی بخریم؟ انگشتر نقره 😍', 'برای روز مادر چی بخریم؟', ['انگشتر نقره']],
  ['sale 20%، سفارش از @cake.shop، کیک شکلاتی', 'کیک شکلاتی', ['sale 20%', 'سفارش از @cake.shop']],
  ['میخوام برای کافه‌ام یه پست بذارم که از فردا صبحانه هم داریم، از ۷ صبح', 'از فردا صبحانه هم داریم، از ۷ صبح', []],
  ['تولد فروشگاه ماست! همه چیز ۳۰ درصد تخفیف فقط پنجشنبه', 'تولد فروشگاه ماست', ['همه چیز ۳۰ درصد تخفیف فقط پنجشنبه']],
  ['عسل کوهستان شیشه یک کیلویی ۱۸۰ تومن', 'عسل کوهستان', ['شیشه یک کیلویی ۱۸۰ تومن']],
  ['چای بهاره. نیم کیلو ۳۲۰ تومان. یک کیلو ۶۰۰ تومان', 'چای بهاره', ['نیم کیلو ۳۲۰ تومان', 'یک کیلو ۶۰۰ تومان']],
  ['یه کپشن میخوام برا گلفروشیم، رز هلندی، شاخه ای ۳۵ تومن', 'رز هلندی', ['شاخه‌ای ۳۵ تومن']],
  ['ریلز برای رستورانم کباب کوبیده با نون داغ پرسی ۲۲۰ تومن', 'کباب کوبیده', ['با نون داغ', 'پرسی ۲۲۰ تومن']],
  ['ریلز واسه باشگاه بانوانم، ماهی ۶۰۰ تومن', 'باشگاه بانوان ما', ['ماهی ۶۰۰ تومن']],
  ['پراید مدل ۹۵ دور رنگ ۲۵۰ میلیون', 'پراید مدل ۹۵', ['دور رنگ', '۲۵۰ میلیون']],
  ['به کسایی که سفارش دادن بگو ارسال‌ها از دوشنبه شروع میشه', 'ارسال‌ها از دوشنبه شروع می‌شه', []],
  [
    'قالیشویی ستاره متری ۷۵ تومن تحویل سه روزه ۰۲۱۴۴۵۵۶۶۷۷',
    'قالی‌شویی ستاره',
    ['متری ۷۵ تومن', 'تحویل سه روزه', '۰۲۱۴۴۵۵۶۶۷۷'],
  ],
  ['تعویض روغن، با هر سرویس فیلتر هوا رایگان', 'تعویض روغن', ['با هر سرویس فیلتر هوا رایگان']],
  ['برای عکس اولین برف امسال تو حیاط', 'اولین برف امسال تو حیاط', []],
  ['کلاس گیتار، شیراز معالی آباد', 'کلاس گیتار', ['شیراز معالی آباد']],
  ['بلیت تئاتر، دانشجویی نصف قیمت', 'بلیت تئاتر', ['دانشجویی نصف قیمت']],
  ['سلام یه کپشن برای کیک خونگی میخوام کیلویی ۳۵۰ تومن ممنون', 'کیک خونگی', ['کیلویی ۳۵۰ تومن']],
  ['شومیز نخی در رنگ مشکی، سفید، کرم', 'شومیز نخی', ['در رنگ مشکی، سفید، کرم']],
  ['۳ نکته برای کتونی سفید: مسواک نرم، آب سرد', '۳ نکته برای کتونی سفید', ['مسواک نرم', 'آب سرد']],
  ['نهال گردو، اصله‌ای ۲۸۰ تومن، کانال باغدارای همدان', 'نهال گردو', ['اصله‌ای ۲۸۰ تومن']],
  ['سگم رو از پناهگاه آوردم، میخوام داستانش رو بگم', 'سگم رو از پناهگاه آوردم', []],
  ['کپشن برای رستوران: امشب موسیقی زنده داریم', 'امشب موسیقی زنده داریم', []],
])('%s: what it is about, and what is said of it', (request, subject, facts) => {
  const read = readRequest(request)
  expect([read.subject, read.facts.map(({ text }) => text)]).toEqual([subject, facts])
})

test.each([
  ['کیک یلدا، برای سفارش دایرکت بدن', 'کیک یلدا، برای سفارش دایرکت بدید'],
  ['اسپری فر، دستکش بپوشن، چشمشون رو ببندن', 'اسپری فر، دستکش بپوشید، چشمشون رو ببندید'],
  ['دمنوش بابونه، خانمای باردار نخورن', 'دمنوش بابونه، خانمای باردار نخورن'],
  ['لوسیون بدن، بدون الکل', 'لوسیون بدن، بدون الکل'],
  ['پیراهن نخی، ۴۵۰ تومن، تلگرام', 'پیراهن نخی، ۴۵۰ تومن'],
  ['ریلز ۳۰ ثانیه ای برای آش رشته، کاسه ۹۰ تومن', 'آش رشته، کاسه ۹۰ تومن'],
])('%s: customers are told what they are to do, and only that', (request, told) => {
  expect(toldIn(request).text.replace(/\n/g, '، ')).toBe(told)
})

test.each([
  ['کفش طبی، ۴۵۰ تومن. هشتگ هم بذار', 'کفش طبی، ۴۵۰ تومن'],
  ['صابون گلاب. نگو درمان جوش', 'صابون گلاب'],
  ['لپ تاپ دست دوم، شیراز. قیمت نزن', 'لپ‌تاپ دست دوم، شیراز'],
  ['ماگ سرامیکی، تو مایکروویو نذارید', 'ماگ سرامیکی، تو مایکروویو نذارید'],
  ['کیف دوشی، ساده و شیک', 'کیف دوشی، ساده و شیک'],
])('%s: what orders are made of goes, and nothing else', (request, told) => {
  const brief = briefOf(request)
  expect([toldIn(request).text, whyUnsure(brief)]).toEqual([told, undefined])
})

test.each([
  ['یه ماشین ظرفشویی دارم سالم ۱۴ نفره میخوام تو پیجم بفروشم ۲۱ میلیون، کپشن بزن براش', '۲۱ میلیون'],
  ['کپشن برای ریلز پختن قرمه سبزی، بگو دستورشو تو کامنت اول گذاشتم', 'قرمه‌سبزی'],
  ['تازه مدرک غواصی گرفتم عکسش رو گذاشتم یه کپشن بگو', 'عکسش رو گذاشتم'],
])('%s: a text that may lack something, or have too much, costs nothing and says where', (request, doubtful) => {
  expect(whyUnsure(briefOf(request))).toMatch(new RegExp(`^نمی‌دانیم «[^»]*${doubtful}`))
})

/** Ways to ask the writer for a text; none of their own words is for readers. */
const ways = [
  'یه کپشن برای … میخوام، ',
  'سلام، لطفا برای … یک تبلیغ جذاب بنویسید. ',
  'میخوام یه پست بذارم برای …، ',
  'یه ریلز ۳۰ ثانیه ای برای … بنویس، ',
  'میخوام … رو تبلیغ کنم، ',
  'برای … چی بنویسم؟ ',
  'دنبال یه کپشن خفن برای … هستم، ',
  'کپشن میخوام. …، ',
  'تبلیغ …، ',
]
const waysBehind = ['، یه کپشن بنویس که مشتری بیاد', '. یه متن قشنگ برا پستش میخوام', '، اینو کپشن کن لطفا']

test.each(['کیک تولد سه طبقه', 'خشک‌شویی نگین', 'کلاس شنای بانوان', 'اجاره ماشین عروس', 'شب شعر'])(
  'however one asks for a text about «%s», readers get the thing and what is said of it, and nothing else',
  (thing) => {
    const said = 'خیابان ملت، از ۳۰۰ هزار تومن'
    const requests = [
      ...ways.map((way) => `${way.replace('…', thing)}${said}`),
      ...waysBehind.map((way) => `${thing}، ${said}${way}`),
    ]
    for (const request of requests) {
      const { text, unclear } = toldIn(request)
      expect([request, text.replace(/[\n،]+ ?/g, '، '), unclear]).toEqual([request, `${thing}، ${said}`, undefined])
    }
  },
)

test.each([
  ['یه تبلیغ برای خشکشویی سر کوچه مون که تازه باز شده میخوام، کت ۲۵۰ تومن', 'خشک‌شویی سر کوچه‌مون تازه باز شده'],
  ['مغازه کفش فروشی دارم تو بازار رضا، حراج تا جمعه', 'مغازه کفش‌فروشی تو بازار رضا'],
  ['لطفا برای قالیشویی ما تبلیغ بنویسید. قالیشویی سپید، منطقه ۵', 'قالی‌شویی سپید'],
  ['سناریو برای پیتزا فروشی، پیتزای جدیدمون با پنیر زیاده', 'پیتزای جدیدمون با پنیر زیاده'],
  ['پدربزرگم فوت کرده، یه کپشن برای اطلاع مشتری ها', 'پدربزرگم فوت کرده'],
  ['ویدیو برای تبریک نوروز به مشتری های دفتر بیمه', 'نوروز را به مشتری‌های دفتر بیمه تبریک می‌گوییم'],
  ['کپشن لازم دارم واسه تخفیف آخر ماه، عدسی ۲۵ درصد', 'تخفیف آخر ماه'],
  ['پدرم سی ساله کفاشی میکنه، میخوام یه فیلم ازش بذارم تو پیج', 'پدرم سی ساله کفاشی می‌کنه'],
])('%s: the subject is named as one tells it to others', (request, subject) => {
  expect(readRequest(request).subject).toBe(subject)
})

test.each([
  ['قهوهٔ اتیوپی رسید، ۳۸۰ هزار تومان', /^خبر خوب: قهوهٔ اتیوپی رسید/, /برای سفارش/],
  ['افتتاح شعبهٔ جدید، جمعه', /^دعوتید به/, /دیدارتان/],
  ['استخدام باریستا', /^استخدام باریستا/, /رزومه/],
  ['نیازمند یک آرایشگر ماهر هستیم، بیمه', /^نیازمند.*\n.*دنبال کار هستید/s, /^$/],
  ['آموزش آنلاین گیتار از صفر، جلسهٔ اول رایگان', /آموزش آنلاین گیتار/, /ثبت‌نام/],
  ['آموزش دم کردن قهوه با فرنچ پرس', /۱۵ گرم آب/, /ذخیره/],
  ['من یه مغازه گل فروشی دارم تو رشت', /^مغازه گل‌فروشی تو رشت\n/, /دایرکت/],
  ['قبل و بعد بازسازی آشپزخانه، هزینه ۱۸۰ میلیون', /^قبل و بعد بازسازی آشپزخانه\n/, /دایرکت/],
  ['دوره تعمیر موبایل، ثبت نام تو دایرکت', /ثبت‌نام تو دایرکت$/, /^$/],
  ['قیمت تو دایرکت نمیگیم', /^قیمت تو دایرکت نمی‌گیم\n$/, /^$/],
  ['متاسفانه فعلاً عسل نداریم', /^متأسفانه فعلاً عسل نداریم\nممنون که درک/, /^$/],
  ['پارچه مبلی، تعویض ندارد', /^پارچه مبلی\n🔹 تعویض ندارد$/, /^سؤالی دارید؟/],
  ['لباس گرم رایگان برای نیازمندان', /^لباس گرم.*\n.*خبرش کنید/, /^$/],
  ['سگم امروز یک ساله شد', /^سگم/, /^$/],
  ['گلدون سفالی که خودم رنگ کردم، کوچیک ۹۰ بزرگ ۲۱۰', /^گلدون/, /^سؤالی دارید؟/],
  ['یه کپشن برای پیج گل فروشیم برای روز مادر، ۲۰ درصد تخفیف', /^گل‌فروشی ما/, /دایرکت/],
  ['همکار عزیزمان علی رضایی درگذشت', /^همکار عزیزمان علی رضایی درگذشت\nروحش شاد/, /^$/],
  ['پنجشنبه فقط تا ظهر هستیم', /^پنجشنبه فقط تا ظهر هستیم\nخوشحال می‌شویم/, /^$/],
  ['کیف ابزار، ۹۰۰ هزار تومان', /^کیف ابزار\n💰[^\n]+$/u, /برای سفارش/],
  ['روکش صندلی پراید، دوخت سفارشی', /^روکش صندلی پراید\n🔹[^\n]+$/u, /برای سفارش/],
  ['عینک دودیم شکست، حیف', /^عینک دودیم شکست\nحیف$/, /^$/],
  ['عسل گون، کیلویی ۴۰۰ تومن', /^عسل گون\n💰/u, /برای سفارش/],
  ['کمد دو در، چهار سال کار کرده، ۵ میلیون', /^کمد دو در\n🔹 چهار سال کار کرده\n💰/, /برای هماهنگی/],
  ['سگمون دیشب مرد، ۱۴ سال با ما بود', /^سگمون دیشب مرد\n۱۴ سال با ما بود$/, /^$/],
  ['دلم واسه بابام تنگ شده، شش ساله ندارمش', /ندارمش$/, /^$/],
  ['تالار یاس برای عروسی و عزا، تا ۴۰۰ نفر', /^تالار یاس برای عروسی و عزا\n🔹/, /هماهنگی/],
  ['تشک طبی دونفره، ۱۴ میلیون', /^[^؟]*$/, /سفارش/],
  ['چادر مسافرتی ۶ نفره، ۲ میلیون', /^چادر مسافرتی ۶ نفره\n💰/u, /برای سفارش/],
  ['تعمیر موبایل در محل، گارانتی یک ماهه', /^تعمیر موبایل/, /هماهنگی/],
  ['چطوری از چرم مراقبت کنیم', /\n۱\. /, /ذخیره/],
  ['از مشتری‌ها تشکر کن که امسال با ما بودند', /^از مشتری‌ها تشکر می‌کنیم که امسال با ما بودند/, /^$/],
  ['تبریک یلدا برای پیج آجیل‌فروشی', /^یلدا مبارک\n/, /^$/],
  ['یه کپشن برای عکس غروب دریا می‌خوام', /^غروب دریا|^بعضی غروب‌ها/, /^$/],
  ['چطور لکه چای رو از لباس پاک کنیم', /^چطور لکه چای.*\n۱\. لکه را زود/, /ذخیره/],
  ['فرش خونه مادربزرگم', /^فرش خونه مادربزرگم\n[^💰]*$/u, /^$/],
  ['جریمه شدم ۴۰۰ تومن', /^جریمه شدم ۴۰۰ تومن\n$/, /^$/],
  ['گیتار از صفر، استاد رضایی', /^گیتار از صفر\n/, /ثبت‌نام/],
  ['برای داروخونه م یه آگهی بنویس، ارسال دارو به منزل، ۲۴ ساعته', /^داروخونه ما\n/, /سفارش/],
])('%s: goods, events and advice are each announced in their own way', (request, beginning, invitation) => {
  const { hook, body, cta } = composeCaption(briefOf(request))
  expect(`${hook}\n${body}`).toMatch(beginning)
  expect(cta).toMatch(invitation)
})

test.each(['بچه‌م رو از دست دادم', 'پدرم سه ماهه تو کماست', 'جای خالی مادرم پر نمی‌شه'])(
  '%s: nothing of ours stands below it',
  (request) => {
    const { hook, body, cta } = composeCaption(briefOf(request))
    expect([hook, body, cta]).toEqual([request, '', ''])
  },
)

test.each([
  ['۱۲ نکته برای خرید گوشی دست دوم', /دو سه نکته/],
  ['آموزش بافت سبد حصیری', /دو سه نکته/],
  ['چرا نباید رمز کارتمونو به کسی بگیم', /دو سه نکته/],
  ['معرفی برند ما', /دو سه نکته/],
  ['جواب به مشتری که گفته کیفیتتون افت کرده', /«جواب به مشتری» کار این ابزار نیست؛ ابزار «ایمیل‌نویس»/],
  ['متن بیو برای پیج کفش بچه', /«متن بیو» کار این ابزار نیست/],
  ['salam ye caption baraye cake mikham', /حروف فارسی/],
  ['به مشتری‌ها بگو ده درصد تخفیف دارن', /«ده درصد تخفیف دارن»/],
  ['به مردم بگو زباله تو طبیعت نریزن', /«زباله تو طبیعت نریزن»/],
  ['گلدون سرامیکی دست‌ساز سبز و آبی خودم می‌سازم ۲۰۰ تومن', /ویرگول بگذارید/],
  ['پدربزرگم فوت کرد، یه کلیپ یادبود با عکس هاش', /متن شما تا اینجا/],
  ['عکس کیک گذاشتم یه چیزی بنویس', undefined],
  ['مغازهٔ کیک دارم، می‌خوام درباره شغلم حرف بزنم', /حرف بزنم» برای خواننده است/],
  ['ترشی لیته، ۱۸۰ هزار تومان', /«ترشی لیته»/, 'en'],
  ['ترشی لیته (mixed pickles)، ۱۸۰ هزار تومان', undefined, 'en'],
  ['آموزش دم کردن قهوه', undefined],
  ['طرز تهیه کوکو سبزی', undefined],
  ['فردا تعطیلیم', undefined],
  ['امروز پسرم اولین قدمش رو برداشت', undefined],
  ['طرز تهیه چای زعفرونی اول زعفرون رو دم کن بعد چای رو بریز', undefined],
] as [string, RegExp | undefined, 'en'?][])(
  '%s: what can’t be written truly is refused with a reason that helps',
  (request, reason, language) => {
    const said = whyUnwritable(briefOf(request, { language: language ?? 'fa' }))
    if (reason) expect(said).toMatch(reason)
    else expect(said).toBeUndefined()
  },
)

test.each([
  ['آموزش بستن شال', /^آموزش بستن شال\.\nشال را روی سر بیندازید/],
  ['یک روز کاری با خیاط محله', /^یک روز کاری با خیاط محله\.\nاین کار را/],
  ['مغازه‌مون جابجا شده رفتیم خیابون شریعتی', /^مغازه‌مون جابجا شده رفتیم خیابون شریعتی\.\nدر جای تازه/],
  [
    'نحوه استفاده از ماسک مو: روی موی خیس بزنید، ده دقیقه بعد آب بکشید',
    /^نحوه استفاده از ماسک مو\.\nروی موی خیس بزنید/,
  ],
  ['بوت زمستونی رسیده، سه رنگ، ۱ میلیون و ۴۵۰ تومن', /رسیده\.\nسه رنگ\.\n۱ میلیون و ۴۵۰ تومن\.\n+برای سفارش/],
  ['معلم علوم هستم، یه فیلم برای آزمایش آتشفشان', /^آزمایش آتشفشان\.\nمعلم علوم هستم\.\nیک لیوان/],
  ['برای روز معلم به خانم رضایی تبریک بگید تو یه کلیپ', /^خانم رضایی عزیز، سلام\.\nروز معلم مبارک/],
  [
    'سلام من یه کافه دارم میخوام یه ریلز ۲۰ ثانیه ای بسازم از کیک هویج، برشی ۹۰ تومن',
    /^من یه کافه دارم\.\nکیک هویج\.\nبرشی ۹۰ تومن\./,
  ],
])('%s: a film says what its user has, one thing to a scene, or a lesson that is known', (request, spoken) => {
  const brief = briefOf(request)
  expect(whyNoScript(brief)).toBeUndefined()
  const { scenes } = composeScript(brief, 'auto')
  expect(scenes.map(({ spoken_text }) => spoken_text).join('\n')).toMatch(spoken)
})

test('how a film is to be made stands in it as a note, and is said by nobody', () => {
  const { scenes } = composeScript(briefOf('بسته‌بندی سفارش یه مشتری از اهواز، صدای کاغذ باشه'), 'auto')
  expect(scenes[0]!.notes).toContain('صدای کاغذ باشه')
  expect(scenes.map(({ spoken_text }) => spoken_text).join()).not.toContain('صدای کاغذ')
  const silent = composeScript(briefOf('پشت صحنه کارگاه سفال، بدون حرف زدن فقط نوشته'), 'auto').scenes
  expect(silent.map(({ spoken_text }) => spoken_text).join('')).toBe('')
  expect(silent[0]!.on_screen_text).toBe('پشت صحنه کارگاه سفال')
})

test('a draft that is sent again keeps what was wished of the film, and says none of it', () => {
  const draft = whyNoScript(briefOf('چطور زیپ کیف رو عوض کنیم ولی با شوخی، آروم و شمرده، ۴۵ ثانیه'))!.split('\n\n')[1]!
  const filled = draft.replace(/…/g, 'نخ رو باز کنید')
  expect(readFilmRequest(filled).seconds).toBe(45)
  expect(whyNoScript(briefOf(filled), 45)).toBeUndefined()
  const { scenes } = composeScript(briefOf(filled), 'auto', 45)
  expect(scenes.map(({ spoken_text }) => spoken_text).join()).not.toMatch(/شوخی|شمرده|ثانیه|یادداشت/)
  expect(scenes[0]!.notes).toMatch(/شوخی.*شمرده/)
})

test('a film shows nothing of another trade', () => {
  const { shots } = composeScript(briefOf('نقاشی ساختمون، رنگ پلاستیک، متری ۴۵ تومن، اصفهان'), 'auto')
  expect(shots.join()).not.toMatch(/بوم|گل خام/)
})

test('a film lasts as long as its request says, and its scenes fill that time', () => {
  expect(readFilmRequest('طرز تهیه قهوه ترک، یه ریلز یک دقیقه ای').seconds).toBe(60)
  expect(readFilmRequest('ریلز ۱۵ ثانیه ای افتتاح کافه').seconds).toBe(15)
  expect(readFilmRequest('چطور با ۵ دقیقه ورزش سرحال بشیم').seconds).toBeUndefined()
  const { scenes } = composeScript(briefOf('طرز تهیه قهوه ترک'), 'auto', 60)
  expect(timeScenes(scenes, 60).scenes.at(-1)!.end_time).toBe(60)
})

test.each([
  ['سه تا دلیل که کولر خنک نمی‌کنه قبل از زنگ زدن، ۰۹۱۲۰۰۰۱۱۲۲', /نکتهٔ سوم: …\n۰۹۱۲۰۰۰۱۱۲۲$/],
  ['چجوری گوشی رو ارزون‌تر بخریم', /قدم اول: …/],
  ['گوشواره جدید', /^گوشواره جدید\nقیمت: …/m],
  ['سه تا حقه ساده برا اینکه بچه شیر بخوره', /نکتهٔ سوم: …$/],
  ['چاپ روی تیشرت از طرح تا تیشرت آماده، ۲۵ ث، دونه‌ای ۲۲۰', /قدم سوم: …\nدونه‌ای ۲۲۰\nیادداشت: ۲۵ ثانیه$/],
  ['اگه موهات نازکه این مدل کوتاهی رو نزن', /اولین حرف: …/],
  ['یه ریلز طنز از مشتری‌ها', /«طنز» از ما برنمی‌آید/],
  [
    'شال نخی، ۱۸۰ تومن. مشتری‌ها چشم بسته رنگ رو حدس بزنن',
    /«مشتری‌ها چشم بسته رنگ رو حدس بزنن».*\n\nشال نخی\n۱۸۰ تومن$/s,
  ],
])('%s: what is missing or in doubt is named beside all that was given, free of charge', (request, reason) => {
  expect(whyNoScript(briefOf(request))).toMatch(reason)
})

test('an English text keeps its own commas', () => {
  const request = 'Summer sale on handmade leather bags, 20% off until Friday, free shipping to all cities. '.repeat(3)
  expect(composeCaption(briefOf(request, { language: 'en' })).body).toMatch(/bags, 20% off until Friday, free/)
})

test('a brand’s forbidden words never appear, its own words do', () => {
  const voice = {
    name: 'رستمی',
    emoji: 'none',
    preferredWords: ['تازه‌رست'],
    forbiddenWords: ['ارزان', 'هدیه'],
  } as const
  for (let place = 0; place < 5; place++) {
    const text = Object.values(composeCaption(briefOf('قهوهٔ ارزان، پک هدیه، قیمت ارزان', { voice }), place)).join('\n')
    expect(text).not.toMatch(/ارزان|هدیه|\p{Extended_Pictographic}/u)
    expect(text).toContain('رستمی | تازه‌رست')
  }
})

test('a forbidden word is not cut out of another', () => {
  const voice = { name: 'رستمی', emoji: 'none', preferredWords: [], forbiddenWords: ['گل'] } as const
  const { hook, body } = composeCaption(briefOf('گلدان سفالی با گل رز', { voice }))
  expect(`${hook}\n${body}`).toMatch(/گلدان سفالی/)
  expect(`${hook}\n${body}`).not.toMatch(/گل رز/)
})

test('where there is little room an ad leaves out facts, not halves of words', () => {
  const request = 'کیف چرم دست‌دوز زنانه، ۲۰ درصد تخفیف تا جمعه، ارسال رایگان، دوازده رنگ، ضمانت تعویض یک هفته‌ای'
  const limits = { headline: 20, body: 60, cta: 15 }
  const ad = { brief: briefOf(request), limits, answer: 'link', mustInclude: [], mustAvoid: ['ارسال'] } as const
  for (const place of [0, 1, 2]) {
    const parts = composeAd({ ...ad, parts: ['headline', 'body', 'cta'] }, place)
    for (const [part, text] of Object.entries(parts)) expect(lengthOf(text)).toBeLessThanOrEqual(limits[part as 'body'])
    expect(Object.values(parts).join(' ')).toMatch(/کیف چرم.*۲۰ درصد تخفیف تا جمعه|۲۰ درصد تخفیف تا جمعه.*کیف چرم/)
    expect(parts.body).not.toContain('ارسال')
  }
})

test('sentences stand in an ad whole, or not at all', () => {
  const request = 'فردا از ساعت ۹ تا ۱۴ آب محله قطع است. لطفاً آب ذخیره کنید.'
  const ad = { brief: briefOf(request), answer: 'link', mustInclude: [], mustAvoid: [] } as const
  const message = { ...ad, parts: ['body', 'cta'], limits: { body: 110 } } as const
  expect(composeAd(message, 0)).toEqual({ body: request.replace('. ', '.\n') })
  expect(composeAd({ ...message, limits: { body: 40 } }, 0)).toEqual({})
})

test('claims that nobody can prove are found and softened; discounts and ordinary words stay', () => {
  expect(claimsIn('بهترین قهوه شهر با کیفیت تضمینی')).toEqual(['بهترین قهوه', 'کیفیت تضمینی'])
  expect(withoutClaims('بهترین قهوه شهر با کیفیت تضمینی')).toBe('قهوه خوب شهر با کیفیت خوب')
  expect(withoutClaims('بهترین کیک شکلاتی شهر، بهترین کیفیت بازار')).toBe('کیک شکلاتی شهر، کیفیت خوب')
  expect(withoutClaims('عسل ۱۰۰٪ طبیعی، ۱۰۰ درصد تخفیف')).toBe('عسل طبیعی، ۱۰۰ درصد تخفیف')
  expect(withoutClaims('این کرم معجزه‌آسا نیست')).toBe('این کرم معجزه‌آسا نیست')
  expect(withoutClaims('کیک\n✅ صد درصد تضمینی')).toBe('کیک')
  expect(withoutPhones('نوبت پرو\n📞 تماس: ۰۹۱۲ ۱۲۳ ۴۵۶۷\nکد ۱۲۳۴')).toBe('نوبت پرو\nکد ۱۲۳۴')
})

test('specifications are read as lines, in a row, with and without colons', () => {
  const specs = ['جنس: چرم', 'رنگ: مشکی، عسلی', 'ضدآب']
  expect(readSpecs('• جنس: چرم\nرنگ: مشکی، عسلی\n\nضدآب')).toEqual(specs)
  expect(readSpecs('جنس: چرم، رنگ: مشکی، عسلی')).toEqual(specs.slice(0, 2))
  expect(readSpecs('جنس چرم، ضدآب')).toEqual(['جنس: چرم', 'ضدآب'])
  expect(readSpecs('تربت حیدریه')).toEqual(['تربت حیدریه'])
  expect(readSpecs('برند کاله، تاریخ تولید رو جعبه میخوره')).toEqual(['برند کاله', 'تاریخ تولید رو جعبه می‌خوره'])
  expect(readSpecs('کیسه: ندارد، صدایش کمی بلند است')).toEqual(['بدون کیسه', 'صدایش کمی بلند است'])
})
