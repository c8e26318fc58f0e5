import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

let lastKey = 0

async function openWriter(mobile: string | null = sampleMobile) {
  const { backend, call, signIn } = openTestClient()
  const token = mobile ? (await signIn(mobile)).access_token : undefined
  const run = async (input: Json, tool = 'email_writer') => {
    const body = { idempotency_key: `a key for a letter ${++lastKey}`, ...input }
    const { data, ...answer } = await call('POST', `/ai/tools/${tool}/runs`, { token, body })
    backend.clock.advance(10)
    const finished = data && (await call('GET', `/ai/tools/runs/${data.run.run_id}`, { token })).data.run
    const { result, output, charged_credits: charged } = finished ?? {}
    return { ...answer, result, output, charged, text: result?.communication }
  }
  const edit = async ({ id, version }: { id: string; version: number }, change: Json) =>
    call('PATCH', `/ai/communications/${id}`, { token, body: { base_version: version, ...change } })
  return { call, signIn, run, edit }
}

test.each([
  ['به آقای رضایی بگو ماشینم خراب شده و یک ساعت دیر می‌رسم', 'جناب آقای رضایی', 'ماشینم خراب شده و یک ساعت دیر می‌رسم.'],
  [
    'سلام، یه ایمیل به رئیسم بنویس که فردا نمیتونم بیام چون بچم تب داره ممنون',
    'مدیر محترم',
    'فردا نمی‌توانم بیایم چون بچه‌ام تب دارد.',
  ],
  ['از او بخواه کتابم را بفرستد', '', 'لطفاً کتابم را بفرستید.'],
  [
    'به آقای کریمی خبر بده که کلیدشو پیدا کردیم بیاد از نگهبانی بگیره',
    'جناب آقای کریمی',
    'کلیدتان را پیدا کردیم، لطفاً بیایید از نگهبانی بگیرید.',
  ],
  ['به کارگاه خبر بده آجرها فردا می‌رسد', 'مسئول محترم', 'آجرها فردا می‌رسد.'],
  ['نامه برای مدیر ساختمان: پارکینگ ۴ مال ماست', 'مدیر محترم', 'پارکینگ ۴ مال ماست.'],
  ['میخوام یه نامه بنویسم به بانک که کارتم گم شده', 'مسئول محترم', 'کارتم گم شده.'],
  ['از استاد بپرس جلسه فردا برگزار میشه یا نه', 'استاد گرامی', 'جلسه فردا برگزار می‌شود یا نه؟'],
  [
    'پدر همکارم فوت کرده یه پیام تسلیت بنویس',
    'همکار گرامی',
    'خبر درگذشت پدر گرامی‌تان مرا بسیار اندوهگین کرد. از صمیم قلب به شما تسلیت می‌گویم و برای شما و خانوادهٔ محترمتان صبر و آرامش آرزو می‌کنم.',
  ],
  [
    'به همکارم تسلیت بگو، مادرشون فوت کردن',
    'همکار گرامی',
    'خبر درگذشت مادر گرامی‌تان مرا بسیار اندوهگین کرد. از صمیم قلب به شما تسلیت می‌گویم و برای شما و خانوادهٔ محترمتان صبر و آرامش آرزو می‌کنم.',
  ],
  ['از خانم کریمی بابت کمک دیروز تشکر کن', 'سرکار خانم کریمی', 'بابت کمک دیروز از شما سپاسگزارم.'],
  [
    'فاکتور ۹۰۷ اشتباه صادر شده، مبلغ درستش ۳ میلیون تومان است',
    '',
    'فاکتور ۹۰۷ اشتباه صادر شده، مبلغ درستش ۳ میلیون تومان است.',
  ],
  ['مرخصی خانم سعیدی تموم شده', '', 'مرخصی خانم سعیدی تمام شده.'],
  ['اشتراکم را لغو نکنید، فقط کارتم عوض شده', '', 'اشتراکم را لغو نکنید، فقط کارتم عوض شده.'],
  ['لطفاً به من خبر بدهید بسته کی می‌رسد', '', 'لطفاً به من خبر بدهید بسته چه زمانی می‌رسد.'],
  [
    'درخواست مرخصی دو روزه از شنبه چون مادرم عمل دارد و باید همراهش باشم',
    '',
    'چون مادرم عمل دارد و باید همراهش باشم، خواهشمندم با درخواست مرخصی به مدت دو روز از شنبه موافقت فرمایید.',
  ],
  ['به گروه بگو این هفته جلسه نداریم', '', 'این هفته جلسه نداریم.'],
  ['به شهرداری منطقه ۵ بگو چراغ کوچه خاموشه', 'مسئول محترم شهرداری منطقه ۵', 'چراغ کوچه خاموش است.'],
  ['از دکتر نوری تشکر کن که مادرم رو عمل کرد', 'دکتر نوری', 'از شما سپاسگزارم که مادرم را عمل کردید.'],
  [
    'تبریک به آقای جعفری که مدیر شده',
    'جناب آقای جعفری',
    'صمیمانه به شما تبریک می‌گویم که مدیر شده‌اید. این سمت شایستهٔ شماست؛ برایتان موفقیت روزافزون آرزو می‌کنم.',
  ],
  [
    'میخوام از کارم استعفا بدم، از بهمن دیگه نمیام',
    '',
    'بدین‌وسیله استعفای خود را اعلام می‌کنم. همکاری من با شما از بهمن پایان می‌یابد. از همراهی شما در این مدت سپاسگزارم.',
  ],
  ['به کسایی که ثبت نام کردن بگو لطفا فردا کتاب بیارید', '', 'لطفاً فردا کتاب بیاورید.'],
  [
    'معرفی نامه برای خانم کاظمی که سه سال حسابدار ما بوده',
    '',
    'بدین‌وسیله خانم کاظمی را معرفی می‌کنم. سه سال حسابدار ما بوده.',
  ],
  [
    'به رئیس دانشکده درخواست مهمانی به دانشگاه گیلان',
    'رئیس محترم دانشکده',
    'خواهشمندم با درخواست مهمانی به دانشگاه گیلان موافقت فرمایید.',
  ],
  ['به همسایه بگو بچه ها رو جمعه میارم پیشش', 'همسایهٔ گرامی', 'بچه‌ها را جمعه پیشتان می‌آورم.'],
  ['به بانک نامه بنویس میخوام حسابم رو ببندم', 'مسئول محترم', 'می‌خواهم حسابم را ببندم.'],
  [
    'به همکارم بگو مشتری‌ها ناراضی بودن و دو نفر پول رو پس گرفتن',
    'همکار گرامی',
    'مشتری‌ها ناراضی بودند و دو نفر پول را پس گرفتند.',
  ],
  ['به آتلیه بگو عکس‌ها رو کی تحویل میدید', 'آتلیهٔ گرامی', 'عکس‌ها را چه زمانی تحویل می‌دهید؟'],
  ['تبریک قهرمانی به تیم والیبال مدرسه', '', 'قهرمانی را صمیمانه تبریک می‌گویم.'],
  ['درخواست یک هفته مرخصی از آقای کاظمی', 'جناب آقای کاظمی', 'خواهشمندم با درخواست یک هفته مرخصی موافقت فرمایید.'],
  [
    'دعوت به مراسم ختم پدرم، سه‌شنبه ساعت ۴ مسجد نور',
    '',
    'شما را به مراسم ختم پدرم دعوت می‌کنم.\nزمان: سه‌شنبه، ساعت ۴\nمکان: مسجد نور',
  ],
  [
    'از مدیر کارخونه یه هفته مرخصی میخوام از شنبه',
    'مدیر محترم',
    'خواهشمندم با درخواست یک هفته مرخصی از شنبه موافقت فرمایید.',
  ],
  [
    'هفته پیش برای شغل حسابداری مصاحبه دادم هنوز خبری نشده، یه ایمیل پیگیری میخوام',
    '',
    'هفته پیش برای شغل حسابداری با شما مصاحبه کردم و هنوز از نتیجهٔ آن خبر ندارم.',
  ],
  [
    'به فامیل بگو مراسم چهلم پدرم جمعه ساعت ۳ مسجد الزهرا',
    'بستگان گرامی',
    'مراسم چهلم پدرم جمعه ساعت ۳ در مسجد الزهرا برگزار می‌شود.',
  ],
  ['به معلم پسرم بگو فردا نمیاد، مشقش رو هم نوشته', 'معلم گرامی', 'پسرم فردا نمی‌آید، مشقش را هم نوشته.'],
  ['به پلیس فتا، از حسابم ۱۸ میلیون برداشت شده', 'مسئول محترم پلیس فتا', 'از حسابم ۱۸ میلیون برداشت شده.'],
  ['به نظر من، جلسه لازم نیست', '', 'به نظر من، جلسه لازم نیست.'],
  [
    'پیام خداحافظی با همکارا، بعد ۳۰ سال بازنشسته میشم، بگو حلالم کنن',
    'همکاران گرامی',
    'بعد ۳۰ سال بازنشسته می‌شوم، لطفاً حلالم کنید.',
  ],
  [
    'از طرف اهالی کوچه لاله به شهرداری، چراغ های کوچه یک ماهه خاموشه',
    'مسئول محترم',
    'چراغ‌های کوچه یک ماه است که خاموش است.\n\nاز طرف اهالی کوچه لاله.',
  ],
  ['به همسایه بگو «بچه‌تون شیشه ما رو شکست»', 'همسایهٔ گرامی', 'بچه‌تان شیشه ما را شکست.'],
  ['به همکارم علی بگو فایل رو چک کن', 'سلام علی عزیز', 'فایل را چک کن.'],
  ['درخواست تمدید سنوات دارم چون آزمایش‌هایم ناتمام مانده', '', 'درخواست تمدید سنوات دارم چون آزمایش‌هایم ناتمام مانده.'],
  ['به شرکت گاز بگو بوی گاز تو کوچه میاد', 'مسئول محترم شرکت گاز', 'بوی گاز در کوچه می‌آید.'],
  ['به شرکت اینترنت بنویس سه روزه نت قطعه', 'شرکت اینترنت', 'سه روز است که اینترنت قطع است.'],
  ['معذرت میخوام از خانم حسینی بابت تاخیر بسته', 'سرکار خانم حسینی', 'بابت تأخیر بسته از شما عذر می‌خواهم.'],
  ['از برادرم تشکر کن که ماشینش رو قرض داد', 'برادر عزیزم', 'خیلی ممنونم که ماشینتان را قرض دادید.'],
  ['شکایت از پزشک به خاطر تشخیص اشتباه', '', 'از پزشک به خاطر تشخیص اشتباه شکایت دارم و خواهشمندم به آن رسیدگی کنید.'],
  [
    'تبریک عید فطر به همکاران و خانواده هایشان',
    'همکاران گرامی',
    'عید فطر مبارک. برای شما و خانوادهٔ گرامی‌تان سلامتی، شادی و برکت آرزو می‌کنم.',
  ],
  [
    'تولد رئیسمه یه پیام تبریک محترمانه میخوام',
    'مدیر محترم',
    'تولدتان مبارک. برایتان سالی سرشار از سلامتی، آرامش و موفقیت آرزو می‌کنم.',
  ],
  [
    'یه درخواست وام ازدواج میخوام برای بانک ملی شعبه ونک',
    'مسئول محترم بانک ملی شعبه ونک',
    'خواهشمندم با پرداخت وام ازدواج موافقت فرمایید.',
  ],
  [
    'برای همسرم یه متن عاشقانه برای سالگرد ازدواجمون',
    'همسر عزیزم',
    'سالگرد ازدواجمان مبارک. خوشحالم که همراه زندگی من هستی و دوستت دارم.',
  ],
  ['به پسرم بگو قبولی دانشگاهت مبارک بهت افتخار میکنم', 'پسر عزیزم', 'قبولی دانشگاهت مبارک، به تو افتخار می‌کنم.'],
  [
    'گاز خونمون قطعه به اداره گاز بنویس بیان وصل کنن',
    'مسئول محترم اداره گاز',
    'گاز خانه‌مان قطع است، لطفاً بیایید وصل کنید.',
  ],
  ['نامه به همسایه ها از فردا تا جمعه بنایی داریم', 'همسایگان گرامی', 'از فردا تا جمعه بنایی داریم.'],
  ['به آقای همتی بگو نهار رسید بیاد پایین', 'جناب آقای همتی', 'نهار رسید، لطفاً پایین بیایید.'],
  [
    'ایمیل به هتل برای رزرو اتاق دونفره از ۵ تا ۸ فروردین، صبحانه هم میخوایم',
    'مسئول محترم',
    'مایلیم اتاق دونفره از ۵ تا ۸ فروردین رزرو کنیم. صبحانه هم می‌خواهیم.',
  ],
  [
    'شکایت از آژانس که هتل ۴ ستاره قول داد ولی ما رو برد هتل ۲ ستاره، پولم رو پس بدن',
    '',
    'از آژانس شکایت دارم. هتل ۴ ستاره قول داد ولی ما را به هتل ۲ ستاره برد. خواستهٔ من این است که پولم را پس بدهند.',
  ],
  ['به کارفرما بنویس حقوقم رو ندادی، تا شنبه واریز کن', 'مدیر محترم', 'حقوقم را ندادید، تا شنبه واریز کنید.'],
  ['به راننده بگو فردا دخترم رو نبره، خودم میام', 'رانندهٔ گرامی', 'لطفاً فردا دخترم را نبرید، خودم می‌آیم.'],
  ['به راننده تاکسی که کیفم رو پس آورد تشکر کن', 'رانندهٔ گرامی', 'از شما سپاسگزارم که کیفم را پس آوردید.'],
  ['عذرخواهی از معلم پسرم که تو کلاس شلوغ کرده', 'معلم گرامی', 'از شما عذر می‌خواهم که پسرم در کلاس شلوغ کرده.'],
  [
    'به صاحبخونه بگو قرارداد رو یک سال دیگه تمدید کنه با همون اجاره قبلی',
    'صاحب‌خانهٔ گرامی',
    'لطفاً قرارداد را یک سال دیگر با همان اجاره قبلی تمدید کنید.',
  ],
  ['به مربی مهد بگو «پسرم به گردو حساسیت داره بهش ندید»', 'مربی گرامی', 'پسرم به گردو حساسیت دارد، به او ندهید.'],
  // In quotes no sentence is doubted
  [
    'به خانم شریفی بنویس «پرده ها رو دوختم فردا دنبالشون نیاید عصر میام نصب میکنم»',
    'سرکار خانم شریفی',
    'پرده‌ها را دوختم، فردا دنبالشان نیایید، عصر می‌آیم نصب می‌کنم.',
  ],
  [
    'درخواست وام خودرو ۲۰۰ میلیونی ۳۶ ماهه از بانک تجارت',
    'مسئول محترم بانک تجارت',
    'خواهشمندم با پرداخت وام خودرو ۲۰۰ میلیونی با بازپرداخت ۳۶ ماهه موافقت فرمایید.',
  ],
  ['نامه به فرماندار درباره قطع شدن آب روستا', 'فرماندار محترم', 'خواهشمندم به قطع شدن آب روستا رسیدگی فرمایید.'],
  ['به آقای کاظمی به انگلیسی بگو جلسه فردا لغو شد', 'Dear Mr. Kazemi', 'Tomorrow’s meeting was cancelled.'],
  ['عذرخواهی بابت اشتباه به انگلیسی', '', 'I apologise for the mistake.'],
  ['Tell my landlord John that the heating is broken', 'Dear John', 'The heating is broken.'],
  ['Ask the bank when my new card will arrive', '', 'I would like to know when my new card will arrive.'],
  ['Where is my order 5512?', '', 'Where is my order 5512?'],
])('%s: its reader gets what the writer means, and no order', async (instruction, reader, said) => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction, length: 'short' })
  expect(text.content.greeting).toContain(reader)
  expect(text.content.body).toBe(said)
})

test.each([
  ['خانم نوری بابت مصاحبه دیروز، بگو منتظر جوابشون هستم', 'بابت مصاحبه دیروز از شما سپاسگزارم. منتظر جوابتان هستم.'],
  ['دکتر نادری بابت عمل مادرم، بگو حالش خوبه', 'بابت عمل مادرم از شما سپاسگزارم. حالش خوب است.'],
])('thanks to %s: it speaks to whoever is thanked, and of others', async (thanks, said) => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction: `ایمیل تشکر به ${thanks}`, length: 'short' })
  expect(text.content.body).toBe(said)
})

const calm = 'این پیش‌نویس رایگان است؛ پیش از فرستادن یک بار بخوانید.'

test.each([
  ['به خانم احمدی بگو فاکتور رو فرستادم', undefined],
  ['به آقای رضایی بگو از شنبه سه روز مرخصی می‌خواهم', undefined],
  ['پیام تسلیت به دوستم مادربزرگش فوت شده', undefined],
  // Has she become «پنج»?
  ['به خانم بهرامی بگو ساعت کلاس شده پنج', expect.stringContaining('«شده»')],
  // With an aside to the writer
  ['همسایه شبا صدای تلویزیونش میاد، نمیخوام دعوا بشه فقط یه یادداشت بذارم پشت درش', expect.stringContaining(calm)],
  // Said by many words, of somebody else, in two sentences, to one’s own child, as a question
  ['به شهرداری بگو چراغ کوچه ما از دو هفته پیش هر شب خاموشه', calm],
  ['به مدیر ساختمان بگو آسانسور خراب است، لطفاً تعمیرش کنید', calm],
  ['به دخترم بگو دوستش دارم', calm],
  ['از استاد بپرس امتحان حذفی داره', calm],
  ['به صاحبخونه بگو کی بیاد پکیج رو ببینه', calm],
  ['تولد همکارم سمیراست یه پیام کوتاه', calm],
  ['تسلیت به دایی بابت فوت زن دایی', calm],
  ['درخواست سه روز مرخصی از شنبه', calm],
  ['Where is my order 5512?', calm],
])('%s: only what surely holds is sold, all else is a free draft that says so', async (instruction, message) => {
  const { run } = await openWriter()
  const { result, charged } = await run({ action: 'write', instruction })
  expect(charged).toBe(message ? null : '3.0000')
  const draft = result.quality.issues.find(({ key }: Json) => key === 'draft')
  expect(draft?.message).toEqual(message)
})

test('a message to a friend isn’t signed with a phone number', async () => {
  const { run } = await openWriter()
  const signed = async (instruction: string) => (await run({ action: 'write', instruction })).text.content.signature
  expect(await signed('به دوستم سارا بگو کتابش رو فردا میارم')).not.toMatch(/\d|[۰-۹]/)
  expect(await signed('به بانک ملی بگو کارتم گم شده')).toMatch(/[۰-۹]/)
})

test.each([
  ['Tell the customer that his refund was sent', 'که گیرنده باید بخواند'],
  ['نامه اعتراض به جریمه رانندگی من اون روز اصلا تهران نبودم', 'در گیومه بنویسید'],
  ['شکایت از پیمانکار پول گرفت و کار رو نصفه ول کرد', 'در گیومه بنویسید'],
  ['شکایت از اپراتور هر ماه پول اضافه کم میکنه', 'در گیومه بنویسید'],
  ['به مدیر پروژه بگو من با تاخیر میرسونم کار رو، دو روز وقت اضافه میخوام', 'گفتاری است'],
  // Of whom it speaks, nobody could tell
  ['salam be modiram begu farda nemiam', 'با حروف فارسی'],
  // A sum is no part of a bank's name, nor a mother whoever grants leave
  ['مرخصی بدون حقوق دو ماه از اول اسفند برای مراقبت از مادرم', 'این را ساده‌تر بنویسید'],
  ['خرابی آسانسور', 'دربارهٔ «خرابی آسانسور» چه می‌خواهید بگویید؟'],
  ['یه نامه بنویس', 'بنویسید چه می‌خواهید بگویید'],
  ['درخواست تعویض واشر سرسیلندر به انگلیسی', 'انگلیسی این کلمه‌ها را نمی‌دانیم'],
  ['به مشتری به انگلیسی بنویس واشر سرسیلندر را تراش دادیم', 'این جمله را نمی‌توانیم به انگلیسی برگردانیم'],
])('%s: costs nothing and says what to write instead', async (instruction, reason) => {
  const { run } = await openWriter()
  const { result, charged, output } = await run({ action: 'write', instruction })
  expect({ action: result.action, charged }).toEqual({ action: 'failed', charged: null })
  expect(output).toContain(reason)
})

test.each([
  ['به آقای رضایی بگو از شنبه سه روز مرخصی می‌خواهم', ['سه روز مرخصی از شنبه موافقت', 'جناب آقای رضایی'], 'three days'],
  ['درخواست سه روز مرخصی از شنبه به آقای رضایی', ['سه روز مرخصی از شنبه', 'جناب آقای رضایی'], 'three days'],
  ['دو هفته مرخصی از شنبه', ['دو هفته مرخصی از شنبه موافقت'], 'two weeks'],
  ['یادآوری پرداخت فاکتور ۱۲۰۴ به مبلغ ۱۸ میلیون تومان', ['فاکتور ۱۲۰۴ به مبلغ ۱۸ میلیون تومان'], '18 million tomans'],
  ['شکایت از تأخیر در ارسال سفارش ۴۵۸۱', ['تأخیر در ارسال سفارش ۴۵۸۱'], 'order 4581'],
  [
    'رد محترمانهٔ دعوت به دلیل سفر کاری (a business trip)',
    ['پذیرش دعوت به دلیل سفر کاری'],
    'because of a business trip',
  ],
])('%s: the text fits, gets shorter, has no mistakes left and speaks English', async (instruction, said, english) => {
  const { run, edit } = await openWriter()
  const { text } = await run({ action: 'write', instruction, length: 'long' })
  for (const words of said) expect(`${text.content.subject}\n${text.full_text}`).toContain(words)

  const { text: shorter } = await run({ action: 'rewrite', communication_id: text.id, style: 'shorter' })
  expect(shorter.content.body.length).toBeLessThan(text.content.body.length)
  const friendly = await run({ action: 'rewrite', communication_id: text.id, style: 'friendly' })
  expect(friendly.text.content.body).not.toBe(shorter.content.body)

  const { data: spelled } = await edit(friendly.text, { op: 'update_part', part: 'closing', value: 'می روم ، ممنون' })
  const { data: corrected } = await edit(spelled.communication, { op: 'spelling' })
  expect(corrected.communication.content.closing).toBe('می‌روم، ممنون')
  const { data: again } = await edit(corrected.communication, { op: 'spelling' })
  expect(again.communication.version).toBe(corrected.communication.version)

  const translated = await run({ action: 'translate', communication_id: text.id, target_language: 'en' })
  expect(translated.text.full_text).toContain(english)
  expect(translated.text.content.signature).toBe('Niloufar Rostami')
})

test('a wording that the letter has already costs nothing, and a part that is wanted anew gets another one', async () => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction: 'درخواست سه روز مرخصی از شنبه به آقای رضایی' })
  const change = (wish: Json) => run({ communication_id: text.id, ...wish })
  expect((await change({ action: 'rewrite', style: 'friendly' })).charged).toBe('1.0000')
  const again = await change({ action: 'rewrite', style: 'friendly' })
  expect(again).toMatchObject({ charged: null, result: { action: 'failed' } })
  const bodies = [text.content.body]
  for (const _ of [1, 2]) {
    bodies.push((await change({ action: 'part', part: 'body' })).text.content.body)
    expect(bodies.at(-1)).not.toBe(bodies.at(-2))
  }
})

test.each([
  ['refusal', 'دعوت به سخنرانی، وقت ندارم', 'با سپاس از شما، پذیرش دعوت به سخنرانی برایم ممکن نیست. وقت ندارم.'],
  ['leave', 'سه شنبه عروسی خواهرمه', 'سه‌شنبه عروسی خواهرم است. خواهشمندم با مرخصی من موافقت فرمایید.'],
  ['complaint', 'صندلی شکسته رسید', 'صندلی شکسته رسید. خواهشمندم به این موضوع رسیدگی کنید.'],
  ['message', 'ورود به استخر فقط با کلاه', 'به اطلاع شما می‌رسانم: ورود به استخر فقط با کلاه.'],
])('a text for %s says "%s" in whole sentences', async (purpose, instruction, said) => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction, purpose, length: 'short' })
  expect(text.content.body).toBe(said)
})

test('a letter says what is wrong in its writer’s own words, and wishes nothing that they don’t', async () => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction: 'به اداره برق بگو کنتورمون خرابه' }, 'letter_writer')
  expect(text.content.body).toBe('کنتورمان خراب است.')
})

test('a subject without room for all of the first sentence ends before what belongs together', async () => {
  const { run } = await openWriter()
  const instruction = 'درخواست همکاری برای شغل توسعه‌دهندهٔ ارشد فرانت‌اند در شرکت فناوری سپهر، رزومه پیوست است'
  const { text } = await run({ action: 'write', instruction })
  expect(text.content.subject).toBe('درخواست همکاری به عنوان توسعه‌دهندهٔ ارشد فرانت‌اند')
})

test('what was corrected by hand stays in every later version', async () => {
  const { run, edit } = await openWriter()
  const { text } = await run({ action: 'write', instruction: 'درخواست دو روز مرخصی از شنبه' })
  const value = 'خواهشمندم با سه روز مرخصی من از یکشنبه موافقت فرمایید.'
  await edit(text, { op: 'update_part', part: 'body', value })
  for (const change of [
    { action: 'translate', target_language: 'en' },
    { action: 'part', part: 'body' },
  ]) {
    expect(await run({ communication_id: text.id, ...change })).toMatchObject({ charged: null })
  }
  const { text: friendly } = await run({ action: 'rewrite', communication_id: text.id, style: 'friendly' })
  expect(friendly?.content.body ?? value).toContain('سه روز مرخصی من از یکشنبه')
})

test.each([
  ['پیشنهاد شما بررسی و رد شد.', 'refusal', '', 'از پیام شما سپاسگزارم.'],
  ['شنبه یا دوشنبه برای مصاحبه دعوت می‌کنیم.', 'acceptance', '', 'از دعوت شما سپاسگزارم. آن را با کمال میل می‌پذیرم.'],
  [
    'پدرم فوت کرده و مراسم ختم پنجشنبه است.',
    undefined,
    'تسلیت بگو و بگو حتما میام',
    'این غم را صمیمانه به شما تسلیت می‌گویم. حتماً می‌آیم.',
  ],
  ['پدرم فوت کرده و مراسم ختم پنجشنبه است.', 'acceptance', '', undefined],
  ['قیمت کیک دو کیلویی چند است؟', undefined, '۹۰۰ هزار تومن، سه روز قبلش باید سفارش بده', undefined],
  ['لطفاً مدارک را تا شنبه تحویل دهید.', undefined, 'مدارکم کامل نیست تا دوشنبه وقت بده', undefined],
])('%s (%s, "%s"): the answer fits what has come', async (incoming_message, reply_mode, instruction, said) => {
  const { run } = await openWriter()
  const input = {
    action: 'reply',
    incoming_message,
    ...(reply_mode && { reply_mode }),
    ...(instruction && { instruction }),
  }
  const { text, charged } = await run(input)
  if (said) expect(text.content.body).toContain(said)
  else expect({ text, charged }).toEqual({ text: undefined, charged: null })
  expect(text?.content.body ?? '').not.toMatch(/مناسب است/)
})

test('signature and brand stand in what is written next; an answer takes up the e-mail and what else is said', async () => {
  const { run } = await openWriter()
  const { text } = await run({
    action: 'reply',
    incoming_message: 'سه‌شنبه ساعت ۱۰ به جلسه دعوت هستید.\nمریم کریمی',
    reply_mode: 'acceptance',
    instruction: 'دو همکارم هم می‌آیند',
    mode: 'business',
    brand_profile_id: 'brand0000002',
  })
  expect(text).toMatchObject({ type: 'reply', mode: 'business', brand_profile: { name: 'استودیو نیلوفر' } })
  for (const words of [
    'مریم کریمی گرامی',
    'از دعوت شما سپاسگزارم',
    'سه‌شنبه ساعت ۱۰',
    'دو همکارم هم می‌آیند.',
    'مدیر فروش',
  ]) {
    expect(text.full_text).toContain(words)
  }
})

test('guests write a little, and what they wrote goes over at the sign-in', async () => {
  const { call, run, signIn } = await openWriter(null)
  const { text } = await run({ action: 'write', instruction: 'درخواست مرخصی' }, 'letter_writer')
  expect(text.content.recipient_block).toBe('')
  expect(await run({ action: 'check', communication_id: text.id })).toMatchObject({ status: 401 })
  expect(await run({ action: 'write', instruction: 'ا'.repeat(501) })).toMatchObject({ status: 422 })
  const { access_token: token } = await signIn('09351112233')
  const { data } = await call('GET', '/ai/communications?tool=letter_writer&limit=30', { token })
  expect(data.communications).toMatchObject([{ id: text.id }])
})
