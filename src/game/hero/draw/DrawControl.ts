/*
 * Connects the server's draw messages with the cache and the result view. A list of pools goes
 * straight to `DrawDataCache`. The reply to a draw first updates its pool there and then opens
 * `DrawResultView` with the rewards and the marks for new skills and pets.
 */
import type { Messages, Reward } from "../../../../build/generated/messages"
import { GoodsType } from "../../../config/contract/goods"

declare global {
  interface Singletons {
    DrawControl: DrawControl
  }
}

/** Sends and receives the messages about drawing skills and pets. */
export class DrawControl {
  constructor() {
    netManager.addEventListener("draw.draw_info_s2c", this.on_draw_info_s2c, this)
    netManager.addEventListener("draw.draw_card_s2c", this.on_draw_card_s2c, this)
  }

  reqDrawInfo(): void {
    netManager.send("draw.draw_info_c2s", {})
  }

  reqDraw(pool_id: number, num: number): void {
    netManager.send("draw.draw_card_c2s", { pool_id, num })
  }

  on_draw_info_s2c({ pool_list }: Messages["draw.draw_info_s2c"]): void {
    ISN("DrawDataCache").initDrawInfo(pool_list)
  }

  on_draw_card_s2c({ pool_list: pool, reward_list }: Messages["draw.draw_card_s2c"]): void {
    // Without a pool in the reply, nothing is stored and no result is shown.
    if (!pool) return
    ISN("DrawDataCache").updateDrawInfo(pool)
    uiMgr.openView("DrawResultView", reward_list, pool.pool_id, newGoods(reward_list))
  }
}

/** Returns the goods ids of skills and pets that the player doesn't own yet. */
function newGoods(rewards: readonly Reward[]): Record<number, true> {
  const marks: Record<number, true> = {}
  for (const { gtid } of rewards) {
    const goods = configGoods.getDataByKey(gtid)
    // For skills and pets the first effect is their own id. Unknown goods give NaN, but they match
    // neither type below.
    const id = Number(goods?.effect[0])
    const isNewSkill = goods?.type === GoodsType.Skill && !ISN("SkillModel").getSystemSkillInfoBySkillId(id)
    const isNewPet = goods?.type === GoodsType.Pet && !ISN("PetModel").getPetInfoByPetId(id)
    // Marks are kept by gtid, so equal rewards share one.
    if (isNewSkill || isNewPet) marks[gtid] = true
  }
  return marks
}
