/**
 * What English verbs are done to, by the kinds of `company.ts` and `nouns-by-kind.ts`, or by words: "verbs > what".
 * "!hand" is what never goes with them. A preposition belongs to its verb: "look after". Nouns of no kind go with every
 * verb, as nobody knows what they are, unless "only" stands behind the row.
 */
export const objectsOfVerbs = `
eat, taste, chew > food drink meal medicine
cook, fry, boil, grill, bake, chop, peel, slice, knead > food drink meal animal medicine
drink, brew, sip > drink food medicine
pour, spill > drink food medicine
serve > food drink meal person
wear, try on > clothes device received document body glasses mask ring watch
take off > clothes glasses mask ring
iron, sew, knit, shorten > clothes furniture surface body document button curtain towel
weave, dye > clothes surface body furniture basket
accompany, admit, arrest, deceive, divorce, encourage to, fire, forgive, hire, hug, inform, interview, marry, meet, notify, promote, question, scold, threaten, upset, bother, disturb, surprise, invite, kiss, blame, give birth to, see off, make fun of, enroll, run over, wake up, get worried about, dress, breastfeed, thank, congratulate, beg, assure, make friends with, get married to, be friends with, get along with, be married to, be angry with, consult, propose to, negotiate with, welcome > person family animal business vehicle offer change opinion decision
introduce > person family business myself class product plan
operate on, have surgery on > body person eye
read > document web received event study language money surface abstract
print > document web received event study money abstract surface text
write, translate, publish, edit, memorize, spell, proofread > document web received event study language money abstract surface person text date story address name number !photo !picture !ticket
sign, stamp > document received event surface
drive, park, overtake, tow > vehicle device
repair, service > device vehicle place part clothes furniture container web body road
install, uninstall, restart, format > device web part furniture place surface container program
download, upload, post > web document event received
turn on, turn off > device web vehicle drink gas light electricity
turn down, turn up > device web sound music song voice container
cancel, postpone, reschedule, hold, attend > event received vehicle document web place meal trip money
pay, withdraw, refund, owe, deposit, save > money received document event container card place web damage
lend, borrow, steal, buy, sell, import, export, use, rent, rent out, receive, order, pack, produce, manufacture > thing
book, reserve > place received event vehicle means surface
extend, renew > document received event business web time money
fill in > document web
plant, water, prune > nature food container place
mop, sweep, tile, renovate, demolish > place surface business kitchen
move out of, check out of > place business
practice > study language event abstract thing
mail, email, forward > document received web event container clothes food means medicine device
lock > place device vehicle web container furniture
solve > study problem question equation abstract trouble
understand > person language event received document study web abstract
explain > event received document study web abstract money trouble
speak > language
prescribe > medicine glasses
press > device button
hear > event received person device web animal
celebrate > event season person
reject > document event received person money offer application idea request
quit, resign from, retire from > event business place smoking job work
reach > place person business event goal agreement conclusion
get on, get off > vehicle
load, unload > !water vehicle container product cargo
raise > body money
reduce, increase, raise > money medicine food device container speed quantity number amount
build > place furniture web business vehicle device
be accepted to > place business course major program job
be allergic to > food drink medicine animal nature clothes
be afraid of > person animal event place vehicle body nature device trouble medicine needle
graduate from > place business
look after, take care of > person family animal place nature body
climb > place nature ladder tree
solve > received web event device question
answer > received web event device question person
have > !wind thing person
teach, learn, know > !shop thing person
get, take, see > !thief !work thing person
get tired of, be tired of > !hand thing person
have any of > brand kind type model these those size color
join > place business event web group team
visit > place business person family event web
hand in > document event received study
feed > person family animal
attach > document web received event
issue > document received event money
charge > device vehicle money web
make an appointment with, arrange with > person family business place
overhear, watch > event web device animal person
follow > person web event animal
`

/** Of what English says verbs that have no object. */
export const subjectsOfVerbs = `
stand, stand in > person animal furniture place
stay > person animal received document vehicle clothes container place device body event
run out > food drink money medicine device time event document received nature part means clothes
expire > document event received medicine food web business money
take place, be held > event study season web
itch, be sprained, be swollen, be numb, be dislocated, be bruised > body person
break up > voice person
be valid > document event received medicine money food web offer
be unstable > web device drink electricity
leak, drip > device vehicle container drink place part medicine food nature
tear > clothes document container surface part body furniture vehicle
be clogged > device container place part body drain
boil over > food drink
get a flat tire > vehicle
land > vehicle
fall out > body food thing
be discharged, be hospitalized, get married, get divorced, faint, vomit, cough, sneeze > person animal
take time > event work thing
`

/** Kinds of things that do little by themselves. */
export const neverDoing = ['body', 'food', 'drink', 'clothes', 'furniture', 'document', 'medicine', 'money', 'season']

/** What things do by themselves; everything else takes somebody. */
export const doneByThings =
  /^(be|become|get(?! \{)|turn|go|come|leave|arrive|reach|run|work|start|begin|stop|open|close|lock|break|crack|burst|burn|melt|freeze|boil|thaw|dry|shrink|tear|fall|drop|spill|drip|leak|overflow|ring|shine|blow|rain|snow|smell|taste|sound|look|seem|feel|cost|take(?! out| off)|last|continue|end|finish|expire|increase|decrease|double|change|improve|grow|rise|fit|match|suit|hurt|itch|bleed|heal|swell|blister|belong|depend|include|contain|need|have|make|say|show|use|charge|connect|load|install|download|update|heat|cool|warm|remind|upset|bother|help|cause|affect|reduce|allow|let|support|cover|keep|hold|fly|land|set off|depart|return|pass|appear|disappear|happen|exist|stay|remain|stick|slip|spread|spark|flash|shake|vibrate|bloom|bear fruit|rot|wilt|rust|float|sink|explode|crash|stall|overheat|short-circuit|matter|differ|vary|count|refund|swallow|empty|give|offer|produce|produces|serve|provide|operate|accept|cross|lead|join|recover|gather|decay|break|gather dust|ruin|damage|stain|scratch|hit|scare|surprise|annoy|tire|interest|please|cheer|calm|kill|save|protect|clean|wash|wake|teach|lose|peel|come|foam|fade|flood|move|turn|qualify|win|fail|function|shake|serve|suffice|run out|go on|take off|allow|require|apply|hang|lie|stand|sit|face|overlook|consist|react|respond|beep|crash|jam|play|record|print|scan|send|receive|translate|beat|travel|smoke|score|lean|tilt|collapse|slide|interfere|fall apart|block|suit|attract|bite|sting|trouble)\b/

/** One makes mistakes, and brings none. */
export const ofMistakes =
  /^(make|have|find|fix|correct|report|see|get|give|show|notice|solve|admit|repeat|explain|forgive|accept|understand|regret|know|tell)\b/

/** What things do to others all the same. */
export const deedsOfThings =
  /^(have|need|include|cover|cost|take|make|hurt|help|cause|remind|suit|fit|bother|upset|use|contain|reach|lose|keep|damage|show|give|surprise|stain|ruin|smell|taste|say|stop|hold|be|get|reduce|increase|improve|heat|affect|run|support|burn|cut off|match|teach|change|allow|let|last|turn)\b/

/** What one does more or less of: "It hurts a lot". */
export const byDegree =
  /^(sit|stand|stay|wait|take care|be|get|become|feel|look|seem|like|love|miss|hurt|help|cry|sleep|change|increase|decrease|go up|go down|work|eat|drink|talk|speak|laugh|thank|enjoy|use|improve|travel|walk|exercise|read|study|play|rain|snow|cough|break down|cost|charge|want|need|trust|worry|bother|upset|learn|think|argue|fight|smoke|drive|wait|try|practice|spend|pay|buy|shop|sell|suit|differ|matter|care|grow|lose|gain|make|have|vomit|bleed|itch|burn|smell|leak|shake|respect|admire|depend|insist|complain|apologize|look for|look forward|call|write|watch|go out|sweat|reduce|cut|shorten|turn down|turn up|recommend|know|appreciate|owe|earn|move|swell|fall|die|forget|dream|lie|joke|sing|dance|cook|clean|scare|surprise|tire|interest|affect|go)\b/

/** What English says each quality of: "spicy food", "the food is spicy". */
export const qualitiesOfThings = `
polluted > air city river sea water lake
spicy, salty, sour, delicious, tasty, undercooked, overcooked, raw, ripe, greasy, stale, rotten, halal, sugar-free > food drink meal
fresh > food drink air flower flowers water
fried, boiled, grilled > food
available, missing > person thing
general > idea question information meeting manager practitioner knowledge only
broken, repaired > item package product order device furniture container body clothes part vehicle place surface glass toy glasses heart
spoiled > food drink child medicine
torn, ironed > clothes document container surface part
dripping, clogged > device container place part
kind, polite, rude, strict, naughty, friendly, patient, honest, shy, lazy, hardworking, talented, educated, employed, unemployed, retired, married, single, divorced, pregnant, polite, well-mannered, jealous, stubborn, absent-minded, punctual, homesick, vegetarian, Muslim, hospitalized > person animal room bed mother family business place
hungry, thirsty, asleep, awake, sleepy, sick, healthy, tired > person animal body plant tree
sunny, rainy, cloudy, snowy, windy, stormy, foggy, humid > weather day season place air
slippery > place surface ground hands
furnished, two-bedroom, one-bedroom, three-bedroom, newly built > place
waterproof > clothes device container watch bag shoes
washable > clothes surface furniture container carpet
handmade, handwoven > clothes furniture surface container food carpet soap jewelry thing
drinkable > drink water
edible > food nature
open, closed > !day place business device container document web surface body part event position account road
full, empty > container place person furniture vehicle device battery surface tank stomach
busy > person place business line phone day street way route
crowded > place vehicle business event
charged > device
swollen > body tonsils
sprained > body
pregnant > person animal
alive > person animal plant only
barefoot, deaf, blind, famous, rich, poor, drunk, unconscious, nervous, bored, curious, generous, selfish, skilled > person animal place family
live > music program show concert
loud > voice noise sound music song person device
quiet > person place device animal business
narrow, wide > place clothes surface body
tall > person building tree place furniture
short, long > person clothes event place body way time document surface device text story line
thick, thin > clothes surface food body person drink wall
loose, tight > clothes part container schedule tooth screw handle
greasy > food body surface clothes
juicy, ripe > food
dull > knife scissors color person pain
blunt > knife scissors
blocked > account card road street pipe money nose drain
dim, bright > place color device light
bald, overweight, slim > person
blooming, wilted > flower nature plant flowers
one-way, two-way > place ticket
foggy > weather place
leather, woolen, wooden, cotton, silk > thing
flat > surface tire place body
sharp > knife scissors pain blade
deep > place wound water container sleep
necessary > document event received skill skills medicine money device change action steps information tool tools equipment only
serious > illness problem person matter event injury accident
urgent > event received document job work matter problem meeting
unstable > web device situation connection weather
salaried, part-time, full-time > job work employee person
expired > document medicine food drink
fluent > language person
dressed > person
fragrant > food drink flower
`

/** Behind which prepositions only some things stand. */
export const behindPrepositions = `
under > !rain !snow surface furniture place container vehicle device clothes body supervision pressure warranty guarantee review anesthesia tree
on > surface body device web document vehicle place season event container leave clothes food money furniture part way animal nature
`
