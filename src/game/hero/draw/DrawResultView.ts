/*
 * Shows the rewards of a draw one after another. On opening, the view works out a time for each
 * prize and fills the list with hidden cells. `onUpdate` then counts the elapsed time and reveals
 * the next cell when its time has come. The cells ask the view whether they are revealed or new,
 * so `marks` and `#revealed` must be set before the list gets its data.
 */
import type { Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { popIn } from "../../shared/reward/popIn"
import { frameOf } from "../../shared/widgets/frameOf"
import { DrawButtons } from "./DrawButtons"
import { DrawEventDefine } from "./DrawDefine"
import { isRare, revealTimes } from "./revealTimes"

const COLUMNS = 5
/**
 * The width of a cell and the gap after it in the prefab: 122 + 8.
 */
const COLUMN_WIDTH = 130
/** The position of the list's centre. */
const LIST_Y = 50
/** Distance from the list's centre to the centre of its first row. */
const FIRST_ROW = 92
/** The maximum scale of a single prize. */
const MAX_SCALE = 2

class Prize extends ListItem<Reward, DrawResultView> {
  override onInit(): void {
    this.onClick("itemGrid", () => ISN("BagModel").OpenItemTips(this.data.gtid, this.node))
  }

  override onRender({ gtid }: Reward, index: number): void {
    const goods = configGoods.getDataByKey(gtid)
    this.view.loadIcon(this.need("itemGrid/imgFrame", Sprite), ...frameOf(goods?.quality))
    this.view.loadGoodsIcon(this.need("itemGrid/imgIcon", Sprite), gtid)
    this.need("txtName", Label).text = goods?.name ?? ""
    this.need("itemGrid/imgNew").active = this.view.isNew(index)
    // A cell that is rendered again stays visible if its prize was already revealed.
    this.node.active = this.view.isRevealed(index)
  }

  /** Shows the prize with an animation and the light effects of its quality. */
  reveal(): void {
    const { node, view } = this
    // Unknown goods count as quality 1.
    const quality = configGoods.getDataByKey(this.data.gtid)?.quality ?? 1
    node.active = true
    popIn(view, node, this.need("light"), quality)
    // Here every copy of a new prize counts as marked, while `isNew` labels just the first.
    if (isRare(quality, this.data.gtid in view.marks)) {
      PlatformUtil.vibrateLong()
      view.playAnim("shake")
    }
  }
}

/** Reveals the results of a draw one by one. */
export class DrawResultView extends BaseView {
  declare openArgs: [rewards: readonly Reward[], pool: number, marks: Record<number, true>]
  override tweenOpenTime = 0
  marks: Readonly<Record<number, true>> = {}
  #list!: UIList<Prize>
  #buttons!: DrawButtons
  #times: readonly number[] = []
  #revealed = 0
  #elapsed = 0

  override onInit(): void {
    this.#list = this.addList("scroll", Prize, { atOnce: true })
    this.#list.lackCenter = true
    // Drawing again closes this view as soon as the request is sent. It calls `close` directly, so
    // the event in `leave` is not emitted.
    this.#buttons = new DrawButtons(this, this.need("draws"), Texts.DrawAgain, { onSent: () => this.close() })
  }

  override leave(): void {
    normalEvent.emit(DrawEventDefine.DRAW_RESULT_VIEW_CLOSE)
    this.close()
  }

  override onAfterOpen(): void {
    const [rewards, pool, marks] = this.openArgs
    audioMgr.playSound("common_zhaohuan")
    this.#elapsed = 0
    this.#revealed = 0
    this.marks = marks
    this.#times = revealTimes(rewards, marks)
    this.#list.virtual = false
    this.#list.datas = rewards
    this.#place(rewards.length)
    this.#buttons.show(pool)
  }

  override onBeforeClose(): void {
    this.#elapsed = 0
    // Without times `onUpdate` finds no next prize and stops.
    this.#times = []
    this.marks = {}
  }

  /** Centres and enlarges up to five prizes. */
  #place(count: number): void {
    const list = this.need("scroll")
    const isRow = count <= COLUMNS
    // One or two prizes get the maximum of 2, three get 5 / 3 and five get 1.
    const scale = isRow ? Math.min(COLUMNS / count, MAX_SCALE) : 1
    list.setScale(scale)
    // Moves the list right by half the width of the empty columns, and down so that the first row
    // sits at the list's usual centre. For one prize that is 4 * 130 * 2 / 2 = 520 to the right
    // and 50 - 92 * 2 = -134 in height.
    list.setPosition(
      isRow ? ((COLUMNS - count) * COLUMN_WIDTH * scale) / 2 : 0,
      LIST_Y - (isRow ? FIRST_ROW * scale : 0),
    )
  }

  /** Whether a prize is marked as new. Of several equal ones only the first is. */
  isNew(index: number): boolean {
    const [rewards] = this.openArgs
    const { gtid } = rewards[index]!
    return gtid in this.marks && rewards.findIndex(reward => reward.gtid === gtid) === index
  }

  isRevealed(index: number): boolean {
    return index < this.#revealed
  }

  /** Reveals at most one prize per frame. */
  override onUpdate(dt: number): void {
    const next = this.#times[this.#revealed]
    if (next === undefined) return
    // The index is raised before `reveal` runs, so the view already counts this prize as revealed.
    if (this.#elapsed >= next) this.#list.getItemByListId(this.#revealed++)?.reveal()
    // Time is added after the check, so a prize with time 0 appears in the first frame.
    this.#elapsed += dt
  }
}
