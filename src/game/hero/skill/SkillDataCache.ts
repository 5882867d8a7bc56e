/*
 * Holds what the server has told about skills: the slots, the passive skills, the owned skills and
 * additional attributes, beside the saved sets kept by the base class. Updates write an entry
 * first and then emit its event on normalEvent, with a list event at the end; initial lists are
 * stored without events. Loading the module also registers three groups of red dots, whose counts
 * come from this cache and from SkillModel.
 */
import type { ActiveSkill, KV, SkillLevel, SkillTab } from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { getOrAdd } from "../../../base/getOrAdd"
import { printLogErr } from "../../../base/log"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { OpenFunction } from "../../../config/contract/functions"
import { ALL_SKILL_PLACES, SKILL_UPGRADED } from "../../../config/contract/skills"
import { countReds } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { LoadoutTabs } from "../../shared/loadouts/LoadoutTabs"
import { BagEventDefine } from "../bag/BagDefine"
import { type RaisedSkill, SKILLEventDefine } from "./SkillDefine"

declare global {
  interface Singletons {
    SkillDataCache: SkillDataCache
  }
}

/** The actions with red dots. */
type RedAction = "upgrade" | "equip" | "compose"

/**
 * With "equip" and "/pos-3" the path is that of the page followed by "/equip/pos-3". Without an
 * action, `end` is ignored and the path is the page itself.
 */
export function redPathOf(action?: RedAction, end = ""): string {
  const page = format("MainView/tab-%s/tab-%s", PanelTabType.Main_Role, PanelTabType.Role_Skill)
  return action ? `${page}/${action}${end}` : page
}

/** The received state of the player's skills, and the counts of their red dots. */
export class SkillDataCache extends LoadoutTabs<SkillTab> {
  /** The slots. Missing ones are locked. */
  readonly activePosIdToInfo = new Map<number, ActiveSkill>()
  /** In the order in which fights apply them. */
  passiveSkillList: SkillLevel[] = []
  readonly systemSkillIdToInfo = new Map<number, SkillLevel>()
  /** Additional attributes by skill id. 0: for all skills. */
  readonly skillIdToAttr = new Map<number, Map<number, number>>()

  constructor() {
    super()
    normalEvent.on(BagEventDefine.GOODS_INFO_UPDATE, (_stack, gtid) => {
      // Only logs an item id without a row in configGoods. No state of the cache changes.
      if (!configGoods.getDataByKey(gtid)) printLogErr("没有该道具配置-> %s", gtid)
    })
  }

  protected override readonly loadoutEvents = {
    changed: SKILLEventDefine.SKILL_TAB_INFO_UPDATE,
    chosen: SKILLEventDefine.SKILL_CUR_TAB_CHANGE,
  }

  protected override freshTab(tab: number): SkillTab {
    // Each tab needs its own new arrays, because reqSetSkillDelay writes into delay_time_list in
    // place.
    return { tab, name: "", pos_info: [], delay_time_list: [] }
  }

  // Updates from the server

  updateActiveSkillList(list: readonly ActiveSkill[], isInit: boolean): void {
    for (const info of list) {
      // Must be asked before the entry is stored, or no slot would ever count as new.
      const isNew = !this.activePosIdToInfo.has(info.pos_id)
      this.activePosIdToInfo.set(info.pos_id, info)
      if (isInit) continue
      normalEvent.emit(SKILLEventDefine.ACTIVE_SKILL_INFO_UPDATE, info.pos_id)
      if (isNew) normalEvent.emit(SKILLEventDefine.ACTIVE_SKILL_POS_UNLOCK, info.pos_id)
    }
    // Comes after all slots are stored, so a listener that reads several slots should use this
    // event and not the one for a single slot.
    if (!isInit) normalEvent.emit(SKILLEventDefine.ACTIVE_SKILL_LIST_UPDATE)
  }

  initPassiveSkillList(list: readonly SkillLevel[]): void {
    // A copy, because updatePassiveSkillList later replaces and adds entries in place and must not
    // change the received message.
    this.passiveSkillList = [...list]
  }

  /** Known skills keep their position. New ones are added at the end, sorted by id. */
  updatePassiveSkillList(list: readonly SkillLevel[]): void {
    // If an id occurs twice in the list, the later entry wins.
    const changes = new Map(list.map(skill => [skill.skill_id, skill]))
    for (const [i, { skill_id }] of this.passiveSkillList.entries()) {
      const change = changes.get(skill_id)
      if (!change) continue
      this.passiveSkillList[i] = change
      // What is left in the map after the loop is exactly the new skills.
      changes.delete(skill_id)
      normalEvent.emit(SKILLEventDefine.PASSIVE_SKILL_INFO_UPDATE, skill_id)
    }
    // With 5 and 2 stored, an update of 2, 9 and 7 gives the order 5, 2, 7, 9. New skills get no
    // event of their own; the caller announces them with emitPassiveUpdate.
    this.passiveSkillList.push(...[...changes.values()].sort((a, b) => a.skill_id - b.skill_id))
  }

  deletePassiveSkillList(list: readonly SkillLevel[]): void {
    const removed = new Set(list.map(({ skill_id }) => skill_id))
    // Builds a new array and emits nothing. Ids that aren't in the list have no effect.
    this.passiveSkillList = this.passiveSkillList.filter(({ skill_id }) => !removed.has(skill_id))
  }

  emitPassiveUpdate(): void {
    normalEvent.emit(SKILLEventDefine.PASSIVE_SKILL_LIST_UPDATE)
  }

  /** `list`: all owned skills with `isInit`, or else the changed ones. Level 0 removes a skill. */
  updateSystemSkills(list: readonly SkillLevel[], isInit: boolean, type = 0): void {
    const raised: RaisedSkill[] = []
    for (const info of list) {
      const { skill_id: skillId, skill_lv: nowLevel } = info
      // Read before the map changes, since the old level is lost afterwards. It stays undefined
      // for a skill that wasn't owned.
      const oriLevel = this.systemSkillIdToInfo.get(skillId)?.skill_lv
      if (nowLevel) this.systemSkillIdToInfo.set(skillId, info)
      else this.systemSkillIdToInfo.delete(skillId)
      if (isInit) continue
      normalEvent.emit(SKILLEventDefine.SYSTEM_SKILL_INFO_UPDATE, skillId)
      // A skill 12 that goes from level 3 to 4 is noted as 12, 3, 4. Other types still emit the
      // events but show no result.
      if (type === SKILL_UPGRADED) raised.push({ skillId, oriLevel, nowLevel })
    }
    if (!isInit) normalEvent.emit(SKILLEventDefine.SYSTEM_SKILL_LIST_UPDATE)
    if (raised.length) {
      audioMgr.playSound("common_qianghua")
      // The sound plays in either case, but the result view stays closed while the details are
      // open, where the new level appears at once.
      if (!uiMgr.getOpenView("SkillInfoView")) uiMgr.openView("SkillUpgradeFinishView", raised)
    }
  }

  updateSkillAttrInfo(skillId: number, list: readonly KV[]): void {
    // An empty list leaves the values as they are and emits nothing.
    if (!list.length) return
    const values = getOrAdd(this.skillIdToAttr, skillId, () => new Map())
    // Values are merged: with 1 at 50 and 2 at 30, an update of 2 to 40 keeps 1 at 50.
    for (const { k, v } of list) values.set(k, v)
    normalEvent.emit(SKILLEventDefine.SKILL_ATTR_UPDATE, skillId)
  }

  // Red dots

  getSkillUpgradeRedPoint(skillId: number): number {
    // Gives 1 or 0. The model isn't asked while the function is closed.
    return Number(isOpen() && ISN("SkillModel").checkSkillCanUpgrade(skillId))
  }

  getSkillEquipRedPoint(pos: number): number {
    // Skill id 0 means an unlocked, empty slot. A locked slot has no entry, so the comparison with
    // undefined fails and there is no dot.
    return Number(isOpen() && this.activePosIdToInfo.get(pos)?.skill_id === 0 && this.checkHasNoWearSkill())
  }

  getSkillComposeRedPoint(skillId: number): number {
    return Number(isOpen() && ISN("SkillModel").checkSkillCanCompose(skillId))
  }

  /** Whether the player owns a skill that isn't worn. */
  checkHasNoWearSkill(): boolean {
    const model = ISN("SkillModel")
    // Position 0 means that the skill isn't worn. Skills that the model doesn't show are left out,
    // so they can't cause a dot.
    return [...this.systemSkillIdToInfo.keys()].some(id => model.checkSkillCanShow(id) && !model.getSkillWearPos(id))
  }
}

function isOpen(): boolean {
  return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_SKILL)
}

/**
 * Functions and not values, so that nothing is looked up while the module loads, but only when a
 * count is asked for.
 */
const cache = () => ISN("SkillDataCache")
const skills = () => ConfigGlobal.skill_system
countReds(
  () => ALL_SKILL_PLACES,
  pos => redPathOf("equip", `/pos-${pos}`),
  pos => cache().getSkillEquipRedPoint(pos),
  isOpen,
)
countReds(
  skills,
  id => redPathOf("upgrade", `/skill-${id}`),
  id => cache().getSkillUpgradeRedPoint(id),
  isOpen,
)
countReds(
  skills,
  id => redPathOf("compose", `/skill-${id}`),
  id => cache().getSkillComposeRedPoint(id),
  isOpen,
)
