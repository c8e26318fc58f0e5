import type { IvrDepartment } from '../records/ivr-project.ts'

/** The number that follows, unless callers reach somebody else with it. */
export function nextDepartmentKey(departments: readonly IvrDepartment[]): string {
  const taken = new Set(departments.map(({ key }) => key.trim()))
  let next = departments.length + 1
  while (taken.has(String(next))) next += 1
  return String(next)
}
