/**
 * How English joins a noun with the one that belongs to it, where it doesn't simply put that one first, as in "school
 * bag": "a jar of jam", "the end of the street". Kinds are those of `company.ts`, "*" is whatever else.
 */
export const joinedNouns = `
jar, bottle, glass, cup, can, bag, box, bowl, plate, pack, carton, sack, bucket, basket, crate, roll, tube = of: <food>, <drink>, <medicine>, soil, flower, cigarette, tissue, detergent, soap, ink, oil, petrol, perfume, candle, paint
smell = of: burning, smoke, gas, cigarette, food
end, beginning, start, middle, center, side, back, front, top, bottom, corner, edge, rest, half, part, color, shape, weight, length, width, height, depth, smell, taste, quality, condition, sound, noise, volume, meaning, importance, address, phone number, owner, head, cause, purpose, origin, history, surface, temperature, value, death, inside, capacity, name = of the: *
size = of the: <place>, <device>, <furniture>, <container>
photo, picture, video = of the: <place>, <device>, <clothes>, <food>, <furniture>, product, item, package, document, receipt, contract, damage
text, copy, translation = of the: contract, message, letter, document, certificate, passport, card, book, article, deed
price = of: <food>, <drink>, <medicine>, gold, petrol, gas, water, electricity, housing
reason = for the: *
money = for the: *
solution = to the: *
answer = to the: question, letter, email, message, exercise, problem
damage, access = to the: *
electricity, water, gas, internet, air, heating, temperature, noise, queue, traffic = in the: <place>
door, window, roof, wall = of the: house, room, building, shop
news = of the: *
import, export, production, distribution = of: *
entry = of: <animal>, pet, vehicle, car, child
`

/**
 * Which nouns English simply puts behind the one that belongs to them: "the kitchen door", "my math teacher". Of other
 * pairs nobody knows how they belong together, so that their sentences aren't translated.
 */
export const pairedNouns = `
door, window, wall, roof, floor, ceiling, key, lock, light, bulb, lamp, switch, mirror, carpet, rug, curtain, tile, tiles, radiator, heater, conditioner, cooler, tap, sink, toilet, shower, pipe, stairs, staircase, elevator, table, chair, closet, cabinet, wardrobe, furniture, Wi-Fi, phone, manager, guard, caretaker, doorman, employee, worker, cook, staff, owner, apprentice, food, breakfast, lunch, dinner, milk, parking, lot, space, gate, yard, garden, bathroom, kitchen, hall, room, lobby, roof, sign, entrance, exit, rent, tax, bill, insurance, doorbell, bell, camera, alarm, checkout, scale, menu, student, uniform, bus, meeting, fee, computer, printer, clothes, website, card, letter, branch, appointment, reader, gym, bakery, pharmacy, shop, mosque, park, chair, bench, pump, plant, flower, repair, repairs, cleaning, cleaner, painter, charge, deposit, deed, contract, building, office, principal, librarian, library, cafeteria, playground, grade, exam, entrance, certificate, degree, course, book, textbook, hood, stove, fridge, oven, trash, rubbish, bin, smell, pool, app, loan, account, transfer, officer, address, network, system, password, internet, meter, address, reservation, booking, number, cake, pastry, bread, coffee, tea, map, photo, picture, tour, stairs, neighbor, resident, carriage, vent, drain, handle, locker, frame, glass, screen, ticket, price, water = <place>, restaurant, insurance, municipality
tire, wheel, engine, battery, oil, door, window, windscreen, windshield, wiper, headlight, light, lights, mirror, brake, brakes, seat, trunk, insurance, horn, plate, conditioner, heater, key, keys, documents, card, instalment, ticket, driver, station, stop, queue, fare, price, accident, bumper, belt, radio, wash, food, repair, repairs, schedule, luggage, service, company, ride, wheel, roof, loan, sale, toilet, photo, lock, line, trip = <vehicle>
battery, screen, charger, cable, camera, case, warranty, filter, button, door, plug, image, keyboard, mouse, repairman, technician, memory, storage, number, bill, light, motor, lid, handle, settings, password, line, repair, repairs, receipt, bulb, switch, price, box, shop, installation, sound, key, manual, photo, signal, conversation, call, ringtone, program, ink, cartridge, app = <device>, glasses
collar, sleeve, sleeves, button, zipper, zip, pocket, fabric, heel, sole, strap, shop, lace, laces, seam, pattern, hanger, repair, store, seller, iron = <clothes>, bag, watch
leg, drawer, fabric, door, handle, hinge, mattress, screw, screws, cover, cushion, shop, store, key, lamp = <furniture>
strap, zip, zipper, handle, lid, lock, key, cap, tape, wheel = bag, suitcase, box, backpack, purse, wallet, pot, pan, bottle
date, time, hall, room, result, results, ticket, photo, photos, video, invitation, dress, cake, dinner, lunch, song, fee, cost, food, day, gift, card, program, grade, certificate, question, questions, form, subject, place, teacher, student, book, notebook, report, organizer, guest, anniversary, schedule, link, recording, expenses, expense, insurance, music, announcement, ring, clothes, flower, flowers, payment, instalment, appointment, deadline, ward, review, text, invoice, file, number = <event>, graduation, birthday, wedding
class, teacher, exam, book, test, notebook, homework, lesson, tutor, problem, grade, score, student, textbook, workbook, handout, course, certificate, institute, coach, practice, university, degree, classroom, project, question, quiz, professor = math, science, physics, chemistry, biology, history, geography, art, language, piano, guitar, violin, swimming, yoga, dance, driving, computer, sewing, cooking, painting, accounting, nursing, law, medicine, psychology, dentistry, drawing, music, football, volleyball, basketball, tennis, chess, drama, religion, sports, wrestling, karate, gymnastics, <language>, IELTS, TOEFL, exercise, programming, photography, statistics, economics, engineering, architecture, literature, class
match, team, player, ball, game, shoes, club, field = football, volleyball, basketball, tennis, handball, chess, wrestling
medicine, pill, pills, tablet, syrup, drops, ointment, cream, spray, shot, vaccine = blood pressure, heart, cough, fever, allergy, cold, headache, stomach, eye, ear, nose, nerve, diabetes, thyroid, pain, burn, flu, sleep, iron, vitamin, migraine, anemia, tetanus, hand, face, foot
surgery, X-ray, cast, wound, test, exam, examination, operation, infection, injury, specialist, doctor, disease, pain, attack, rate, scan, MRI, ultrasound, problem = <body>, kidney, lung, blood, gallbladder, appendix
device, monitor, test, level = blood pressure, blood sugar, blood, urine, hearing, thyroid, pregnancy, allergy, driving, language, oxygen
dose, price, box, receipt, shop, name, bottle, schedule = <medicine>
order = <furniture>, <clothes>, <food>, <device>
juice, jam, salad, soup, sandwich, pizza, cake, pie, tree, peel, sauce, stew, paste, kebab, pickles, skin, seeds, omelette, ice-cream, pastry, cookie, vinegar, shop, seller = <food>, walnut, sour cherry
leaf, leaves, pot, soil, shop, seed, seeds, fertilizer = plant, flower, tree, tea
shoe, shoes, bag, belt, jacket, coat, wallet, sofa, strap, chain, ring, necklace, earring, earrings, bracelet, shirt, dress, table, chair, door, floor, spoon, plate, glass, bottle, bag, watch, scarf, socks, blanket, carpet = leather, cotton, silk, wool, wood, gold, silver, steel, plastic, glass, metal, stone, linen, denim, velvet
bill, meter, pipe, pressure, leak, switch, outlet, tank, filter, bottle, heater, stove, shutoff, company, cable, cost = water, gas, electricity, power, hot water, internet, phone
receipt, deadline, date, invoice, number, form, confirmation, link, page, method, code, amount, time, cost, fee, order, terms, list, slip, history, day, address, problem, error = payment, purchase, deposit, transfer, return, order, delivery, tax, fine, loan, instalment, registration, booking, reservation, shipment, tracking, order tracking, shipping, discount, refund, repair, product
letter, form, request, certificate, notice, application, approval = resignation, recommendation, leave, acceptance, invitation, complaint, consent, death, birth, marriage, course registration, class registration, registration, sick leave, insurance, visa, loan, employment, divorce, admission, course
number, code, card, photo, application, office, fee, officer, appointment, documents, interview, stamp, renewal, form, expiry, queue, balance, holder, reader, cover, result, issue = passport, visa, ID, insurance, bank, credit, account, phone, vaccine, entry, ATM, national, building, postal, student, health, SIM card, identity, tax, residence, wallet, ID card, bank card, membership, travel
guarantor, instalment, application, amount, interest, documents, approval, payment = loan, mortgage, housing
password, account, address, page, message, link, photo, app, version, settings, group, file, folder, profile, update, installation, notification, channel, code, story, post = email, Instagram, Telegram, WhatsApp, site, website, app, account, internet, profile, system, modem, Wi-Fi, phone, online, confirmation, welcome, condolences, text, bank, card, computer
report, manager, team, department, office, contract, agreement, price, agent, target, invoice = sales, purchase, finance, project, marketing, support, production, HR, quality, shift, accounting, rental, employment
contract, text, file, signature, copy, translation, price, list, page, cover, pages, draft = contract, cheque, document, letter, certificate, book, article, thesis, invoice, price, shopping, stationery, guest
subject, topic, supervisor, defense, chapter, title, text = thesis, article, book, project, research
cage, food, cat, dog, vet, doctor, hair, vaccine = bird, cat, dog, fish, pet, animal
price, rate, coin, market = gold, coin, dollar, euro, currency, petrol, housing, meat, rice, bread, ticket, egg, house, car, land
stain, cup, set, machine, shop, maker, pot, table, bag = tea, coffee, oil, blood, ink, wine
cream, dryer, dye, salon, cut, color, brush, spray, oil, loss, mask, appointment, transplant, clip = hair, hand, face, skin, nail, sun, foot, baby
teacher, student, book, books, class, exam = grade, school, high school, semester, preschool
ticket, insurance, fine, hours, machine, mattress, menu, receipt, size, case = return, unemployment, speed, shop, ATM, cot, food, post, sleeve, divorce, parking, opening, working
water, temperature, result, appointment, taxi, cost, hours, area, key = aquarium, pool, ultrasound, MRI, CT scan, X-ray, biopsy, airport, dormitory, kindergarten, shop, restaurant, clinic, bank, office, locker, safe, sea
frame, album, camera, studio, session, size, case, strap, lens, prescription = photo, glasses, window, picture, door, watch, phone, contact
restaurant, pool, reception, lobby, gym, parking lot, staff, manager, reservation, entrance, breakfast, guest, guests, safe = hotel
entrance, yard, parking lot, manager, rules, door, lobby, caretaker, basement, stairs, gate, roof, charge = building
stamp, account, manager, car, phone, logo, employees, driver, address, card = company
yard, bus, uniform, bag, principal, office, fee, supplies, gate, library, cafeteria, clothes, shoes = school
TV, television, phone, number, internet, safe, heater = room
payment, receipt = rent, bill, fee
pipe, hose = dishwasher, washing machine, toilet, sink
time, date = flight, train, bus, departure, arrival, delivery
cost, fee = visa, consultation, translation, shipping, repair
result = visa application, application, interview
supplier, manufacturer, producer, sales, seller = tea, saffron, pistachio, carpet, fabric, tile, food
ad, advertisement = car, house, apartment, room, job
catalogue, list = product
bathtub = bathroom
cream = sunscreen
button = cancellation
table = price
answer = application
interview = embassy, job, visa
parts = car, computer, phone, motorcycle, machine
queue = bread, bank, petrol, bakery, ticket
problem, problems = internet, water, electricity, gas, heating, phone, computer, car, elevator, parking, noise, account, payment, money, network, software, health, family, work, school, engine
lock = phone, bicycle, car
receptionist = hotel, clinic, hospital, office
workshop = pottery, sewing, carpet, furniture, painting, wood, shoe
engineer = building, software, computer
seller, sales = car, house
file = presentation
list = price
major = psychology, computer, law, medicine, engineering, architecture, nursing, management, accounting, chemistry, physics, biology, English
`
