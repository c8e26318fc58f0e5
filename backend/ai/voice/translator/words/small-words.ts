/** What stands alone and keeps its place: when, how, how much. */
export const adverbs = `
امروز today | فردا tomorrow | دیروز yesterday | امشب tonight | پس‌فردا the day after tomorrow | اکنون، الان، حالا now | بعد، سپس then, afterwards | بعداً later | قبلاً previously
زود soon, early | دیر late | همیشه always | هرگز never | گاهی sometimes | معمولاً usually | اغلب often | هنوز still, yet | دوباره again | فقط only, just | خیلی، بسیار very, really
هم، نیز also, too | کمی a little, slightly | شاید maybe, perhaps | حتماً certainly, definitely | واقعاً really | تقریباً almost | حدود about | اینجا here | آنجا there | بیرون outside | داخل inside
لطفاً please | بله yes | خیر، نه no | متأسفانه unfortunately | خوشبختانه fortunately | مثلاً for example | بیشتر more | کمتر less | به‌زودی soon | با هم، باهم together | حتی even | مستقیم directly
فعلاً for now | همین‌جا right here | دست‌کم، حداقل at least | حداکثر at most | به‌طور کامل completely | پیش‌تر earlier | زودتر sooner | دیرتر later | بالا up | پایین down | عقب back | جلو forward | همان‌طور likewise | امیدوارم hopefully | دقیقاً exactly | یعنی that is | به‌تنهایی alone | پیشاپیش in advance | به‌سختی hardly | وگرنه otherwise | قبل ago | پیش ago | این‌بار this time
به‌سرعت، سریعاً quickly | به‌آرامی slowly | سلام hello, hi | خداحافظ goodbye, bye | ممنون thanks | سپاسگزارم، متشکرم thank you | ببخشید sorry, excuse me
`

export const prepositions = `
به to | از from | در in, at, inside | با with | برای for | تا by, until, till | روی on | زیر under, below | بدون without | درباره، دربارهٔ about | بین، میان between, among
پیش از، قبل از before | پس از، بعد از after | کنار next to, beside, near | مثل like | پشت behind | جلوی in front of | علیه against | توی into | هنگام during | بر over | طی during | به جای، به‌جای instead of | بابت for | جز except | در حال during | به دلیل because of | از طریق via, through | به عنوان as | درون within | بالای above | نزدیک near
`

export const conjunctions = `
و and | یا or | اما، ولی but | اگر if | چون، زیرا because | که that, which, who | وقتی when, while | پس so | بنابراین therefore | هرچند although, though | مگر unless
`

export const determiners = `
این this, these | آن that, those | هر every, each | همه، همهٔ all | چند several, some, few | یک a, an, one | هیچ no, any | بعضی some | کدام which | چه what | همین this very | بسیاری many
دو two | سه three | چهار four | پنج five | شش six | هفت seven | هشت eight | نه nine | ده ten | بیست twenty | سی thirty | پنجاه fifty | دویست two hundred | صد a hundred | هزار a thousand | میلیون a million | همان the same | نخستین، اولین the first
چقدر how much | دیگر other, another | هیچ‌کدام none | بیشترین most | کمترین least | هر دو both | زیادی a lot of
`

export const questions = `
کجا where | کِی when | چرا why | چطور، چگونه how | چه کسی who | چیست what is
`
