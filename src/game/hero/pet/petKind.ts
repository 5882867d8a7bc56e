/*
 * Adapts pets to the shared loadout page by way of `LoadoutKind`. Its queries read `PetModel` and
 * `PetDataCache` at the time of the call, so the page gets current data from one lasting object,
 * while its actions go out as requests through `PetControl`. Slots are described as "locked",
 * "empty" or an id with a level, both for worn pets and for saved sets.
 */
import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ChatLinkType } from "../../../config/contract/chat"
import { ComposeKind } from "../../../config/contract/goods"
import { PET_PLACES } from "../../../config/contract/pets"
import { tip } from "../../../ui/text/tip"
import { bestOf } from "../../shared/loadouts/bestOf"
import type { LoadoutKind } from "../../shared/loadouts/LoadoutKind"
import { showPetSlot } from "../../shared/loadouts/pets"
import { LOCKED_PLACE } from "../../shared/loadouts/sharedSkills"
import { redPathOf } from "./PetDataCache"
import { PetEventDefine } from "./PetDefine"
import type { SharedPet } from "./sharedPets"

/** Describes the player's pets to `LoadoutMainView`. */
export function petKind(): LoadoutKind {
  const model = ISN("PetModel")
  const cache = ISN("PetDataCache")
  const rowAt = (id: number, level: number) => configPetlevel.getDataByKeys("id", id, "level", level)
  const kind: LoadoutKind = {
    places: PET_PLACES,
    pendingSlots: model.pendingSlots,
    tabs: ConfigGlobal.pet_tab_num,
    system: "pet",
    composeType: ComposeKind.Pets,
    list: () => cache.getSortAllPetList(),
    // Level 0 stands for a pet the player doesn't own.
    levelOf: id => model.getPetInfoByPetId(id)?.level ?? 0,
    qualityOf: id => configPet.getDataByKey(id)?.quality ?? 0,
    priceAt: (id, level) => rowAt(id, level)?.expend,
    ownEffect: (id, level) => rowAt(id, level)?.ownEffect ?? [],
    canRaise: id => model.checkPetCanUpgrade(id),
    canCompose: () => model.checkAnyPetCompose(),
    composable: () => model.getAllComposePet(),
    recommended: () => configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.recommend_pet ?? [],
    worn(place) {
      if (!model.checkPosUnlock(place)) return "locked"
      const pet = model.getPetByPos(place)
      return pet ? { id: pet.pet_id, level: pet.level } : "empty"
    },
    placeIn: (tab, place) => model.placeOf(tab, place),
    wornAt: id => model.getPetInfoByPetId(id)?.pos ?? 0,
    emptyFor: id => model.getEmptyPos(id),
    currentTab: () => cache.curTab,
    tabName: tab => model.getTabName(tab),
    showSlot: showPetSlot,
    redPath: redPathOf,
    showLockReason: place => model.tryShowPosLockTips(place),
    open: id => void uiMgr.openView("PetInfoView", id),
    // An `id` of 0 clears the place: the pet found there is sent to slot 0.
    wearAt(place, id) {
      if (id) ISN("PetControl").reqPetSetPos(id, place)
      else ISN("PetControl").reqPetSetPos(model.getPetByPos(place)?.pet_id ?? 0, 0)
    },
    wearBest(ids) {
      const best = bestOf(kind, ids)
      if (best.length) ISN("PetControl").reqOnKeySetPos(placesFor(best, place => model.checkPosUnlock(place)))
      else tip(Texts.NoPetsYet)
    },
    raise: () => ISN("PetControl").reqPetLevUp(0),
    chooseTab: tab => ISN("PetControl").reqPetChooseTab(tab),
    share(tab) {
      // Writes a record for every slot in order, even without a pet, because the window that shows
      // the set finds a tapped pet by index. A locked slot is marked with `LOCKED_PLACE` and an
      // empty one with 0, so that the receiver can tell them apart.
      const places = PET_PLACES.map((pos): SharedPet => {
        const place = model.placeOf(tab, pos)
        if (typeof place === "string") return { pos, pet_id: place === "locked" ? LOCKED_PLACE : 0, level: 0 }
        return { pos, pet_id: place.id, level: place.level ?? 0 }
      })
      const cacheData = { tabName: model.getTabName(tab), petListStr: JSON.stringify(places) }
      return { linkType: ChatLinkType.PetTab, showString: GetLanguage(Texts.MyPets), cacheData }
    },
    texts: { help: Texts.PetRules, nothingToRaise: Texts.NoPetCanBeRaisedNow },
    raiseSound: "common_shengji",
    events: {
      worn: [PetEventDefine.PET_POS_UNLOCK],
      list: [PetEventDefine.PET_LIST_UPDATE, PetEventDefine.PET_INFO_ADD],
      waits: PetEventDefine.PET_INFO_VIEW_SELECT_WEAR,
      tabs: [PetEventDefine.PET_TAB_INFO_UPDATE, PetEventDefine.PET_CUR_TAB_CHANGE],
    },
  }
  return kind
}

/** Assigns pets to the slots up to the first locked one: the best pet of each race, then the others. */
function placesFor(best: readonly number[], isOpen: (place: number) => boolean): KV[] {
  const raceOf = (id: number) => configPet.getDataByKey(id)?.type[0]
  // Keeps a pet if no earlier one in `best` has the same first race. With pets 10, 11 and 12 of
  // races 1, 1 and 2, the leaders are 10 and 12, and the order below becomes 10, 12, 11.
  const leaders = best.filter((id, i) => best.findIndex(other => raceOf(other) === raceOf(id)) === i)
  const order = [...leaders, ...best.filter(id => !leaders.includes(id))]
  // If slots 1 and 2 are open and 3 is locked, the index is 2 and the slice keeps slots 1 and 2,
  // even if 4 were open. With no locked slot it is -1, and all slots take part.
  const firstLocked = PET_PLACES.findIndex(place => !isOpen(place))
  const open = firstLocked < 0 ? PET_PLACES : PET_PLACES.slice(0, firstLocked)
  // With fewer pets than open slots, the remaining slots are left out of the request rather than
  // sent with an empty value.
  return open.flatMap((k, i) => (order[i] ? [{ k, v: order[i] }] : []))
}
