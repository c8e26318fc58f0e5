import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { type Being, isAlive, type Scene, thing } from './being.ts'
import { complete } from './complete.ts'
import { describe } from './describe.ts'
import { joined, lexicon, plainWords } from './lexicon.ts'
import { lightsTogether } from './lights.ts'
import type { Place } from './place.ts'
import { shownIn } from './place-of.ts'
import { places } from './places.ts'
import { readNoun } from './read-noun.ts'
import { Reading } from './reading.ts'
import { type Found, wordAt } from './word-at.ts'

/** Who and what is in the scene that a prompt tells of, what they do, with what, to whom and where. */
export function readScene(prompt: string, all = foundIn(prompt)): Scene {
  const now = new Reading()
  for (const [index, found] of all.entries()) read(now, found, all.slice(index + 1))
  now.close()
  const { scene } = now
  if (nobody.test(plainWords(prompt))) scene.denied.push('person')
  complete(scene)
  // Whatever went wrong on the way, nobody pays for a picture without it.
  const shown = shownIn(scene.beings)
  const isShown = (one: Being) =>
    one.isTaken ||
    one.isLoose ||
    ['part', 'garment'].includes(one.kind) ||
    one.icon === scene.crop?.icon ||
    shown.some((other) => other === one || (other.icon === one.icon && one.kind !== 'person'))
  // «دست‌های رو به آسمون»: nobody draws a hand by itself.
  const hasBody = shown.some(isAlive)
  for (const one of now.named) if (!isShown(one) || (one.kind === 'part' && !hasBody)) now.fail(one.text)
  return scene
}

/** The words of a prompt, each with what it means. */
export function foundIn(prompt: string): Found[] {
  const words = wordsIn(prompt)
  const all: Found[] = []
  for (let index = 0; index < words.length; index += all.at(-1)!.length) all.push(wordAt(words, index))
  return all
}

/** «آدم توش نباشه», «ماشین تو خیابون نباشه», «توش ماشین و آدم نذارید» */
const denial =
  /(?<=^|[ .،])(?:(?:توش|داخلش|در آن|در اون) )?(?:هیچ )?((?:[^ .،]+ (?:و|یا) )?[^ .،]+)(?: (?:توش|داخلش|در (?:آن|اون|ویدیو|فیلم|تصویر|عکس)|اصلا|هم|دیگه|دیده|پیدا|معلوم|در کار|نشون|نشان|(?:در|روی?|کنار|سر|جلوی?|پشت|دور|زیر) [^ .،]+))* (?:نباش(?:ه|د|ن|ند)|نداشته باش(?:ه|د)|نمی[ \u200c]?خوا(?:م|هم)|ن(?:گ?ذار|یار|کش|ده)(?:ید|ین)?|نی(?:اد|اید)|نش(?:ه|ود))(?=$|[ .،])/g

/** «کسی سوارش نباشه»: whatever stands between, nobody shall be there. */
const nobody =
  /(?<=^|[ .،])(?:هیچ ?)?(?:آدمی?|ادمی?|انسانی?|کسی?|نفر|هیچکی)(?= )[^.،]* ن(?:باش|داشته|می[ \u200c]?خوا|گ?ذار|یار|کش|ده|یاد|یاید|شه|شود|بین|یست)/

const wordsIn = (prompt: string): string[] =>
  // «خانه اش» is no soup («آش»).
  plainWords(prompt.replace(/ (?=(?:(?<=ه )[شمت]|اش|ام|ات|ا?ش[او]ن|ا?م[او]ن|ا?ت[او]ن)(?:[\s،.]|$))/g, '\u200c'))
    .replace(/(?<=^| )نگا(?= )/g, 'نگاه')
    // «خانه روی پشت لاک‌پشت», but «روی پشت بوم»
    .replace(/(?<=^| )روی? پشت(?= (?!ب[او]م))/g, 'روی')
    // «فانوس‌هایی که برن آسمون»
    .replace(/فانوس(?=[^.،]* (?:هوا|[آا]سم[او]ن))/g, 'فانوس\u200cارزو')
    // «گلی تو دست دختری»
    .replace(
      /(?<=^| )در دست(?= (?:یه |یک )?(?:پسر|دختر|بچه|مرد|زن|پیر|خان[او]م|[آا]قا|کودک|مادر|پدر|بابا|مامان))/g,
      'روی دست',
    )
    // «گربه هه»
    .replace(/(?<=ه) هه(?= )/g, '')
    // «تشویقش می‌کند»
    .replace(/(?<=^| )(تشویق|تماشا|دنبال|تعقیب|بیدار|صدا|دعوت|بغل|ناز)ش (?=می|کن|کرد)/g, '$1 ')
    // «زنی که کیک جلوشه و …»
    .replace(/ که (\S+) (?:جلو|کنار|همراه|دست|پیش)شه(?: و)?(?= )/g, ' با $1 که')
    .replace(/(?<=^| )(چراغ|برگ|ابر|درخت|ماشین|ستاره)ای(?= )/g, '$1 های')
    .replace(denial, ' بدون $1 ')
    // «در آبی قدیمی»
    .replace(
      /(?<=^|[.،] |یه |یک )در (?=(?:[آا]بی|سبز|قرمز|سفید|زرد|چوبی|قدیمی|[آا]هنی|فلزی|کهنه|رنگی)(?: |$))/g,
      'در‌چوبی ',
    )
    // «پدر، مادر و دو بچه»
    .replace(/(?<=^|[ ،])([^ ،.]+)، (?=[^ ،.]+ و )/g, '$1 و ')
    // «میره بالا»
    .replace(/(?<=^| )(می ?\S+|بیا\S+|بر(?:ه|ن|ود)|بپر\S+) (بالا|پایین|بیرون)(?= ?[.،]| و | از |$)/g, '$2 $1')
    .replace(/[،,.;؛:!?؟()«»"\n]+/g, ' . ')
    .match(/[\p{L}\p{N}\u200c]+|\./gu) ?? []

const deniable = /^(?:crowded|onit|noun|place|light|weather|ground|adjective|color|number)$/

function read(now: Reading, found: Found, later: Found[]) {
  const { word, text } = found
  const { scene, before } = now
  const [next] = later
  // «پسرم علی»
  if (givenNames.has(text) && !lexicon.has(joined(text)) && now.last.some(({ kind }) => kind === 'person')) return
  const clause = later.slice(0, later.findIndex(({ word }) => word.is === 'stop' || word.is === 'that') >>> 0)
  const hasDeed = clause.some(({ word }) => word.is === 'deed')
  // «چند جوان»
  if (word.is === 'adjective' && /^جوا?ون?$|^جوان$/.test(text) && (now.isSeveral || now.count > 0))
    return readNoun(now, { ...found, word: { is: 'noun', all: [{ icon: 'man', kind: 'person' }] } }, before, clause)
  // «یکی داره تو بارون میدوه»
  if (
    text === 'یکی' &&
    now.topic.length === 0 &&
    !/^(?:noun|unit|adjective|place|number)$/.test(next?.word.is ?? 'stop')
  )
    return readNoun(now, { ...found, word: { is: 'noun', all: [{ icon: 'person', kind: 'person' }] } }, before, clause)
  // «سبز رنگ»
  if (text === 'رنگ' && before === 'color') return
  if (word.is !== 'adjective' && word.is !== 'plain') now.before = word.is
  if (now.isDenied && !deniable.test(word.is)) {
    // «درخت بدون برگ»; whatever else nobody knows stays away.
    if (before === 'without' && word.is !== 'self' && (word.is !== 'unseen' || now.isOfName)) now.fail(text)
    now.isDenied = word.is === 'and'
  }
  // «که حوض داره»
  const isHaving = /^دار(?:ه|د|ن|ند)$/.test(text) && (!hasDeed || ['stop', 'and', 'that'].includes(next!.word.is))
  if (isHaving || word.is === 'has') {
    for (const one of now.phrases) one.how ??= 'with'
    return now.close()
  }
  if (now.how === 'from' && /^(?:place|light|nothing|noun)$/.test(word.is)) scene.isView = true
  switch (word.is) {
    case 'noun':
      scene.occasion ??= word.all[0]!.light
      if (now.isDenied) scene.denied.push(...word.all.map(({ icon }) => icon))
      else readNoun(now, { ...found, word }, before, clause)
      return
    case 'place': {
      // «دفترش رو نشون میده»
      const isBook =
        word.place === 'office' &&
        /^دفتر/.test(text) &&
        (found.isObject ||
          // «کوله‌پشتی و دفترها»
          (found.isMany && !now.how) ||
          clause.slice(0, 2).some((one) => one.isObject || one.word.is === 'object') ||
          // «دفتر و مداد»
          (next?.word.is === 'and' &&
            later[1]?.word.is === 'noun' &&
            /^(?:held|reading)$/.test(later[1].word.all[0]!.kind)))
      // «یخ تو لیوان می‌افتد»
      if (text === 'یخ' && !now.how)
        readNoun(now, { ...found, word: { is: 'noun', all: [{ icon: 'ice-cube', kind: 'food' }] } }, before, clause)
      else if (isBook)
        readNoun(now, { ...found, word: { is: 'noun', all: [{ icon: 'notebook', kind: 'reading' }] } }, before, clause)
      else readPlace(now, { ...found, word }, clause)
      return
    }
    case 'light':
      if (now.isDenied) scene.denied.push(word.light)
      else if (scene.lights.every((one) => one === word.light || lightsTogether[one].includes(word.light))) {
        scene.lights.push(word.light)
        scene.hasNewMoon ||= /هلال|ماه نو/.test(text)
        now.nothing(text)
      } else now.fail(text)
      return
    case 'weather': {
      const { weather } = word
      const other = scene.weather
      if (now.isDenied) scene.denied.push(weather)
      else if (other && other !== weather && ![other, weather].includes('storm') && now.how !== 'in') now.fail(text)
      else {
        if (/^(?:in|on)$/.test(now.how ?? '') && weather === 'snow') {
          scene.isSnowy = true
          // What lies on it is outside.
          if (now.how === 'on') scene.places.push({ place: 'meadow', isAround: true })
        } else scene.weather = weather
        now.nothing(text)
      }
      return
    }
    case 'ground':
      if (now.isDenied) scene.denied.push('snow')
      else scene.isSnowy = true
      // What lies on it is outside.
      if (/^رو/.test(text)) scene.places.push({ place: 'meadow', isAround: true })
      scene.isFrozen ||= /یخ/.test(text)
      return
    case 'nothing':
      return now.nothing(text)
    case 'sky': {
      // «بابانوئل با سورتمه تو آسمون»
      const last = now.phrases.at(-1)?.beings.at(-1)
      const isBelow = last?.kind === 'person' || last?.icon === 'sled'
      if (now.how === 'in' && isBelow && scene.lights.length === 0) now.fail(text)
      return
    }
    case 'lens':
      // «با دوربین دریا را نگاه می‌کند»
      if (now.how === 'with' && next?.word.is !== 'camera')
        readNoun(now, { ...found, word: { is: 'noun', all: [{ icon: 'camera', kind: 'device' }] } }, before, clause)
      else now.isLens = true
      return
    case 'camera':
      scene.camera = word.value
      return
    case 'deed':
      // «دوربین بالا می‌رود»
      if (now.isLens) scene.camera = word.deed === 'climb' ? 'tilt_up' : scene.camera
      else {
        now.settle()
        now.pending = { deed: word.deed, text, isNoun: word.isNoun }
      }
      return
    case 'at':
      // «روزنامه به دست روی نیمکت نشسته»
      if (now.pending?.isNoun && now.pending.deed === 'hold') now.settle()
      now.how = word.how
      return
    case 'object': {
      // «گربه رو مبل خوابیده»
      const isOn =
        text === 'رو' && next && /^(?:noun|place|number|adjective|backdrop|ground|weather)$/.test(next.word.is)
      if (isOn || now.phrases.length === 0) now.how = 'on'
      else now.phrases.at(-1)!.isObject = true
      return
    }
    case 'unit':
      // «تو کاسه»
      if (now.how === 'in' && /^(?:کاسه|ظرف|بشقاب)$/.test(text))
        readNoun(now, { ...found, word: { is: 'noun', all: [{ icon: 'bowl', kind: 'held' }] } }, before, clause)
      return
    case 'and':
      if (before === 'deed') now.settle()
      else if (isOver(now, next)) now.close()
      now.isJoined = before === 'noun' || (/^(?:color|size|old|young)$/.test(before) && now.last.length > 0)
      // «شمع عدد ۳ و …»: of nothing that follows.
      if (before === 'number' && now.count > 1) now.fail(String(now.count))
      return
    case 'that':
      return tellMore(now, text)
    case 'stop':
      return now.close()
    case 'without':
      now.isOfName = now.last.length > 0
      now.isDenied = true
      return
    case 'lacks': {
      // «کتاب باز آدم نباشه»: the book stays.
      const last = now.named.at(-1)
      if (last && now.phrases.at(-1)?.beings.includes(last) === false) {
        last.isTaken = true
        scene.denied.push(last.icon)
        return
      }
      // «چتر نداره»
      for (const one of now.phrases.pop()?.beings ?? []) {
        one.isTaken = true
        scene.denied.push(one.icon)
      }
      return
    }
    case 'onit':
      // «بدون آدم توش»
      return now.isDenied ? undefined : putOnIt(now, text)
    case 'smoke': {
      const source = [...now.phrases.flatMap(({ beings }) => beings), ...now.topic, ...scene.beings].findLast(
        ({ kind, icon }) => kind === 'building' || /fire|kebab|locomotive|oven|barbecue|train|volcano/.test(icon),
      )
      // «روستا، دود از دودکش‌ها»
      if (!source && scene.places.some(({ place }) => place === 'village'))
        scene.beings.push({ ...thing('house'), isSmoking: true })
      else if (!source) return now.fail(text)
      else {
        source.isSmoking = true
        if (source.icon === 'bullet-train') source.icon = 'locomotive'
      }
      return now.nothing(text)
    }
    case 'away':
      scene.isAway = true
      return
    case 'crowded':
      scene.isCrowded = !now.isDenied
      return
    case 'self':
      // «و من که کنارش بازی می‌کنم»
      if (next?.word.is === 'that') now.fail(text)
      return
    case 'unseen':
      return now.fail(text)
    default:
      describe(now, found, before, next)
  }
}

function readPlace(now: Reading, { word, text }: Found & { word: { is: 'place' } }, clause: Found[]) {
  const { scene, how } = now
  const { isAround = false } = word
  // «موتور کنار کافه»
  const place = word.place === 'restaurant' && /^(?:by|front|from)$/.test(how ?? '') ? 'street' : word.place
  if (now.isDenied) {
    scene.denied.push(place)
    return
  }
  // Of rooms nobody knows how they look from outside.
  if (how === 'front' && (places[place] as Place).isInside && !/پنجره/.test(text)) return now.fail(text)
  const verb = clause[0]?.word
  scene.places.push({ place, text, isAround, isSeen: how === 'to' && verb?.is === 'deed' && verb.deed === 'look' })
  scene.isInPool ||= place === 'pool' && how === 'in'
  scene.isOnWater ||= /(?:در|روی) [آا]ب$/.test(text)
  scene.needsWindow ||= /پنجره|شیشه|window/.test(text)
  const last = now.phrases.at(-1)
  // «تپه شنی»
  const isMore = last?.beings.length === 0 && last.how !== undefined
  const isSubject =
    !how && !isMore && !now.pending && !/^(?:روی?|در|کنار|لب|بالای|زیر|پای|به|از|پشت|جلوی|سر) /.test(text)
  now.phrases.push({
    beings: [],
    text,
    how: how ?? (isMore ? last.how : now.pending && !now.pending.isNoun ? 'to' : undefined),
    isNature: isSubject,
  })
  now.how = undefined
  now.last = []
}

/** «خانواده دور کرسی و مادربزرگ قصه می‌گوید»: of the family all is said. */
function isOver({ phrases }: Reading, next: Found | undefined): boolean {
  const last = phrases.at(-1)
  if (!last?.how || /^(?:with|to|for|from)$/.test(last.how) || last.beings.some(isAlive)) return false
  const isSomebody = next?.word.is === 'noun' && next.word.all[0]!.kind === 'person'
  return isSomebody && phrases.some(({ how, beings }) => !how && beings.some(isAlive))
}

/** «مردی که …» */
function tellMore(now: Reading, text: string) {
  // «شیری که …» is no milk.
  for (const one of now.phrases.flatMap(({ beings }) => beings))
    if (one.other?.kind === 'animal') Object.assign(one, one.other)
  const whom =
    now.phrases.findLast(({ beings }) => beings.some(isAlive)) ??
    now.phrases.findLast(({ beings, how }) => beings.length > 0 && how !== 'with') ??
    now.phrases.findLast(({ beings }) => beings.length > 0)
  now.close()
  now.outer = now.topic.filter((one) => !whom?.beings.includes(one))
  now.topic = whom?.beings ?? []
  // «رودی که از جنگل می‌گذرد»
  if (!whom) now.nothing(text)
}

/** «فیلی که بچه‌ای روی پشتش نشسته» */
function putOnIt(now: Reading, text: string) {
  now.settle()
  const { scene } = now
  const holder = now.topic.at(-1)
  const on = now.phrases.findLast(({ how, beings }) => !how && beings.length > 0)
  if (!holder || !on) return now.fail(text)
  for (const one of on.beings) one.at = { how: 'on', what: holder }
  scene.beings = [...scene.beings.filter((one) => one !== holder), ...on.beings]
  now.topic = on.beings
  now.phrases = now.phrases.filter((one) => one !== on)
}
