import { isJsonMap, type JsonMap } from '#core/api/json.ts'

// Maps, sets and files are written as objects with this single member.
const [map, set, file] = ['$map', '$set', '$file']

const gone = Symbol('gone')

const nameOf = ({ name, size, lastModified }: File) => [name, size, lastModified].join('/')

export const draftToJson = (draft: unknown): string =>
  JSON.stringify(draft, (_, value) => {
    if (value instanceof Map) return { [map]: [...value] }
    if (value instanceof File) return { [file]: nameOf(value) }
    return value instanceof Set ? { [set]: [...value] } : value
  })

/** What a draft names but can't write down. */
export function filesIn(draft: unknown): File[] {
  if (draft instanceof File) return [draft]
  return draft && typeof draft === 'object' ? Object.values(draft).flatMap(filesIn) : []
}

/** Whether a draft names more files than there still are. */
export function lacksFiles(text = '{}', files: readonly File[] = []): boolean {
  const named = text.split(`{"${file}":`).length - 1
  return named > filesIn(draftFromJson(text, files)).length
}

/** Leaves out files that are gone, and records that tell of one as their `file`, such as a recording with its length. */
export function draftFromJson(text = '{}', files: readonly File[] = []): JsonMap {
  const draft = JSON.parse(text, (name, value) => {
    if (typeof value?.[file] === 'string') {
      return files.find((kept) => nameOf(kept) === value[file]) ?? (name === 'file' ? gone : undefined)
    }
    if (value?.file === gone) return undefined
    // A list has a hole where one was left out.
    if (Array.isArray(value)) return value.filter(() => true)
    if (Array.isArray(value?.[map])) return new Map(value[map])
    return Array.isArray(value?.[set]) ? new Set(value[set]) : value
  })
  return isJsonMap(draft) ? draft : {}
}

/**
 * What was typed over `before`, for forms that begin with what the server has: that may be something else by the time the
 * draft is taken up again, and only what the user has changed comes over it.
 */
export function changesOf<Form extends object>(before: Form, now: Form): Partial<Form> {
  const isChanged = ([name, value]: [string, unknown]) => draftToJson(value) !== draftToJson(before[name as keyof Form])
  return Object.fromEntries(Object.entries(now).filter(isChanged)) as Partial<Form>
}

/** `stored` above `present`, but for what no longer fits there, since an update has changed it. */
export function restored(present: unknown, stored: unknown): unknown {
  if (present === undefined || present === null || stored === null) return stored
  if (kindOf(present) !== kindOf(stored)) return present
  if (kindOf(present) !== 'Object') return stored
  const [before, now] = [present, stored] as [JsonMap, JsonMap]
  const members = Object.entries(now).map(([name, value]) => [name, restored(before[name], value)])
  return { ...before, ...Object.fromEntries(members) }
}

/** Such as "String" or "Map". */
const kindOf = (value: unknown) => Object.prototype.toString.call(value).slice(8, -1)
