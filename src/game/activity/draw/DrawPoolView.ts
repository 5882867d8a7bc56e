import { Texts } from "../../../../build/generated/texts"
import { Sprite } from "../../../engine/components/Sprite"
import { hasGoods } from "../common/EventStoreView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { lookOf } from "../common/showPrize"
import { ActivityType } from "../framework/ActivityDefine"
import { goodsOf } from "./DrawDefine"

/** The types of goods that are shown as a picture from the table, because they have no effect. */
const PICTURED = [12, 20]

/** A draw pool: fifteen prizes around a showcase of the grand prize. Its prefab is a `WheelPage` with `pool`. */
export abstract class DrawPoolView extends EventWheelView {
  protected override readonly usual: Partial<EventWheel> = {
    spin: { sound: "common_guguji" },
    newsEvery: 2,
    bestWithin: () => GetLanguage_UI(Texts.OneOfTheBestWithinDraws),
    // Players save their tickets for a good pool.
    isQuiet: true,
    isSpecial: ({ is_jackpot }) => is_jackpot === 1,
  }
  /** The handle of the showcase's effect, and its path. */
  effect = 0
  effectPath = ""

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { type } = this
    const { task_list = [] } = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg ?? {}
    this.need("tasks").active = type === ActivityType.HorseCarnival || task_list.length > 0
    this.need("store").active = hasGoods(type)
  }

  override onBeforeClose(): void {
    this.effectPath = ""
  }

  override show(): void {
    super.show()
    const [grand] = this.prizes
    this.need("choose").active = !!this.rules.choose && !!grand?.reward_replace.length
    this.showSureIn(grand)
    this.showGrandPrize()
  }

  /** The middle always shows the grand prize. */
  override showBest(): void {}

  /** Shows the grand prize as an effect if it has one, else as goods. */
  showGrandPrize(): void {
    const [grand] = this.prizes
    if (!grand) return
    const [gtid = 0, count = 0] = goodsOf(grand, this.info)
    const choice = this.info.choices.get(grand.id) ?? 0
    const [, scale, [place] = [], angle] = grand.ext[choice - 1] ?? [0, grand.scale, grand.pos, grand.rotate]
    const isPictured = PICTURED.includes(configGoods.getDataByKey(gtid)?.type ?? 0)
    const picture = choice ? "" : grand.show_picture
    const path = isPictured ? "" : picture || (lookOf(gtid)?.path ?? "")
    this.best.node.active = !path
    this.best.SetItemId(gtid, count)
    this.loadGoodsIcon(this.need("choose/imgIcon", Sprite), gtid)
    if (isPictured && picture) this.loadIcon(this.need("best/imgIcon", Sprite), "icon_item", picture)
    if (path === this.effectPath) return
    this.effectPath = path
    this.removeUIEffect(this.effect)
    const stage = this.need("stage")
    stage.angle = angle
    const [x = 0, y = 0] = place ?? []
    if (path) this.effect = this.addUIEffect(path, stage, -1, { x, y }, scale || 1)
  }
}
