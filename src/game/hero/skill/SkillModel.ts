import type { ActiveSkill, KV, SkillLevel, SkillTab } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import { SkillType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ALL_SKILL_PLACES } from "../../../config/contract/skills"
import type { Pairs } from "../../../config/pairs"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { withBonuses } from "../../shared/attributes/withBonuses"
import { LoadoutQueries } from "../../shared/loadouts/LoadoutTabs"
import { PendingSlots } from "../../shared/loadouts/PendingSlots"
import type { SkillPlace } from "../../shared/loadouts/skills"
import { firstOf, owned } from "../../shared/prices"

declare global {
  interface Singletons {
    SkillModel: SkillModel
  }
}

const LOCKED = -1

/** Read access to the player's skills. */
export class SkillModel extends LoadoutQueries<SkillTab> {
  protected override readonly tabs = ISN("SkillDataCache")
  readonly pendingSlots = new PendingSlots()

  // Worn skills

  /** Returns one entry per slot. Locked slots have the skill id −1. */
  getActiveSkillList(): ActiveSkill[] {
    return ALL_SKILL_PLACES.map(
      pos_id => this.getActiveSkillByPos(pos_id) ?? { pos_id, skill_id: LOCKED, skill_lv: 0, delay_time: 0 },
    )
  }

  getPassiveSkillList(): SkillLevel[] {
    return this.tabs.passiveSkillList.filter(({ skill_id }) => {
      const skill = configSkill.getDataByKey(skill_id)
      if (!skill) printLogErr("没有技能配置", skill_id)
      return skill?.type === SkillType.PASSIVE_EFFECT || skill?.type === SkillType.PARTNER_SKILL
    })
  }

  /** Returns the content of a slot in a tab. Slots are unlocked for all tabs at once. */
  placeOf(tab: number, pos: number): SkillPlace {
    if (!this.checkPosUnlock(pos)) return "locked"
    const id = this.getTabInfo(tab)?.pos_info.find(({ k }) => k === pos)?.v
    return id ? { id, level: this.getSystemSkillInfoBySkillId(id)?.skill_lv } : "empty"
  }

  checkPosUnlock(pos: number): boolean {
    return this.tabs.activePosIdToInfo.has(pos)
  }

  getActiveSkillByPos(pos: number): ActiveSkill | undefined {
    return this.tabs.activePosIdToInfo.get(pos)
  }

  /** Returns the slot of a worn skill, or 0. */
  getSkillWearPos(skillId: number): number {
    return ALL_SKILL_PLACES.find(pos => this.getActiveSkillByPos(pos)?.skill_id === skillId) ?? 0
  }

  getEmptyPosList(): number[] {
    return ALL_SKILL_PLACES.filter(
      pos => this.getActiveSkillByPos(pos)?.skill_id === 0 && configSkill_pos.getDataByKey(pos)?.type,
    )
  }

  /** Returns the first free slot for a skill that has no pending request for another one. */
  getEmptyPos(skill: number): number | undefined {
    return this.pendingSlots.find(skill, this.getEmptyPosList())
  }

  tryShowPosLockTips(pos: number): void {
    ISN("MessageView").showFlyTip(configSkill_pos.getDataByKey(pos)?.desc ?? "")
  }

  // Owned skills

  getSystemSkillInfoBySkillId(skillId: number): SkillLevel | undefined {
    return this.tabs.systemSkillIdToInfo.get(skillId)
  }

  /** Whether a skill is available. Some skills are added at a later date. */
  checkSkillCanShow(skillId: number): boolean {
    const skill = configSkill.getDataByKey(skillId)
    return !!skill && (!skill.open_time.length || TimeUtil.checkOpenTime(skill.open_time))
  }

  /** Returns the price of a skill's next level, or undefined at the highest level. */
  priceOfNext(skillId: number): Pairs | undefined {
    const level = this.getSystemSkillInfoBySkillId(skillId)?.skill_lv ?? 0
    return configSkill_level.getDataByKeys("id", skillId, "level", level + 1)?.expend
  }

  checkSkillCanUpgrade(skillId: number): boolean {
    if (!this.getSystemSkillInfoBySkillId(skillId) || !this.checkSkillCanShow(skillId)) return false
    return !!this.priceOfNext(skillId)?.every(([gtid = 0, count = 0]) => owned(gtid) >= count)
  }

  checkSkillCanCompose(skillId: number): boolean {
    return this.checkSkillCanShow(skillId) && this.getSkillComposeNum(skillId).v > 0
  }

  checkAnySkillCompose(): boolean {
    return ConfigGlobal.skill_system.some(id => this.checkSkillCanCompose(id))
  }

  /** Returns the material of a skill at its highest level, and how many times it can be composed. */
  getSkillComposeNum(skillId: number): KV {
    const level = this.getSystemSkillInfoBySkillId(skillId)?.skill_lv
    if (!level || this.priceOfNext(skillId)) return { k: 0, v: 0 }
    const [piece] = firstOf(configSkill_level.getDataByKeys("id", skillId, "level", level)?.expend)
    const mix = configMix.getDataByKey(piece)
    const isPossible = !!mix?.cost && this.checkHasSkillByQuality(mix.quality + 1)
    return { k: piece, v: isPossible ? Math.floor(owned(piece) / mix.cost) : 0 }
  }

  getAllComposeSkill(): KV[] {
    return ConfigGlobal.skill_system.map(id => this.getSkillComposeNum(id)).filter(({ v }) => v > 0)
  }

  checkHasSkillByQuality(quality: number): boolean {
    return ConfigGlobal.skill_system.some(
      id => this.getSystemSkillInfoBySkillId(id) && configSkill.getDataByKey(id)?.quality === quality,
    )
  }

  // Additional attributes of skills

  getSkillAttrs(): ReadonlyMap<number, ReadonlyMap<number, number>> {
    return this.tabs.skillIdToAttr
  }

  getSkillAttrInfoByCfgId(skillId: number): ReadonlyMap<number, number> | undefined {
    return this.tabs.skillIdToAttr.get(skillId)
  }

  getSkillAttrByAttrId(skillId: number, attrId: number): number {
    return this.getSkillAttrInfoByCfgId(skillId)?.get(attrId) ?? 0
  }

  /** Returns an attribute of the hero with the additional values and percentages for a skill. */
  getSkillFactAttrValue(base: number, skillId: number, attrId: number): number {
    return withBonuses(base, attrId, id => this.getSkillAttrByAttrId(skillId, id) + this.getSkillAttrByAttrId(0, id))
  }
}
