import { ClientData } from "../../role/RoleDefine"

/** The tutorial about the looks of head pieces. */
const HEAD_GUIDE = 50002

/**
 * Starts the tutorial about looks after the first new head piece, once per role. Both windows with new pieces call this
 * when they close. If `otherWindow` is still open, the tutorial starts after that one.
 */
export function startHatTutorial(otherWindow: "EquipEditView" | "EquipTempBagView"): void {
  const guides = ISN("GuideModel")
  if (!guides.newHeadGuide || uiMgr.getOpenView(otherWindow)) return
  guides.newHeadGuide = 0
  if (ISN("RoleDataCache").getClientDataByNum(ClientData.Equip, "new_head")) return
  ISN("RoleControl").send_3_29(ClientData.Equip, 1, "new_head", "1")
  guides.openGuide(HEAD_GUIDE)
}
