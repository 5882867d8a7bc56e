import { printLogErr } from "../../base/log"
import { sha256 } from "../../base/sha256"
import { update } from "../../base/update"
import { platform, type ScriptAddress } from "../platform"
import { fetchFile } from "./fetchFile"

/** Pause after a download that the network has interrupted, in milliseconds. */
const PAUSE = 2000
/** Time after which a running download is checked for progress, in milliseconds. */
const PATIENCE = 15_000

/** Downloads all scripts before running the first one, so that a failed attempt has no effect and can be repeated. */
export async function loadScripts(scripts: readonly ScriptAddress[]): Promise<boolean> {
  const fetched = await Promise.all(scripts.map(download))
  if (fetched.includes(null)) return false
  for (const [i, script] of scripts.entries()) {
    let code = fetched[i]
    // Some browsers check the script only now. If its copy is damaged, the next script waits for a new one.
    if (code === true) code = (await add("script", script)) || (await fetchCode(script, "reload"))
    if (!code) return false
    if (code !== true) platform.runScript(code, script.url)
  }
  return true
}

/** Returns true if the browser has preloaded the script, else its code, or null after a failure. */
async function download(script: ScriptAddress): Promise<string | true | null> {
  const preload = add("link", script)
  const isLoaded = await Promise.race([preload, wait(PATIENCE)])
  // Browsers share a running download with other requests for the file: this one fails only if no more data arrives.
  const code = isLoaded ?? (await Promise.race([preload, fetchCode(script, "default")]))
  return code || fetchCode(script, "reload")
}

function add(tag: "link" | "script", { url, sha256: checksum }: ScriptAddress): Promise<boolean> {
  const element = document.createElement(tag)
  if (element instanceof HTMLLinkElement) update(element, { rel: "preload", as: "script", href: url })
  else element.src = url
  element.crossOrigin = "anonymous"
  element.integrity = integrityOf(checksum)
  return new Promise(done => {
    element.onload = () => done(true)
    element.onerror = () => {
      element.remove()
      done(false)
    }
    document.head.append(element)
  })
}

/**
 * Returns the code of a script, or null after a failure. The code can't run from its address, because browsers don't
 * repeat a failed preload.
 */
async function fetchCode({ url, sha256: checksum }: ScriptAddress, cache: RequestCache): Promise<string | null> {
  try {
    const bytes = new Uint8Array((await fetchFile(url, cache)).response)
    return sha256(bytes) === checksum ? new TextDecoder().decode(bytes) : null
  } catch (error) {
    printLogErr(url, error)
    await wait(PAUSE)
    return null
  }
}

function wait(ms: number): Promise<undefined> {
  return new Promise(resolve => setTimeout(resolve, ms))
}

function integrityOf(checksum: string): string {
  const bytes = checksum.match(/../g)!.map(pair => Number.parseInt(pair, 16))
  return `sha256-${btoa(String.fromCharCode(...bytes))}`
}
