import { deployment } from "../base/deployment"
import { printLogErr } from "../base/log"
import { SpriteFrame } from "./Asset"
import { Bundle, type BundleIndex, later, readJson } from "./Bundle"
import { downloader } from "./Downloader"
import { makeAsset } from "./makers"
import { pictureSize } from "./pictureSize"

/** Where bundles come from, and what of them is loaded. */
class Assets {
  /** The same for what comes with the app. */
  localAddress = ""
  readonly localBundles = new Set(["resources", "bundle-LoadingView"])
  readonly bundles = new Map<string, Bundle>()
  readonly #pictures = new Map<string, SpriteFrame | null>()
  #remoteAddress = ""

  /** Under it the bundles of the release channel lie; ends in "/". Start-up rewrites it for channels and backup hosts. */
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
    const base = `${this.localBundles.has(name) ? this.localAddress : this.remoteAddress}${name}/`
    downloader.get(`${base}index.json`, ({ status, bytes, failure }) => {
      let bundle = this.bundles.get(name) ?? null
      let error: Error | null = null
      try {
        if (status !== 200 || !bytes) throw new Error(`${base}index.json: ${failure ?? status}`)
        bundle ??= new Bundle(name, base, readJson(bytes) as BundleIndex)
        this.bundles.set(name, bundle)
        this.#pictures.clear()
      } catch (reason) {
        error = reason as Error
      }
      done(error, bundle)
    })
  }

  /** A picture from anywhere, by its full address. */
  loadRemote(url: string, done: (error: Error | null, picture: SpriteFrame | null) => void): void {
    downloader.get(url, ({ status, bytes, failure }) => {
      const size = status === 200 && bytes ? pictureSize(bytes) : null
      if (size) done(null, new SpriteFrame(url, size.width, size.height, { url }))
      else done(new Error(`${url}: ${failure ?? (status === 200 ? "not a picture" : status)}`), null)
    })
  }

  /** The picture that a prefab names: from the index of a loaded bundle, or made by rule. */
  picture(path: string): SpriteFrame | null {
    let picture = this.#pictures.get(path)
    if (picture === undefined) {
      picture = null
      for (const bundle of this.bundles.values()) if (bundle.entry(path)) picture ??= bundle.find(path, "spriteFrame")
      picture ??= makeAsset(path, "spriteFrame") as SpriteFrame | null
      if (!picture) printLogErr(`there is no picture ${path}`)
      this.#pictures.set(path, picture)
    }
    return picture
  }
}

export const assets = new Assets()
