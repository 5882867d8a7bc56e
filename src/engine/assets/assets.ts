import { deployment } from "../../base/deployment"
import { printLogErr } from "../../base/log"
import { addressOf, type ReleasedFiles } from "../../base/Manifest"
import { downloader } from "../Downloader"
import { SpriteFrame } from "./Asset"
import { Bundle, later, readJson } from "./Bundle"
import { makeAsset } from "./makers"
import { pictureSize } from "./pictureSize"

/** Bundles that come with the app and lie beside its page. */
const localBundles = ["resources", "bundle-LoadingView"]
/** The tables of developers belong to no release: this bundle's own index says what it holds. */
const UNRELEASED = "bundle-config-json"

/** Where bundles come from, and what of them is loaded. */
class Assets {
  readonly bundles = new Map<string, Bundle>()
  /** What the running release holds; null before its manifest is there. */
  files: ReleasedFiles | null = null
  /** An update has taken the place of what came with the app: all its files lie on the CDN. */
  isUpdated = false
  readonly #pictures = new Map<string, SpriteFrame | null>()
  #remoteAddress = ""

  /** Where all other bundles lie; ends in "/". Start-up rewrites it for release channels and backup hosts. */
  get remoteAddress(): string {
    return this.#remoteAddress || deployment.remoteAsset
  }

  set remoteAddress(value: string) {
    this.#remoteAddress = value
  }

  loadBundle(name: string, done: (error: Error | null, bundle: Bundle | null) => void): void {
    const known = this.bundles.get(name)
    if (known) {
      later(() => done(null, known))
      return
    }
    const isLocal = localBundles.includes(name) && !this.isUpdated
    const base = `${isLocal ? "" : this.remoteAddress}${name}/`
    const open = (files: ReleasedFiles) => {
      const bundle = this.bundles.get(name) ?? new Bundle(name, base, files)
      this.bundles.set(name, bundle)
      this.#pictures.clear()
      return bundle
    }
    if (!this.files || name === UNRELEASED) {
      downloader.read(`${base}index.json`, bytes => open(readJson(bytes) as ReleasedFiles), done)
      return
    }
    const own = Object.entries(this.files).filter(([path]) => path.startsWith(`${name}/`))
    const files = Object.fromEntries(own.map(([path, file]) => [path.slice(name.length + 1), file]))
    const needed = Object.entries(files).filter(([, { first }]) => first)
    void Promise.all(needed.map(([path, file]) => downloader.prepare(base + addressOf(path, file)))).then(come => {
      if (come.every(Boolean)) done(null, open(files))
      else done(new Error(`${base} lacks files`), null)
    })
  }

  /** A picture from anywhere, by its full address. */
  loadRemote(url: string, done: (error: Error | null, picture: SpriteFrame | null) => void): void {
    const show = (bytes: Uint8Array) => {
      const size = pictureSize(bytes)
      if (!size) throw new Error(`${url}: not a picture`)
      return new SpriteFrame(url, size.width, size.height, { url })
    }
    downloader.read(url, show, done)
  }

  /** The picture that a prefab names: from the index of a loaded bundle, or made by rule. */
  picture(path: string): SpriteFrame | null {
    let picture = this.#pictures.get(path)
    if (picture === undefined) {
      picture = null
      for (const bundle of this.bundles.values()) if (bundle.entry(path)) picture ??= bundle.find(path, "spriteFrame")
      picture ??= makeAsset(path, "spriteFrame")
      if (!picture) printLogErr(`there is no picture ${path}`)
      this.#pictures.set(path, picture)
    }
    return picture
  }
}

export const assets = new Assets()
