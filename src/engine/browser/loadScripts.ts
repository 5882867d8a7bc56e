import { printLogErr } from "../../base/log"
import { sha256 } from "../../base/sha256"
import { downloader } from "../Downloader"
import { type HttpAnswer, platform, type ScriptAddress } from "../platform"
import { fetchFile } from "./fetchFile"

/** Pause after a download that the network has interrupted, in milliseconds. */
const PAUSE = 2000
/** Longest time for a downloaded script to run from its address, in milliseconds. */
const TIMEOUT = 10_000
/**
 * Whether the browser would download a script again to run it from its address. Safari's engine, which all browsers on
 * iPhones have, keeps no files of private windows. Firefox, the only browser without a vendor, has a separate cache for
 * scripts in frames on other sites. The others keep compiled code of scripts with an address. Some hosts make
 * them request these scripts again, too. This becomes true when the first of these requests gets no answer.
 */
let loadsAgain = navigator.vendor.startsWith("Apple") || (!navigator.vendor && window !== window.top)

/** Downloads all scripts before running the first one, so that a failed attempt has no effect and can be repeated. */
export async function loadScripts(scripts: readonly ScriptAddress[]): Promise<boolean> {
  const files = await Promise.all(scripts.map(download))
  if (files.includes(null)) return false
  for (const [i, script] of scripts.entries())
    if (loadsAgain || !(await runFromCache(script))) platform.runScript(new TextDecoder().decode(files[i]!), script.url)
  return true
}

/** Returns the content of a script, or null after a failure. */
async function download(script: ScriptAddress): Promise<Uint8Array | null> {
  const { bytes } = await new Promise<HttpAnswer>(done => downloader.get(script.url, done))
  return bytes && sha256(bytes) === script.sha256 ? bytes : renew(script)
}

/** Downloads a script again and replaces a damaged copy in the browser's cache. Returns null after a failure. */
async function renew({ url, sha256: checksum }: ScriptAddress): Promise<Uint8Array | null> {
  try {
    const bytes = new Uint8Array((await fetchFile(url, "reload")).response)
    return sha256(bytes) === checksum ? bytes : null
  } catch (error) {
    printLogErr(url, error)
    await new Promise(resolve => setTimeout(resolve, PAUSE))
    return null
  }
}

/** Runs a downloaded script from its address. Returns false if the browser has no intact copy, or takes too long. */
function runFromCache({ url, sha256: checksum }: ScriptAddress): Promise<boolean> {
  const element = document.createElement("script")
  element.src = url
  element.crossOrigin = "anonymous"
  element.integrity = integrityOf(checksum)
  return new Promise(done => {
    const timer = setTimeout(() => {
      loadsAgain = true
      // Keeps the script from running if it arrives later. Removing the element wouldn't.
      new Document().adoptNode(element)
      done(false)
    }, TIMEOUT)
    element.onload = () => {
      clearTimeout(timer)
      done(true)
    }
    element.onerror = () => {
      clearTimeout(timer)
      element.remove()
      done(false)
    }
    document.head.append(element)
  })
}

function integrityOf(checksum: string): string {
  const bytes = checksum.match(/../g)!.map(pair => Number.parseInt(pair, 16))
  return `sha256-${btoa(String.fromCharCode(...bytes))}`
}
