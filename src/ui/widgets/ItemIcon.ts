import { SpriteAtlas } from "../../engine/assets/Asset"
import type { Sprite } from "../../engine/components/Sprite"
import type { LoadResult } from "../res/ResourceMgr"
import { isTurned } from "../text/gameText"

/** Where a picture comes from. */
export enum IconAseetType {
  /** A frame of an atlas. */
  UI_ATLAS = 0,
  /** A picture of its own in a folder, which is named like an atlas. */
  ICON_SPRITE = 1,
  /** Any address, given as the frame. */
  REMOTE = 2,
  /** A picture that fills the screen. */
  BG_SPRITE = 3,
}

type OnShown = (sprite: Sprite) => void
type Answer = LoadResult<"atlas"> | LoadResult<"spriteFrame">

/** Supplies one sprite of a view with pictures, and holds the one that it shows. */
export class ItemIcon {
  /** The address of what it shows, or will once that has come. */
  #url = ""
  #frame = ""
  #isHeld = false
  #onLoad: ((answer?: Answer) => void) | null = null
  #onShown: OnShown | null = null

  constructor(readonly sprite: Sprite) {}

  /**
   * Asking again for the same costs nothing, and `onShown` is told at once. Without a frame it shows nothing.
   * A picture of its own is used instead of a frame of the atlas if there is a file for it.
   */
  show(source: IconAseetType, atlas: string, frame: string, onShown?: OnShown): void {
    const isSingle = source === IconAseetType.UI_ATLAS && resourceMgr.hasFile(`ui/icon/${atlas}/${frame}`)
    const type = isSingle ? IconAseetType.ICON_SPRITE : source
    const url = addressOf(type, atlas, frame)
    if (url && url === this.#url && frame === this.#frame && (this.#isHeld || this.#onLoad)) {
      if (this.#onLoad) this.#onShown = onShown ?? null
      else if (this.sprite.frame) onShown?.(this.sprite)
      return
    }
    // What belongs to something else must not be seen while the new picture is on its way.
    if (!url || (this.#url && !resourceMgr.cachePool.get(url))) this.sprite.frame = null
    this.unload()
    this.#url = url
    this.#frame = frame
    if (!url) return
    this.#onShown = onShown ?? null
    const onLoad = (answer?: Answer) => this.#show(answer)
    this.#onLoad = onLoad
    if (type === IconAseetType.REMOTE) resourceMgr.loadRemote(url, onLoad)
    else if (type === IconAseetType.UI_ATLAS) resourceMgr.loadRes(url, "atlas", onLoad)
    else resourceMgr.loadRes(url, "spriteFrame", onLoad)
  }

  /** Gives up what is on its way; the picture stays. */
  close(): void {
    if (this.#onLoad) resourceMgr.cancelLoadRes<"atlas">(this.#url, this.#onLoad)
    this.#onLoad = null
    this.#onShown = null
  }

  /** Gives the picture back. */
  unload(): void {
    this.close()
    if (this.#isHeld) resourceMgr.releaseResRef(this.#url)
    this.#isHeld = false
  }

  #show(answer?: Answer): void {
    const { sprite } = this
    const onShown = this.#onShown
    this.#onLoad = null
    this.#onShown = null
    this.#isHeld = !!answer?.item
    if (!sprite.isValid) return
    // Where the screens are turned round, pictures are turned back.
    sprite.mirrored = isTurned(sprite.node)
    const asset = answer?.item?.asset ?? null
    sprite.frame = asset instanceof SpriteAtlas ? asset.getSpriteFrame(this.#frame) : asset
    if (sprite.frame) onShown?.(sprite)
  }
}

function addressOf(type: IconAseetType, atlas: string, frame: string): string {
  if (!frame || type === IconAseetType.REMOTE) return frame
  if (!atlas) return ""
  if (type === IconAseetType.UI_ATLAS) return `ui/atlas/${atlas}`
  return type === IconAseetType.ICON_SPRITE ? `ui/icon/${atlas}/${frame}/spriteFrame` : `ui/bg/${atlas}/${frame}`
}
