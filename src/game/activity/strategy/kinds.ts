import { Texts } from "../../../../build/generated/texts"
import { PendingSlots } from "../../shared/loadouts/PendingSlots"
import { showPetSlot } from "../../shared/loadouts/pets"
import { showSkillSlot } from "../../shared/loadouts/skills"
import { PET_PLACES, SKILL_PLACES } from "./ActivityStrategyDataCache"
import type { LentKind } from "./LentMainView"
import { ActivityStrategyEvent, LOCKED } from "./StrategyDefine"

const hero = () => ISN("ActivityStrategyDataCache")
const job = () => configJobs.getDataByKey(hero().job)

export const skills: LentKind = {
  places: SKILL_PLACES,
  list: () => hero().getSortAllSkillList(),
  placeOf: id => hero().getSkillInfoBySkillId(id)?.pos_id ?? LOCKED,
  levelOf: id => hero().getSkillInfoBySkillId(id)?.skill_lv ?? 0,
  qualityOf: id => configSkill.getDataByKey(id)?.quality ?? 0,
  priceOf: id => configStrategy_activity_skill.getDataByKey(id)?.unlock_cost ?? 0,
  ownEffect: (id, level) => configSkill_level.getDataByKeys("id", id, "level", level)?.ownEffect ?? [],
  recommended: () => job()?.recommend_skill ?? [],
  worn: place => hero().getSkillByPos(place)?.skill_id,
  ahead: new PendingSlots(),
  showSlot: showSkillSlot,
  unlock: id => ISN("ActivityStrategyControl").reqActStrategyTabSkillUnlock(id),
  put: changes => ISN("ActivityStrategyControl").reqActStrategyTabSkill(changes),
  clearsRest: true,
  nothingToUse: Texts.NoSkillsYet,
  open: id => uiMgr.openView("ActivityStrategySkillInfoView", id),
  changed: ActivityStrategyEvent.OnStrategySkillListUpdate,
  waits: ActivityStrategyEvent.OnStrategySkillSelectWear,
}

export const pets: LentKind = {
  places: PET_PLACES,
  list: () => hero().getSortAllPetList(),
  placeOf: id => hero().getPetInfoByPetId(id)?.pos ?? LOCKED,
  levelOf: id => hero().getPetInfoByPetId(id)?.level ?? 0,
  qualityOf: id => configPet.getDataByKey(id)?.quality ?? 0,
  priceOf: id => configStrategy_activity_pet.getDataByKey(id)?.unlock_cost ?? 0,
  ownEffect: (id, level) => configPetlevel.getDataByKeys("id", id, "level", level)?.ownEffect ?? [],
  recommended: () => job()?.recommend_pet ?? [],
  worn: place => hero().getPetByPos(place)?.pet_id,
  ahead: new PendingSlots(),
  showSlot: showPetSlot,
  unlock: id => ISN("ActivityStrategyControl").reqActStrategyTabPetUnlock(id),
  put: changes => ISN("ActivityStrategyControl").reqActStrategyTabPet(changes),
  clearsRest: false,
  nothingToUse: Texts.NoPetsYet,
  open: id => uiMgr.openView("ActivityStrategyPetInfoView", id),
  changed: ActivityStrategyEvent.OnStrategyPetListUpdate,
  waits: ActivityStrategyEvent.OnStrategyPetSelectWear,
}
