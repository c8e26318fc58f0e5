/**
 * Words with a second everyday meaning: what they are beside which verb, noun or quality, all named in English. "-" is no
 * object, "#" a number, "*" whatever else. Where nothing fits, or the meaning is "?", the sentence can be read in two ways
 * and isn't translated; "~" is what our lists say.
 */
export const persianSenses = {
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
}
