import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import type { OpenFunction } from "../../../config/contract/functions"
import { countRed } from "../../../ui/red/countRed"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { showPurse } from "../../shared/prices"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { hubRedPaths } from "../framework/activityReds"
import { runClock, timeLeftText } from "./clock"
import { isOpen, isShown, runIfOpen } from "./gate"

/** A button on an event's hub. */
interface HubEntry {
  /** The activity that must be open. Without one the button works until the event closes. */
  needs?: ActivityType
  /** Also works, and shows its red dot, while the activity is only announced. */
  fromPreview?: boolean
  /** Before the start, the message also says how long the player has to wait. */
  tellsWhen?: boolean
  /** Works even if the hub's function `opensWith` is locked. */
  isFree?: boolean
  /** Whether the button is hidden. */
  isHidden?(): boolean
  /** The path of its red dot, and the function that counts it unless the path is counted elsewhere. */
  red?: readonly [path: string, count?: () => number | boolean]
  /** The event's icon doesn't count the red dot. */
  isOffIcon?: boolean
  open(): void
}

export interface EventHub {
  /** The activity whose remaining time is shown. */
  type: ActivityType
  /** The function that must be unlocked to use the buttons. */
  opensWith?: OpenFunction
  music?: string
  /** The currencies in the upper corners: `coin0`, `coin1`. */
  coins?: readonly number[]
  /** The buttons, by node name. */
  entries: Readonly<Record<string, HubEntry>>
  /** A red dot that the event's icon counts although no button of the hub has it. */
  iconRed?: readonly [path: string, count: () => number]
  /** Requests the current state from the server at each opening. */
  request?(): void
}

/** The main screen of an event, with buttons for all its other screens. Its prefab is an `EventLand`. */
export abstract class EventHubView extends BaseView {
  abstract readonly rules: EventHub
  override fullScreen = true

  /** Registers the red dots of the buttons, because the event's icon shows their sum before the hub is opened. */
  static onEnter(this: new () => EventHubView): void {
    const { rules } = new this()
    const entries = Object.values(rules.entries)
    for (const entry of entries) {
      const [path, count] = entry.red ?? []
      if (path && count) countRed(path, count, () => isUsable(rules, entry))
    }
    const { iconRed } = rules
    if (iconRed) countRed(...iconRed, () => isShown(rules.type))
    hubRedPaths.set(
      rules.type,
      [...entries.filter(({ isOffIcon }) => !isOffIcon).map(({ red }) => red), iconRed].flatMap(red => red?.[0] ?? []),
    )
  }

  override onInit(): void {
    const { type, opensWith, coins = [], entries } = this.rules
    if (this.node.find("btnHelp")) this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(type))
    for (const [name, entry] of Object.entries(entries))
      this.onClick(name, () => {
        const { needs, tellsWhen, isFree, open } = entry
        if (opensWith && !isFree && !ISN("RoleDataCache").CheckFuncOpen(opensWith, true)) return
        // The hub can still be open after its event has closed.
        const canOpen = needs ? canEnter(entry) : ISN("ActivityDataCache").GetActivityInfo(type)?.state
        if (canOpen) open()
        else runIfOpen(needs ?? type, open, tellsWhen)
      })
    for (const [i, gtid] of coins.entries())
      this.onClick(`coin${i}`, () => ISN("BagModel").OpenItemTips(gtid, this.need(`coin${i}`)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.show)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.show)
    this.addEvent(RoleEventDefine.HIDE_LIST_UPDATE, this.show)
    for (const [name, { red }] of Object.entries(this.rules.entries))
      if (red) this.addRedPoint(red[0], this.need(`${name}/dot`), { x: 0, y: 0 }, RedPointType.Dot)
  }

  override onAfterOpen(): void {
    const { type, music, request } = this.rules
    if (music) this.playMusic(music)
    runClock(this, () => timeLeftText(type))
    this.show()
    request?.()
  }

  show(): void {
    const { type, coins = [], entries } = this.rules
    const help = this.node.find("btnHelp")
    if (help) help.active = !!ISN("ActivityDataCache").rulesOf(type)
    for (const [i, gtid] of coins.entries()) showPurse(this, this.need(`coin${i}`), gtid)
    for (const [name, { isHidden }] of Object.entries(entries)) if (isHidden) this.need(name).active = !isHidden()
  }
}

function isUsable({ type, opensWith }: EventHub, entry: HubEntry): boolean {
  const isAllowed = !opensWith || entry.isFree || ISN("RoleDataCache").CheckFuncOpen(opensWith)
  const isListed = isShown(type) || (entry.fromPreview && isPreview(type))
  return !!isListed && isAllowed && !entry.isHidden?.() && canEnter(entry)
}

function isPreview(type: ActivityType): boolean {
  return ISN("ActivityDataCache").GetActivityInfo(type)?.state === ActivityState.Preview
}

function canEnter({ needs, fromPreview }: HubEntry): boolean {
  if (!needs || isOpen(needs)) return true
  return !!fromPreview && isPreview(needs)
}
