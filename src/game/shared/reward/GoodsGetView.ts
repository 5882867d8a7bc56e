import type { Reward } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { Widget } from "../../../engine/components/Widget"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { need } from "../../../ui/view/need"
import { flyEvents } from "../CommonDefine"
import { RewardSlot } from "./RewardSlot"
import { joinRewards, sortRewards } from "./rewards"

/** From this number on, the rewards are shown in a list. */
const LISTED = 5
const LINE = 124
const MAX_LINES = 4

/** Seconds until the first reward appears. */
const FIRST = 0.12
/** Seconds after the opening in which new rewards are animated. Those that are scrolled to later appear at once. */
const OPENING = 0.1

class RewardCell extends ListItem<Reward, GoodsGetView> {
  #slot!: RewardSlot

  override onInit(): void {
    this.#slot = new RewardSlot(this.view, this.node)
  }

  override onRender(reward: Reward): void {
    this.#slot.show(reward)
    this.view.place(this.#slot)
  }
}

type OpenArgs = [entries: readonly Reward[], extra?: readonly [number, number], description?: string]

/** Shows goods that the player has just received, one after another. */
export class GoodsGetView extends BasePopupView {
  declare openArgs: OpenArgs
  #rays!: Node
  #list!: UIList<RewardCell>
  #describedList!: UIList<RewardCell>
  /** Seconds since the opening. */
  #time = 0
  /** Delay of the next reward, in seconds after the opening. */
  #next = 0
  /** Slots of the rewards that fly to the main screen, by goods id. */
  readonly #homing = new Map<number, RewardSlot>()

  override onInit(): void {
    this.#rays = this.need("rays")
    this.#list = this.addList("root/scrollGoodsList", RewardCell)
    this.#describedList = this.addList("root/desScroll", RewardCell)
    this.closesOn("root")
  }

  /** Shows goods. If the view is open, adds them to the goods that are shown. */
  override open(openArgs: OpenArgs): void {
    super.open(uiMgr.staysOpen(this) ? joinArgs(this.openArgs, openArgs) : openArgs)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    audioMgr.playSound("common_reward")
    const [entries, extra, description = ""] = this.openArgs
    const rewards = sortRewards(entries)
    this.#homing.clear()
    this.#time = 0
    this.#next = FIRST

    const isList = rewards.length >= LISTED
    this.#fit(isList ? Math.ceil(rewards.length / LISTED) : 1, !!description, !!extra)
    this.need("root/content").active = !isList
    this.#list.scrollView.node.active = isList && !description
    this.#describedList.scrollView.node.active = isList && !!description
    this.need("root/des", Label).text = description
    if (isList) (description ? this.#describedList : this.#list).datas = rewards
    else this.#showFew(rewards)
    this.#showExtra(extra)
  }

  /** Lets gold, diamonds and treasure boxes fly from their slots to the main screen. */
  override close(): void {
    const isHidden = uiMgr.openFullScreenNum.size > 0
    for (const [gtid, { node }] of this.#homing)
      if (!isHidden && node.activeInHierarchy) normalEvent.emit(flyEvents[gtid]!, node.toWorld({ x: 0, y: 0 }))
    this.#homing.clear()
    super.close()
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    this.#time += dt
    this.#rays.angle -= 12 * dt
  }

  place(slot: RewardSlot): void {
    if (slot.gtid in flyEvents) this.#homing.set(slot.gtid, slot)
    if (this.#time > OPENING) slot.rest()
    else this.#next = slot.place(this.#next)
  }

  #showFew(rewards: readonly Reward[]): void {
    const content = this.need("root/content/content")
    content.removeAllChildren()
    for (const reward of rewards) {
      const node = cloneNode(this.need("root/content/item"))
      node.active = true
      content.addChild(node)
      const slot = new RewardSlot(this, node)
      slot.show(reward)
      this.place(slot)
    }
  }

  #showExtra(extra: readonly [number, number] | undefined): void {
    const node = this.need("root/extra")
    node.active = !!extra
    if (!extra) return
    this.loadGoodsIcon(this.need("root/extra/imgIcon", Sprite), extra[0])
    this.need("root/extra/num", Label).text = `+${extra[1]}`
  }

  /** Adapts the window's height to the rewards. */
  #fit(lines: number, hasDescription: boolean, hasExtra: boolean): void {
    const shift = hasDescription ? 40 : 0
    this.need("root").height = 96 + shift + Math.min(lines, MAX_LINES) * LINE + (hasExtra ? 88 : 0)
    this.need("root/content", Widget).top = 66 + shift
    for (const { scrollView } of [this.#list, this.#describedList])
      need(scrollView.node, "", Widget).bottom = 16 + (hasExtra ? 88 : 0)
  }
}

function joinArgs([shown, shownExtra, shownDescription]: OpenArgs, [entries, extra, description]: OpenArgs): OpenArgs {
  // Only draws of an event have extra goods: the same for each draw.
  const extras = extra && shownExtra ? ([extra[0], extra[1] + shownExtra[1]] as const) : (extra ?? shownExtra)
  // A description is only true for the goods with which it came.
  return [joinRewards([...shown, ...entries]), extras, description === shownDescription ? description : undefined]
}
