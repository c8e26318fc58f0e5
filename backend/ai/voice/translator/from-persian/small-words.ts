/*
 * Holds tables of short Persian words and phrases with their English, from prepositions and
 * question words to sentence openings and modes. One reader builds them all when the module loads,
 * giving each spelling in a row the value of that row. Keys are plain Persian with the spaces
 * taken out, so a lookup has to join its words the same way or it finds nothing. A word may stand
 * in several tables with different English, as «خیلی» is "very" in one and "a lot" in another, so
 * the caller has to know which table suits the place.
 */
import { plainPersian } from '../words/read-words.ts'
import type { Clause } from './parts.ts'

/**
 * The value is made from the English and the first spelling of the row. prepositionWords needs the
 * latter: «واسه» and «جهت» get the key of «برای», so later code can ask for one slot whichever
 * word was said. If two rows share a spelling, the later row wins, as a Map keeps the last value
 * set.
 */
const read = <Value>(table: string, toValue: (en: string, fa: string) => Value): Map<string, Value> =>
  new Map(
    table
      .trim()
      .split('\n')
      .flatMap((line) => {
        // Spellings are parted by a Persian comma with a space behind it, and the English by an
        // equals sign with a space on both sides; other spacing leaves the row in one piece.
        // «برای، واسه، جهت = for» gives three entries with the same English.
        const [fa = '', en = ''] = line.split(' = ')
        return fa
          .split('، ')
          .map((word): [string, Value] => [plainPersian(word).replaceAll(' ', ''), toValue(en, fa.split('، ')[0]!)])
      }),
  )

/** With their English where they may stand with any verb; "-" belongs only to those that ask for it. */
export const prepositionWords = read(
  `
به = -
از = from
با = with
برای، واسه، جهت = for
بدون = without
درباره، در مورد، راجع به، در رابطه با، در خصوص = about
در، توی، تو، داخل، درون = in
روی، رو = on
زیر = under
کنار = next to
پشت = behind
جلوی، جلو = in front of
روبه‌روی، روبروی = opposite
نزدیک = near
بین = between
بعد از، پس از = after
قبل از، پیش از = before
به جای، به‌جای = instead of
بابت = for
به خاطر، به‌خاطر، به دلیل، به علت = because of
از طریق = through
مثل = like
به عنوان، به‌عنوان = as
طبق، بر اساس، براساس = according to
از طرف = on behalf of
همراه = with
نسبت به = compared to
به جز، به‌جز، جز = except
سر = at
پیش = with
تا = to
در طول، طی = during
به نام، به اسم = in the name of
منتظر = -
نگران = -
دنبال، به دنبال = -
وارد = -
سوار = -
اهل = -
مال = -
عاشق = -
مسئول = -
عضو = -
مخالف = -
پای = on
شامل = -
موقع، هنگام، در هنگام = during
در صورت نیاز به = if you need
در صورت داشتن = if you have
به دیدن، دیدن = -
دست = -
از دست = -
به درد = -
به فکر = -
به حال = -
شبیه = -
از دیدن = -
به یاد = -
پشت سر = behind
به ملاقات = -
از داخل، از توی = from inside
به عهده = -
در رشته، در رشتهٔ = -
وسط = in the middle of
انتهای، ته = at the end of
ابتدای = at the beginning of
اطراف = around
دور = around
بیرون از، خارج از = outside
بالای = above
به سمت، به طرف = towards
رو به = facing
از روی، از رو = off
از زیر = from under
از سر = from
از پیش = from
از بین، از میان = from among
باعث = -
یاد = -
مطابق، مطابق با = according to
به همراه = with
بر اثر، در اثر = due to
برخلاف، بر خلاف = unlike
علیه = against
در برابر = against
مایل به = -
علاقه‌مند به، علاقمند به = -
در زمینه، در زمینهٔ، در حوزه = in
`,
  (en, key) => ({ key: plainPersian(key), en }),
)

/**
 * Many keys begin with a shorter one, as «چند», «چند بار» and «چند بار در روز», so whoever looks
 * them up has to try the longest first. The wording counts too: tenseOf and isMisread compare the
 * English of asking parts with exact phrases such as "when", "what time" and "how long".
 */
export const askingWords = read(
  `
کجا = where
کدام طرف، کدام سمت، کدوم طرف، کدوم سمت = which way
کی، چه زمانی، چه وقت، چه موقع = when
چرا، برای چی، برای چه = why
چطور، چگونه، چطوری، چجوری، چه طور = how
چقدر، چه قدر = how much
چند = how much
چند وقت، چه مدت، چقدر وقت = how long
چه ساعتی، ساعت چند = what time
چند بار در روز، روزی چند بار = how many times a day
چند بار = how many times
چه روزی، کدام روز = what day
از چه تاریخی، چه تاریخی = on what date
چه روزهایی، چه روزایی، کدام روزها، کدوم روزها = what days
چه ساعت‌هایی = what hours
چند روز = how many days
چند شب = how many nights
چند ساعت = how many hours
چند ماه = how many months
چند سال = how many years
چند هفته = how many weeks
هر چند وقت یک بار، چند وقت یک بار، چند وقت یکبار، چند ساعت یک بار، هر چند ساعت، هر چند ساعت یک بار، چند روز یک بار = how often
تا کی = until when
از کی = since when
تا چه ساعتی، تا ساعت چند = until what time
`,
  (en) => en,
)

/**
 * «چقدر» is "how" here, as in "how warm", but "how much" among the asking words. isSaidSo takes
 * words such as "very", "too" and "a little" off the front of a quality before it looks the
 * quality up, so a new wording here may need a place there.
 */
export const veryWords = read(
  `
خیلی، بسیار = very
خیلی خیلی = extremely
کمی، یکم، یه کم، یک کم، یه ذره، یک ذره = a little
واقعا = really
کاملا = completely
نسبتا = fairly
این‌قدر، اینقدر، انقدر = so
زیادی = too
چقدر = how
بیش از حد = too
اصلا = at all
`,
  (en) => en,
)

export const openingWords = read(
  `
لطفا، لطفاً، خواهشا، بی‌زحمت = please
متاسفانه، متأسفانه = unfortunately,
خوشبختانه = fortunately,
اگر امکانش هست، اگه امکانش هست، اگر ممکن است، اگه ممکنه، اگه میشه، اگر می‌شود، در صورت امکان، اگر امکان دارد = if possible,
با عرض پوزش، با عرض معذرت = we apologize,
خواهش می‌کنم، خواهش میکنم، خواهشمندم، خواهشمند است = please
حیف که، حیف شد که، حیف = it is a shame
ببخشید که، متاسفم که، شرمنده که = I am sorry
هر کاری می‌کنم، هرکاری می‌کنم، هر کاری می‌کنیم = no matter what I do,
تا جایی که می‌دانم، تا جایی که میدونم، تا آنجا که می‌دانم = as far as I know,
به اطلاع می‌رساند، به اطلاع می‌رساند که، به اطلاع می‌رسانیم، به اطلاع می‌رسانیم که، به اطلاع شما می‌رساند = please note that
در صورت بروز مشکل، در صورت بروز هرگونه مشکل، در صورت وجود مشکل = if there is a problem,
راستش = actually,
در واقع = actually,
راستی = by the way,
آیا = 
ضمنا، در ضمن = also,
احتمالا = probably
به نظرم، به نظر من = I think
`,
  (en) => en,
)

/** How something is done, where the lists for single sentences say it otherwise. */
export const manners = read(
  `
پشت سر خود، پشت سر خودتان، پشت سرتان، پشت سرتون، پشت سرت = behind you
همراه خود، با خود، همراه خودتان، با خودتان، همراه خودت، با خودت، همراه خودم، با خودم = with oneself
لااقل، حداقل، دست‌کم = at least
این‌قدر، اینقدر، انقدر = so much
از سر کار = from work
روزانه = a day
این اطراف، این دور و بر، این نزدیکی، این نزدیکی‌ها = around here
خصوصی، به صورت خصوصی = in private
جای دیگری، جای دیگه‌ای، جای دیگر، یک جای دیگر، یک جای دیگه = somewhere else
بیشتر = more
کمتر = less
خیلی، زیاد = a lot
خوب = well
به زودی، به‌زودی = soon
هر چه زودتر، هرچه زودتر = as soon as possible
در اسرع وقت = as soon as possible
سر کار = at work
پشت تلفن = on the phone
پشت فرمان = at the wheel
برای بار اول، برای اولین بار = for the first time
برای بار دوم، برای دومین بار = for the second time
تا دیروقت = until late
هم = also
بازم، باز هم = still
محکم = firmly
هر دو، هردو = both
چندین بار = several times
قبل از استفاده، قبل از مصرف = before use
قبل از خروج = before leaving
در حال بررسی = under review
در حال تعمیر = under repair
در حال ساخت = under construction
در حال ارسال = on its way
در حال انجام = in progress
بد = badly
خیلی بد = very badly
اول = first
هرگز، هیچ وقت، هیچ‌وقت = never
بالاخره = finally
دم در = at the door
بسیار = a lot
با احتیاط = carefully
با دقت = carefully
تلفنی = by phone
آهسته، یواش = slowly
یواش‌تر، آهسته‌تر = more quietly
یک کم یواش‌تر، یک کم آهسته‌تر، کمی آهسته‌تر، کمی یواش‌تر = a little more quietly
بلندتر = louder
از قبل = in advance
گروهی = as a group
درست = correctly
هی = constantly
تا صبح = all night
تا نصفه‌شب، تا نصف شب، تا نصفه شب = until midnight
نصف روز = half a day
این چند وقت، این مدت = lately
سر گاز، روی گاز، رو گاز = on the stove
دور از دسترس کودکان، دور از دسترس بچه‌ها = out of the reach of children
کمی بلندتر، یکم بلندتر، یک کم بلندتر = a little louder
تندتر = faster
نزدیک‌تر = closer
ارزان‌تر = cheaper
از ته دل = with all one's heart
پشت سر هم = one after another
خارج، خارج از کشور = abroad
با هم = together
یک‌دفعه = suddenly
نصف شب، نصفه شب، نصفه‌شب = at midnight
نه خیلی = not too much
همین جوری = just like that
تنها، تنهایی، به تنهایی = alone
از نزدیک = in person
به موقع، به‌موقع، سر وقت = on time
طبقهٔ بالا، طبقه بالا = upstairs
طبقهٔ پایین، طبقه پایین = downstairs
زیر نظر شما = under your supervision
زیر نظر دکتر = under medical supervision
در مقطع دکتری، در مقطع دکترا = at PhD level
در مقطع کارشناسی ارشد، در مقطع ارشد = at master's level
در مقطع کارشناسی = at bachelor's level
تازه = just
تا حالا، تا به حال = ever
قبلا = before
برای اجاره = for rent
برای فروش = for sale
اشتباها = by mistake
`,
  (en) => en,
)

/**
 * The English here is a code for finite and not the final wording: "must" can come out as "have
 * to" or "should", and "better" as "should". «لازم نیست» has its own mode, "needless", which
 * becomes "do not have to", while "must not" becomes "should not".
 */
export const modeWords = read(
  `
باید، بایستی = must
نباید = must not
اجازه هست، اجازه دارم، اجازه داریم = can
می‌شود، میشه، میشود، امکانش هست، امکان داره، امکان دارد = can
نمی‌شود، نمیشه = can not
ممکن است، ممکنه، شاید = may
لازم است، لازمه = need
لازم نیست = needless
بهتر است، بهتره = better
`,
  (en): Clause['mode'] => {
    // A second word marks the negative: "can not" gives the mode "can" with isNegative true, and
    // "can" alone gives false. The cast keeps the compiler from checking the word, and finite
    // would say an unknown mode as "need to".
    const [mode = '', not] = en.split(' ')
    return { mode: mode as NonNullable<Clause['mode']>['mode'], isNegative: not !== undefined }
  },
)
