import { uncounted } from './kinds.ts'

const unevenPlurals: Record<string, string> = {
  person: 'people',
  police: 'police',
  fish: 'fish',
  sheep: 'sheep',
  man: 'men',
  woman: 'women',
  child: 'children',
  tooth: 'teeth',
  foot: 'feet',
  mouse: 'mice',
  medicine: 'medicines',
  postman: 'postmen',
  grandchild: 'grandchildren',
}
/** They have no plural, and no "a". */
export const massNouns =
  /^(COVID|use|capacity|baggage|sushi|pork|ham|smoke|wiring|tiling|photography|calligraphy|advertising|printing|hospitality|kindness|trouble|fun|rest|bandwidth|asylum|inflammation|jaundice|bloating|vomiting|epilepsy|phlegm|clearance|irrigation|immigration|wholesale|retail|gaz|sohan|fesenjan|dizi|faloodeh|baklava|paint|fabric|paper|homework|football|soccer|basketball|volleyball|tennis|chess|access|driving|swimming|cooking|cycling|hiking|cooperation|money|news|information|people|clothes|staff|shipping|data|advice|work|food|bread|water|help|research|math|Persian|English|diabetes|stress|parking|packaging|electricity|gas|traffic|time|luck|rice|milk|tea|meat|sugar|salt|cash|support|luggage|furniture|equipment|software|breakfast|lunch|dinner|internet access|internet|skin|hair|nausea|dizziness|cancer|danger|saffron|sausage|traffic|energy|content|luck|progress|pain|cotton|leather|silk|wool|wood|plastic|steel|oil|flour|penicillin|insulin|accounting|marketing|programming|engineering|nursing|experience|memory|teamwork|surgery|yoga|guidance|security|health|learning|training|productivity|medicine|blood|sleep|jewelry|petrol|fuel|diesel|flu|rubbish|noise|cleaning|ice cream|cream|juice|pasta|toothpaste|detergent|sunscreen|yarn|shampoo|lamb|beef|shrimp|seafood|lettuce|spinach|corn|wheat|garlic|ginger|turmeric|cinnamon|mint|vinegar|tuna|jam|yogurt|chocolate|ice|gum|glue|ink|alcohol|underwear|soil|nature|knowledge|awareness|justice|freedom|peace|trust|patience|privacy|happiness|sadness|anger|respect|permission|agriculture|philosophy|literature|biology|chemistry|psychology|architecture|overtime|insurance|lighting|pottery|rainfall|tiredness|asthma|anemia|physiotherapy|cheating|walking|shopping|feedback|intelligence|pepper|gold|silver|chicken|pressure|trash|dust|grass|bleeding|appetite|diarrhea|constipation|statistics|cheese|butter|honey|rain|snow|soap|luck|housework|leave|fabric|doogh|formula|housing|makeup|detergent|stationery|kitchenware|sportswear|dough|halva|rust|heat|bleach|cement|sand|copper|velvet|sewage|postage|fog|hail|shade|unemployment|loneliness|darkness|anesthesia|depression|anxiety|insomnia|itching|swelling|urine|cholesterol|floss|polish|barley|parsley|cilantro|dill|basil|celery|veal|damp|humidity|fertilizer|software|vanilla|mayonnaise|ketchup|puree|broth|paste|powder|rice pudding|drip|prayer|pollution|wax|some\w+|any\w+|every\w+|.*[^su]s)$/

export function pluralOf(noun: string): string {
  if (unevenPlurals[noun]) return unevenPlurals[noun]
  if (massNouns.test(noun) || uncounted.has(noun)) return noun
  if (noun.includes(' of ')) return noun.replace(/^\S+/, pluralOf)
  if (/(sh|ch|x|s|potato|tomato)$/.test(noun)) return `${noun}es`
  if (/(kni|wi|li)fe$|(shel|lea|loa|scar|thie|hal)f$/.test(noun)) return noun.replace(/fe?$/, 'ves')
  return /[^aeiou]y$/.test(noun) ? `${noun.slice(0, -1)}ies` : `${noun}s`
}

const uneven: Record<string, [string, string]> = { good: ['better', 'best'], bad: ['worse', 'worst'] }

export function compared(adjective: string, isMost: boolean): string {
  if (uneven[adjective]) return uneven[adjective][isMost ? 1 : 0]
  if (adjective.length > 6 || /(ful|ing|ous|ive)$/.test(adjective)) return `${isMost ? 'most' : 'more'} ${adjective}`
  const stem = adjective.replace(/e$/, '').replace(/y$/, 'i')
  return (/^[^aeiou]*[aeiou][bdgt]$/.test(stem) ? stem + stem.at(-1) : stem) + (isMost ? 'est' : 'er')
}
