import type { Row } from "../../../../config/Tables"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { BattleHubEvent } from "../BattleDefine"
import { DungeonFlow } from "./DungeonFlow"

type Gift = Row<"Mount_chapter_bufflist">

const OFFERS = 3

/** After each part the wind offers three gifts, and the hero takes one along. */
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
    // The fight rests while the player chooses.
    this.battle.timeScale = 0
    normalEvent.emit(BattleHubEvent.GIFTS_OFFERED, offers)
  }

  take(id: number): void {
    const { battle } = this
    battle.timeScale = chapterDataCache.timeScale
    if (this.#taken.includes(id)) return
    this.#taken.push(id)
    const skillId = battle.tables.Mount_chapter_bufflist.getDataByKey(id)?.skill_id
    if (skillId) battle.mainCtr?.player?.skillctr.addChapterBuff(skillId)
    normalEvent.emit(BattleHubEvent.MountBuffChange, [...this.#taken])
  }

  protected override report(result: number): void {
    const outcome = { ...this.outcome(result), buff_list: this.#taken }
    netManager.send("dungeon.dungeon_mount_battle_result_c2s", outcome)
  }

  /** By weight, none twice, none that the hero has. Some qualities are promised. Not the fight's own chance. */
  #draw(chapterId: number): Gift[] {
    const { tables } = this.battle
    const row = tables.Mount_chapter.getDataByKey(chapterId)
    let pool = (row?.buff_pool ?? [])
      .filter(id => !this.#taken.includes(id))
      .flatMap(id => tables.Mount_chapter_bufflist.getDataByKey(id) ?? [])
    const promised = [...(row?.buff_guarantee ?? [])]
    const offers: Gift[] = []
    while (offers.length < OFFERS && pool.length) {
      const quality = promised.shift()
      const fitting = pool.filter(gift => gift.quality === quality)
      const offer = pick(fitting.length ? fitting : pool)
      offers.push(offer)
      pool = pool.filter(gift => gift !== offer)
    }
    return offers
  }
}

function pick(gifts: readonly Gift[]): Gift {
  let left = Math.random() * gifts.reduce((sum, { weight }) => sum + weight, 0)
  for (const gift of gifts) {
    left -= gift.weight
    if (left < 0) return gift
  }
  return gifts.at(-1)!
}
