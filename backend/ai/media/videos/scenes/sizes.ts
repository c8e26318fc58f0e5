import type { things } from './thing-words.ts'

type Sort = keyof typeof things

/** How large each is beside a grown person of 400. What is tiny in life is drawn large enough to be seen. */
const icons: Record<number, string> = {
  44: 'sewing-needle mosquito fly bone razor ant lady-beetle honeybee spider cricket droplet ring coin pill key',
  64: 'butterfly snail egg thread cigarette pencil pen lipstick soap spoon toothbrush cherries strawberry chestnut olive shrimp',
  100: 'baby-chick mouse hamster frog lizard dove bird blackbird parrot bat crab scorpion spiral-shell mushroom lotus nest-with-eggs hibiscus cherry-blossom blossom tulip rose hyacinth wilted-flower fallen-leaf gem-stone fish',
  130: 'goldfish-pair lantern sewing-machine bucket amphora backgammon samovar goldfish-bowl birthday-cake watermelon luggage backpack teddy-bear potted-plant watering-can laptop mantelpiece-clock bouquet basket radio pot-of-food kebab handbag seedling running-shoe skateboard roller-skate herb',
  150: 't-shirt sand-castle beehive hatching-chick rabbit chicken rooster hedgehog turtle duck chipmunk owl eagle sunflower fire wood snake cactus raccoon sheaf-of-rice television desktop-computer microscope flag-iran sabzeh',
  180: 'vacuum heater bowl mirror musical-keyboard cat goose turkey penguin kite guitar setar violin trumpet saxophone accordion long-drum drum framed-picture',
  210: 'dog swan flamingo peacock seal koala telescope chair rock stove cradle',
  240: 'shovel fishing-pole ewe goat pig ram boar fox wolf kangaroo monkey panda broom kick-scooter bicycle shopping-cart christmas-tree',
  300: 'lion tiger leopard bear polar-bear gorilla deer donkey zebra snowman robot alien ghost shark dolphin motorcycle motor-scooter crocodile ostrich umbrella fridge washing-machine oven carpet fan shower elevator clothesline loom cage ladder door fireplace tent bench goal-net fuel-pump octopus',
  390: 'wire table stairs horse unicorn cow ox water-buffalo camel hippopotamus rhinoceros bathtub bed couch-and-lamp swing playground-slide fountain brick vertical-traffic-light tractor',
  460: 'automobile taxi police-car sport-utility-vehicle racing-car pickup-truck ambulance minibus sailboat speedboat elephant giraffe t-rex dragon hot-air-balloon airplane helicopter',
  580: 'bus articulated-lorry delivery-truck fire-engine whale passenger-ship bullet-train locomotive',
}

const ofIcon = new Map(
  Object.entries(icons).flatMap(([size, names]) => names.split(' ').map((name) => [name, Number(size)])),
)

const ofSort: Record<Sort, number> = {
  food: 90,
  drink: 84,
  music: 170,
  reading: 100,
  held: 96,
  games: 84,
  room: 110,
  furniture: 390,
  street: 460,
  meadow: 240,
  forest: 300,
  desert: 300,
  ice: 240,
  sea: 300,
  underwater: 200,
  space: 300,
}

export const sizeOf = (icon: string, sort?: Sort): number =>
  ofIcon.get(icon) ?? (isBehind(icon) ? 620 : sort ? ofSort[sort] : 150)

const large = new Set(
  `lighthouse classical-building aerial-tramway barn house derelict-house mosque castle convenience-store school hospital hotel bank factory building-construction stadium
  ferris-wheel kaaba deciduous-tree grape-tree evergreen-tree palm-tree desert-island volcano roller-coaster department-store church
  bullet-train locomotive passenger-ship rainbow`.split(/\s+/),
)

/** Taller than everybody; others stand before it. */
export const isBehind = (icon: string) => large.has(icon)

/** In the water wherever there is some. */
export const isAfloat = (icon: string) =>
  /^(duck|swan|dolphin|whale|lotus|shark|tropical-fish)$|boat$|canoe|ferry$|ship$|swimming|surfing/.test(icon)
