/** Starts the application anew, with the same pages; not while the network is down, or nothing would be left to see. */
export async function restart(): Promise<boolean> {
  const answer = await fetch(location.href, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined)
  if (answer?.ok) location.reload()
  return answer?.ok ?? false
}

/** The same, now or as soon as the network is back. */
export async function restartWhenOnline(): Promise<void> {
  if (!(await restart())) addEventListener('online', restartWhenOnline, { once: true })
}

/**
 * After an update the server no longer has the files of the version that runs here: what that has not loaded yet it
 * never will. Then the new one starts, with the same pages open, and this does not settle any more.
 */
async function startNewVersion(): Promise<void> {
  const script = document.querySelector('script[type=module][src]')?.getAttribute('src')
  const page = await fetch('/', { cache: 'no-store', signal: AbortSignal.timeout(5000) }).then(
    (answer) => answer.text(),
    () => '',
  )
  // A café's network may answer with a page of its own.
  if (!script || !page.includes('id="root"') || page.includes(script)) return
  location.reload()
  await new Promise(() => {})
}

/** Loads code that is only needed now: without this, an update would break what needs it until the next start. */
export async function loadCode<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await load()
  } catch (failure) {
    await startNewVersion()
    throw failure
  }
}
