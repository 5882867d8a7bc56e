/*
 * Shows the two fighters on a road and the time until their duel ends. The answer to a request
 * arrives as an event, is kept in `#duel` and drawn by `#show`. A timer started on opening redraws
 * the time each second and asks for the next duel once the end time has passed. Changes of the
 * road's state either redraw the window or close it.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GvGRoadStatus } from "../../../../config/contract/guildWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { showRules } from "../../../shared/message/showRules"
import { GvGEventDefine } from "../GvGDefine"
import { serverTag } from "../league"
import { roadName } from "../roads/roadNames"
import { showFighter } from "../showFighter"

/** The current duel on a road. It requests the next duel when one ends, and closes when the road is decided. */
export class GvGFightInfoView extends BaseView {
  declare openArgs: [road: number]
  #duel?: Messages["gvg.gvg_fight_info_s2c"]
  /**
   * True between the timer's request and the next answer, so that the timer doesn't ask again each
   * second while it waits.
   */
  #isNextRequested = false

  override onInit(): void {
    this.onClick("btnHelp", () => showRules(Texts.RoadFightRules))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_FIGHT_INFO_BACK, duel => {
      // If the answer still holds a duel whose end has passed, the next tick may ask again.
      this.#isNextRequested = false
      this.#duel = duel
      this.#show()
    })
    this.addEvent(GvGEventDefine.GVG_ROAD_INFO_UPDATE, road => {
      if (road === this.openArgs[0]) this.#refresh()
    })
    // After a lost connection the server sends the whole state instead of single roads.
    this.addEvent(GvGEventDefine.GVG_INFO_UPDATE, this.#refresh)
  }

  override onAfterOpen(): void {
    const [road] = this.openArgs
    this.need("imgTitle/txtTitle", Label).text = roadName(road)
    // The columns stay hidden until a fighter is known, because `#show` can only turn them on or
    // leave them as they are.
    for (const side of ["own", "enemy"]) this.need(side).active = false
    this.need("time/txtTime", Label).text = TimeUtil.formatTimeForSecond(0)
    this.#show()
    ISN("GvGControl").reqGvGFightInfo(road)
    this.every(1, () => {
      this.#showTime()
      this.#requestNext()
    })
  }

  override onBeforeClose(): void {
    this.#duel = undefined
    this.#isNextRequested = false
  }

  #refresh(): void {
    // A road that isn't found closes the window too.
    if (ISN("GvGModel").getRoadInfo(this.openArgs[0])?.status === GvGRoadStatus.Undecided) this.#show()
    else this.close()
  }

  #show(): void {
    const { player, enemy_player } = this.#duel ?? {}
    // In the order of the fighters below: index 0 is the player's own server, index 1 the enemy's.
    const servers = [ISN("RoleDataCache").GetServerId(), ISN("GvGDataCache").enemyServerId]
    for (const [i, fighter] of [player, enemy_player].entries()) {
      const node = this.need(i ? "enemy" : "own")
      // Between two duels the previous fighters stay visible.
      if (fighter) showFighter(this, node, fighter)
      node.active = !!fighter || node.active
      const server = need(node, "txtServer", Label)
      server.text = serverTag(servers[i]!)
      server.node.active = !!server.text
    }
    this.#showTime()
  }

  #showTime(): void {
    const { end_time = 0 } = this.#duel ?? {}
    if (!end_time) return
    const left = end_time - TimeUtil.serverTime
    // With an end time of 100 and a server time of 103 the difference is -3, which is shown as 0
    // until the next duel arrives.
    this.need("time/txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(left, 0))
  }

  #requestNext(): void {
    const { end_time = 0 } = this.#duel ?? {}
    if (!end_time || end_time > TimeUtil.serverTime || this.#isNextRequested) return
    this.#isNextRequested = true
    ISN("GvGControl").reqGvGFightInfo(this.openArgs[0])
  }
}
