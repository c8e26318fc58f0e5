import { joinedNouns, pairedNouns } from '../words/joined-nouns.ts'
import { isThingOfKind, kindIn, lastOf } from './kinds.ts'

const joints = new Map<string, [joint: string, owners: string[]][]>()
for (const line of joinedNouns.trim().split('\n')) {
  const [heads = '', joint = '', owners = ''] = line.split(/ = |: /)
  for (const head of heads.split(', ')) joints.set(head, [...(joints.get(head) ?? []), [joint, owners.split(', ')]])
}

const pairs = pairedNouns
  .trim()
  .split('\n')
  .map((line) => line.split(' = ').map((words) => new Set(words.split(', '))) as [Set<string>, Set<string>])

const fits = (words: ReadonlySet<string>, one: string) =>
  words.has(one) ||
  words.has(lastOf(one)) ||
  [...words].some((word) => kindIn(word) !== undefined && isThingOfKind(one, kindIn(word)!))

/** Whether the second noun may simply go before the first one: "the kitchen door". */
export const isPair = (head: string, owner: string): boolean =>
  pairs.some(([heads, owners]) => (heads.has(head) || heads.has(lastOf(head))) && fits(owners, owner))

/** "of" in "a jar of jam", "of the" in "the end of the street"; nothing where the other noun goes first. */
export const jointOf = (head: string, owner: string): string | undefined =>
  // "آدرس اشتباه" is the wrong address.
  (owner === 'wrong' ? undefined : joints.get(head))?.find(([, owners]) =>
    owners.some((one) => {
      const kind = kindIn(one)
      return one === '*' || (kind ? isThingOfKind(owner, kind) : one === owner || one === lastOf(owner))
    }),
  )?.[0]
