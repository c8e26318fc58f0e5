/*
 * Checks the translator between Persian and English from outside: nearly all cases go through one
 * small helper that calls translate directly and reads its result at once, with no model and no
 * waiting. Large tables of sentence pairs fix the exact wording in each direction, and a further
 * table holds sentences that must come back untouched because they are only partly understood.
 * Further tests look at the word tables and the verb grammar themselves, at the samples of other
 * tools, at the user's own terms, at codes and addresses, and at tone and language detection. No
 * case depends on another, so a row can be added or taken out alone.
 */
import { expect, test } from 'vitest'
import { notHeard, samplePages, sampleRecordings } from '#backend/ai/hub/text-tools/sample-texts.ts'
import { conjugate, infinitiveOf, passiveOf } from './grammar/persian-verbs.ts'
import { languageOf, type Manner, translate } from './translate.ts'
import { englishSenses } from './words/english-senses.ts'
import * as onlyEnglish from './words/only-english.ts'
import { readEntries } from './words/read-words.ts'
import { verbs } from './words/verbs.ts'

/**
 * Direction comes first so that rows of a table read naturally. A call that names no manner gets
 * 'natural', so the long tables below all test that manner. The type of the terms is taken from
 * the second parameter of translate and follows it when that changes; the cast is there because an
 * empty list alone says nothing about its elements. The result is handed back as it is, and the
 * tests read fields such as text from it directly, so translate has to stay synchronous.
 */
const into = (
  to: 'fa' | 'en',
  text: string,
  manner: Manner = 'natural',
  terms = [] as Parameters<typeof translate>[1]['terms'],
) => translate(text, { to, manner, terms })

// A pair belongs here only if each side yields the other exactly, so one row guards both
// directions. That includes digits (۳ and 3, ۴۵۸۱ and 4581), the curly apostrophe in the
// possessive, and word order: 'by tomorrow' stands before the object in Persian and at the end in
// English. A sentence that can be said in two ways fits better in the one-way tables below.
test.each([
  ['لطفاً تا فردا سفارشم را بفرستید.', 'Please send my order by tomorrow.'],
  ['سفارش شما آماده است.', 'Your order is ready.'],
  ['فردا با شما تماس می‌گیرم.', 'I will call you tomorrow.'],
  ['نمی‌توانم قیمت ۳ کتاب را پیدا کنم.', 'I cannot find the price of 3 books.'],
  ['اتاق سرد است و خسته هستم.', 'The room is cold and I am tired.'],
  ['سفارش ۴۵۸۱ هنوز نرسیده است.', 'Order 4581 has not arrived yet.'],
  ['سفارش آقای رضایی آماده است.', 'Mr. Rezaei’s order is ready.'],
  ['لطفاً رمز را به مشتری ندهید.', 'Please do not give the password to the customer.'],
])('%s and "%s" become each other word by word', (persian, english) => {
  // toMatchObject looks only at the fields named here, so the result may carry others, such as
  // segments. A list is still compared in full: the empty one means that not a single word may be
  // unknown.
  expect(into('en', persian, 'literal')).toMatchObject({ text: english, unknown: [], isWordByWord: true })
  // The way back starts from the English of the same row, not from the result of the line above,
  // so a failure here points to this direction alone.
  expect(into('fa', english, 'literal')).toMatchObject({ text: persian, unknown: [] })
})

// One-way pairs, since spoken forms and free wordings couldn't be won back from the English. Many
// rows come in twos that hold a word to its context: روشن is 'on' for a lamp but 'light' for a
// color, and 'broken' stands for خراب as well as شکسته. Numbers are worked out too: ۲ میلیون و ۵۰۰
// هزار is 2,000,000 + 500,000, so 2,500,000, and the year ۱۳۹۰ becomes 1390 + 621 = 2011, while a
// month such as Aban keeps its name. As او tells no gender, it becomes 'they'.
test.each([
  ['دیگه این محصول رو نمی‌فروشیم.', 'We no longer sell this product.'],
  ['ایشون هنوز به من جواب ندادن.', 'They have not answered me yet.'],
  ['دکتر گفت استراحت کن و چیز سنگین بلند نکن.', 'The doctor said to rest and not to lift anything heavy.'],
  ['کسانی که بلیت ندارند نمی‌توانند وارد شوند.', 'The people who do not have a ticket cannot enter.'],
  ['مامان من امشب دیر میام.', 'Mom, I am coming late tonight.'],
  ['مدارک شما ناقص می‌باشد.', 'Your documents are incomplete.'],
  ['کسی خانه نیست.', 'Nobody is at home.'],
  ['نتوانستم در امتحان شرکت کنم.', 'I could not attend the exam.'],
  ['لطفا به کسی نگو.', 'Please do not tell anyone.'],
  ['این کفش ۹۰ هزار تومان تخفیف دارد.', 'These shoes have a discount of 90,000 tomans.'],
  ['مبلغ ۲ میلیون و ۵۰۰ هزار تومان به حساب شما واریز شد.', '2,500,000 tomans was deposited to your account.'],
  ['شیر آب خراب است.', 'The tap is broken.'],
  ['کتابخانه روزهای جمعه بسته است.', 'The library is closed on Fridays.'],
  ['مدارک خود را تا ۱۵ آبان بفرستید.', 'Send your documents by Aban 15.'],
  ['سلام خسته نباشید، صفحه گوشیم شکسته.', 'Hello, my phone screen has broken.'],
  ['یک یخچال خریدم و کار نمی کند.', 'I bought a fridge and it does not work.'],
  ['ارسال آن دو روز طول می‌کشد.', 'Its shipping takes two days.'],
  ['این کرم برای پوست خشک مناسب است.', 'This cream is suitable for dry skin.'],
  ['جلسه فردا لغو شد.', 'Tomorrow’s meeting was cancelled.'],
  ['بسته‌ای که فرستادید خراب بود.', 'The package that you sent was broken.'],
  ['برادر کوچکم پنج سال سابقه کار دارد.', 'My younger brother has five years of work experience.'],
  ['اگر تا فردا پرداخت نکنید، سفارش لغو می‌شود.', 'If you do not pay by tomorrow, the order will be cancelled.'],
  ['چراغ روشن است.', 'The light is on.'],
  ['رنگ روشن دوست ندارم.', 'I do not like light colors.'],
  ['در یخچال باز است.', 'The fridge door is open.'],
  ['ما از سال ۱۳۹۰ فرش صادر می‌کنیم.', 'We have been exporting carpets since 2011.'],
  [
    'برق از صبح قطع است و آسانسور کار نمی‌کند.',
    'The electricity has been out since the morning and the elevator does not work.',
  ],
  ['راننده ما را به آدرس اشتباه برد.', 'The driver took us to the wrong address.'],
  ['آپارتمان دو خواب و یک بالکن دارد.', 'The apartment has two bedrooms and a balcony.'],
  ['مادرم دارد شام می‌پزد.', 'My mother is cooking dinner.'],
  ['لطفاً قبل از خرید جدول قیمت را ببینید.', 'Please see the price table before buying.'],
  ['فایل\u200cها در پوشهٔ آبی است.', 'The files are in the blue folder.'],
  ['کفش بچگانه طبقهٔ بالاست.', "The children's shoes are upstairs."],
  ['پرواز صبح لغو شد.', 'The morning flight was cancelled.'],
  ['دو تا نان بخر.', 'Buy two loaves of bread.'],
  ['جای پدرتون خالی بود.', 'Your father was missed.'],
  ['پدرم از من پرسید کجا بودم.', 'My father asked me where I was.'],
  ['کافه نزدیک میدان قدیمی است.', 'The cafe near the square is old.'],
  ['ماشین پدرم خراب است و با تاکسی می\u200cرود.', 'My father’s car is broken and he will go by taxi.'],
  ['باید برای پرینتر کاغذ بخریم.', 'We have to buy paper for the printer.'],
  ['با دکتر کریمی وقت دارم.', 'I have an appointment with Dr. Karimi.'],
  ['فردا بارون میاد؟', 'Will it rain tomorrow?'],
  ['این کفش‌ها برایم کوچک است.', 'These shoes are too small for me.'],
  ['کلاس نقاشی بچه‌ها جمعه است.', 'The children’s painting class is on Friday.'],
  ['از بازار پرتقال خریدم.', 'I bought oranges from the market.'],
  ['کیف چرمی مردانه گران است.', "The men's leather bag is expensive."],
  ['دوچرخه برادرم را دزدیدند.', 'They stole my brother’s bicycle.'],
  ['گزارش ماه گذشته را فرستادم.', 'I sent last month’s report.'],
  ['روی میز لیوان هست.', 'There is a glass on the table.'],
  ['شیشه مربا شکست.', 'The jar of jam broke.'],
  ['پول تاکسی را دادم.', 'I paid the taxi fare.'],
  ['برق پارکینگ قطع شده.', 'The electricity in the parking lot is out.'],
  ['شیر حمام چکه می‌کند.', 'The tap in the bathroom is dripping.'],
  ['سود وام را پرداخت کردم.', 'I paid the loan interest.'],
  ['مهمونا ساعت هشت میرسن.', 'The guests will arrive at 8.'],
  ['پرونده من در شهرداری گم شده.', 'My file is missing in the municipality.'],
  ['گربه‌ام زیر تخت خوابیده است.', 'My cat is asleep under the bed.'],
  ['کلاس شنبه مهم است.', 'Saturday’s class is important.'],
  ['رستوران نزدیک دانشگاه ارزان است.', 'The restaurant near the university is cheap.'],
  ['پیتزا سرد رسید.', 'The pizza arrived cold.'],
  ['مشتری زیاد است.', 'There are a lot of customers.'],
  ['از صبح هیچی نخوردم.', 'I have not eaten anything since the morning.'],
  ['سه سال است که آلمانی می‌خوانم.', 'I have been studying German for three years.'],
  ['آدرس را اشتباه نوشته بودی.', 'You had written the address incorrectly.'],
  ['دنبال یک کار نیمه‌وقت می‌گردم.', 'I am looking for a part-time job.'],
  ['از شما دعوت می‌کنیم در این مراسم شرکت کنید.', 'We invite you to attend this ceremony.'],
  ['پس از دریافت کالا، آن را بررسی کنید.', 'Check it after receiving the item.'],
  ['او گفت که فردا نمی‌تواند بیاید.', 'They said they could not come tomorrow.'],
  ['می‌خواستم بپرسم کلاس فردا برگزار می‌شود یا نه.', 'I wanted to ask if the class will be held tomorrow or not.'],
  ['رمز خود را به هیچ‌کس ندهید.', 'Do not give your password to anyone.'],
  ['گوشیم افتاد تو آب، روشن نمیشه.', 'My phone fell into the water. It does not turn on.'],
  ['قطار تهران به مشهد دیر کرد.', 'The train from Tehran to Mashhad was late.'],
  ['قبل از استفاده، دستگاه را دو ساعت شارژ کنید.', 'Before use, charge the machine for two hours.'],
  ['یک اتاق می‌خواهم، از ۱۲ تا ۱۵ مرداد.', 'I want a room from Mordad 12 to 15.'],
  ['مستأجر خانه را تخلیه کرد.', 'The tenant moved out of the house.'],
  ['جلسه بیست و یکم آبان است.', 'The meeting is on Aban 21.'],
  ['اسکنر هم کار نمی‌کند.', 'The scanner does not work either.'],
  ['فاکتور شماره ۳۰۵ پرداخت نشده است.', 'Invoice number 305 has not been paid.'],
  ['برای تغییر شماره موبایل باید به بانک بیایم؟', 'Do I have to come to the bank to change the mobile number?'],
  ['دو تا چای لطفاً.', 'Two teas, please.'],
  ['یک لیوان آب سرد لطفاً.', 'A glass of cold water, please.'],
  ['بیشتر مردم این شهر کشاورز هستند.', 'Most people in this city are farmers.'],
  ['پول کافی همراهم نیست.', 'I do not have enough money.'],
  ['زنگ بزن ببین مغازه باز است.', 'Call and see if the shop is open.'],
  ['دیشب فیلم می‌دیدیم که برق رفت.', 'We were watching a movie last night when the electricity went out.'],
  ['لطفاً جای من را نگه دارید.', 'Please keep my place.'],
  ['پیتزا را با قارچ و بدون فلفل می‌خواهم.', 'I want the pizza with mushrooms and without pepper.'],
  ['جنس این کیف از چرم است.', 'This bag is made of leather.'],
  ['گربه‌مان سه تا بچه به دنیا آورده.', 'Our cat has given birth to three kittens.'],
  ['این قطار در کرج هم می‌ایستد؟', 'Does this train also stop in Karaj?'],
  ['سوپ خیلی شور است، نمی‌توانم بخورم.', 'The soup is very salty. I cannot eat it.'],
  ['پسرم ریاضی‌اش خوب است ولی انگلیسی‌اش ضعیف است.', 'My son’s math is good, but his English is weak.'],
  ['کتابم را به دوستم قرض دادم و پس نداد.', 'I lent my book to my friend and they did not return it.'],
  ['معلم از دستم عصبانی شد.', 'The teacher got angry with me.'],
  ['ضعف دارم، یه چیز شیرین بده.', 'I feel weak. Give me something sweet.'],
  ['از صدای بلند بدم میاد.', 'I dislike loud noise.'],
  ['رو میز آشپزخونه‌ست.', 'It is on the kitchen table.'],
  ['همراه بیمار کیه؟', "Who is the patient's companion?"],
  ['لطفاً یک نمونه از محصولتان را برای ما بفرستید.', 'Please send us a sample of your product.'],
  ['گوشیم رو پیدا نکردم.', 'I could not find my phone.'],
  ['همه‌ی بچه‌ها هفته‌ی بعد میان.', 'All the children are coming next week.'],
  ['می‌شه شماره‌ی همسایه رو بهم بدید؟', 'Could you give me the neighbor’s number?'],
  ['دیشب ماه خیلی قشنگ بود.', 'The moon was very beautiful last night.'],
])('"%s" says in English what it says', (persian, english) => {
  // The strings must be equal character by character. Some rows expect a straight apostrophe and
  // others a curly one, so evening them out in the table breaks rows that pass. Only the text is
  // compared; what the result says about unknown words plays no part here.
  expect(into('en', persian).text).toBe(english)
})

test.each([
  ['لطفاً این آدرس رو به راننده نشون بدید', 'Please show the driver this address'],
  ['فردا صبح زود بیدارم کن', 'Wake me up early tomorrow morning'],
  ['رسیدم خونه زنگ می‌زنم', 'When I get home, I will call'],
  ['با پول خودم خریدمش', 'I bought it with my own money'],
  ['آشپزخونه خیلی کثیفه باید تمیزش کنم', 'The kitchen is very dirty. I have to clean it'],
  ['بابام حالش خوب نیست بردیمش بیمارستان', 'My father is not well. We took him to the hospital'],
  ['بلیت رو لغو کردم ولی پولمو پس ندادن', 'I cancelled the ticket, but they did not return my money'],
  ['گوشیم باتریش خرابه کی درستش میکنی', 'My phone battery is broken. When will you fix it?'],
  ['میتونی فردا منو برسونی فرودگاه؟', 'Could you take me to the airport tomorrow?'],
  ['کارگر فردا میاد کولر رو درست کنه', 'The worker is coming tomorrow to fix the air conditioner'],
  ['یادت باشه قرصاتو بخوری', 'Remember to take your pills'],
  ['پدرم نمیذاره تنها برم سفر', 'My father does not let me go on a trip alone'],
  ['سلام فردا ساعت چند میای خونه', 'Hello, what time are you coming home tomorrow?'],
  ['رسیدی تهران خبر بده', 'When you get to Tehran, let me know'],
  ['ممنون که کتابتو بهم دادی', 'Thank you for giving me your book'],
  ['چمدونام رو کجا بذارم؟', 'Where should I put my suitcases?'],
  ['لطفا روی مبل نشینید', 'Please do not sit on the sofa'],
  ['اگه برف بیاد نمیریم', 'If it snows, we are not going'],
  ['دست‌هات رو با صابون بشور', 'Wash your hands with soap'],
  ['امروز کی بچه‌ها رو میبره پارک؟', 'Who will take the children to the park today?'],
  ['دستتون درد نکنه، غذا خیلی خوشمزه بود', 'Thank you, the food was delicious'],
  ['برنج تموم شده باید بخرم', 'The rice has run out. I have to buy it'],
  ['پدرم قلبش رو عمل کرده', 'My father has had surgery on his heart'],
  ['خونه خواهرم کنار خونه ماست', 'My sister’s house is next to our house'],
  ['با دوستام رفتیم سینما', 'I went to the cinema with my friends'],
  ['اگه نتونستی بیای، خبر بده', 'If you cannot come, let me know'],
  ['پسرم دوازده سالشه و عاشق فوتباله', 'My son is twelve years old and loves football'],
  ['پدرم از من خواسته کمکش کنم', 'My father has asked me to help him'],
  ['قبلاً تو یه بیمارستان کار می‌کردم', 'I used to work in a hospital'],
  ['میشه فردا بیام مغازه و پرو کنم؟', 'Can I come to the shop tomorrow and try it on?'],
  ['این درد از کی شروع شده؟', 'When did this pain start?'],
  ['هوا از دیروز سردتره', 'The weather is colder than yesterday'],
])('"%s" is understood as people type it', (persian, english) => {
  // The same strict comparison as for the written sentences, so the missing period at the end is
  // part of what is expected. Adding one to the English of a row would make it fail.
  expect(into('en', persian).text).toBe(english)
})

// The other direction, again in the natural manner. Digits become Persian ones even in times and
// phone numbers (10:30 is ۱۰:۳۰), but a web address keeps its Latin letters. The same English word
// needs different Persian ones: hot soup is داغ and hot weather گرم; 'ran out of' is بیرون دوید
// for a house and تمام شد for milk. Words without a final period, such as 'Order number', get
// none, and the run-on sentence about the brother is joined with a Persian comma.
test.each([
  ['Your order was never sent.', 'سفارش شما هرگز فرستاده نشد.'],
  ['I have no money.', 'پول ندارم.'],
  ['None of the shops are open.', 'هیچ‌کدام از فروشگاه‌ها باز نیست.'],
  ["You don't have to pay now.", 'الان لازم نیست پرداخت کنید.'],
  ['Please do not hesitate to contact us.', 'هر وقت سؤالی داشتید، با ما تماس بگیرید.'],
  ['The price is $20.', 'قیمت ۲۰ دلار است.'],
  ['Your appointment is on May 12 at 10:30.', 'نوبت شما ۱۲ مه ساعت ۱۰:۳۰ است.'],
  ['Call 021-4567 or visit www.example.com.', 'با شمارهٔ ۰۲۱-۴۵۶۷ تماس بگیرید یا به www.example.com مراجعه کنید.'],
  ['The office is on the second floor.', 'دفتر در طبقهٔ دوم است.'],
  ['I have a headache and a fever.', 'سردرد و تب دارم.'],
  ['Where is the nearest bus station?', 'نزدیک‌ترین ایستگاه اتوبوس کجاست؟'],
  ['My older sister has been in Canada for two years.', 'دو سال است که خواهر بزرگ‌ترم در کاناداست.'],
  ['The link you sent me does not work.', 'لینکی که برایم فرستادید کار نمی‌کند.'],
  ['I sent the documents by post.', 'مدارک را با پست فرستادم.'],
  ['Write your name on the paper.', 'اسم خود را روی کاغذ بنویسید.'],
  ['The soup is hot.', 'سوپ داغ است.'],
  ['The weather is hot.', 'هوا گرم است.'],
  ['You must drink water and rest.', 'باید آب بنوشید و استراحت کنید.'],
  ['I will be late for the meeting.', 'برای جلسه دیر می‌رسم.'],
  ['Order number', 'شمارهٔ سفارش'],
  ['The tour starts at the main square.', 'تور در میدان اصلی شروع می‌شود.'],
  ['I need a winter coat.', 'به پالتوی زمستانی نیاز دارم.'],
  ['The doctor gave me some tablets.', 'دکتر به من چند قرص داد.'],
  ['Turn off the gas.', 'گاز را ببندید.'],
  ['My sister missed the train.', 'خواهرم از قطار جا ماند.'],
  ['The price includes shipping.', 'قیمت شامل ارسال می‌شود.'],
  ['Peel the potatoes.', 'پوست سیب‌زمینی‌ها را بگیرید.'],
  ['This color suits you.', 'این رنگ به شما می‌آید.'],
  ['I can not open the file you sent.', 'نمی‌توانم فایلی را که فرستادید باز کنم.'],
  ['We need someone who speaks Persian.', 'به کسی نیاز داریم که فارسی صحبت کند.'],
  ['You can cancel your order before it is shipped.', 'قبل از اینکه سفارش شما ارسال شود، می‌توانید آن را لغو کنید.'],
  ['If the package does not arrive by Friday, contact the seller.', 'اگر بسته تا جمعه نرسد، با فروشنده تماس بگیرید.'],
  ['Do you know why the shop is closed?', 'می‌دانید چرا فروشگاه تعطیل است؟'],
  ['He asked me to help him.', 'او از من خواست به او کمک کنم.'],
  ['To change the language, open the settings.', 'برای تغییر زبان، تنظیمات را باز کنید.'],
  ['Thank you for choosing our hotel.', 'ممنون که هتل ما را انتخاب کردید.'],
  ['Please do not eat or drink anything before the test.', 'لطفاً قبل از آزمایش غذا نخورید و چیزی ننوشید.'],
  ['The bus will leave at 8 and come back at 5.', 'اتوبوس ساعت ۸ حرکت می‌کند و ساعت ۵ برمی‌گردد.'],
  ['He had already left when I arrived.', 'وقتی رسیدم، او قبلاً رفته بود.'],
  ['Nobody wanted to go home.', 'هیچ‌کس نمی‌خواست به خانه برود.'],
  ['This is the best restaurant in the city.', 'این بهترین رستوران شهر است.'],
  ['Tickets can be changed for free.', 'می‌توان بلیت‌ها را رایگان تغییر داد.'],
  ['my brother is older than me he works in a hospital', 'برادرم از من بزرگ‌تر است، در بیمارستان کار می‌کند'],
  ['I want to go home and sleep.', 'می‌خواهم به خانه بروم و بخوابم.'],
  ['My phone died, so I could not call you.', 'گوشی‌ام خاموش شد، برای همین نتوانستم با شما تماس بگیرم.'],
  ['Your account will be closed if you do not use it.', 'اگر از حساب خود استفاده نکنید، بسته خواهد بود.'],
  ['If I had more time, I would learn German.', 'اگر وقت بیشتری داشتم، آلمانی یاد می‌گرفتم.'],
  ['I need someone who can help me.', 'به کسی نیاز دارم که بتواند به من کمک کند.'],
  ['Can you bring the book I lent you last week?', 'می‌توانید کتابی را که هفتهٔ گذشته به شما قرض دادم بیاورید؟'],
  ['The package could not be delivered.', 'بسته تحویل داده نشد.'],
  ['I have been trying to call you since yesterday.', 'از دیروز سعی می‌کنم با شما تماس بگیرم.'],
  ['You can borrow my umbrella if it rains.', 'اگر باران بیاید، می‌توانید چترم را قرض بگیرید.'],
  ['Tell your mother I said hello.', 'به مادر خود سلام برسانید.'],
  ['Thank you for answering so fast.', 'ممنون که خیلی سریع پاسخ دادید.'],
  ['We drink tea and talk about our week.', 'چای می‌نوشیم و دربارهٔ هفته‌مان صحبت می‌کنیم.'],
  ['Their father left when they were small.', 'وقتی کوچک بودند، پدرشان رفت.'],
  ['The glass fell and broke.', 'لیوان افتاد و شکست.'],
  ['The film is longer.', 'فیلم طولانی‌تر است.'],
  ['The baker starts work at four in the morning.', 'نانوا ساعت ۴ صبح کار را شروع می‌کند.'],
  ['The baby needs sleep.', 'بچه به خواب نیاز دارد.'],
  ['She gave the keys to the neighbor.', 'او کلیدها را به همسایه داد.'],
  ["I've been waiting for an hour.", 'یک ساعت است که منتظرم.'],
  ['My neighbors are patient.', 'همسایه‌هایم صبور هستند.'],
  ['There is a problem with the lamp in the kitchen.', 'چراغ آشپزخانه مشکل دارد.'],
  ['My brother is a doctor and lives in Germany.', 'برادرم دکتر است و در آلمان زندگی می‌کند.'],
  ['Please leave your name after the tone.', 'لطفاً بعد از بوق اسم خود را بگویید.'],
  ['Anna Kowalczyk will call my friend Sara.', 'Anna Kowalczyk با دوستم سارا تماس می‌گیرد.'],
  ['Please allow the app to access your camera.', 'لطفاً به اپلیکیشن اجازه بدهید به دوربین شما دسترسی داشته باشد.'],
  ['You have used 80% of your monthly data.', '۸۰ درصد از اینترنت ماهانه‌تان را مصرف کرده‌اید.'],
  ['The bag is light, waterproof and has a 15-inch pocket.', 'کیف سبک و ضد‌آب است و یک جیب ۱۵ اینچی دارد.'],
  ['This bag is easy to carry.', 'حمل این کیف آسان است.'],
  ['I am too tired to cook.', 'برای آشپزی خیلی خسته هستم.'],
  ['She told me to wait and call her.', 'او به من گفت منتظر بمانم و با او تماس بگیرم.'],
  ['He forgot to lock the door and someone stole his laptop.', 'او فراموش کرد در را قفل کند و کسی لپ‌تاپش را دزدید.'],
  ['I used to live in Shiraz.', 'قبلاً در شیراز زندگی می‌کردم.'],
  ['I was going to call you.', 'می‌خواستم با شما تماس بگیرم.'],
  ['They have two sons and a daughter.', 'آن‌ها دو پسر و یک دختر دارند.'],
  ['The doctor gave my mother new tablets for her heart.', 'دکتر برای قلبش به مادرم قرص جدید داد.'],
  ['The tickets are cheaper if you buy them online.', 'اگر بلیت‌ها را اینترنتی بخرید، ارزان‌تر هستند.'],
  [
    'On Sundays I get up early, have breakfast and take the bus to work.',
    'یکشنبه‌ها زود بیدار می‌شوم، صبحانه می‌خورم و با اتوبوس سر کار می‌روم.',
  ],
  ['What time do you have to get up?', 'چه ساعتی باید بیدار شوید؟'],
  ['Hold my hand when we cross the street.', 'وقتی از خیابان رد می‌شویم، دستم را بگیرید.'],
  ['I dropped the plate and it broke.', 'بشقاب را انداختم و شکست.'],
  ['I almost missed the train.', 'نزدیک بود از قطار جا بمانم.'],
  ['There is a spider in the bath.', 'در حمام عنکبوتی هست.'],
  ["Her father doesn't like her boyfriend.", 'پدرش دوست‌پسرش را دوست ندارد.'],
  ['He ran out of the house without his shoes.', 'او بدون کفش‌هایش از خانه بیرون دوید.'],
  ['I have known him since we were children.', 'از وقتی که بچه بودیم، او را می‌شناسم.'],
  ['All of us were hungry.', 'همهٔ ما گرسنه بودیم.'],
  ['He signed the contract without reading it.', 'او قرارداد را بدون خواندن آن امضا کرد.'],
  ['Happy birthday! I hope you have a great year.', 'تولدتان مبارک! امیدوارم یک سال عالی داشته باشید.'],
  ['Unplug the lamp before cleaning it.', 'قبل از تمیز کردن چراغ، آن را از برق بکشید.'],
  ['The thief ran away when he saw the police.', 'وقتی دزد پلیس را دید، فرار کرد.'],
  ['We ran out of milk.', 'شیرمان تمام شد.'],
  [
    "I can read short texts, but I don't understand people when they speak fast.",
    'می‌توانم متن کوتاه بخوانم، ولی وقتی سریع صحبت می‌کنند، حرف مردم را نمی‌فهمم.',
  ],
  ['You only have to charge it once a week.', 'فقط هفته‌ای یک بار باید آن را شارژ کنید.'],
  ["He didn't do his homework again.", 'او باز هم تکلیفش را انجام نداد.'],
  ['Last summer we went to Turkey by car.', 'تابستان گذشته با ماشین به ترکیه رفتیم.'],
  ['The shop is closed until next month.', 'فروشگاه تا ماه دیگر تعطیل است.'],
  ['I have had a headache since yesterday morning.', 'از دیروز صبح سردرد دارم.'],
  ['I want to go to the cinema with my friends.', 'می‌خواهم با دوستانم به سینما بروم.'],
  ['Maybe he is asleep.', 'شاید او خواب باشد.'],
  ['Did you hear that Ali and Maryam are getting married?', 'شنیدید که علی و مریم ازدواج می‌کنند؟'],
  ['Please learn the new words for the test on Saturday.', 'لطفاً کلمه‌های جدید را برای آزمون شنبه یاد بگیرید.'],
  ['The front tyres are old, you should replace them.', 'لاستیک‌های جلو قدیمی هستند، باید آن‌ها را عوض کنید.'],
  ['The trousers are too long. Can you shorten them?', 'شلوار خیلی بلند است. می‌توانید آن را کوتاه کنید؟'],
  ['I bought three plates. Two of them were broken.', 'سه بشقاب خریدم. دو تا از آن‌ها شکسته بود.'],
  ['Last night my grandfather passed away. I hope you understand.', 'دیشب پدربزرگم از دنیا رفت. امیدوارم متوجه باشید.'],
  ['Thank you for your order. We are out of stock until Monday.', 'از سفارشتان ممنونیم. تا دوشنبه موجود نداریم.'],
  ['The printer is out of paper again.', 'چاپگر باز هم کاغذ ندارد.'],
  ['We are painting the walls and changing the floor.', 'دیوارها را رنگ می‌کنیم و کف را عوض می‌کنیم.'],
  ["I'd like a kilo of tomatoes and half a kilo of onions.", 'یک کیلو گوجه و نیم کیلو پیاز می‌خواهم.'],
  ['Bicycles may not be left here.', 'دوچرخه‌ها نباید اینجا گذاشته شوند.'],
  ['Do you and Samira want to come over?', 'شما و سمیرا می‌خواهید به خانهٔ ما بیایید؟'],
])('"%s" says in Persian what it says', (english, persian) => {
  expect(into('fa', english).text).toBe(persian)
})

// The counterpart to the tables above: for these sentences no translation is better than a wrong
// one. The third column names the words that weren't understood, and it is often empty, because
// every word can be known while the sentence as a whole isn't, as in دیشب شما مهمان هستید, where
// 'last night' meets a present tense. The closing 'as const' keeps 'en' and 'fa' as literal types;
// as plain strings they wouldn't fit the first parameter of into.
test.each([
  ['en', 'فایل را پاک کرد.', []],
  ['en', 'دو تا پیتزا می‌خوام، لطفاً بدون قارچ.', []],
  ['en', 'دکتر گفت کنگر بلورید.', ['کنگر', 'بلورید']],
  ['fa', 'Reply STOP to unsubscribe.', []],
  ['en', 'گوشی من آب خورده است.', []],
  ['en', 'سه‌شنبه‌ها از خانه کار می‌کند.', []],
  ['en', 'لباس بچه ندارد.', []],
  ['en', 'این دوستم دکتر است.', []],
  ['en', 'کلاس امروز ساعت چهار به جای پنج است.', []],
  ['en', 'ضامن کارمند می‌خواهند.', []],
  ['en', 'کتاب سالم رسید.', []],
  ['en', 'راه خانه را گم کردم.', []],
  ['en', 'لطفاً ایمیل پایین را بخوانید.', []],
  ['en', 'مادرم تصادف است.', []],
  ['en', 'چراغ قرمز را رد کردم.', []],
  ['en', 'دیشب شما مهمان هستید.', []],
  ['fa', 'I am writing to thank you for your help last week.', []],
  ['fa', 'She wants him to stay.', []],
  ['fa', 'He cooks while she works.', []],
  ['fa', 'The window is painted.', []],
  ['fa', 'She laughed, but he was sad.', []],
] as const)('into %s "%s" stays as it is, for not all of it is understood', (to, text, words) => {
  // Three things have to agree: the text equals the input, the single segment is marked as left,
  // and the words are listed in the order of the row. The list of segments is compared by length
  // as well, so a sentence with a comma, like the one about the pizzas, must not fall into two
  // segments.
  expect(into(to, text)).toMatchObject({ text, segments: [{ isLeft: true }], notUnderstood: words })
})

// Tests the data rather than sentences. Whoever adds a verb or a sense to the word tables finds
// out here if the grammar can't conjugate it, even when no sentence in the tables above uses it.
test('each English verb has a Persian one with all its forms, in each of its senses', () => {
  // Both verb lists are read as one text. An entry can hold several verbs under en, so flatMap
  // lays them all out in one row and each gets its own infinitive. The exclamation mark is gone at
  // run time: it doesn't stop a verb for which infinitiveOf finds nothing.
  const infinitives = readEntries(verbs + onlyEnglish.verbs).flatMap(({ en }) => en.map((verb) => infinitiveOf(verb)!))
  // The senses are cut out of the raw text of the table. A piece counts if it follows ' = ' or ' |
  // ' and runs up to a colon, so 'x = A: b | C: d' gives A and C, and a piece without a colon is
  // passed over. Then everything up to the last '…' goes, with a following را: '… را باز کردن'
  // leaves باز کردن, and 'از … استفاده کردن' leaves استفاده کردن. If nothing matched at all, match
  // would give null and the test would break off here.
  const senses = englishSenses.verbs
    .match(/(?<= [=|] )[^?:|\n]+(?=:)/g)!
    .map((sense) => sense.replace(/.*… ?(را )?/, ''))
  // Infinitives that occur in both lists are simply checked twice. The first one that fails ends
  // the test, so after a correction there may be another further on.
  for (const infinitive of [...infinitives, ...senses]) {
    for (const form of [infinitive, passiveOf(infinitive)])
      expect(conjugate({ infinitive: form, tense: 'present', person: 2, isNegative: false })).toMatch(/د$|ست$/)
  }
})

// Unlike the sentences in the tables, these are written carelessly on purpose: marks left out,
// spaces misplaced, digits of the other script.
test('whole sentences are known however they are written, with the names and numbers in them', () => {
  // Here a period is added although the input has none, unlike the typed statements above, which
  // stay without one. The name isn't translated but written in Latin letters.
  expect(into('en', 'اسم من نیلوفر است').text).toBe('My name is Niloufar.')
  // The same greeting as one word, as two, and with a half-space. All three must lead to one
  // English sentence.
  const greetings = ['صبح بخیر', 'صبح به خیر!', 'صبح به‌خیر.'].map((greeting) => into('en', greeting).text)
  // Only the mark at the end may differ: none becomes a period, the exclamation mark stays and the
  // period stays.
  expect(greetings).toEqual(['Good morning.', 'Good morning!', 'Good morning.'])
  // The contraction, the number and the mark are handled together: 35 turns into ۳۵ and '!' is
  // carried over in place of a period.
  expect(into('fa', "I'm 35 years old!").text).toBe('من ۳۵ سال دارم!')
  // The superlative lacks its half-space and the question mark stands after a space. Neither may
  // show in the result, where the mark follows the word directly.
  expect(into('en', 'نزدیکترین هتل کجاست ؟').text).toBe('Where is the nearest hotel?')
  // Two sentences on one line, the second with Latin digits inside Persian text. The result for
  // the whole text must say that it isn't word by word, so both sentences have to be understood.
  expect(into('en', 'سلام. سفارش 4581 کجاست؟')).toMatchObject({
    text: 'Hello. Where is order 4581?',
    isWordByWord: false,
  })
})

// Ties this translator to the samples of other tools: whoever rewords one of them has to make sure
// that it can still be translated.
test('all that other tools hand over as samples is known', () => {
  // The pages are kept by key and only their values matter here; notHeard is a single text and so
  // is added as it is, not spread.
  for (const text of [...samplePages.values(), ...sampleRecordings, notHeard]) {
    // The wording isn't compared, only that each sample is understood as a whole and holds no
    // unknown word. A sample may therefore change its English without a change here.
    expect(into('en', text)).toMatchObject({ isWordByWord: false, unknown: [] })
  }
})

test('words of the user’s own come first; unknown ones stay and are named; lines stay lines', () => {
  // The second term doesn't occur in the text below. It is there to show that usedTerms names what
  // was really used, not all that was handed over.
  const terms = [
    { source: 'پشتیبانی', target: 'Care Team', caseSensitive: false },
    { source: 'Varnelo', target: 'Varnelo', caseSensitive: true },
  ]
  // The manner has to be given although it is the default, because the terms come after it. The
  // text has two lines: one with a term of the user's, one with a word that isn't known.
  const { text, unknown, usedTerms } = into('en', 'پشتیبانی پاسخ می‌دهد.\nکنگر را بفرستید.', 'natural', terms)
  // The three fields are compared as one list, so a failure shows them side by side. The unknown
  // word stays in Persian script inside an otherwise English sentence and is named as well.
  // usedTerms holds the source of a term, پشتیבانی, not its target 'Care Team', and the line break
  // is still between the two sentences.
  expect([text, unknown, usedTerms]).toEqual(['Care Team will answer.\nSend کنگر.', ['کنگر'], ['پشتیبانی']])
})

// The first string of a row is the text, all others are the codes to look for, so rows may differ
// in length. 'constructor' is there because each plain JavaScript object inherits a property of
// that name: a careless lookup in a word table would find a function instead of nothing. In the
// last row the question mark belongs to the address and must not end the sentence.
test.each([
  ['کد SALE20 را بزنید.', 'SALE20'],
  ['به info@varnelo.ir یا @cake.shop ایمیل بزنید.', 'info@varnelo.ir', '@cake.shop'],
  ['سفارش constructor را بدهید.', 'constructor'],
  ['سفارش را از https://varnelo.ir/a?b=1 بدهید.', 'https://varnelo.ir/a?b=1'],
])('codes and addresses in "%s" stay as they are', (persian, ...codes) => {
  const { text, unknown, usedTerms } = into('en', persian)
  // The space before the code demands that it starts a word, so a handle isn't taken as found
  // inside a longer address. The space put before the text lets a code stand at its very
  // beginning. What follows the code is left open, as a period may come right after it.
  for (const code of codes) expect(` ${text}`).toContain(` ${code}`)
  // A code isn't an unknown word, in contrast to کنگر in the test above, so nothing is reported to
  // the user. No terms were handed over, so none may appear as used.
  expect([unknown, usedTerms]).toEqual([[], []])
})

test('the tones differ, and a text in both languages is the one it has more of', () => {
  // Only the casual manner shortens to "don't"; the natural tables above expect full forms such as
  // 'I do not like light colors.'
  expect(into('en', 'نمی‌دانم.', 'casual').text).toBe("I don't know.")
  expect(into('fa', 'Thank you very much.', 'formal').text).toBe('بسیار سپاسگزارم.')
  // The first text is a tie, four letters and one word on each side, and it goes to Persian. The
  // second has four English words against one Persian name, so the name doesn't sway it.
  expect([languageOf('سلام Sara'), languageOf('Hello سارا, how are you?')]).toEqual(['fa', 'en'])
})
