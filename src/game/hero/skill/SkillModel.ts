import type { ActiveSkill, KV, SkillLevel, SkillTab } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import { SkillType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { LoadoutQueries } from "../../shared/loadouts/LoadoutTabs"
import { PendingSlots } from "../../shared/loadouts/PendingSlots"
import type { SkillPlace } from "../../shared/loadouts/skills"
import { firstOf, owned } from "../../shared/prices"
import { SkillDataCache } from "./SkillDataCache"

declare global {
  interface Singletons {
    SkillModel: SkillModel
  }
}

const PLACES = [1, 2, 3, 4, 5, 6]
const LOCKED = -1

/** What everybody asks about the player's skills. */
export class SkillModel extends LoadoutQueries<SkillTab> {
  protected override readonly tabs = IS(SkillDataCache)
  /** Where skills are on their way to. */
  readonly ahead = new PendingSlots()

  // What is worn

  /** One entry a place; a locked one has the skill −1. */
  getActiveSkillList(): ActiveSkill[] {
    return PLACES.map(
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

  /** What a tab has at a place. Places open for all tabs at once. */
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

  /** Where a skill is worn; 0 is nowhere. */
  getSkillWearPos(skillId: number): number {
    return PLACES.find(pos => this.getActiveSkillByPos(pos)?.skill_id === skillId) ?? 0
  }

  getEmptyPosList(): number[] {
    return PLACES.filter(
      pos => this.getActiveSkillByPos(pos)?.skill_id === 0 && configSkill_pos.getDataByKey(pos)?.type,
    )
  }

  /** The first free place that no other skill is on its way to. */
  getEmptyPos(skill: number): number | undefined {
    return this.ahead.find(skill, this.getEmptyPosList())
  }

  tryShowPosLockTips(pos: number): void {
    ISN("MessageView").showFlyTip(configSkill_pos.getDataByKey(pos)?.desc ?? "")
  }

  // What is owned

  getSystemSkillInfoBySkillId(skillId: number): SkillLevel | undefined {
    return this.tabs.systemSkillIdToInfo.get(skillId)
  }

  /** Some skills join in later. */
  checkSkillCanShow(skillId: number): boolean {
    const skill = configSkill.getDataByKey(skillId)
    return !!skill && (!skill.open_time.length || TimeUtil.checkOpenTime(skill.open_time))
  }

  /** The price of a skill's next level; none at its top. */
  priceOfNext(skillId: number): readonly (readonly number[])[] | undefined {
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

  /** The spare pieces of a finished skill, and how often they make something better. */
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

  // What only single skills get

  getSkillAttrs(): ReadonlyMap<number, ReadonlyMap<number, number>> {
    return this.tabs.skillIdToAttr
  }

  getSkillAttrInfoByCfgId(skillId: number): ReadonlyMap<number, number> | undefined {
    return this.tabs.skillIdToAttr.get(skillId)
  }

  getSkillAttrByAttrId(skillId: number, attrId: number): number {
    return this.getSkillAttrInfoByCfgId(skillId)?.get(attrId) ?? 0
  }

  /** A value with all that raises it for one skill. */
  getSkillFactAttrValue(base: number, skillId: number, attrId: number): number {
    const more = (id: number) => this.getSkillAttrByAttrId(skillId, id) + this.getSkillAttrByAttrId(0, id)
    const shares = (configAttribute.getDatas() ?? []).filter(({ group }) => group === attrId)
    return shares.reduce((value, { id }) => value * (1 + more(id) / 10000), base + more(attrId))
  }
}
