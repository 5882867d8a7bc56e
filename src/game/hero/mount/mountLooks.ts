/*
 * Adapts mounts to the shared page for looks by passing its questions to the cache and its actions
 * to `HorseControl`.
 */
import type { LookKind } from "../../shared/looks/LookKind"
import { mounts } from "../../shared/looks/looks"
import { firstOf, owned } from "../../shared/prices"
import { HorseEvent } from "./HorseDefine"

/** Describes the mounts that are unlocked with goods to `LookSkinView`. */
export const mountLooks: LookKind = {
  ...mounts,
  // The row of the present level holds the price of the next one. Without a positive count,
  // nothing can be raised.
  canRaise(id) {
    const [gtid, count] = firstOf(mounts.levelAt(id, mounts.levelOf(id))?.expend)
    return count > 0 && owned(gtid) >= count
  },
  // These are functions, so each call reads the current value instead of one fixed at loading.
  inUse: () => ISN("HorseDataCache").horse_id,
  skillInUse: () => ISN("HorseDataCache").skill_use,
  raise: id => ISN("HorseControl").reqSkinLevelUp(id),
  use: id => ISN("HorseControl").reqUseHorse(id),
  useSkill: id => ISN("HorseControl").reqUseSkill(id),
  attributeName: "desc",
  milestones: "HorseUpgradeInfoView",
  scale: 1.5,
  events: {
    changed: HorseEvent.TYPE_HORSE_CHANGE,
    chosen: HorseEvent.TYPE_HORSE_SKIN_EFFECT_SEL,
    skill: HorseEvent.TYPE_HORSE_USE_SKILL,
  },
}
