import { printLogErr } from "../../base/log"
import type { ScriptAddress } from "../platform"

/** Pause after a download that the network has interrupted, in milliseconds. */
const PAUSE = 2000

/** Downloads all scripts before running the first one, so that a failed attempt has no effect and can be repeated. */
export async function loadScripts(scripts: readonly ScriptAddress[]): Promise<boolean> {
  const fetched = (await Promise.all(scripts.map(download))).filter(script => script !== null)
  if (fetched.length < scripts.length) return false
  const run = await Promise.all(fetched.map(script => add("script", script)))
  return !run.includes(false)
}

function add(tag: "link" | "script", { url, sha256 }: ScriptAddress): Promise<boolean> {
  const element = document.createElement(tag)
  if (element instanceof HTMLLinkElement) Object.assign(element, { rel: "preload", as: "script", href: url })
  // Scripts added by code run in any order unless `async` is false.
  else Object.assign(element, { src: url, async: false })
  element.crossOrigin = "anonymous"
  element.integrity = integrityOf(sha256)
  return new Promise(done => {
    element.onload = () => done(true)
    element.onerror = () => {
      element.remove()
      done(false)
    }
    document.head.append(element)
  })
}

/** Downloads a script into the browser's cache. Returns the address from which it can run, or null after a failure. */
async function download(script: ScriptAddress): Promise<ScriptAddress | null> {
  if (await add("link", script)) return script
  // Browsers don't repeat a failed preload, and the script at its address fails with it.
  const again = { ...script, url: `${script.url}?again` }
  try {
    const answer = await fetch(again.url)
    await answer.arrayBuffer()
    return answer.ok && (await add("link", again)) ? again : null
  } catch (error) {
    printLogErr(script.url, error)
    await new Promise(resolve => setTimeout(resolve, PAUSE))
    return null
  }
}

function integrityOf(sha256: string): string {
  const bytes = sha256.match(/../g)!.map(pair => Number.parseInt(pair, 16))
  return `sha256-${btoa(String.fromCharCode(...bytes))}`
}
