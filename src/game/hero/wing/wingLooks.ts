/*
 * Completes the shared description of the wings with the state, requests, events and scale that
 * the skin page needs.
 */
import type { LookKind } from "../../shared/looks/LookKind"
import { wings } from "../../shared/looks/looks"
import { WingEvent } from "./WingDefine"

/** Connects `WingSkinView` with the wings' data and requests. */
export const wingLooks: LookKind = {
  ...wings,
  // These are functions so that `ISN` is asked at each use, not while the module loads.
  canRaise: id => ISN("WingDataCache").GetWingCanUp(id),
  inUse: () => ISN("WingDataCache").wing_id,
  skillInUse: () => ISN("WingDataCache").skill_use,
  raise: id => ISN("WingControl").send_wing_skin_level_up_c2s(id),
  use: id => ISN("WingControl").send_wing_use_c2s(id),
  useSkill: id => ISN("WingControl").send_wing_skill_use_c2s(id),
  attributeName: "name",
  milestones: "WingUpgradeInfoView",
  scale: 1.7,
  events: {
    changed: WingEvent.TYPE_WING_CHANGE,
    chosen: WingEvent.TYPE_WING_SKIN_EFFECT_SEL,
    skill: WingEvent.TYPE_WING_USE_SKILL,
  },
}
