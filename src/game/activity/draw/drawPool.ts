import { hasGoods } from "../common/eventStore"
import { eventWheel, type Wheel } from "../common/eventWheel"
import { lookOf } from "../common/showPrize"
import { goodsOf } from "./DrawDefine"

/** Draws from fifteen places around one large prize. Its prefab is a `PoolPage`. */
export function drawPool(pool: Wheel) {
  return class extends eventWheel({ sound: "common_guguji", newsEvery: 2, ...pool }) {
    effect = 0
    figure = ""

    override onAfterOpen(): void {
      super.onAfterOpen()
      const type = pool.type()
      const { task_list = [] } = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg ?? {}
      this.need("tasks").active = task_list.length > 0
      this.need("store").active = hasGoods(type)
    }

    override onBeforeClose(): void {
      this.figure = ""
    }

    override show(): void {
      super.show()
      const [grand] = this.prizes
      this.need("choose").active = !!grand?.reward_replace.length
      this.showSureIn(grand?.id ?? 0)
      this.showGrand()
    }

    /** Tickets wait for a good pool: they don't call for attention. */
    override showCosts(): void {
      super.showCosts()
      for (const name of ["draw1", "draw10"]) this.need(`${name}/red`).active = false
    }

    /** The grand prize stands in the middle all the time. */
    override showBest(): void {
      this.shown++
      this.showWinner()
    }

    /** In full where it has a figure, else as goods. */
    showGrand(): void {
      const [grand] = this.prizes
      if (!grand) return
      const [gtid = 0, count = 0] = goodsOf(grand, this.info)
      const choice = this.info.choices.get(grand.id) ?? 0
      const [, scale, [place] = [], angle] = grand.ext[choice - 1] ?? [0, grand.scale, grand.pos, grand.rotate]
      const figure = (choice ? "" : grand.show_picture) || (lookOf(gtid)?.path ?? "")
      this.best.node.active = !figure
      this.best.SetItemId(gtid, count)
      if (figure === this.figure) return
      this.figure = figure
      this.removeUIEffect(this.effect)
      const stage = this.need("stage")
      stage.angle = angle
      const [x = 0, y = 0] = place ?? []
      if (figure) this.effect = this.addUIEffect(figure, stage, -1, { x, y }, scale || 1)
    }
  }
}
