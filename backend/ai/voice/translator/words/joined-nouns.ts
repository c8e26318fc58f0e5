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
`
