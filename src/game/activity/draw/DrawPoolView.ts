import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { GoodsType } from "../../../config/contract/goods"
import { Sprite } from "../../../engine/components/Sprite"
import { need } from "../../../ui/view/need"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { hasGoods } from "../common/eventStore"
import { lookOf } from "../common/showPrize"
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
    hidesDrawDots: true,
    isSpecial: ({ is_jackpot }) => is_jackpot === 1,
  }
  /** The handles of the effects in the showcase and in the first slot, and their path. */
  effects: readonly number[] = []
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
    this.need("grand").active = !!grand && this.drawsUntil(grand) > 0
    this.showGrandPrize()
  }

  /** The middle always shows the grand prize. */
  override showBest(): void {}

  /** Shows the grand prize in the showcase and in the first slot: as an effect if it has one, else as goods. */
  showGrandPrize(): void {
    const [grand] = this.prizes
    if (!grand) return
    const [gtid = 0, count = 0] = goodsOf(grand, this.info)
    const choice = this.info.choices.get(grand.id) ?? 0
    const [, scale, places = [], angle] = grand.ext[choice - 1] ?? [0, grand.scale, grand.pos, grand.rotate]
    const isPictured = PICTURED.includes(configGoods.getDataByKey(gtid)?.type ?? 0)
    const picture = choice ? "" : grand.show_picture
    const path = isPictured ? "" : picture || (lookOf(gtid)?.path ?? "")
    this.best.node.active = !path
    this.best.SetItemId(gtid, count)
    this.loadGoodsIcon(this.need("choose/imgIcon", Sprite), gtid)
    const slot = this.slots[0]!.node
    const { type, quality = 0 } = configGoods.getDataByKey(gtid) ?? {}
    // Fates have frames of their own.
    const frame = type === GoodsType.Fate ? "" : configColor.getDataByKey(quality)?.big_path
    if (frame) this.loadIcon(need(slot, "imgFrame", Sprite), "icon_equip", frame)
    need(slot, "imgIcon").active = !path
    if (isPictured && picture)
      for (const node of [this.best.node, slot]) this.loadIcon(need(node, "imgIcon", Sprite), "icon_item", picture)
    if (path === this.effectPath) return
    this.effectPath = path
    for (const effect of this.effects) this.removeUIEffect(effect)
    this.effects = [this.need("stage"), need(slot, "stage")].map((stage, i) => {
      stage.angle = angle
      const [x = 0, y = 0] = places[i] ?? []
      return path ? this.addUIEffect(path, stage, -1, { x, y }, (scale || 1) / (i ? 3 : 1)) : 0
    })
  }
}
