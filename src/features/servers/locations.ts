export const serverPlansLocation = '/store/vps'

/** A plan's page, by its slug. */
export const serverPlanLocation = (key: string) => `${serverPlansLocation}/${encodeURIComponent(key)}`

export const myServersLocation = '/vps/services'

export const serverLocation = (id: string) => `${myServersLocation}/${encodeURIComponent(id)}`
