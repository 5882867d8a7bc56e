import { countRed } from "../../../ui/red/countRed"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import type { OpenFunction } from "../../../ui/view/OpenFunction"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { showPurse } from "../../shared/prices"
import { ActivityEventDefine, ActivityState, type ActivityType } from "../framework/ActivityDefine"
import { dotsOfHub } from "../framework/activityReds"
import { runClock, timeLeftText } from "./clock"
import { isOpen, isShown, runIfOpen } from "./gate"

/** Something on an event's hub that opens more. */
interface HubEntry {
  /** The activity that has to be open; without one it opens at any time. */
  needs?: ActivityType
  /** What is finished there can be claimed until the event closes, some days after its end. */
  untilClosed?: boolean
  /** Can be looked at before it begins, too. */
  fromPreview?: boolean
  /** Says in how long that begins, not only that it will. */
  tellsWhen?: boolean
  /** Doesn't ask for the hub's function. */
  isFree?: boolean
  /** Isn't there at all for now. */
  isHidden?(): boolean
  /** The path of its dot, and how much there is to do, unless the path is counted elsewhere. */
  red?: readonly [path: string, count?: () => number]
  open(): void
}

export interface EventHub {
  /** Whose time it shows. */
  type: ActivityType
  /** Has to be open for its entries. */
  opensWith?: OpenFunction
  music?: string
  /** The currencies at its upper corners, `coin0` and on. */
  coins?: readonly number[]
  /** By their nodes. */
  entries: Readonly<Record<string, HubEntry>>
  /** Asks the server for news at each opening. */
  request?(): void
}

/** The place of an event, from which all that it has is reached. Its prefab is an `EventLand`. */
export abstract class EventHubView extends BaseView {
  abstract readonly rules: EventHub
  override fullScreen = true

  /** The event's icon counts its dots before anybody has opened it. */
  static onEnter(this: new () => EventHubView): void {
    const { rules } = new this()
    const entries = Object.values(rules.entries)
    for (const entry of entries) {
      const [path, count] = entry.red ?? []
      if (path && count) countRed(path, count, () => isThere(rules, entry))
    }
    dotsOfHub.set(
      rules.type,
      entries.flatMap(({ red }) => red?.[0] ?? []),
    )
  }

  override onInit(): void {
    const { type, opensWith, coins = [], entries } = this.rules
    if (this.node.find("btnHelp")) this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(type))
    for (const [name, entry] of Object.entries(entries))
      this.onClick(name, () => {
        const { needs, tellsWhen, isFree, open } = entry
        if (opensWith && !isFree && !ISN("RoleDataCache").CheckFuncOpen(opensWith, true)) return
        if (!needs || canEnter(entry)) open()
        else runIfOpen(needs, open, tellsWhen)
      })
    for (const [i, gtid] of coins.entries())
      this.onClick(`coin${i}`, () => ISN("BagModel").OpenItemTips(gtid, this.need(`coin${i}`)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, () => this.show())
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.show())
    this.addEvent(RoleEventDefine.HIDE_LIST_UPDATE, () => this.show())
    for (const [name, { red }] of Object.entries(this.rules.entries))
      if (red) this.addRedPoint(red[0], this.need(`${name}/dot`), { x: 0, y: 0 }, RedPointType.Dot)
  }

  override onAfterOpen(): void {
    const { type, music, request: ask } = this.rules
    if (music) audioMgr.playMusic(music)
    runClock(this, () => timeLeftText(type))
    this.show()
    ask?.()
  }

  override onBeforeClose(): void {
    const { music } = this.rules
    if (music) audioMgr.endMusic(music)
  }

  show(): void {
    const { type, coins = [], entries } = this.rules
    const help = this.node.find("btnHelp")
    if (help) help.active = !!ISN("ActivityDataCache").rulesOf(type)
    for (const [i, gtid] of coins.entries()) showPurse(this, this.need(`coin${i}`), gtid)
    for (const [name, { isHidden }] of Object.entries(entries)) if (isHidden) this.need(name).active = !isHidden()
  }
}

function isThere({ type, opensWith }: EventHub, entry: HubEntry): boolean {
  const isAllowed = !opensWith || entry.isFree || ISN("RoleDataCache").CheckFuncOpen(opensWith)
  return isShown(type) && isAllowed && !entry.isHidden?.() && canEnter(entry)
}

function canEnter({ needs, untilClosed, fromPreview }: HubEntry): boolean {
  if (!needs || isOpen(needs) || (untilClosed && isShown(needs))) return true
  return !!fromPreview && ISN("ActivityDataCache").GetActivityInfo(needs)?.state === ActivityState.Preview
}
