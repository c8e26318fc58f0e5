import { type Being, type Scene, sizeOf, thing } from './being.ts'

export const isTable = ({ icon }: Being) => /^(?:table|korsi|cloth)$/.test(icon)

/** Food that nobody holds lies on a table, or on a cloth on the ground; who sits in an office has a chair. */
export function setOut(scene: Scene, isInside: boolean) {
  const taken = scene.beings.find(({ at }) => at && isTable(at.what) && at.how !== 'under')?.at?.what
  const spread = taken ? scene.beings.find((one) => one.icon === 'cloth' && one !== taken && !one.at) : undefined
  // Who sits at a table has the food on it.
  const served = scene.beings.flatMap((one) => {
    if (!taken || one.at?.what !== taken || one.deeds.length > 0) return []
    const food = one.holds.filter(isLaid)
    one.holds = one.holds.filter((each) => !food.includes(each))
    return food
  })
  const isSmallPlant = (one: Being) => isInside && one.kind === 'plant' && sizeOf(one) < 190
  const there = scene.beings.filter((one) => !one.at && one.deeds.length === 0 && (isLaid(one) || isSmallPlant(one)))
  const laid = [...there]
  for (const one of [...(spread?.load ?? []), ...served])
    if (!laid.some(({ icon }) => icon === one.icon)) laid.push(one)
  if (spread) scene.beings = scene.beings.filter((one) => one !== spread)
  const table = taken ?? scene.beings.find(isTable)
  const isParty = laid.some(({ icon }) => /cake/.test(icon))
  const isPicnic =
    isParty ||
    (scene.beings.some(({ kind: sort }) => sort === 'person') &&
      laid.some(({ kind }) => kind === 'food' || kind === 'drink'))
  if (laid.length === 0 || (!table && !isInside && !isPicnic)) return
  // Nothing else is there: it is seen from near.
  const isAlone = isInside && !taken && scene.beings.every((one) => laid.includes(one) || one === table)
  if (isAlone && (!table || (table.icon === 'table' && table.count === 1))) {
    scene.beings = [...laid, ...(table?.load ?? [])]
    return
  }
  const at = table ?? thing(isInside || isParty ? 'table' : 'cloth')
  // «ماهی قرمز تو تنگ سفره هفت‌سین»: one bowl.
  at.load.push(...laid.filter(({ icon }) => at.load.every((one) => one.icon !== icon || !one.isUsual)))
  scene.beings = [...scene.beings.filter((one) => !laid.includes(one) && one !== at), ...(taken ? [] : [at])]
}

const isLaid = (one: Being) =>
  ['food', 'drink', 'held', 'reading', 'device', 'music'].includes(one.kind) &&
  (sizeOf(one) < 190 || one.icon === 'tray') &&
  !/bone|hay|shoe|luggage|bag|backpack|sandal|bucket/.test(one.icon)
