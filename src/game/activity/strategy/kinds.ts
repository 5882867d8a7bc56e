/*
 * Adapts skills and pets to one interface, so that the same views can serve both. The getters read
 * the data cache and config tables anew on each call, and changes go out through
 * `ActivityStrategyControl`. The only state kept here is one `PendingSlots` for each kind, shared
 * by all views that use it.
 */
import { Texts } from "../../../../build/generated/texts"
import { LOCKED } from "../../../config/contract/eventGames"
import { PET_PLACES } from "../../../config/contract/pets"
import { SKILL_PLACES } from "../../../config/contract/skills"
import { textWith } from "../../../core/util/textWith"
import { PendingSlots } from "../../shared/loadouts/PendingSlots"
import { showPetSlot } from "../../shared/loadouts/pets"
import { showSkillSlot, skillText } from "../../shared/loadouts/skills"
import type { EventLoadoutKind } from "./EventLoadoutView"
import { ActivityStrategyEvent } from "./StrategyDefine"

const cache = () => ISN("ActivityStrategyDataCache")
/**
 * Undefined without a row for the job. `recommended` then returns an empty list.
 */
const job = () => configJobs.getDataByKey(cache().job)

export const skills: EventLoadoutKind = {
  places: SKILL_PLACES,
  list: () => cache().getSortAllSkillList(),
  // A skill without an entry in the cache counts as locked. `??` matters here: `pos_id` 0 means
  // unlocked but not in use, and `||` would turn it into `LOCKED`.
  placeOf: id => cache().getSkillInfoBySkillId(id)?.pos_id ?? LOCKED,
  levelOf: id => cache().getSkillInfoBySkillId(id)?.skill_lv ?? 0,
  qualityOf: id => configSkill.getDataByKey(id)?.quality ?? 0,
  nameOf: id => configSkill.getDataByKey(id)?.name ?? "",
  about: id => skillText(id, skills.levelOf(id)),
  priceOf: id => configStrategy_activity_skill.getDataByKey(id)?.unlock_cost ?? 0,
  ownEffect: (id, level) => configSkill_level.getDataByKeys("id", id, "level", level)?.ownEffect ?? [],
  recommended: () => job()?.recommend_skill ?? [],
  worn: place => cache().getSkillByPos(place)?.skill_id,
  pendingSlots: new PendingSlots(),
  showSlot: showSkillSlot,
  unlock: id => ISN("ActivityStrategyControl").reqActStrategyTabSkillUnlock(id),
  changeSlots: changes => ISN("ActivityStrategyControl").reqActStrategyTabSkill(changes),
  emptiesRest: true,
  noneUnlocked: Texts.NoSkillsYet,
  open: id => uiMgr.openView("ActivityStrategySkillInfoView", id),
  listUpdate: ActivityStrategyEvent.OnStrategySkillListUpdate,
  slotNeeded: ActivityStrategyEvent.OnStrategySkillSelectWear,
}

/**
 * Differs from `skills` in the best set. If that has three pets for five slots, the last two keep
 * their content, while `skills` would empty them.
 */
export const pets: EventLoadoutKind = {
  places: PET_PLACES,
  list: () => cache().getSortAllPetList(),
  placeOf: id => cache().getPetInfoByPetId(id)?.pos ?? LOCKED,
  levelOf: id => cache().getPetInfoByPetId(id)?.level ?? 0,
  qualityOf: id => configPet.getDataByKey(id)?.quality ?? 0,
  nameOf: id => configPet.getDataByKey(id)?.name ?? "",
  about(id) {
    // Uses only the first effect of the pet's level. An entry `[7, 2]` becomes `skillText(7, 2)`.
    // Without a row or an effect the text is empty.
    const [skill] = configPetlevel.getDataByKeys("id", id, "level", pets.levelOf(id))?.equipEffect ?? []
    return skill ? textWith(Texts.InFights, skillText(...skill)) : ""
  },
  priceOf: id => configStrategy_activity_pet.getDataByKey(id)?.unlock_cost ?? 0,
  ownEffect: (id, level) => configPetlevel.getDataByKeys("id", id, "level", level)?.ownEffect ?? [],
  recommended: () => job()?.recommend_pet ?? [],
  worn: place => cache().getPetByPos(place)?.pet_id,
  pendingSlots: new PendingSlots(),
  showSlot: showPetSlot,
  unlock: id => ISN("ActivityStrategyControl").reqActStrategyTabPetUnlock(id),
  changeSlots: changes => ISN("ActivityStrategyControl").reqActStrategyTabPet(changes),
  emptiesRest: false,
  noneUnlocked: Texts.NoPetsYet,
  open: id => uiMgr.openView("ActivityStrategyPetInfoView", id),
  listUpdate: ActivityStrategyEvent.OnStrategyPetListUpdate,
  slotNeeded: ActivityStrategyEvent.OnStrategyPetSelectWear,
}
