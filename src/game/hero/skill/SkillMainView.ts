/*
 * Adapts skills to the shared loadout view. One function builds a LoadoutKind, a set of constants
 * and functions through which the base class can read skills and act on them. Reading goes to
 * SkillModel, SkillDataCache and the config tables at the time of the call, and changes go out
 * through SkillControl. The view class itself only adds the button for delays.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ChatLinkType } from "../../../config/contract/chat"
import { ComposeKind } from "../../../config/contract/goods"
import { SKILL_PLACES } from "../../../config/contract/skills"
import type { ListItem } from "../../../ui/list/ListItem"
import { tip } from "../../../ui/text/tip"
import { bestOf } from "../../shared/loadouts/bestOf"
import type { LoadoutKind } from "../../shared/loadouts/LoadoutKind"
import { LoadoutMainView } from "../../shared/loadouts/LoadoutMainView"
import { LOCKED_PLACE, type SharedSkill } from "../../shared/loadouts/sharedSkills"
import { showSkillSlot } from "../../shared/loadouts/skills"
import { redPathOf } from "./SkillDataCache"
import { SKILLEventDefine } from "./SkillDefine"

/** Describes skills for `LoadoutMainView`. */
function skillKind(): LoadoutKind {
  const model = ISN("SkillModel")
  const cache = ISN("SkillDataCache")
  const rowAt = (id: number, level: number) => configSkill_level.getDataByKeys("id", id, "level", level)
  // Held in a constant because wearBest passes the finished object on to bestOf.
  const kind: LoadoutKind = {
    places: SKILL_PLACES,
    pendingSlots: model.pendingSlots,
    tabs: ConfigGlobal.skill_tab_num,
    system: "skill",
    composeType: ComposeKind.Skills,
    list: () => ConfigGlobal.skill_system.filter(id => model.checkSkillCanShow(id)),
    // Level 0 stands for a skill that isn't owned.
    levelOf: id => model.getSystemSkillInfoBySkillId(id)?.skill_lv ?? 0,
    qualityOf: id => configSkill.getDataByKey(id)?.quality ?? 0,
    priceAt: (id, level) => rowAt(id, level)?.expend,
    ownEffect: (id, level) => rowAt(id, level)?.ownEffect ?? [],
    canRaise: id => model.checkSkillCanUpgrade(id),
    canCompose: () => model.checkAnySkillCompose(),
    composable: () => model.getAllComposeSkill(),
    recommended: () => configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.recommend_skill ?? [],
    // Tells three cases apart: no entry for the slot is "locked", skill id 0 is "empty", and
    // anything else is the worn skill with its level.
    worn(place) {
      const info = model.getActiveSkillByPos(place)
      if (!info) return "locked"
      return info.skill_id ? { id: info.skill_id, level: info.skill_lv } : "empty"
    },
    placeIn: (tab, place) => model.placeOf(tab, place),
    wornAt: id => model.getSkillWearPos(id),
    emptyFor: id => model.getEmptyPos(id),
    currentTab: () => cache.curTab,
    tabName: tab => model.getTabName(tab),
    showSlot: showSkillSlot,
    redPath: redPathOf,
    showLockReason: place => model.tryShowPosLockTips(place),
    open: id => void uiMgr.openView("SkillInfoView", id),
    wearAt: (place, id) => ISN("SkillControl").reqWearSkill([{ k: place, v: id }]),
    wearBest(ids) {
      const best = bestOf(kind, ids)
      // Without this return, the loop below would want 0 for each unlocked place and take off what
      // is worn.
      if (!best.length) {
        tip(Texts.NoSkillsYet)
        return
      }
      const changes = []
      for (const [i, place] of SKILL_PLACES.entries()) {
        const info = model.getActiveSkillByPos(place)
        // Ends at the first locked place, so it relies on the unlocked ones coming first in
        // SKILL_PLACES.
        if (!info) break
        // With fewer skills than unlocked places, the remaining places are to be empty.
        const wanted = best[i] ?? 0
        // Only differences are sent. If 5, 7 and 9 are worn and 5, 9 and 7 are wanted, the message
        // holds the second and third place.
        if (info.skill_id !== wanted) changes.push({ k: place, v: wanted })
      }
      // Sends one message for all places, and none if the best skills are already worn in this
      // order.
      if (changes.length) ISN("SkillControl").reqWearSkill(changes)
    },
    raise: ids => ISN("SkillControl").reqSkillLv([...ids]),
    chooseTab: tab => ISN("SkillControl").reqSkillChooseTab(tab),
    share(tab) {
      const places = SKILL_PLACES.map((pos): SharedSkill => {
        const place = model.placeOf(tab, pos)
        // A place without a skill is still sent, so that the receiver can tell a locked one,
        // marked LOCKED_PLACE, from an empty one with id 0.
        if (typeof place === "string") return { pos, skill_id: place === "locked" ? LOCKED_PLACE : 0, skill_lv: 0 }
        return { pos, skill_id: place.id, skill_lv: place.level ?? 0 }
      })
      // The places travel as a JSON string, so a change to the fields of SharedSkill also changes
      // what the receiver has to parse.
      const cacheData = { tabName: model.getTabName(tab), skillListStr: JSON.stringify(places) }
      return { linkType: ChatLinkType.SkillTab, showString: GetLanguage(Texts.LookAtMySkills), cacheData }
    },
    texts: { help: Texts.SkillRules, nothingToRaise: Texts.NoSkillToRaise },
    raiseSound: "common_tanchu",
    events: {
      worn: [SKILLEventDefine.ACTIVE_SKILL_LIST_UPDATE],
      list: [SKILLEventDefine.SYSTEM_SKILL_LIST_UPDATE],
      waits: SKILLEventDefine.SKILL_INFO_VIEW_SELECT_WEAR,
      tabs: [SKILLEventDefine.SKILL_TAB_INFO_UPDATE, SKILLEventDefine.SKILL_CUR_TAB_CHANGE],
    },
  }
  return kind
}

/** The worn skills, the list of all skills, and the tabs with saved sets. */
export class SkillMainView extends LoadoutMainView {
  /**
   * A field of a subclass is set after the constructor of the base class has run, so that
   * constructor can't use this value yet.
   */
  override readonly kind = skillKind()

  override wireTab(row: ListItem<number, LoadoutMainView>): void {
    // The tab is read from the row at the tap, so a row that has been given other data opens the
    // delays of the tab it shows now.
    row.onClick("btnDelay", () => uiMgr.openView("SkillDelayView", row.data))
  }
}
