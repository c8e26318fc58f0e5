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
