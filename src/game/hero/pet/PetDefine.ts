import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const PetEventDefine = {
  /** An owned pet has changed: its level or its slot. */
  PET_INFO_UPDATE: event<[pet: number]>("PET_INFO_UPDATE"),
  /** Pets were added or changed. Follows PET_INFO_ADD and PET_INFO_UPDATE. */
  PET_LIST_UPDATE: event("PET_LIST_UPDATE"),
  /** A slot for a pet has been unlocked. */
  PET_POS_UNLOCK: event("PET_POS_UNLOCK"),
  /** The player has received a new pet. */
  PET_INFO_ADD: event<[pet: number]>("PET_INFO_ADD"),
  /** Emitted with a pet's id when the player equips it and all slots are full. The player then selects a slot. */
  PET_INFO_VIEW_SELECT_WEAR: event<[pet: number]>("PET_INFO_VIEW_SELECT_WEAR"),
  /** The attributes of a pet have changed. 0: those of all pets. */
  PET_ATTR_UPDATE: event<[pet: number]>("PET_ATTR_UPDATE"),
  /** The name or the contents of a set have changed. */
  PET_TAB_INFO_UPDATE: event<[tab: number]>("PET_TAB_INFO_UPDATE"),
  /** The hero takes another set of pets. */
  PET_CUR_TAB_CHANGE: event("PET_CUR_TAB_CHANGE"),
}

/** The levels of a pet before and after an upgrade. */
export interface RaisedPet {
  readonly petId: number
  readonly oriLevel: number
  readonly nowLevel: number
}

/** The value of `buttons` with which `PetInfoView` shows the button that chooses a pet for a team. */
export const FOR_TEAM = 1
