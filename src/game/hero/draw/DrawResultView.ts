import type { Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { BaseView } from "../../../ui/view/BaseView"
import { DrawButtons } from "./DrawButtons"
import { DrawEventDefine } from "./DrawDefine"
import { isRare, revealTimes } from "./revealTimes"

/** The bursts' animations, by quality. */
const colours = ["", "", "green", "blue", "purple", "golden", "orange", "red", "pink", "color"]
const BURST = "prefab/ui-effect/Qx_tx_chouka_gaoji"
const GLOW = "prefab/ui-effect/Qx_tx_chouka_gaoji_loop"
/** How far a prize has grown when it bursts, and when it begins to glow. */
const [BURSTS_AT, GLOWS_AT] = [0.5, 0.7]
const POP = 0.2
const [COLUMNS, COLUMN_WIDTH] = [5, 130]
/** Where the middle of the list stands, and how much higher the middle of its first row. */
const [MIDDLE, FIRST_ROW] = [50, 92]
/** How much larger a single prize may be than each of ten. */
const LARGEST = 2

class Prize extends ListItem<Reward, DrawResultView> {
  override onInit(): void {
    this.onClick("itemGrid", () => ISN("BagModel").OpenItemTips(this.data.gtid, this.node))
  }

  override onRender({ gtid }: Reward, index: number): void {
    const goods = configGoods.getDataByKey(gtid)
    const paper = goods && configColor.getDataByKey(goods.quality)?.path
    this.view.loadIcon(this.need("itemGrid/imgFrame", Sprite), "icon_equip", paper ?? "")
    this.view.loadGoodsIcon(this.need("itemGrid/imgIcon", Sprite), gtid)
    this.need("txtName", Label).text = goods?.name ?? ""
    this.need("itemGrid/imgNew").active = this.view.isNew(index)
    this.node.active = this.view.isRevealed(index)
  }

  /** Pops up; the better it is, the more light it brings. */
  reveal(): void {
    const { node, view } = this
    const quality = configGoods.getDataByKey(this.data.gtid)?.quality ?? 1
    const colour = colours[quality] ?? "color"
    const light = (url: string, seconds: number, aniName: string) =>
      view.addUIEffect(url, this.need("light"), seconds, { x: 0, y: 0 }, 1, effect => {
        effect.aniName = aniName
      })
    let hasBurst = quality < 2
    let glows = quality < 4
    node.active = true
    node.setScale(0)
    if (isRare(quality, this.data.gtid in view.marks)) {
      PlatformUtil.vibrateLong()
      view.playAnim("shake")
    }
    view
      .addTween(0, 1, POP, (_, size) => {
        node.setScale(size)
        if (!hasBurst && size >= BURSTS_AT) {
          hasBurst = true
          light(BURST, 1, colour)
        }
        if (!glows && size >= GLOWS_AT) {
          glows = true
          light(GLOW, -1, `${colour}_loop`)
        }
      })
      .easing(EasingMethod.BACK_OUT)
      .start()
  }
}

/** What came out of the machine, prize by prize. */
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
    this.#list = this.addUIList(this.need("scroll", ScrollView), Prize, true, 0, 0)
    this.#list.lackCenter = true
    this.#buttons = new DrawButtons(this, this.need("draws"), Texts.DrawAgain, () => this.close())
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
    // Nobody pays for more before seeing what came.
    this.need("draws").active = false
  }

  override onBeforeClose(): void {
    this.#elapsed = 0
    this.#times = []
    this.marks = {}
  }

  /** A few stand in the middle, the larger the fewer they are. */
  #place(count: number): void {
    const list = this.need("scroll")
    const isRow = count <= COLUMNS
    const scale = isRow ? Math.min(COLUMNS / count, LARGEST) : 1
    list.setScale(scale)
    list.setPosition(
      isRow ? ((COLUMNS - count) * COLUMN_WIDTH * scale) / 2 : 0,
      MIDDLE - (isRow ? FIRST_ROW * scale : 0),
    )
  }

  /** Of several that are the same only the first is news. */
  isNew(index: number): boolean {
    const [rewards] = this.openArgs
    const { gtid } = rewards[index]!
    return gtid in this.marks && rewards.findIndex(reward => reward.gtid === gtid) === index
  }

  isRevealed(index: number): boolean {
    return index < this.#revealed
  }

  /** At most one a frame. */
  override onUpdate(dt: number): void {
    const next = this.#times[this.#revealed]
    if (next === undefined) {
      this.need("draws").active = true
      return
    }
    if (this.#elapsed >= next) this.#list.getItemByListId(this.#revealed++)?.reveal()
    this.#elapsed += dt
  }
}
