import type { PrefabNode } from "../Prefab"

/** What the loader gives for each kind of asset. A new kind is added here and taught to the loader. */
export interface AssetKinds {
  prefab: PrefabAsset
  atlas: SpriteAtlas
  spriteFrame: SpriteFrame
  json: JsonAsset
  buffer: BufferAsset
  audio: AudioClip
  font: FontAsset
  skeleton: SkeletonAsset
}

export type AssetKind = keyof AssetKinds

/** A loaded asset. Whoever keeps it holds a reference; the last one given back ends it. */
export abstract class Asset {
  isValid = true
  #references = 0

  constructor(readonly path: string) {}

  addRef(): void {
    this.#references++
  }

  decRef(): void {
    if (--this.#references <= 0) this.destroy()
  }

  destroy(): void {
    this.isValid = false
  }
}

export class PrefabAsset extends Asset {
  constructor(
    path: string,
    readonly tree: PrefabNode,
  ) {
    super(path)
  }
}

export class JsonAsset extends Asset {
  constructor(
    path: string,
    readonly json: unknown,
  ) {
    super(path)
  }
}

export class BufferAsset extends Asset {
  constructor(
    path: string,
    readonly bytes: Uint8Array<ArrayBuffer>,
  ) {
    super(path)
  }
}

/** Where a picture's pixels come from: a file, or a painter that fills a canvas of the frame's size, y downwards. */
type Pixels = { url: string } | { paint: (canvas: CanvasRenderingContext2D, width: number, height: number) => void }

/** One picture. Its pixels are made or fetched when it is first drawn; headless never. */
export class SpriteFrame extends Asset {
  constructor(
    path: string,
    readonly width: number,
    readonly height: number,
    readonly pixels: Pixels,
    /** How far each edge stays unstretched: left, top, right, bottom. */
    readonly border: readonly [number, number, number, number] | null = null,
    /** How far the pixels reach beyond the box on each side, for shadows and glows. */
    readonly bleed = 0,
  ) {
    super(path)
  }
}

export abstract class SpriteAtlas extends Asset {
  abstract getSpriteFrame(name: string): SpriteFrame | null
}

/** Samples that are made a little at a time. */
export type Making = Generator<void, Float32Array<ArrayBuffer>>

export class AudioClip extends Asset {
  constructor(
    path: string,
    /** Seconds. */
    readonly duration: number,
    /** A file's address, or the samples of one channel at 44,100 a second, made when first heard. */
    readonly sound: { url: string } | { samples: () => Making },
  ) {
    super(path)
  }
}

/** The page has its typeface from a style sheet; this only stands for it. */
export class FontAsset extends Asset {}

/** The text of a skeleton file and the pictures of its attachments; the player reads it once. */
export class SkeletonAsset extends Asset {
  constructor(
    path: string,
    readonly data: unknown,
    readonly picture: (name: string) => SpriteFrame | null,
  ) {
    super(path)
  }
}
