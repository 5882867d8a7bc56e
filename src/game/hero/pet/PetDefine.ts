import { event } from "../../../base/event"

/** On `normalEvent`. */
export const PetEventDefine = {
  /** With the pet. */
  PET_INFO_UPDATE: event<[pet: number]>("PET_INFO_UPDATE"),
  PET_LIST_UPDATE: event("PET_LIST_UPDATE"),
  PET_POS_UNLOCK: event("PET_POS_UNLOCK"),
  /** With the pet that has come. */
  PET_INFO_ADD: event<[pet: number]>("PET_INFO_ADD"),
  /** With a pet that is to be worn while every place is taken: the player picks the one that makes room. */
  PET_INFO_VIEW_SELECT_WEAR: event<[pet: number]>("PET_INFO_VIEW_SELECT_WEAR"),
  /** With the pet whose attributes changed; 0 for all pets. */
  PET_ATTR_UPDATE: event<[pet: number]>("PET_ATTR_UPDATE"),
  /** With the tab. */
  PET_TAB_INFO_UPDATE: event<[tab: number]>("PET_TAB_INFO_UPDATE"),
  PET_CUR_TAB_CHANGE: event("PET_CUR_TAB_CHANGE"),
}

/** A pet that has just become better. */
export interface RaisedPet {
  readonly petId: number
  readonly oriLevel: number
  readonly nowLevel: number
}
