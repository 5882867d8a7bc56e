/*
 * Shows the gifts on offer and the ones already taken in a mount fight. An offer is stored and
 * opens the choice. A tap closes it again and passes the gift's id to the flow of the fight, and
 * the row of taken gifts is redrawn when `MountBuffChange` arrives with the ids.
 */
import { EventDefine } from "../../../battle/enums"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/Label"
import { Sprite } from "../../../engine/Sprite"
import { BattleHubEvent } from "../BattleDefine"
import type { MountFlow } from "../flows/MountFlow"
import { FightPanel } from "./FightPanel"

type Gift = Row<"Mount_chapter_bufflist">

/**
 * Counted from 1 like the node names, so the index into the gifts is one less.
 */
const PLACES = [1, 2, 3]

/** Three gifts to choose from after each part, and those that the hero has. */
export class BattleMountPanel extends FightPanel {
  #gifts: readonly Gift[] = []

  override onInit(): void {
    for (const place of PLACES) this.onClick(`choice/gift${place}`, () => this.#choose(place))
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.GIFTS_OFFERED, this.#offer)
    this.addEvent(EventDefine.MountBuffChange, this.#showTaken)
  }

  override begin(): void {
    // Closes a choice that may still be open from an earlier fight.
    this.need("choice").active = false
    this.#showTaken([])
  }

  #offer(gifts: readonly Gift[]): void {
    this.#gifts = gifts
    this.need("choice").active = true
    for (const place of PLACES) {
      const gift = gifts[place - 1]
      const card = this.need(`choice/gift${place}`)
      // With two gifts on offer, place 3 finds nothing and its card is hidden.
      card.active = !!gift
      if (!gift) continue
      this.need(`choice/gift${place}/paper`, Sprite).picture = `kit/slot-96/q${gift.quality}`
      this.need(`choice/gift${place}/txtDesc`, Label).text = gift.buff_desc
      const icon = configSkill.getDataByKey(gift.skill_id)?.icon
      if (icon) this.loadIcon(this.need(`choice/gift${place}/imgIcon`, Sprite), "icon_skill", icon)
    }
  }

  #choose(place: number): void {
    const gift = this.#gifts[place - 1]
    if (!gift) return
    // Closed before `take`, so that if this call leads to a new offer at once, the choice stays
    // open for it.
    this.need("choice").active = false
    ;(battleMain.flow as MountFlow).take(gift.mount_buff_id)
  }

  #showTaken(taken: readonly number[]): void {
    // There are eight signs, so ids after the eighth aren't drawn.
    for (let i = 0; i < 8; i++) {
      const sign = this.need(`taken/sign${i + 1}`, Sprite)
      // A place beyond the taken ids asks for key 0. The sign shows only if a row is found.
      const gift = configMount_chapter_bufflist.getDataByKey(taken[i] ?? 0)
      sign.node.active = !!gift
      const icon = gift && configSkill.getDataByKey(gift.skill_id)?.icon
      if (icon) this.loadIcon(sign, "icon_skill", icon)
    }
  }
}
