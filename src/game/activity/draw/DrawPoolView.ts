import { Sprite } from "../../../engine/components/Sprite"
import { hasGoods } from "../common/EventStoreView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { lookOf } from "../common/showPrize"
import { ActivityType } from "../framework/ActivityDefine"
import { goodsOf } from "./DrawDefine"

/** Goods that have no figure, but a card: of them the table names a picture. */
const CARDS = [12, 20]

/** Draws from fifteen places around one large prize. Its prefab is a `WheelPage` with `pool`. */
export abstract class DrawPoolView extends EventWheelView {
  protected override readonly usual: Partial<EventWheel> = {
    spin: { sound: "common_guguji" },
    newsEvery: 2,
    // Tickets wait for a good pool.
    isQuiet: true,
    isSpecial: ({ is_jackpot }) => is_jackpot === 1,
  }
  effect = 0
  figure = ""

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { type } = this
    const { task_list = [] } = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg ?? {}
    this.need("tasks").active = type === ActivityType.HorseCarnival || task_list.length > 0
    this.need("store").active = hasGoods(type)
  }

  override onBeforeClose(): void {
    this.figure = ""
  }

  override show(): void {
    super.show()
    const [grand] = this.prizes
    this.need("choose").active = !!this.rules.choose && !!grand?.reward_replace.length
    this.showSureIn(grand)
    this.showGrand()
  }

  /** The grand prize stands in the middle all the time. */
  override showBest(): void {}

  /** In full where it has a figure, else as goods. */
  showGrand(): void {
    const [grand] = this.prizes
    if (!grand) return
    const [gtid = 0, count = 0] = goodsOf(grand, this.info)
    const choice = this.info.choices.get(grand.id) ?? 0
    const [, scale, [place] = [], angle] = grand.ext[choice - 1] ?? [0, grand.scale, grand.pos, grand.rotate]
    const isCard = CARDS.includes(configGoods.getDataByKey(gtid)?.type ?? 0)
    const picture = choice ? "" : grand.show_picture
    const figure = isCard ? "" : picture || (lookOf(gtid)?.path ?? "")
    this.best.node.active = !figure
    this.best.SetItemId(gtid, count)
    if (isCard && picture) this.loadIcon(this.need("best/imgIcon", Sprite), "icon_item", picture)
    if (figure === this.figure) return
    this.figure = figure
    this.removeUIEffect(this.effect)
    const stage = this.need("stage")
    stage.angle = angle
    const [x = 0, y = 0] = place ?? []
    if (figure) this.effect = this.addUIEffect(figure, stage, -1, { x, y }, scale || 1)
  }
}
