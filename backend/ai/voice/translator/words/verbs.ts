/**
 * An infinitive, its present stem where that isn't the rest without "یدن", and the English verb. Those of two words take
 * the stem of their second one.
 */
export const verbs = `
پیدا کردن find | کردن کن do | شدن شو become | دادن ده give | گرفتن گیر take, get | زدن زن hit | داشتن دار have | رفتن رو go | آمدن آی come | آوردن آور bring | بردن بر carry
گفتن گوی say, tell | پرسیدن ask | فرستادن فرست send | خریدن buy | فروختن فروش sell | دیدن بین see | شنیدن شنو hear | خواندن خوان read | نوشتن نویس write | دانستن دان know
خواستن خواه want | توانستن توان can | رسیدن arrive, reach | ماندن مان stay, remain | گذاشتن گذار put | برداشتن بردار pick up | ساختن ساز make, build | خوردن خور eat | نوشیدن drink | پختن پز cook
خوابیدن sleep | نشستن نشین sit | ایستادن ایست stand | دویدن دو run | شناختن شناس know | فهمیدن understand | یافتن یاب find | گشتن گرد turn | بستن بند close | شستن شوی wash
پوشیدن wear | خندیدن laugh | ترسیدن fear | پذیرفتن پذیر accept | انداختن انداز throw | کشیدن pull | شکستن شکن break | سوختن سوز burn | نمودن نمای do
سنجیدن measure | چسباندن چسبان paste | آموختن آموز learn | جنگیدن fight | رساندن رسان deliver
کار کردن work | تماس گرفتن call, contact | زنگ زدن phone | صحبت کردن speak, talk | حرف زدن talk | فکر کردن think | سعی کردن، تلاش کردن try | شروع کردن start, begin | شروع شدن start
تمام کردن finish | تمام شدن finish, end | باز کردن open | باز شدن open | استفاده کردن use | کمک کردن help | پیدا شدن be found | انتخاب کردن choose, select
وارد کردن enter | وارد شدن enter, sign in | خارج شدن exit, exit | ارسال کردن send, ship | ارسال شدن be sent | دریافت کردن receive | پرداخت کردن pay | پرداخت شدن be paid | لغو کردن cancel | لغو شدن be cancelled
تأیید کردن confirm | تأیید شدن be confirmed | ثبت کردن register, record | ثبت شدن be registered | حذف کردن delete, remove | حذف شدن be deleted | اضافه کردن add | اضافه شدن be added | تغییر دادن change | تغییر کردن change
عوض کردن change, replace, exchange | عوض شدن change | درست کردن fix, make | حل کردن solve | حل شدن be solved | بررسی کردن check, review | بررسی شدن be checked | امتحان کردن try, test | انجام دادن do, perform | انجام شدن be done
پاسخ دادن، جواب دادن answer, reply | توضیح دادن explain | نشان دادن show | پیشنهاد دادن، پیشنهاد کردن suggest, offer | اجازه دادن allow, let | ادامه دادن continue | گزارش دادن report | خبر دادن inform | سفارش دادن order | تحویل دادن deliver
تحویل گرفتن pick up | یاد گرفتن learn | یاد دادن teach | تصمیم گرفتن decide | عکس گرفتن photograph | قرض گرفتن borrow | دوست داشتن like, love | نیاز داشتن need | وجود داشتن exist | امید داشتن hope
صبر کردن wait | منتظر ماندن wait | بازی کردن play | زندگی کردن live | سفر کردن travel | استراحت کردن rest | خرید کردن shop | ترجمه کردن translate | جست‌وجو کردن search | مقایسه کردن compare
آماده کردن prepare | آماده شدن be ready | برگزار شدن take place | برگزار کردن hold | فراموش کردن forget | گم کردن lose | احساس کردن feel | قبول کردن accept | رد کردن reject, refuse | تشکر کردن thank
دعوت کردن invite | ملاقات کردن meet | ذخیره کردن save | چاپ کردن print | پر کردن fill | خالی کردن empty | روشن کردن turn on | خاموش کردن turn off | نصب کردن install | دانلود کردن download
بهتر شدن improve | بهتر کردن improve | زیاد کردن increase | کم کردن reduce, decrease | کم شدن decrease, drop | جمع کردن collect | مطالعه کردن study | تمرین کردن practice | تولید کردن produce | منتشر کردن publish
پس دادن return, give back, refund | نگه داشتن keep | اعلام کردن announce | تبدیل کردن convert | تبدیل شدن turn | معرفی کردن introduce | اعتماد کردن trust | حرف زدن talk | مرور کردن review | رسیدگی کردن attend to | جبران کردن make up for | پیگیری کردن follow up | ضبط کردن record | تمدید کردن renew | واریز کردن deposit | خلاصه کردن summarize | ویرایش کردن edit | اصلاح کردن correct | فعال کردن activate | کپی کردن copy | رها کردن abandon
حضور داشتن be present | از دنیا رفتن pass away | طول کشیدن take | ادامه داشتن continue | مردن میر die | ری‌استارت کردن restart | گیر کردن get stuck | تشکیل شدن take place | دعا کردن pray | عمل شدن have surgery | جراحی شدن have surgery | پیوست کردن attach | به اشتراک گذاشتن share | سروصدا کردن make noise | غذا خوردن eat | تلاش کردن try | بستری شدن be hospitalized | پس گرفتن get back | بهتر شدن get better | خوب شدن get well | ثبت‌نام کردن register | تحویل شدن be delivered | تحویل دادن deliver | واریز شدن be deposited | افزایش یافتن increase | کاهش یافتن decrease | افزایش پیدا کردن increase | کاهش پیدا کردن decrease | رزرو کردن book, reserve | رزرو شدن be booked | شرکت کردن attend | نوبت گرفتن make an appointment | تعمیر کردن repair, fix | تعمیر شدن be repaired | تمیز کردن clean | قطع کردن disconnect | وصل کردن connect | وصل شدن be connected
مراجعه کردن visit | امضا کردن sign | مصرف کردن take | مهر کردن stamp | پخش کردن play | خراب شدن break down | خراب کردن break | تصادف کردن have an accident | ازدواج کردن get married | فوت کردن pass away | فوت شدن pass away | استعفا دادن resign | استخدام کردن hire | استخدام شدن be hired
قبول شدن pass | رد شدن be rejected | پذیرفته شدن be accepted | موکول شدن be postponed | موکول کردن postpone, move | دیر کردن be late | تأخیر داشتن be delayed | رانندگی کردن drive | پارک کردن park | سوار شدن get on | پیاده شدن get off | حرکت کردن leave
آپلود کردن upload | بارگذاری کردن upload | باز پس گرفتن take back | مرجوع کردن return | مرجوع شدن be returned | کنسل کردن cancel | کنسل شدن be cancelled | پیشنهاد کردن recommend | توصیه کردن recommend | تبریک گفتن congratulate | تسلیت گفتن offer condolences | قول دادن promise | قرض دادن lend
اجاره کردن rent | اجاره دادن rent out | هدیه دادن give | ایمیل زدن email | پیام دادن message | پیامک زدن text | پیامک کردن text | چک کردن check | مسدود کردن block | مسدود شدن be blocked | منقضی شدن expire | فعال شدن be activated | غیرفعال کردن deactivate | غیرفعال شدن be deactivated
گریه کردن cry | سرفه کردن cough | درد کردن hurt | حمایت کردن support | تست کردن test | تکمیل کردن complete | تکمیل شدن be completed | نصب شدن be installed | ورزش کردن exercise | آشپزی کردن cook | فارغ‌التحصیل شدن graduate | درس خواندن study | درس دادن teach | درک کردن understand | متوجه شدن understand, notice
بیدار شدن wake up | عجله کردن hurry | اشتباه کردن make a mistake | برگشتن برگرد return, come back | برگرداندن برگردان return | همراه داشتن bring along | دنبال کردن follow | کنار گذاشتن put away
`

/** Stems as they are spoken: "می‌خوام". */
export const shortStems = `
خواستن خوا | توانستن تون | آمدن ا | رفتن ر | گفتن گ | دادن د | شدن ش | گذاشتن ذار | دانستن دون | آوردن ار | خواندن خون | ماندن مون | رساندن رسون | نشستن شین | برگرداندن برگردون | شستن شور
`

/** "بگو", "نگو": to somebody one knows well. */
export const shortRequests = `
گفتن بگو | گفتن نگو | آمدن بیا | آمدن نیا | رفتن برو | رفتن نرو | دادن بده | دادن نده | شدن بشو | شدن نشو | کردن بکن | کردن نکن | آوردن بیار | آوردن نیار | گذاشتن بذار | گذاشتن نذار
`

/** Those that don't simply take "-ed": with their past and their participle. */
export const irregular = `
do did done | become became become | cancel cancelled cancelled | travel travelled travelled | give gave given | take took taken | get got got | hit hit hit | have had had | go went gone | come came come | bring brought brought | say said said | tell told told
send sent sent | buy bought bought | sell sold sold | see saw seen | hear heard heard | read read read | write wrote written | know knew known | can could could | leave left left | put put put | make made made
build built built | eat ate eaten | drink drank drunk | sleep slept slept | sit sat sat | stand stood stood | run ran run | understand understood understood | find found found | wear wore worn | throw threw thrown
break broke broken | pay paid paid | forgive forgave forgiven | fight fought fought | speak spoke spoken | think thought thought | begin began begun | choose chose chosen | show showed shown | let let let
teach taught taught | forget forgot forgotten | lose lost lost | feel felt felt | meet met met | hold held held | wake woke woken | be was been | keep kept kept | follow followed followed | get got got | withdraw withdrew withdrawn | lend lent lent | die died died | rent rented rented | drive drove driven | hurt hurt hurt | cost cost cost | ship shipped shipped | stop stopped stopped | resign resigned resigned | repair repaired repaired | deliver delivered delivered | clean cleaned cleaned | wait waited waited | explain explained explained
`

/** What stands behind the English verb alone and takes a preposition in Persian: "call me", «با من تماس بگیرید». */
export const objectPrepositions: Record<string, string> = {
  call: 'با',
  contact: 'با',
  meet: 'با',
  phone: 'به',
  tell: 'به',
  inform: 'به',
  help: 'به',
  answer: 'به',
  email: 'به',
  message: 'به',
  text: 'به',
  visit: 'به',
  ask: 'از',
  need: 'به',
  thank: 'از',
  use: 'از',
  attend: 'در',
  pass: 'در',
  support: 'از',
  trust: 'به',
}

/** They never have an object. */
export const withoutObject =
  /^(arrive|continue|be present|get stuck|pray|have surgery|make noise|get better|get well|increase|decrease|register|come|come back|go|wait|work|live|sleep|sit|stand|stay|remain|rest|travel|laugh|hurry|exist|wake up|talk|speak|expire|resign|graduate|cough|cry|hurt|exercise|pass away|get married|break down|leave|die|drop|improve|end|be|be .+|get ready|take place|have an accident|make a mistake|get on|get off|make an appointment|shop)$/

/** What is so for a while, and not what somebody does next: "we sell shoes", but "I will send it". */
export const lasting =
  /^(have|be|know|want|need|like|love|live|work|sell|accept|speak|think|hope|cost|open|close|understand|exist|trust|study|teach|see|feel|hurt|offer|support|use|remember|eat|drink|agree|learn|continue|answer|make noise|suggest|recommend|cough|fear|believe|hear|play|read|wear|take|ship|exercise)$/

/** What happens by itself has a verb of its own in Persian: "the shop closes". */
export const byItself: Record<string, string> = {
  close: 'بسته شدن',
  change: 'تغییر کردن',
  break: 'خراب شدن',
  return: 'برگشتن',
}

/** What only people do. */
export const human =
  /^(know|be present|pray|have surgery|make noise|get better|get well|register|want|like|love|say|tell|ask|think|hope|speak|talk|understand|feel|eat|drink|sleep|sit|buy|sell|read|write|study|teach|laugh|cry|cough|wait|travel|rest|decide|call|visit|resign|pass away|get married|see|hear|cook|live|come|go|sign|shop|thank|learn|forget|lose|have an accident|be hired|send|pay|answer|bring|take|wear|come back|pass|drive)$/
