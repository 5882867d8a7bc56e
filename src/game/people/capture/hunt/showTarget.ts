/*
 * Fills the nodes of a target from a player's record and opens views about that player. The rows
 * of all search pages share these functions, so they look and react alike.
 */
import type { CaptureRoleInfo } from "../../../../../build/generated/messages"
import { CaptiveExt } from "../../../../config/contract/capture"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { showHero } from "../showHero"

/** Fills a `Target`, with a mark for protected players. */
export function showTarget(view: BaseView, node: Node, hero: CaptureRoleInfo): void {
  showHero(view, node, hero)
  // The stored value is a time, so the mark has to be worked out again as time passes. A missing
  // value counts as 0 and shows no mark.
  need(node, "safe").active = ISN("SlaveModel").getExtValue(hero, CaptiveExt.SafeUntil) > TimeUtil.serverTime
  // The player's own row gets no button.
  need(node, "btnCheck").active = hero.role_id !== ISN("RoleDataCache").GetRoleId()
}

export function openTarget(hero?: CaptureRoleInfo): void {
  // Slots without a player pass undefined, and then nothing opens.
  if (hero) uiMgr.openView("SlaveMasterView", hero.role_id)
}

export function openProfile(hero?: CaptureRoleInfo): void {
  ISN("FriendControl").reqOtherRoleNotice(hero?.role_id, 1)
}
