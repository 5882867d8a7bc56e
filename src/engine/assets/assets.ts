import { deployment } from "../../base/deployment"
import { printLogErr } from "../../base/log"
import { downloader } from "../Downloader"
import { SpriteFrame } from "./Asset"
import { Bundle, type BundleIndex, later, readJson } from "./Bundle"
import { makeAsset } from "./makers"
import { pictureSize } from "./pictureSize"

/** They come with the app and lie beside its page. */
const localBundles = ["resources", "bundle-LoadingView"]

/** Where bundles come from, and what of them is loaded. */
class Assets {
  readonly bundles = new Map<string, Bundle>()
  /** The version of a file beside the scripts; none before their manifest is there. */
  versionOf: (file: string) => string = () => ""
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
    const base = `${localBundles.includes(name) ? "" : this.remoteAddress}${name}/`
    const open = (bytes: Uint8Array) => {
      const bundle = this.bundles.get(name) ?? new Bundle(name, base, readJson(bytes) as BundleIndex)
      this.bundles.set(name, bundle)
      this.#pictures.clear()
      return bundle
    }
    const version = this.versionOf(`${name}/index.json`)
    downloader.read(`${base}index.json${version && `?${version}`}`, open, done)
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
