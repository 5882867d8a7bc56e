import { Texts } from "../../../../../build/generated/texts"
import type { Event } from "../../../../base/event"
import type { Row } from "../../../../config/Tables"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { owned } from "../../../shared/prices"

export interface BulletSwitch {
  bullets(): readonly Row<"Seven_trial_bullet">[]
  /** Emitted with the selected bullet. */
  changed: Event<[bullet: number]>
  /** The texts shown if the player can't pay for a bullet, by bullet. Without one the price isn't checked. */
  refusals?: Readonly<Record<number, number>>
  /** The bullet whose stock is shown, and the text for it. */
  stock?: { readonly bullet: number; readonly text: Texts }
}

/** Selects the bullet of a slingshot. It is opened with the current one. Its prefab is a `BulletWindow`. */
export abstract class BulletSwitchView extends BaseView {
  declare openArgs: [bullet: number]
  abstract readonly rules: BulletSwitch
  chosen = 1
  /** The bullets for which the prefab has a node. */
  shown: readonly Row<"Seven_trial_bullet">[] = []

  override onInit(): void {
    this.shown = this.rules.bullets().filter(({ id }) => this.node.find(`bullet${id}`))
    for (const bullet of this.shown) this.onClick(`bullet${bullet.id}`, () => this.take(bullet))
  }

  override onAfterOpen(): void {
    const { stock } = this.rules
    this.chosen = this.openArgs[0] || 1
    for (const { id, des, picture, demage_num, item_cost } of this.shown) {
      this.need(`bullet${id}/txtDesc`, Label).text = des
      this.need(`bullet${id}/txtDamage`, Label).text = textWith(Texts.DamageOf, demage_num)
      this.loadIcon(this.need(`bullet${id}/imgIcon`, Sprite), "autumn_shot", picture)
      const isCounted = stock?.bullet === id
      this.need(`bullet${id}/txtCount`, Label).text = isCounted ? textWith(stock.text, owned(item_cost[0])) : ""
    }
    this.show()
  }

  take({ id, item_cost: [gtid, num] }: Row<"Seven_trial_bullet">): void {
    if (id === this.chosen) return
    const refusal = this.rules.refusals?.[id]
    if (refusal && owned(gtid) < num) {
      tip(refusal)
      return
    }
    this.chosen = id
    this.show()
    normalEvent.emit(this.rules.changed, id)
    tip(Texts.Loaded)
  }

  show(): void {
    for (const { id } of this.shown) this.need(`bullet${id}/imgSelect`).active = id === this.chosen
  }
}
