/*
 * After a won part, draws up to three buffs and either takes the best at once or pauses the fight
 * and offers them with GIFTS_OFFERED. `take` ends the pause, gives the hero the buff's skill and
 * announces the new list. The taken ids are left out of later draws and are sent with the result.
 */
import type { Row } from "../../../../config/Tables"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { BattleHubEvent } from "../BattleDefine"
import { DungeonFlow } from "./DungeonFlow"

type Buff = Row<"Mount_chapter_bufflist">

const OFFERS = 3

/** A dungeon in which the player chooses one of three buffs after each part. */
export class MountFlow extends DungeonFlow {
  readonly #taken: number[] = []

  override onPartWon(chapterId: number): void {
    const offers = this.#draw(chapterId)
    if (!offers.length) return
    if (ISN("GameSetting").Get(GameSettingKey.MOUNT_AUTO_GET)) {
      const best = offers.reduce((a, b) => (b.quality > a.quality ? b : a))
      this.take(best.mount_buff_id)
      return
    }
    // The fight is paused while the player chooses.
    this.battle.timeScale = 0
    normalEvent.emit(BattleHubEvent.GIFTS_OFFERED, offers)
  }

  take(id: number): void {
    const { battle } = this
    // Comes before the check for a repeated id, which would otherwise return with the fight still
    // paused.
    battle.timeScale = chapterDataCache.timeScale
    if (this.#taken.includes(id)) return
    this.#taken.push(id)
    battle.curRecord?.buff_collects.push(id)
    const skillId = battle.tables.Mount_chapter_bufflist.getDataByKey(id)?.skill_id
    if (skillId) battle.mainCtr?.player?.skillctr.addChapterBuff(skillId)
    normalEvent.emit(BattleHubEvent.MountBuffChange, [...this.#taken])
  }

  protected override report(result: number): void {
    const outcome = { ...this.outcome(result), buff_list: this.#taken }
    netManager.send("dungeon.dungeon_mount_battle_result_c2s", outcome)
  }

  /**
   * Draws different buffs by weight from those that the hero doesn't have. The row guarantees some qualities. The draw
   * doesn't use the fight's random numbers.
   */
  #draw(chapterId: number): Buff[] {
    const { tables } = this.battle
    const row = tables.Mount_chapter.getDataByKey(chapterId)
    let pool = (row?.buff_pool ?? [])
      .filter(id => !this.#taken.includes(id))
      .flatMap(id => tables.Mount_chapter_bufflist.getDataByKey(id) ?? [])
    const guaranteed = [...(row?.buff_guarantee ?? [])]
    const offers: Buff[] = []
    while (offers.length < OFFERS && pool.length) {
      // Undefined once the guarantees are used up. Then no buff fits and the whole pool takes
      // part.
      const quality = guaranteed.shift()
      const fitting = pool.filter(buff => buff.quality === quality)
      const offer = pick(fitting.length ? fitting : pool)
      offers.push(offer)
      pool = pool.filter(buff => buff !== offer)
    }
    return offers
  }
}

function pick(buffs: readonly Buff[]): Buff {
  // With weights 1 and 3 and a random value of 0.5, `left` goes from 2 to 1 to -2, so the second
  // buff is picked.
  let left = Math.random() * buffs.reduce((sum, { weight }) => sum + weight, 0)
  for (const buff of buffs) {
    left -= buff.weight
    if (left < 0) return buff
  }
  // Reached if all weights are 0, because `left` then never falls below 0.
  return buffs.at(-1)!
}
