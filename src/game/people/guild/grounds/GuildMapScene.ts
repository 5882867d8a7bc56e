/*
 * Runs the walkable map of the guild's grounds: it loads the prefab on first use, wires its
 * buildings to views and requests, and passes walking paths to the server. Opening for the first
 * time only starts the load, whose callback sets up the node and opens again; later openings reuse
 * the node. Closing hides the node and clears the units, and only destroying frees it. The
 * player's position is written to the guild's data cache on each update and sent as the entry
 * point at the next opening.
 */
import type { Point } from "../../../../base/V2"
import { ChapterType } from "../../../../battle/enums"
import { OpenFunction } from "../../../../config/contract/functions"
import { GuildRank } from "../../../../config/contract/guild"
import { createNavMap } from "../../../../core/nav/createNavMap"
import { PolyNav2D } from "../../../../core/nav/PolyNav2D"
import type { Touch } from "../../../../engine/input"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"
import type { LoadResult } from "../../../../ui/res/ResourceMgr"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { GroundsScene } from "../../../shared/grounds/GroundsScene"
import { Treasure } from "../../../shared/grounds/Treasure"
import { GuildEventDefine } from "../GuildDefine"
import { guildWarEntry } from "../guildWarEntry"
import { obstacles, outline } from "./places"
import { WarGate } from "./WarGate"

const SCENE = "ui/module/guild/GuildMapScene"
/** Value of `break`: the player has the map open. */
const WITH_MAP = 0
const TORCH = "prefab/ui-effect/Qx_tx_huoba"
/** The middle of the map in the server's coordinates, which start at a corner. */
const MIDDLE = { x: 770, y: 820 }

/** The map of the guild's grounds. Its houses open the guild's views. Members walk on it and find treasure. */
export class GuildMapScene extends GroundsScene {
  readonly #data = ISN("GuildDataCache")
  /**
   * The callback sends the server the box that the treasure hunt hands over.
   */
  readonly #treasure = new Treasure(this, this.#data, box => ISN("GuildControl").send_29_36(box), MIDDLE)
  #node: Node | null = null
  #gate: WarGate | null = null
  /**
   * True from the request for the prefab until it arrives or closing cancels it, so repeated
   * openings don't start a second load.
   */
  #isLoading = false

  constructor(view: BaseView) {
    super(view, ISN("GuildDataCache").grounds)
  }

  /**
   * Runs twice the first time: the first call ends after requesting the prefab, and #onLoaded
   * makes the second, which does the rest.
   */
  open(): void {
    this.setVisible(true)
    if (!this.#node) {
      if (!this.#isLoading) resourceMgr.loadRes(SCENE, "prefab", this.#onLoaded)
      this.#isLoading = true
      return
    }
    this.#node.active = true
    // Listens before the requests go out, so that changes they bring about find a listener.
    this.#listen()
    normalEvent.emit(GuildEventDefine.GUILD_SCENE_LOAD_FINISH)
    ISN("GvGControl").reqGvGInfo()
    ISN("GuildControl").send_29_24(this.#data.enterPos, WITH_MAP)
    this.#gate!.show()
    this.view.addUIEffect(TORCH, need(this.#node, "nodeClickBtn/btnSchdule"), -1, { x: 92, y: -20 }, 0.8)
  }

  close(): void {
    this.setVisible(false)
    // Without this, a prefab arriving late would open the scene again after it was closed.
    if (this.#isLoading) resourceMgr.cancelLoadRes(SCENE, this.#onLoaded)
    this.#isLoading = false
    if (this.#node) this.#node.active = false
    this.#treasure.stop()
    this.clearUnits()
  }

  destroy(): void {
    this.close()
    // If the prefab never arrived, there is no node to destroy and no reference to release.
    // Clearing the node below also makes a second call harmless.
    if (!this.#node) return
    this.#node.destroy()
    this.#node = null
    resourceMgr.releaseResRef(SCENE)
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (!this.#node) return
    this.#gate!.onUpdate()
    // Remembered all the time, so that the next opening can start where the player last stood.
    if (this.owner) {
      const { x, y } = this.owner.position
      this.#data.enterPos = { x, y }
    }
    this.#treasure.onUpdate(dt)
    // The map is hidden during other fights than those of the main chapter.
    const { currentLoadType, chapterType } = chapterDataCache
    // It is enough that one of the two is the main chapter.
    this.root.active = [currentLoadType, chapterType].includes(ChapterType.Main)
  }

  protected override sendPath(path: readonly Readonly<Point>[]): void {
    ISN("GuildControl").send_29_26(path)
  }

  /**
   * A field rather than a method, because cancelling needs the very function that was passed to
   * loadRes. If the load fails, the flag is already reset and the next opening tries again.
   */
  readonly #onLoaded = ({ item }: LoadResult<"prefab">): void => {
    this.#isLoading = false
    if (!item) return
    const node = nodeInstantiate.instantiate(item.asset)
    this.root.addChild(node)
    this.#node = node
    // Has to precede open(), which uses the gate created here.
    this.#setUp(node)
    this.open()
  }

  #setUp(node: Node): void {
    const polyNav = need(node, "polyNav2D", PolyNav2D)
    // The map is built from the outline and obstacles only if the prefab's component has no
    // polygons yet.
    if (!polyNav.map.allPolygons.length) polyNav.map = createNavMap(outline, obstacles)
    this.setUp({ unit: need(node, "unit"), unitHub: need(node, "unitHub"), polyNav }, need(node, "nodeLine"))
    // Shown only on wide screens: at 720 by 1280 the limit is 1024, so it is hidden, while at a
    // width of 1100 it is shown.
    need(node, "beside").active = stage.width > stage.height * 0.8
    // The touch is converted to the map node's own coordinates before the player is sent there.
    this.view.addComponentCallbackListener(need(node, "map_jiazu"), NodeEvent.TouchEnd, (touch: Touch) => {
      this.moveToTarget(touch.in(node))
    })
    const button = (name: string) => need(node, `nodeClickBtn/${name}`)
    const onTap = (name: string, action: () => void) => this.view.onClick(button(name), action)
    onTap("btnInfo", () => uiMgr.openView("GuildView"))
    onTap("btnShop", () => uiMgr.openView("GuildStoreView"))
    onTap("btnSchdule", () => uiMgr.openView("GuildSchduleView"))
    onTap("btnBoss_1", () => ISN("GuildControl").send_29_21(GuildRank.Solo))
    onTap("btnBoss_2", () => {
      if (ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_LEAGUE_GVE_CHAPTER, true))
        ISN("GuildWarControl").reqGuildBossInfo()
    })
    onTap("btnGvG", () => {
      const view = guildWarEntry()
      if (view) uiMgr.openView(view)
    })
    this.#gate = new WarGate(this.view, button("btnGvG"))
    // On the corners of the signs.
    const dot = (path: string, name: string) =>
      this.view.addRedPoint(path, need(button(name), "sign"), { x: 82, y: 20 })
    // The first boss has two dots in the same place, so either reason is enough to mark its sign.
    dot("GuildMainView/btnInfo", "btnInfo")
    dot("guild_single_boss", "btnBoss_1")
    dot("guild_single_boss_box", "btnBoss_1")
    dot("guild_gvg", "btnGvG")
  }

  /**
   * Called only once the prefab is set up, since the gate and the unit template don't exist before
   * that.
   */
  #listen(): void {
    this.view.addEvent(GuildEventDefine.GUILD_BOX_SHOW, () => this.#treasure.show(this.nodes!.unit))
    this.#gate!.listen()
  }
}
