/**
 * An infinitive, its present stem where that isn't the rest without "یدن", and the English verb. Those of two words take
 * the stem of their second one.
 */
export const verbs = `
پیدا کردن find | کردن کن do | شدن شو become | دادن ده give | گرفتن گیر take, get | زدن زن hit | داشتن دار have | رفتن رو go | آمدن آی come | آوردن آور bring | بردن بر carry
گفتن گوی say, tell | پرسیدن ask | فرستادن فرست send | خریدن buy | فروختن فروش sell | دیدن بین see | شنیدن شنو hear | خواندن خوان read | نوشتن نویس write | دانستن دان know
خواستن خواه want | توانستن توان can | رسیدن arrive, reach | ماندن مان stay, remain | گذاشتن گذار put, leave | برداشتن بردار pick up | ساختن ساز make, build | خوردن خور eat | نوشیدن drink | پختن پز cook
خوابیدن sleep | نشستن نشین sit | ایستادن ایست stand | دویدن دو run | شناختن شناس know | فهمیدن understand | یافتن یاب find | گشتن گرد turn | بستن بند close | شستن شوی wash
پوشیدن wear | خندیدن laugh | ترسیدن fear | پذیرفتن پذیر accept | انداختن انداز throw | کشیدن pull | شکستن شکن break | سوختن سوز burn | نمودن نمای do
سنجیدن measure | چسباندن چسبان paste | پرداختن پرداز pay | آموختن آموز learn | بخشیدن forgive | جنگیدن fight | رساندن رسان deliver | آزمودن آزمای try
کار کردن work | تماس گرفتن call, contact | زنگ زدن phone | صحبت کردن speak, talk | حرف زدن talk | فکر کردن think | سعی کردن، تلاش کردن try | شروع کردن start, begin | شروع شدن start
تمام کردن finish | تمام شدن finish, end | باز کردن open | باز شدن open | استفاده کردن use | کمک کردن help | پیدا شدن be found | انتخاب کردن choose, select
وارد کردن enter | وارد شدن enter, sign in | خارج شدن leave, exit | ارسال کردن send, ship | ارسال شدن be sent | دریافت کردن receive | پرداخت کردن pay | پرداخت شدن be paid | لغو کردن cancel | لغو شدن be cancelled
تأیید کردن confirm | تأیید شدن be confirmed | ثبت کردن register, record | ثبت شدن be registered | حذف کردن delete, remove | حذف شدن be deleted | اضافه کردن add | اضافه شدن be added | تغییر دادن change | تغییر کردن change
عوض کردن change, replace | عوض شدن change | درست کردن fix, make | حل کردن solve | حل شدن be solved | بررسی کردن check, review | بررسی شدن be checked | امتحان کردن try, test | انجام دادن do, perform | انجام شدن be done
پاسخ دادن، جواب دادن answer, reply | توضیح دادن explain | نشان دادن show | پیشنهاد دادن، پیشنهاد کردن suggest, offer | اجازه دادن allow, let | ادامه دادن continue | گزارش دادن report | خبر دادن inform | سفارش دادن order | تحویل دادن deliver
تحویل گرفتن pick up | یاد گرفتن learn | یاد دادن teach | تصمیم گرفتن decide | عکس گرفتن photograph | قرض گرفتن borrow | دوست داشتن like, love | نیاز داشتن need | وجود داشتن exist | امید داشتن hope
صبر کردن wait | منتظر ماندن wait | بازی کردن play | زندگی کردن live | سفر کردن travel | استراحت کردن rest | خرید کردن shop | ترجمه کردن translate | جست‌وجو کردن search | مقایسه کردن compare
آماده کردن prepare | آماده شدن get ready | برگزار شدن take place | برگزار کردن hold | فراموش کردن forget | گم کردن lose | احساس کردن feel | قبول کردن accept | رد کردن reject, refuse | تشکر کردن thank
دعوت کردن invite | ملاقات کردن meet | ذخیره کردن save | چاپ کردن print | پر کردن fill | خالی کردن empty | روشن کردن turn on | خاموش کردن turn off | نصب کردن install | دانلود کردن download
بهتر شدن improve | بهتر کردن improve | زیاد کردن increase | کم کردن reduce, decrease | کم شدن decrease, drop | جمع کردن collect | مطالعه کردن study | تمرین کردن practice | تولید کردن produce | منتشر کردن publish
پس دادن return, give back | نگه داشتن keep | اعلام کردن announce | تبدیل کردن convert | تبدیل شدن turn | معرفی کردن introduce | اعتماد کردن trust | حرف زدن talk | مرور کردن review | رسیدگی کردن attend to | جبران کردن make up for | پیگیری کردن follow up | ضبط کردن record | تمدید کردن renew | واریز کردن deposit | خلاصه کردن summarize | ویرایش کردن edit | اصلاح کردن correct | فعال کردن activate | کپی کردن copy | رها کردن abandon
بیدار شدن wake up | عجله کردن hurry | اشتباه کردن make a mistake | برگشتن برگرد return, come back | برگرداندن برگردان return | همراه داشتن bring along | دنبال کردن follow | کنار گذاشتن put away
`

/** Those that don't simply take "-ed": with their past and their participle. */
export const irregular = `
do did done | become became become | cancel cancelled cancelled | travel travelled travelled | give gave given | take took taken | get got got | hit hit hit | have had had | go went gone | come came come | bring brought brought | say said said | tell told told
send sent sent | buy bought bought | sell sold sold | see saw seen | hear heard heard | read read read | write wrote written | know knew known | can could could | leave left left | put put put | make made made
build built built | eat ate eaten | drink drank drunk | sleep slept slept | sit sat sat | stand stood stood | run ran run | understand understood understood | find found found | wear wore worn | throw threw thrown
break broke broken | pay paid paid | forgive forgave forgiven | fight fought fought | speak spoke spoken | think thought thought | begin began begun | choose chose chosen | show showed shown | let let let
teach taught taught | forget forgot forgotten | lose lost lost | feel felt felt | meet met met | hold held held | wake woke woken | be was been | keep kept kept | follow followed followed | withdraw withdrew withdrawn
`

/** Whom one calls, asks or tells stands behind the English verb alone; in Persian it takes a preposition. */
export const personVerbs: Record<string, { en: string; fa: string }> = {
  call: { en: 'with', fa: 'با' },
  contact: { en: 'with', fa: 'با' },
  meet: { en: 'with', fa: 'با' },
  phone: { en: 'to', fa: 'به' },
  tell: { en: 'to', fa: 'به' },
  inform: { en: 'to', fa: 'به' },
  help: { en: 'to', fa: 'به' },
  answer: { en: 'to', fa: 'به' },
  ask: { en: 'from', fa: 'از' },
  need: { en: 'to', fa: 'به' },
  thank: { en: 'from', fa: 'از' },
}
