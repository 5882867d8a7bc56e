import { printLogErr } from "../../base/log"
import { sha256 } from "../../base/sha256"
import { update } from "../../base/update"
import { platform, type ScriptAddress } from "../platform"
import { fetchFile } from "./fetchFile"

/** Pause after a download that the network has interrupted, in milliseconds. */
const PAUSE = 2000

/** Downloads all scripts before running the first one, so that a failed attempt has no effect and can be repeated. */
export async function loadScripts(scripts: readonly ScriptAddress[]): Promise<boolean> {
  const fetched = await Promise.all(scripts.map(async script => (await add("link", script)) || renew(script)))
  if (fetched.includes(null)) return false
  for (const [i, script] of scripts.entries()) {
    let code = fetched[i]
    // Some browsers check the script only now. If its copy is damaged, the next script waits for a new one.
    if (code === true) code = (await add("script", script)) || (await renew(script))
    if (!code) return false
    if (code !== true) platform.runScript(code, script.url)
  }
  return true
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
 * Replaces a damaged copy of a script. Returns the code, or null after a failure. The code can't run from its address,
 * because browsers don't repeat a failed preload.
 */
async function renew({ url, sha256: checksum }: ScriptAddress): Promise<string | null> {
  try {
    const bytes = new Uint8Array((await fetchFile(url, "reload")).response)
    return sha256(bytes) === checksum ? new TextDecoder().decode(bytes) : null
  } catch (error) {
    printLogErr(url, error)
    await new Promise(resolve => setTimeout(resolve, PAUSE))
    return null
  }
}

function integrityOf(checksum: string): string {
  const bytes = checksum.match(/../g)!.map(pair => Number.parseInt(pair, 16))
  return `sha256-${btoa(String.fromCharCode(...bytes))}`
}
