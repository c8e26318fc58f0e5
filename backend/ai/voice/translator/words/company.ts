/** Kinds of things, by the last word of their English names; "<food>" stands for all of them. */
export const kinds: Record<string, string> = {
  place:
    'house home room kitchen bathroom bedroom yard balcony garden office company school university faculty dormitory hospital clinic pharmacy laboratory lab restaurant cafe hotel airport station stop terminal platform market bazaar mall shop store supermarket bakery museum park mosque church square street alley boulevard road highway motorway bridge city town village country neighborhood area region world center centre downtown building apartment flat villa floor elevator lift stair lobby reception corridor hall parking garage warehouse pool gym cinema theater theatre library kindergarten embassy consulate bank beach sea mountain forest river lake desert island border customs abroad entrance exit gate door window seat corner place location address branch salon playground stadium factory workshop department institute court prison farm crossroads intersection light lights area office neighbor neighborhood jungle inside outside north south east west mall',
  surface: 'table desk chair bed wall floor sofa ground shelf board paper card list menu form carpet stove oven skin',
  container:
    'bag box fridge oven pocket wallet drawer wardrobe envelope package basket pan pot glass cup bottle freezer water oil milk suitcase folder dishwasher machine device bin tank bucket tray vase sun shade air rain snow',
  vehicle: 'car bus train plane taxi metro bike bicycle motorcycle truck boat ship flight',
  means:
    'post mail card email phone courier message cash check bus train plane taxi car metro bike bicycle family hand',
  event:
    'meeting class exam test party conference course wedding interview ceremony trip game match lesson appointment session seminar project team group work travel exhibition order purchase reservation treatment competition surgery operation semester term program league festival movie film book article story letter report contract',
  web: 'site website internet app email mail page link account settings profile store phone computer laptop Telegram Instagram WhatsApp system network platform text message file folder menu form list table invoice picture photo',
  language: 'Persian English German French Turkish Arabic Russian Spanish Chinese',
  season: 'spring summer autumn fall winter',
  manner:
    'installment color colour size cash advance person installments instalments language way pain danger trouble hurry love line touch order letters model',
  meal: 'breakfast lunch dinner food meal dessert snack',
  food: 'food bread rice chicken meat fish egg soup salad kebab stew pizza sandwich pasta sauce cake pastry cookie burger dish breakfast lunch dinner fruit apple orange banana cheese butter yogurt honey jam chips chocolate candy potato onion tomato vegetable vegetables meal dessert ice-cream cream sausage pepper',
  drink: 'water tea coffee milk juice soda drink beer',
  medicine: 'medicine drug pill tablet capsule syrup antibiotic vitamin painkiller',
  device:
    'phone laptop computer TV television fridge machine dishwasher heater cooler conditioner oven stove microwave cleaner printer camera car engine elevator lift lamp light radio modem device battery charger cable screen lock door bell doorbell ATM tap faucet zipper zip watch motorcycle bicycle bike key keyboard mouse speaker headphones iron reader brake copier toilet shower socket pipe',
  received:
    'answer email letter message result money refund visa degree certificate grade salary loan discount ticket order package parcel item receipt invitation code call gift deposit text prize',
  clothes:
    'clothes dress shirt trousers pants coat jacket skirt shoe shoes sock scarf headscarf hat blouse sweatshirt T-shirt',
}

/**
 * Words with a second everyday meaning: what they are beside which verb, noun or quality, all named in English. "-" is no
 * object, "#" a number, "*" whatever else. Where nothing fits, or the meaning is "?", the sentence can be read in two ways
 * and isn't translated; "~" is what our lists say.
 */
export const senses = {
  fa: {
    nouns: `
وقت = time: have, need, find, enough, interview, meeting
جنس = item: this, that, sell, return | material: alone, <clothes>, bag, sofa, table
حراج = ?: be | sale: *
خواب = bedroom: # | sleep: enough, good, bad
عطر = perfume: buy, sell, this, original, gift
شیر = milk: drink, buy, sell, boil, have, need, want, add, fresh, cold, warm, run out of, allergy, finish
شارژ =
حوصله =
آب = juice: apple, orange, pomegranate, carrot, lemon, grape, pineapple, cherry, sour cherry, watermelon | water: *
گاز = stove: kitchen, turn on, turn off, clean | gas: *
تابلو = board: class, school | sign: street, road, shop, store | painting: *
شیشه = glass: broken, break, table, door, window | ?: *
بار = luggage: extra, plane, flight, airport, heavy, hand | ?: *
زمین = land: buy, sell, # | ground: on, wet
هوا = air: polluted, clean, fresh, dirty | weather: *
مدرک = degree: receive, get, take, university | document: *
فشار = blood pressure: <person>, my | pressure: *
موتور = motorcycle: <person>, my, buy, sell, ride | engine: car, oil | ?: *
ماه = moon: beautiful, full, bright | month: *
پا = leg: sofa, table, chair, bed, broken, break, my | foot: *
کارت = ?: finish, run out, take | card: *
محل = neighborhood: my | place: *
پول = ?: lunch, dinner, food, ticket, taxi, rent | money: *
راه =
خط = line: bus, metro
حق = right: have
برنامه = app: free, install, be installed, update, download, open, close, phone, delete, version, run | schedule: class, week, weekly, work, exam, train
نسخه = prescription: write, doctor, pharmacy | version: new, latest, last, app, software, install, download | copy: signed, contract, # | prescription: doctor, pharmacy
صفحه = page: first, second, third, last, site, website, book, open, print, read, error | screen: phone, laptop, TV, computer, broken, black, big, small
کار = job: find, new, lose, good, apply, look for | work: have, start, finish, to, from, at, my, today, experience, in, lot
قرار = appointment: have, doctor, cancel
ساعت = watch: broken, buy, sell, repair, lose, forget, wear, beautiful, new, this | hour: #
دفتر = notebook: buy, lose, write, forget, leave behind, class | ?: need | office: *
تاریخ = history: read, study, like, art, lesson, teacher, class, book | date: *
مورد = case: this, every, #
اشتباه = wrong: address, number, size, color, item, answer, product, order, account, file, person | mistake: *
نوبت = appointment: have, cancel, be cancelled, change, take, get, be registered, be postponed, be confirmed, confirm, forget, need, time, at, be, my, your, without
`,
    verbs: `
رسیدن = arrive: -
گذاشتن = put: in, on, under, inside, at, next to, near, behind, in front of
تمام شدن = be sold out: ticket | run out: <food>, <drink>, battery, pen, ink, petrol, gas, fuel, sugar, salt, oil, tissue, soap, shampoo, toothpaste, detergent, money, medicine, paper | finish: *
گم شدن = get lost: <person> | go missing: *
زنگ زدن = ?: phone, cellphone, bell, alarm | call: *
پرسیدن = ?: question | ask: *
بلد بودن = speak: <language> | know: *
تحویل گرفتن = receive: package, order, parcel | pick up: *
خوردن = take: <medicine> | drink: <drink> | eat: *
مصرف کردن = take: <medicine> | use: *
عوض کردن = exchange: with | change: *
درست کردن = make: <food>, <drink> | fix: *
گرفتن = get: ticket, visa, loan, discount, grade, certificate, gift, invitation | receive: answer, email, letter, message, result, salary, code, money, degree, prize, order, call | take: medicine, photo | rent: house, apartment | hire: employee | have: party | get: appointment
خواندن = study: <language>, engineering, architecture, psychology, chemistry, physics, medicine, law, accounting | sing: song | read: book, article, letter, message, email, contract, text, report, story, news, newspaper, comment, novel, manual, anything, it, magazine, poem, instructions, file, document, page, terms
تحویل دادن = hand over: room, key, car, house, apartment | deliver: *
ریختن = transfer: money | pour: <drink>, oil, sauce, <container>
کم کردن = turn down: sound, music, volume | reduce: price, cost, speed, weight, sugar, salt
تکان دادن = move: hand, arm, leg, foot, head, finger | shake: bottle, medicine, syrup
رفتن = go: <person>, <vehicle>
زیاد کردن = turn up: sound, music, volume | increase: *
نشستن = sit: <person> | land: <vehicle>
بالا رفتن = go up: price, temperature, rent, cost | climb: stair, mountain
دادن = place: order | give: to, for, <medicine>, homework, gift, information, chance, permission, advice, time, <received>, money, key, address, number
جواب دادن = answer: *
زدن = enter: code, password, number | hit: button
کشیدن = pull: door, rope
بستن = sign: contract | close: -, door, window, app, shop, store, file, box, eye, account, lid, program, page, gate, it | fasten: belt
بردن = take: *
انداختن = throw: ball, trash, garbage, rubbish
گشتن =
تمام کردن = run out of: <food>, <drink>, sugar, salt, oil | finish: <event>, homework, school, university, lesson, exercise, task, job
تاکسی گرفتن = call a taxi: for | take a taxi: *
از دست دادن = lose: customer, friend, father, mother, son, daughter, money, job | miss: *
دیدن = watch: film, movie, TV, television, series, match, game | see: *
عکس گرفتن =
یاد گرفتن = learn: <language>, lesson, word, something, math, driving, swimming, name
رد شدن = be rejected: application, request, visa, loan, offer, proposal, it
خراب شدن = break down: <device> | go bad: <food>, <drink>
آمدن = come: <person>, <vehicle> | arrive: message, email, code, package, letter, parcel, order, text, SMS, bill, result
کم شدن = be deducted: account | decrease: price, cost, weight, pain, salary, number, temperature, pressure, speed
خوب شدن = get well: <person> | heal: wound, hand, foot, leg
ترک کردن = leave: <place>, group, country | quit: cigarette
چاپ شدن = be published: article, book, story, poem, novel, news | be printed: *
رد کردن = ?: light, street, border, intersection, red light | reject: *
خالی شدن = ?: battery | be emptied: *
خراب کردن = break: <device> | ?: *
کوتاه شدن = be shortened: <clothes>, text, article, hair | ?: *
کوتاه کردن = cut: hair, nail | shorten: *
قطع کردن = cut off: internet, phone, electricity, gas, water, power | cut: tree
وارد کردن = enter: code, password, number, email, name, address, amount, card, text, date, information, username
`,
    qualities: `
بالا = ?: floor | high: price, rent, cost, temperature, pressure, blood pressure, fever, quality, speed, salary, number, level, volume, amount | upstairs: <place> | high: *
پایین = ?: floor | low: *
مبارک =
همراه =
آشنا =
خراب = broken: <device>, chair, table, toy, screen, window, site, link | spoiled: <food>, <drink> | bad: weather, road, condition
آفتابی = sunny: weather, day, room, sky, it, morning | ?: *
تاریک = ?: weather | dark: *
باز = open: person, <place>, window, eye, box, file, it, castle, exhibition, seat
ساده = simple: *
راحت = comfortable: <clothes>, chair, bed, sofa, room, seat, hotel, car, trip, flight, bag, house | easy: *
آرام = quiet: <place> | calm: *
تند = spicy: <food>
بلند = long: hair, dress, skirt, sleeve, coat | tall: <person>, tree, building, tower | loud: sound, voice, music, noise | high: wall, mountain
روشن = on: lamp, light, lights, TV, heater, conditioner, computer, phone, device, engine, car, oven, stove | light: color | bright: room, house, apartment
شدید = heavy: rain, snow, traffic, bleeding | severe: *
کم = low: price, salary, quality, battery, speed, light, income, number, temperature, pressure, sugar, charge, discount, sound, volume
خالی = free: chair, seat, room, table, place, parking | empty: *
اصل = original: document, documents, certificate, passport, diploma, contract | genuine: *
صاف = clear: weather, sky | smooth: skin, hair, surface, road
سالم = undamaged: package, item, glass, parcel, box, goods | healthy: *
مناسب = reasonable: price, cost, fee, rent | suitable: *
بزرگ‌تر = older: <person> | bigger: *
کوچک‌تر = younger: <person> | smaller: *
تمام = over: class, meeting, party, game, exam, film, work, course, semester, sale, time
پیوست = attached: file, document, photo
بیشتر = more: time, information, details, money, discount, help, food, light, people
قطع = off: water, electricity, power, gas, light | down: internet, phone, server, line, site, network, system
`,
  },
  en: {
    nouns: `
call = ?: give | تماس: *
post = پست: by, office | مطلب: *
exercise = تمرین: easy, hard, difficult, do, math, book, this, # | ورزش: daily, need, good
dish = ظرف: wash, clean, break, dirty | غذا: *
feeling =
party = مهمانی: *
screen = صفحه‌نمایش: *
match = مسابقه: football, watch, win
head = سر: hurt
letter = حرف: capital, # | نامه: *
case = قاب: phone
fan = پنکه: turn on, turn off, buy, broken
tie = کراوات: buy, wear
love = ?: *
time = ?: great, good, nice, wonderful, hard | وقت: have, need, find | زمان: change, meeting, delivery, new, exact
paper = کاغذ: on, buy, print, need, use, cut, sheet, have, write | مقاله: read, publish, research
test = آزمون: question, driving, pass, fail, English, language, difficult, easy | آزمایش: blood, result, lab, medical, before, after, negative, positive, good, need
service = خدمات: *
people = نفر: # | مردم: *
notice =
rest =
change = باقی پول: keep, give, my
`,
    verbs: `
walk = پیاده رفتن: to | قدم زدن: *
know = بلد بودن: way, road, <language> | دانستن: *
transfer = واریز کردن: money, account, card | انتقال دادن: *
test = آزمایش کردن: blood, product, device, water
try = پرو کردن: <clothes> | امتحان کردن: *
do = انجام دادن: homework, exercise, work, it, this, job, test, task, research
hit =
have = ?: <food>, <drink>, <meal>, look, rest, shower, fun, talk, baby, idea, word | داشتن: *
stand = ایستادن: <person>
wear = پوشیدن: <clothes>
break = شکستن: glass, window, plate, cup, egg, door, chair | خراب کردن: <device>
remove = حذف کردن: file, item, photo, name, account, number
play = بازی کردن: football, game, -, basketball, chess, volleyball, tennis
feel =
save = ذخیره کردن: file, photo, text, number, video, document, address
drive = رانندگی کردن: -
follow =
treat =
present =
promise = قول دادن: -
look =
agree =
register = ثبت‌نام کردن: -, for, course, class | ثبت کردن: *
raise =
serve = سرو کردن: <food>, <drink>, <meal>, -
run =
turn =
reach = رسیدن: <place>
start = شروع کردن: <event>, school, price, registration, sale, vacation, university, rain, season
fall = افتادن: <device>, glass, cup, plate, book, box, tree, plate, child
charge = شارژ کردن: phone, battery, laptop, device, -
change = تبدیل کردن: money, dollar, euro | تغییر دادن: *
offer = پیشنهاد دادن: job, price, place, seat, position, discount, tea | ارائه دادن: *
visit = رفتن: museum, city, town, village, beach, park, mosque, mall | مراجعه کردن: <place>, <web>, dentist, doctor
die = فوت کردن: <person> | مردن: *
deliver = تحویل دادن: *
watch = تماشا کردن: film, movie, TV, series, match, game, video, football, news
get = دریافت کردن: email, message, letter, package, parcel, refund, money, result, visa, invitation, code, loan, gift | گرفتن: receipt, answer, discount, ticket, order, job, certificate, appointment
take = خوردن: <medicine> | برداشتن: money, bag, key, umbrella
make = درست کردن: <food>, <drink> | ساختن: website, app, video, film, box, table, product, clothes, bag, furniture
hold = برگزار کردن: meeting, class, party, event, exam, ceremony, conference, exhibition, -
move = موکول کردن: meeting, appointment, exam, class, flight, date, interview
lose = گم کردن: phone, wallet, key, keys, passport, bag, luggage, suitcase, card, ticket, document, documents, ring, watch, glasses, password, address, dog, cat, money, receipt, number, umbrella, book
miss = از دست دادن: bus, train, flight, plane, class, meeting, chance, call
call = تماس گرفتن: <person>, <place>, courier, number, -
leave = حرکت کردن: <vehicle> | رفتن: <person>
keep = نگه داشتن: receipt, medicine, package, money, box, document, documents, ticket, food, change
tell = گفتن: <person>, truth
pick up = تحویل گرفتن: order, package, parcel, ticket, clothes, card, passport | برداشتن: bag, phone, book, key
pass = قبول شدن: exam, test, interview, course
`,
    qualities: `
broken = شکسته: glass, egg, window, plate, cup, leg, arm, hand, bone, tooth, lid, lock | خراب: *
friendly = مهربان: <person>, staff, guide, driver, people | دوستانه: *
sweet = شیرین: <food>, <drink>, dessert | مهربان: <person>
short = کوتاه: dress, skirt, hair, trip, meeting, text, film, sleeve, way, message, time, answer, trousers, visit
quiet = ساکت: <person>, baby, student | آرام: *
strong = غلیظ: tea, coffee | قوی: *
full = سیر: <person> | پر: *
safe = بی‌خطر: medicine, <food>, product, drug | امن: *
close = نزدیک: *
light = سبک: <food>, bag, clothes, shoe, shoes, laptop, suitcase, jacket, box, phone, coat | روشن: color, colour, blue, green
late =
free = ?: <person> | خالی: seat, chair, room, table, place | ~: *
happy = خوشحال: <person>
nice = خوب: <person>, day, weather, trip, idea, smell | قشنگ: *
responsible =
right = درست: answer, address, number, size, order, word | راست: hand, foot, leg, eye, ear, side, knee, arm
cold = ?: <person> | سرد: *
last = قبلی: email, message, letter | آخر: *
hot = ?: <person> | گرم: weather, room, summer, it, day, office, house, car, bus, city | داغ: *
long = بلند: hair, dress, skirt, sleeve, coat, trousers, pants, jeans, table, shirt, river, curtain | طولانی: *
clear = صاف: sky, weather | شفاف: water, glass | واضح: *
poor = فقیر: <person>, family, country
rich = ثروتمند: <person>, family, country
`,
  },
}

/** What things do to other things; all else is done by people and by the places where they work. */
export const doneByThings = `
need | take | cost | contain | have warranty, discount, charger, battery, color, colour, size, button, pocket, room, bedroom, bathroom, window, balcony, kitchen, restaurant, parking, pool, breakfast, internet, elevator, air conditioner, air conditioning, collection, heater, view, error, mistake, problem, page, question, smell, taste, quality, side effect, water, electricity, gas, sugar, salt, meat, alcohol, caffeine, cost, fee, price, key, lid, lock, camera, screen, sound, sleeve, zipper, heel, character, digit, yard, garden, elevator, hot water, paper, Wi-Fi, number, address, signature, date, name, password, part, section, floor, door, seat, table, gift, receipt, item
open door, file, app, lock | use electricity, charge, battery, water, gas, fuel | show date, error, time, price | fix problem, error | solve problem | want location, password, code, permission | accept card, cash, coin
`

/** Verbs, qualities and nouns with the prepositions that say the same in both languages, whatever stands behind them. */
export const governed = `
add to | attach to | send to | transfer to | deposit to | return to | connect to | be connected to | need for | want for | buy for | pay for | use for | book for | reserve for | prepare for | have for | take for
register for | apply for | wait for | be sent to | be transferred to | translate to | translate into | convert to | change to | update to | postpone to | be postponed to | move to | be moved to | be registered for
buy from | receive from | order from | get from | take from | complain about | complain from | hear from | differ with | differ from | wash with | cook with | mix with | take with | eat with | pay with | write with | wash in | cook in | soak in | exchange for | exchange with | cut with | clean with | speak in | write in | work as | start from | start with | begin with | work with | answer to | reply to | call about | ask about | thank for | apologize for
suitable for | necessary for | needed for | required for | important for | good for | bad for | ready for | useful for | free for | enough for | dangerous for | harmful for | safe for | far from | near to | close to | different from | satisfied from | satisfied with | dissatisfied from | tired of | tired from | worried about | famous for | responsible for | full of | full from | interested in | interested to | be interested in | be interested to | sensitive to | similar to | happy with | happy from | proud of | allergic to | tight for | small for | big for | large for | long for | short for | expensive for | loose for | hard for | difficult for | easy for | closed for | open for | valid for | angry with | angry from | available in | available for | possible for | free from | separate from | better for | better from | included in | sorry for | glad about | happy about | glad from | married with
room with | house with | apartment with | bag with | know from | know about | call for | be exchanged for | change for | help with | refund to | give back to | pain in | problem with | problem in | question about | experience in | mistake in | error in | error on | discount for | allergy to | need to | degree in | PhD in | interest in | listen to | fear from | be for | be from | be about | exist in | exist with | exist for
`
