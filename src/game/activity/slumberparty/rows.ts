/*
 * Describes the party's wheel as data for the shared event wheel: where its state comes from,
 * which events announce changes, and which views its buttons open.
 */
import type { Wheel } from "../common/eventWheel"
import { ActivityType } from "../framework/ActivityDefine"
import { SlumberPartyDataCache } from "./SlumberPartyDataCache"
import { SlumberPartyEvent } from "./SlumberPartyDefine"

export const wheel: Wheel = {
  type: () => ActivityType.OpenGaCha,
  engine: {
    // Looked up on each call, so loading this module does not need the control yet.
    control: () => ISN("SlumberPartyControl"),
    infoOf: type => IS(SlumberPartyDataCache).getInfo(type),
    updated: SlumberPartyEvent.OnSlumberPartyUpdate,
    rewarded: SlumberPartyEvent.OnSlumberPartyReward,
    drawn: SlumberPartyEvent.OnSlumberPartyLottery,
  },
  spin: { sound: "common_guguji" },
  tasks: type => uiMgr.openView("HorseCarnivalTaskView", type),
  packs: type => uiMgr.openView("SlumberPartyGiftView", type),
  rates: type => uiMgr.openView("SlumberPartyTipsView", type),
}
