import { printLogErr } from "../../base/log"
import type { ScriptAddress } from "../platform"

/** Pause after a download that the network has interrupted, in milliseconds. */
const PAUSE = 2000

/** Downloads all scripts before running the first one, so that a failed attempt has no effect and can be repeated. */
export async function loadScripts(scripts: readonly ScriptAddress[]): Promise<boolean> {
  const fetched = await Promise.all(scripts.map(async script => (await add("link", script)) || fetchAgain(script)))
  if (fetched.includes(false)) return false
  const run = await Promise.all(scripts.map(script => add("script", script)))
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

/** Downloads a script into the browser's cache. Browsers don't repeat a failed preload. */
async function fetchAgain({ url }: ScriptAddress): Promise<boolean> {
  try {
    const answer = await fetch(url)
    await answer.arrayBuffer()
    return answer.ok
  } catch (error) {
    printLogErr(url, error)
    await new Promise(resolve => setTimeout(resolve, PAUSE))
    return false
  }
}

function integrityOf(sha256: string): string {
  const bytes = sha256.match(/../g)!.map(pair => Number.parseInt(pair, 16))
  return `sha256-${btoa(String.fromCharCode(...bytes))}`
}
