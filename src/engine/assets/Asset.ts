import type { PrefabNode } from "../Prefab"

/** The asset class for each kind. A new kind must also be added to `Bundle`. */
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

/** A loaded asset with a reference count. It is destroyed when the last reference is released. */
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

/**
 * Source of a picture's pixels: a file, or a function that paints them on a canvas of the picture's size, with the y
 * axis pointing down.
 */
type Pixels = { url: string } | { paint: (canvas: CanvasRenderingContext2D, width: number, height: number) => void }

/** A picture. Its pixels are loaded or painted when it is first drawn. */
export class SpriteFrame extends Asset {
  constructor(
    path: string,
    readonly width: number,
    readonly height: number,
    readonly pixels: Pixels,
    /** Widths of the edges that aren't stretched: left, top, right, bottom. */
    readonly border: readonly [number, number, number, number] | null = null,
    /** Distance by which the pixels exceed the box on each side, for shadows and glows. */
    readonly bleed = 0,
  ) {
    super(path)
  }
}

export abstract class SpriteAtlas extends Asset {
  abstract getSpriteFrame(name: string): SpriteFrame | null
}

/** Computes audio samples in steps and returns them at the end. */
export type SampleGenerator = Generator<void, Float32Array<ArrayBuffer>>

export class AudioClip extends Asset {
  constructor(
    path: string,
    /** In seconds. */
    readonly duration: number,
    /** The address of a file, or a function that generates mono samples at 44,100 Hz when the clip is first played. */
    readonly sound: { url: string } | { samples: () => SampleGenerator },
  ) {
    super(path)
  }
}

/** A placeholder: the page loads its fonts through style sheets. */
export class FontAsset extends Asset {}

/** The parsed JSON of a skeleton file, and a function that returns the pictures of its attachments. */
export class SkeletonAsset extends Asset {
  constructor(
    path: string,
    readonly data: unknown,
    readonly picture: (name: string) => SpriteFrame | null,
  ) {
    super(path)
  }
}
