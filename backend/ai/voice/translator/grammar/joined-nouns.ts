import { joinedNouns } from '../words/joined-nouns.ts'
import { isThingOfKind, kindIn, lastOf } from './kinds.ts'

const joints = new Map<string, [joint: string, owners: string[]][]>()
for (const line of joinedNouns.trim().split('\n')) {
  const [heads = '', joint = '', owners = ''] = line.split(/ = |: /)
  for (const head of heads.split(', ')) joints.set(head, [...(joints.get(head) ?? []), [joint, owners.split(', ')]])
}

/** "of" in "a jar of jam", "of the" in "the end of the street"; nothing where the other noun goes first. */
export const jointOf = (head: string, owner: string): string | undefined =>
  // "آدرس اشتباه" is the wrong address.
  (owner === 'wrong' ? undefined : joints.get(head))?.find(([, owners]) =>
    owners.some((one) => {
      const kind = kindIn(one)
      return one === '*' || (kind ? isThingOfKind(owner, kind) : one === owner || one === lastOf(owner))
    }),
  )?.[0]
