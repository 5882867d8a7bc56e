import { addressOf, type ReleasedFile, type ReleasedFiles } from "../../base/Manifest"
import { downloader } from "../Downloader"
import { reportUncaught } from "../errors"
import type { PrefabNode } from "../Prefab"
import {
  type Asset,
  type AssetKind,
  type AssetKinds,
  AudioClip,
  BufferAsset,
  FontAsset,
  JsonAsset,
  PrefabAsset,
  SkeletonAsset,
  SpriteAtlas,
  SpriteFrame,
} from "./Asset"
import { makeAsset } from "./makers"
import { pictureSize } from "./pictureSize"

interface FileEntry extends ReleasedFile {
  /** Below the base. */
  address: string
}

type Loaded<K extends AssetKind> = (error: Error | null, asset: AssetKinds[K] | null) => void
type Answer = (error: Error | null, asset: Asset | null) => void
type Bytes = Uint8Array<ArrayBuffer>

/** Assets that lie together. A path that no file stands for is made by rule, if it is of a known family. */
export class Bundle {
  /** The bundle was moved to the backup host. */
  useBGP = false
  /** Paths that fail on purpose, for tests. */
  readonly failing = new Set<string>()
  readonly #assets = new Map<string, Asset>()
  readonly #prefabs = new Map<string, PrefabNode>()
  /** The pack of each prefab, by its address below the base. */
  readonly #packs = new Map<string, string>()
  /** Every other file by its asset path. */
  readonly #entries = new Map<string, FileEntry>()

  constructor(
    readonly name: string,
    /** Where its files lie, as text that may be rewritten at any time; ends in "/". */
    public base: string,
    files: ReleasedFiles,
  ) {
    for (const [name, file] of Object.entries(files)) {
      const address = addressOf(name, file)
      if (file.prefabs) for (const path of file.prefabs) this.#packs.set(path, address)
      else this.#entries.set(name.replace(/\.\w+$/, ""), { ...file, address })
    }
  }

  /** Answers later, never from within. */
  load<K extends AssetKind>(path: string, kind: K, done: Loaded<K>): void {
    const answer: Answer = (error, asset) => done(error, asset as AssetKinds[K] | null)
    if (this.failing.has(path)) {
      later(() => answer(new Error(`${path} fails on purpose`), null))
      return
    }
    const asset = this.find(path, kind)
    const pack = kind === "prefab" ? this.#packs.get(path) : undefined
    const address = pack ?? this.entry(path)?.address
    if (asset) later(() => answer(null, asset))
    else if (address) downloader.read(this.base + address, bytes => this.#read(path, kind, bytes, pack), answer)
    else later(() => answer(new Error(`${this.name} has no ${kind} ${path}`), null))
  }

  /** An asset that needs no waiting: one already loaded, a picture of known size, or one made by rule. */
  find<K extends AssetKind>(path: string, kind: K): AssetKinds[K] | null {
    const key = `${kind}:${path}`
    const known = this.#assets.get(key)
    if (known?.isValid) return known as AssetKinds[K]
    const asset = this.#describe(path, kind)
    if (asset) this.#assets.set(key, asset)
    return asset as AssetKinds[K] | null
  }

  /** Forgets what was loaded under a path. */
  release(path: string): void {
    for (const [key, asset] of this.#assets) if (asset.path === path) this.#assets.delete(key)
  }

  entry(path: string): FileEntry | undefined {
    // A single picture is asked for by the name of the frame within its file.
    return this.#entries.get(path.replace(/\/spriteFrame$/, ""))
  }

  #read(path: string, kind: AssetKind, bytes: Bytes, pack?: string): Asset {
    // Everything in a pack is read at once, so that the neighbours open without a request.
    if (pack && !this.#prefabs.has(path))
      for (const [name, tree] of Object.entries(readJson(bytes) as Record<string, PrefabNode>))
        this.#prefabs.set(name, tree)
    const known = this.find(path, kind)
    if (known) return known
    const asset = this.#parse(path, kind, bytes)
    this.#assets.set(`${kind}:${path}`, asset)
    return asset
  }

  #parse(path: string, kind: AssetKind, bytes: Bytes): Asset {
    if (kind === "json") return new JsonAsset(path, readJson(bytes))
    if (kind === "buffer") return new BufferAsset(path, bytes)
    const size = kind === "spriteFrame" ? pictureSize(bytes) : null
    if (size) return new SpriteFrame(path, size.width, size.height, this.#file(this.entry(path)!.address))
    if (kind !== "skeleton") throw new Error(`${this.name} holds no ${kind} ${path}`)
    const folder = path.slice(0, path.lastIndexOf("/") + 1)
    return new SkeletonAsset(path, readJson(bytes), name => this.find(folder + name, "spriteFrame"))
  }

  /** What can be had at once: the content is fetched only when it is drawn or heard. */
  #describe(path: string, kind: AssetKind): Asset | null {
    const tree = kind === "prefab" && this.#prefabs.get(path)
    if (tree) return new PrefabAsset(path, tree)
    const entry = this.entry(path)
    if (!entry) return this.#packs.has(path) ? null : this.#make(path, kind)
    const { address, width, height, border, duration } = entry
    const file = this.#file(address)
    if (kind === "spriteFrame" && width && height) return new SpriteFrame(path, width, height, file, border)
    if (kind === "audio") return new AudioClip(path, duration ?? 0, file)
    return kind === "font" ? new FontAsset(path) : null
  }

  /** Where a file lies when it is fetched: by then the bundle may have moved. */
  #file(address: string): { url: string } {
    const bundle = this
    return {
      get url() {
        return bundle.base + address
      },
    }
  }

  #make(path: string, kind: AssetKind): Asset | null {
    const made = makeAsset(path, kind)
    return made instanceof SpriteAtlas ? new MixedAtlas(path, this, made) : made
  }
}

/** Frames that have a file of their own come before those made by rule. */
class MixedAtlas extends SpriteAtlas {
  constructor(
    path: string,
    private readonly bundle: Bundle,
    private readonly made: SpriteAtlas,
  ) {
    super(path)
  }

  getSpriteFrame(name: string): SpriteFrame | null {
    const path = `${this.path}/${name}`
    return this.bundle.entry(path) ? this.bundle.find(path, "spriteFrame") : this.made.getSpriteFrame(name)
  }
}

export function readJson(bytes: Uint8Array): unknown {
  return JSON.parse(new TextDecoder().decode(bytes))
}

/** After the caller has gone on, but within the same frame. */
export function later(fn: () => void): void {
  Promise.resolve()
    .then(fn)
    .catch((error: unknown) => reportUncaught(error, "asset callback"))
}
