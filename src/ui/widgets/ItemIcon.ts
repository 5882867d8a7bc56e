import { SpriteAtlas } from "../../engine/assets/Asset"
import type { Sprite } from "../../engine/components/Sprite"
import { platform } from "../../engine/platform"
import type { LoadResult } from "../res/ResourceMgr"
import { isMirrored } from "../text/gameText"

/** The source of a picture. */
export enum IconAseetType {
  /** A frame of an atlas. */
  UI_ATLAS = 0,
  /** A single picture, in a folder with the name of the atlas. */
  ICON_SPRITE = 1,
  /** A URL, passed as the frame. */
  REMOTE = 2,
  /** A picture that fills the screen. */
  BG_SPRITE = 3,
}

/** Milliseconds after which a missing remote picture is requested again. */
const RETRY_AFTER = 10_000

type OnShown = (sprite: Sprite) => void
type Answer = LoadResult<"atlas"> | LoadResult<"spriteFrame">

/** Loads pictures into a sprite, and holds the reference to the current one. */
export class ItemIcon {
  /** The path of the current picture, or of the one that is loading. */
  #url = ""
  #frame = ""
  #isHeld = false
  #onLoad: ((answer?: Answer) => void) | null = null
  #onShown: OnShown | null = null
  #onFailed: (() => void) | null = null
  /** The path of a picture that couldn't be loaded. `onFailed` has shown another one instead. */
  #missing = ""
  /** When the missing picture was last requested, in milliseconds. */
  #triedAt = 0

  constructor(readonly sprite: Sprite) {}

  /**
   * Loads a picture and shows it. If it is already shown, only calls `onShown`. Without a frame, clears the sprite. The
   * file of an atlas frame also replaces the single picture of the same name, and vice versa. `onFailed` can show another
   * picture.
   */
  show(source: IconAseetType, atlas: string, frame: string, onShown?: OnShown, onFailed?: () => void): void {
    const hasFile = (folder: string) => resourceMgr.hasFile(`ui/${folder}/${atlas}/${frame}`)
    let type = source
    if (source === IconAseetType.UI_ATLAS && hasFile("icon")) type = IconAseetType.ICON_SPRITE
    if (source === IconAseetType.ICON_SPRITE && !hasFile("icon") && hasFile("atlas")) type = IconAseetType.UI_ATLAS
    const url = pathOf(type, atlas, frame)
    if (url && url === this.#missing) {
      if (type === IconAseetType.REMOTE && platform.now() - this.#triedAt >= RETRY_AFTER)
        this.#retry(() => this.show(source, atlas, frame, onShown, onFailed))
      return
    }
    // A pending retry must not replace the new picture.
    this.#missing = ""
    if (url && url === this.#url && frame === this.#frame && (this.#isHeld || this.#onLoad)) {
      if (this.#onLoad) this.#onShown = onShown ?? null
      else if (this.sprite.frame) onShown?.(this.sprite)
      return
    }
    // Don't show the previous picture while the new one is loading.
    if (!url || (this.#url && !resourceMgr.cachePool.get(url))) this.sprite.frame = null
    this.unload()
    this.#url = url
    this.#frame = frame
    if (!url) return
    this.#onShown = onShown ?? null
    this.#onFailed = onFailed ?? null
    const onLoad = (answer?: Answer) => this.#show(answer)
    this.#onLoad = onLoad
    if (type === IconAseetType.REMOTE) resourceMgr.loadRemote(url, onLoad)
    else if (type === IconAseetType.UI_ATLAS) resourceMgr.loadRes(url, "atlas", onLoad)
    else resourceMgr.loadRes(url, "spriteFrame", onLoad)
  }

  /** Cancels a load in progress. The current picture stays. */
  close(): void {
    if (this.#onLoad) resourceMgr.cancelLoadRes<"atlas">(this.#url, this.#onLoad)
    this.#onLoad = null
    this.#onShown = null
    this.#missing = ""
  }

  /** Cancels a load in progress and releases the current picture. */
  unload(): void {
    this.close()
    if (this.#isHeld) resourceMgr.releaseResRef(this.#url)
    this.#isHeld = false
  }

  /** Requests the missing picture again. The current picture stays until it has arrived. */
  #retry(show: () => void): void {
    const url = this.#missing
    this.#triedAt = platform.now()
    resourceMgr.loadRemote(url, answer => {
      if (!answer?.item) return
      if (url === this.#missing) {
        this.#missing = ""
        show()
      }
      resourceMgr.releaseResRef(url)
    })
  }

  #show(answer?: Answer): void {
    const { sprite } = this
    const onShown = this.#onShown
    this.#onLoad = null
    this.#onShown = null
    this.#isHeld = !!answer?.item
    if (!sprite.isValid) return
    if (!answer?.item && this.#onFailed) {
      const missing = this.#url
      this.#onFailed()
      this.#missing = missing
      this.#triedAt = platform.now()
      return
    }
    // In mirrored screens, pictures are mirrored back.
    sprite.mirrored = isMirrored(sprite.node)
    const asset = answer?.item?.asset ?? null
    sprite.frame = asset instanceof SpriteAtlas ? asset.getSpriteFrame(this.#frame) : asset
    if (sprite.frame) onShown?.(sprite)
  }
}

function pathOf(type: IconAseetType, atlas: string, frame: string): string {
  if (!frame || type === IconAseetType.REMOTE) return frame
  if (!atlas) return ""
  if (type === IconAseetType.UI_ATLAS) return `ui/atlas/${atlas}`
  return type === IconAseetType.ICON_SPRITE ? `ui/icon/${atlas}/${frame}/spriteFrame` : `ui/bg/${atlas}/${frame}`
}
