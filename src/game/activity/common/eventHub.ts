import type { Event } from "../../../base/event"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import type { OpenFunction } from "../../../ui/view/OpenFunction"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { showPurse } from "../../shared/prices"
import { MallEventDefine } from "../../trade/mall/MallDefine"
import { BattlePassDefine } from "../../trade/pass/BattlePassDefine"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { ActivityEventDefine, type ActivityType } from "../framework/ActivityDefine"
import { runClock, timeOf } from "./clock"
import { whileOpen } from "./gate"

/** Something on an event's hub that opens more. */
interface HubEntry {
  /** The activity that has to be open; without one it opens at any time. */
  needs?: ActivityType
  /** Says in how long that begins, not only that it will. */
  tellsWhen?: boolean
  /** Doesn't ask for the hub's function. */
  isFree?: boolean
  /** The path of its dot, and how much there is to do. Without a count somebody else keeps it. */
  red?: readonly [path: string, count?: () => number]
  open(): void
}

export interface Hub {
  /** Whose time it shows. */
  type: ActivityType
  /** Has to be open for its entries. */
  opensWith?: OpenFunction
  music?: string
  /** The currencies at its upper corners, `coin0` and on. */
  coins?: readonly number[]
  /** By their nodes. */
  entries: Readonly<Record<string, HubEntry>>
  /** What else may change its dots. */
  refreshOn?: readonly Event[]
  /** Asks the server for news at each opening. */
  ask?(): void
}

const redEvents: readonly Event[] = [
  ActivityEventDefine.OnActivityInfoUpdate,
  ActivityEventDefine.OnActivityInfoTaskUpdate,
  BattlePassDefine.BATTLE_PASS_INFO_UPDATE,
  MallEventDefine.MAll_INFO_UPDATE,
  BagEventDefine.GOODS_INFO_UPDATE,
  PayEventDefine.PAY_INFO_UPDATE,
  PayEventDefine.PAY_REWARD_UPDATE,
]

/** The place of an event, from which all that it has is reached. Its prefab is an `EventLand`. */
export function eventHub({ type, opensWith, music, coins = [], entries, refreshOn = [], ask }: Hub) {
  return class extends BaseView {
    override fullScreen = true

    override onInit(): void {
      this.closesOn("btnClose")
      if (this.node.find("btnHelp")) this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(type))
      for (const [name, { needs, tellsWhen, isFree, open }] of Object.entries(entries))
        this.onClick(name, () => {
          if (opensWith && !isFree && !ISN("RoleDataCache").CheckFuncOpen(opensWith, true)) return
          if (needs) whileOpen(needs, open, tellsWhen)
          else open()
        })
      for (const [i, gtid] of coins.entries())
        this.onClick(`coin${i}`, () => ISN("BagModel").OpenItemTips(gtid, this.need(`coin${i}`)))
    }

    override registerUpdateHandler(): void {
      for (const event of [...redEvents, ...refreshOn]) this.addEvent(event, () => this.show())
      for (const [name, { red }] of Object.entries(entries))
        if (red) this.addRedPoint(red[0], this.need(`${name}/dot`), { x: 0, y: 0 }, RedPointType.Dot)
    }

    override onAfterOpen(): void {
      if (music) audioMgr.playMusic(music)
      runClock(this, () => timeOf(type))
      this.show()
      ask?.()
    }

    override onBeforeClose(): void {
      if (music) audioMgr.playMusic("battle")
    }

    show(): void {
      for (const [i, gtid] of coins.entries()) showPurse(this, this.need(`coin${i}`), gtid)
      for (const { red } of Object.values(entries)) {
        if (!red) continue
        const [path, count] = red
        if (count) ISN("RedPointMgr").changeValue(path, count())
        else ISN("RedPointMgr").updateRed(path)
      }
    }
  }
}
