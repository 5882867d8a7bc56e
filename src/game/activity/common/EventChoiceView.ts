import { ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { goodsName } from "../../shared/goodsName"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { DrawEventDefine, prizesOf } from "../draw/DrawDefine"
import { isRoundNew, markRound } from "./marks"
import { lookIconOf, lookOf } from "./showPrize"

export interface EventChoice {
  /** The activity. Default: the argument of `openView`, or the mount pool without one. */
  type?: ActivityType
  /** Selects the prize whose goods can be chosen: the first that returns true. */
  of(prize: Row<"Mount_draw">): boolean
  /** Storage key that records that the player has seen this round's choice. */
  seenKey?: string
}

const PLACES = 3

/** Lets players choose a grand prize's goods once the server has unlocked it. Its prefab is a `ChoiceWindow`. */
export abstract class EventChoiceView extends BaseView {
  abstract readonly rules: EventChoice
  declare openArgs: [type?: ActivityType]
  items: readonly ItemGrid[] = []

  get type(): ActivityType {
    return this.rules.type ?? this.openArgs[0] ?? ActivityType.HorseCarnival
  }

  get prize(): Row<"Mount_draw"> | undefined {
    return prizesOf(this.type).find(this.rules.of)
  }

  override onInit(): void {
    this.items = Array.from({ length: PLACES }, (_, i) => {
      this.onClick(`options/option${i + 1}`, () => this.choose(i + 1))
      return new ItemGrid(this, this.need(`options/option${i + 1}/itemGrid`))
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(DrawEventDefine.OnHorseCarnivalUpdate, this.show)
  }

  override onAfterOpen(): void {
    const { seenKey } = this.rules
    this.show()
    if (!seenKey || !this.chosen || !isRoundNew(seenKey, this.type)) return
    markRound(seenKey, this.type)
    normalEvent.emit(DrawEventDefine.OnHorseCarnivalUpdate)
  }

  /** The chosen option, from 1. 0 while the choice is locked. */
  get chosen(): number {
    return (
      ISN("HorseCarnivalDataCache")
        .getInfo(this.type)
        .choices.get(this.prize?.id ?? 0) ?? 0
    )
  }

  show(): void {
    const { chosen } = this
    const options = new Map(this.prize?.reward_replace)
    for (const [i, item] of this.items.entries()) {
      const [gtid = 0, count = 0] = options.get(i + 1) ?? []
      const option = this.need(`options/option${i + 1}`)
      option.active = gtid > 0
      if (!gtid) continue
      item.SetItemId(gtid, count)
      const [atlas, picture] = lookIconOf(gtid) ?? []
      if (atlas && picture) this.loadIcon(need(item.node, "imgIcon", Sprite), atlas, picture)
      this.need(`options/option${i + 1}/txtOption`, Label).text = lookOf(gtid)?.name ?? goodsName(gtid)
      this.need(`options/option${i + 1}/chosen`).active = chosen === i + 1
    }
    this.need("note/lock").active = !chosen
    this.need("note/unlock").active = chosen > 0
  }

  choose(option: number): void {
    const { prize, chosen, type } = this
    if (prize && chosen) ISN("HorseCarnivalControl").send_24_66(type, prize.id, option)
  }
}
