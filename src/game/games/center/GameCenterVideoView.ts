import { deployment } from "../../../base/deployment"
import { GlobalDefine } from "../../../base/GlobalDefine"
import type { Row } from "../../../config/Tables"
import { Sprite } from "../../../engine/components/Sprite"
import { VideoPlayer } from "../../../engine/components/VideoPlayer"
import { NodeEvent } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"

/** Folder of the clips on the publisher's CDN. */
const CLIPS = "stable/android_cn/weixin/"
/** The internal test server's `SERVER_LIST_TYPE`. */
const INTERNAL = 0
/** The colours at the upper and the lower edge of each clip, and of the still picture that follows it. */
const edges = [
  { clip: [0x67c5f6, 0xd2a869], still: [0x6fcbf3, 0xcea76c] },
  { clip: [0xfdc78d, 0xc2965b], still: [0xf7c58e, 0xbe945e] },
] as const

/**
 * Plays a row of `Gamecentre` as a sequence of clips. A still picture follows each clip. Except for the last one, it has
 * a continue button.
 */
export class GameCenterVideoView extends BaseView {
  declare openArgs: [game: number]
  override viewType = ViewType.TopView
  override fullScreen = true
  #player!: VideoPlayer
  #row: Row<"Gamecentre"> | undefined
  /** Number of the current clip, from 1. */
  #step = 0

  override onInit(): void {
    this.#player = this.need("video", VideoPlayer)
    this.addComponentCallbackListener(this.#player.node, NodeEvent.VideoEnded, () => this.#showStill())
    this.onClick("picture/btnNext", () => this.#playNext())
  }

  override onAfterOpen(): void {
    this.#step = 0
    this.#row = configGamecentre.getDataByKey(this.openArgs[0])
    if (this.#row) this.#playNext()
    else this.close()
  }

  override onBeforeClose(): void {
    this.#player.stop()
    this.#row = undefined
  }

  #playNext(): void {
    if (++this.#step > this.#row!.viewName) return
    this.need("picture").active = false
    this.#player.node.active = true
    this.#continueEdges("clip")
    const host = GlobalDefine.SERVER_LIST_TYPE === INTERNAL ? deployment.testHost : deployment.publisherCdn + CLIPS
    this.#player.source = `${host}${this.#clip}.mp4`
    this.#player.play()
  }

  #showStill(): void {
    const { viewName, location } = this.#row!
    const isLast = this.#step >= viewName
    this.#player.node.active = false
    if (isLast) this.addUIEffect("prefab/ui-effect/Qx_victory", this.node, 3)
    const picture = this.need("picture", Sprite)
    const [x = 0, y = 0] = location[this.#step - 1] ?? []
    this.need("picture/btnNext").active = !isLast
    this.need("picture/btnNext").setPosition(x, y)
    this.loadIcon(
      picture,
      "icon_game_center",
      this.#clip,
      () => {
        picture.node.active = true
        this.#continueEdges("still")
      },
      IconAseetType.ICON_SPRITE,
    )
  }

  #continueEdges(of: "clip" | "still"): void {
    const [sky, ground] = (edges[this.#step - 1] ?? edges[0])[of]
    this.need("sky", Sprite).color = sky
    this.need("ground", Sprite).color = ground
  }

  get #clip(): string {
    return `game_center_${this.#row!.id}_${this.#step}`
  }
}
