/*
 * Drives the landing mode of the war view: the player taps a point on the map, and the send button
 * turns it into a request to enter the battle map there. The map scene keeps the chosen point in
 * `owner`, which is read only when the button is clicked. The view calls `listen` for the events,
 * `open` and `close` at each change of panel, and `onUpdate` only while this panel is the current
 * one.
 */
import { Texts } from "../../../../../build/generated/texts"
import { HOLY_MAP, MapEntry, SceneKind, WarSetting } from "../../../../config/contract/realmWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { tip } from "../../../../ui/text/tip"
import { warSetting } from "../CrossWarDataCache"
import { CrossWarEventDefine } from "../CrossWarDefine"
import { CrossWarSelectMapScene } from "../landing/CrossWarSelectMapScene"
import { Cooldown } from "./Cooldown"
import type { CrosswarMapSceneView } from "./CrosswarMapSceneView"

/** The landing map with its buttons. */
export class CrossWarSelectPanel {
  readonly #war = ISN("CrossWarDataCache")
  readonly #scene = ISN("CrossWarSceneDataCache")
  readonly #map: CrossWarSelectMapScene
  readonly #cooldown: Cooldown

  constructor(readonly view: CrosswarMapSceneView) {
    // The map calls this at the end of its opening. It lifts the cover that `toPanel` of the view
    // has put up.
    this.#map = new CrossWarSelectMapScene(view, () => {
      view.need("load").active = false
    })
    this.#cooldown = new Cooldown(view.need("sendPanel/btnSend/imgCd"), () => warSetting(WarSetting.Transfer))
    // The view builds both panels before it chooses one, so the buttons stay hidden until `open`.
    view.need("sendPanel").active = false
    view.onClick("sendPanel/Node/btnMap", () => uiMgr.openView("CrossWarMapOverView", 1))
    view.onClick("sendPanel/Node/btnBack", () => {
      ISN("CrossWarControl").reqCrossWarSceneEnter(MapEntry.AtLastPosition, { x: 0, y: 0 })
      view.toPanel(SceneKind.Battle)
    })
    view.onClick("sendPanel/btnSend", () => this.#land())
  }

  listen(): void {
    this.view.addEvent(CrossWarEventDefine.CROSS_WAR_SCENE_INFO_UPDATE, () => this.#show())
  }

  open(): void {
    this.view.need("sendPanel").active = true
    // Sets the cooldown anew from the server time, because `onUpdate` doesn't count it down while
    // the other panel is current.
    this.#show()
    this.#map.open()
  }

  close(): void {
    this.view.need("sendPanel").active = false
    this.#map.close()
  }

  destroy(): void {
    this.#map.destroy()
  }

  onUpdate(dt: number): void {
    this.#map.onUpdate(dt)
    this.#cooldown.onUpdate(dt)
  }

  #show(): void {
    // `transferCdTime` is a point in server time, not a duration: 1000 at server time 970 leaves
    // 30 seconds, and at 1005 the -5 becomes 0.
    this.#cooldown.left = Math.max(0, this.#scene.transferCdTime - TimeUtil.serverTime)
    // Without a stored position there is nowhere to go back to.
    this.view.need("sendPanel/Node/btnBack").active = !!this.#war.pos
  }

  /**
   * Needs a chosen point first, then both the server's time and the button's own cooldown must
   * have run out. The checks come before any request, so a refused click only shows a tip and
   * keeps the chosen point.
   */
  #land(): void {
    const place = this.#map.owner?.position
    if (!place) tip(Texts.TapWhereToLand)
    else if (this.#scene.transferCdTime > TimeUtil.serverTime || !this.#cooldown.isOver)
      tip(Texts.TheWindHasToGatherFirst)
    else {
      this.#cooldown.start()
      ISN("CrossWarControl").reqCrossWarSceneEnter(MapEntry.AtPoint, place)
      this.view.toPanel(SceneKind.Battle)
      if (this.#war.scene_base === HOLY_MAP) ISN("CrossWarControl").reqHolyOpen()
    }
  }
}
