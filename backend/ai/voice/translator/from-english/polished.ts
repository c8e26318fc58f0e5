import { withOwner } from '../grammar/persian-endings.ts'

/** A finished clause as one would rather say it: what single words ask for that were put together one by one. */
export const polished = (text: string): string =>
  withoutDoubling(text)
    // «کوتاه‌تر کنید», and not «کوتاه‌تر بکنید»
    .replace(/(\S+) بکن(?=(?:م|ی|د|یم|ید|ند)(?:$|[ ،]))/g, (whole, before: string) =>
      /^(را|که|باید|نباید|تا|اگر|است|هم|ن?می.*|بتوان.*|لطفاً|شاید)$/.test(before) ? whole : `${before} کن`,
    )
    .replace(/برای من(?= (?!و |هم |یا |است|مهم|خیلی|کمی))/g, 'برایم')
    .replace(/(?<=ا) است(?=$| |،)/g, 'ست')
    // "a table for four"
    .replace(/برای (دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده) (?=یک )/, 'برای $1 نفر ')
    // "something to eat"
    .replace(/چیزی برای غذا خوردن/, 'چیزی برای خوردن')
    .replace(/(?<=^| )همه چیزی(?= )/, 'همه یک چیزی')
    // "What size is it?"
    .replace(/(?<=^| )چه (سایز|رنگ|شکل|مدل|نوع|روز) (?=است$|هستند$)/, 'چه $1ی ')
    // "some more tea"
    .replace(/(^| )مقداری (\S+) بیشتری?(?= )/, '$1باز هم $2')
    // «در سال ۱۹۹۰»
    .replace(/(?<=^| )در (?=(?:19|20|۱۹|۲۰)[\d۰-۹]{2}(?: |$))/, 'در سال ')
    .replace('بیدار شدن زود', 'زود بیدار شدن')
    .replace('این جا را', 'اینجا را')
    .replace('آن جا را', 'آنجا را')
    // "She gave me three"
    .replace(/ تا را (?=به (?:من|او|ما|شما)|دار)/, ' تا ')
    .replace(/باز هم دوباره/, 'باز هم')
    // «می‌توانید لطفاً من را بیدار کنید؟»
    .replace(/^لطفاً (.*?)(می‌توانید )/, '$1$2لطفاً ')
    // «سوپ می‌خواهم، لطفاً»
    .replace(/^لطفاً ([^،]* می‌خواه(?:م|یم))$/, '$1، لطفاً')
    .replace(/هرگز قبلاً/, 'تا حالا')
    .replace(/به کار (?=ن?(می‌)?(رفت|آمد|رو|آی)|بیا|نیا|برو|برس)/, 'سر کار ')
    .replace(/(?<=^| )چه (?:است|هستند)$/, 'چیست')
    .replace(/(امیدوار|متأسف|خوشحال|مطمئن|منتظر|نگران|متشکر|سپاسگزار|ممنون) هست(?=ی?م(?: |$))/, '$1')

/** «بابت کمکتان از شما», and not «بابت کمک شما از شما»; «همسایه‌هایمان ما را», and not «همسایه‌های ما ما را». */
const withoutDoubling = (text: string) =>
  text.replace(
    /(\S+) (شما|ما)(?= (?:(?:از|به|با|برای) )?\2(?: |$))|(?<=(?:^| )(شما|ما) (?:را|بابت) (?:\S+ )*)(\S+) \3(?= |$)/g,
    (whole, first?: string, whose?: string, other?: string, second?: string) => {
      const noun = first ?? second!
      if (/^(از|به|با|برای|و|را|دربارهٔ|که)$/.test(noun)) return whole
      return withOwner(noun.replace(/ٔ$|(?<=[او])ی$/, ''), (whose ?? other) === 'ما' ? 3 : 4)
    },
  )
