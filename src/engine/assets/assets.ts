import { deployment } from "../../base/deployment"
import { getOrAdd } from "../../base/getOrAdd"
import { printLogErr } from "../../base/log"
import { addressOf, type ReleasedFiles } from "../../base/Manifest"
import { downloader } from "../Downloader"
import { SpriteFrame } from "./Asset"
import { Bundle, defer, readJson } from "./Bundle"
import { makeAsset } from "./makers"
import { pictureService } from "./pictureService"
import { pictureSize } from "./pictureSize"

/** Bundles that are part of the app. */
const localBundles = ["resources", "bundle-LoadingView"]
/** The JSON tables for development aren't part of a release. This bundle has an index of its own. */
const UNRELEASED = "bundle-config-json"

/** Loads bundles and keeps the loaded ones. */
class Assets {
  readonly bundles = new Map<string, Bundle>()
  /** The files of the current release. Null until its manifest is loaded. */
  files: ReleasedFiles | null = null
  /** Whether an update has replaced the files of the app, so that all bundles are on the CDN. */
  isUpdated = false
  readonly #pictures = new Map<string, SpriteFrame | null>()
  #remoteAddress = ""

  /** Address of all other bundles; ends in "/". The start changes it for release channels and backup hosts. */
  get remoteAddress(): string {
    return this.#remoteAddress || deployment.remoteAsset
  }

  set remoteAddress(value: string) {
    this.#remoteAddress = value
  }

  loadBundle(name: string, done: (error: Error | null, bundle: Bundle | null) => void): void {
    const known = this.bundles.get(name)
    if (known) {
      defer(() => done(null, known))
      return
    }
    const isLocal = localBundles.includes(name) && !this.isUpdated
    const base = `${isLocal ? "" : this.remoteAddress}${name}/`
    const open = (files: ReleasedFiles) => {
      const bundle = getOrAdd(this.bundles, name, () => new Bundle(name, base, files))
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
    void Promise.all(needed.map(([path, file]) => downloader.prepare(base + addressOf(path, file)))).then(loaded => {
      if (loaded.every(Boolean)) done(null, open(files))
      else done(new Error(`${base} lacks files`), null)
    })
  }

  /** Loads a picture from any address. Relative ones, such as "photos/1.png", lead to the service for photos. */
  loadRemote(url: string, done: (error: Error | null, picture: SpriteFrame | null) => void): void {
    const address = /^\w+\//.test(url) ? `${pictureService()}/${url}` : url
    const show = (bytes: Uint8Array) => {
      const size = pictureSize(bytes)
      if (!size) throw new Error(`${url}: not a picture`)
      return new SpriteFrame(url, size.width, size.height, { url: address })
    }
    downloader.read(address, show, done)
  }

  /** Returns a picture by its path in prefabs: from a loaded bundle, or generated. */
  picture(path: string): SpriteFrame | null {
    let picture = this.#pictures.get(path)
    if (picture === undefined) {
      picture = null
      // A file without a size, such as "kit/glyph/white/crown", replaces the pictures of all sizes.
      for (const file of [path, path.replace(/^(kit\/[a-z]+)-\d+/, "$1")])
        for (const bundle of this.bundles.values()) if (bundle.entry(file)) picture ??= bundle.find(file, "spriteFrame")
      picture ??= makeAsset(path, "spriteFrame")
      if (!picture) printLogErr(`unknown picture ${path}`)
      this.#pictures.set(path, picture)
    }
    return picture
  }
}

export const assets = new Assets()
