/** How to reach a server. */
interface ServerConnection {
  readonly user: string
  readonly isRemoteDesktop: boolean
  /** To be pasted into a terminal or a remote-desktop application; null for what no terminal should run. */
  readonly command: string | null
}

const safeUser = /^[A-Za-z0-9._][A-Za-z0-9._-]*$/
const ipv4Address = /^((25[0-5]|2[0-4]\d|1?\d?\d)(\.(?!$)|$)){4}$/

export function serverConnection(loginUser: string | null, address: string): ServerConnection {
  const user = loginUser ?? 'root'
  const isRemoteDesktop = user === 'Administrator'
  const isSafe = safeUser.test(user) && ipv4Address.test(address)
  const command = isRemoteDesktop ? `${address}:3389` : `ssh ${user}@${address}`
  return { user, isRemoteDesktop, command: isSafe ? command : null }
}
