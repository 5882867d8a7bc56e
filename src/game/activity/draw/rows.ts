/*
 * Describes three draw pools as plain `Wheel` records that say which activity a pool serves and
 * which windows it opens. Each record spreads `ways` first and sets its own entries after it, so
 * an own entry replaces the shared one. `type` is a function, so a pool can change its activity
 * while the record stays the same.
 */
import type { Wheel } from "../common/eventWheel"
import { ActivityType } from "../framework/ActivityDefine"

const { HorseCarnival, Artifact, Artifact1, Fate } = ActivityType

const ways: Pick<Wheel, "store" | "packs" | "rates"> = {
  store: type => uiMgr.openView("HorseCarnivalStoreView", type),
  packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
  rates: type => uiMgr.openView("HorseCarnivalTipsView", type),
}

export const mountPool: Wheel = {
  ...ways,
  type: () => HorseCarnival,
  newsEvery: 1,
  tasks: type => uiMgr.openView("HorseCarnivalTaskView", type),
}

/** Two activities take turns here; the second one has limited prizes. */
export const artifactPool: Wheel = {
  ...ways,
  type: forgeNow,
  // Follows the activity of the moment: true while `forgeNow` gives `Artifact`, false for
  // `Artifact1`.
  isUncounted: () => forgeNow() === Artifact,
  skipKey: "SkipAAAnim",
  packs: type => uiMgr.openView("ActivityArtifactGiftView", type),
  tasks: type => uiMgr.openView("ActivityArtifactTaskView", type),
}

export const fatePool: Wheel = {
  ...ways,
  type: () => Fate,
  // Being a jackpot isn't enough here: a row with `is_jackpot` 1 and `goods_type` 0 isn't special.
  isSpecial: ({ is_jackpot, goods_type }) => is_jackpot === 1 && goods_type > 0,
  skipKey: "SkipAFAnim",
  tasks: type => uiMgr.openView("ActivityFateTaskView", type),
  choose: type => uiMgr.openView("HorseCarnivalSelectView", type),
}

function forgeNow(): ActivityType {
  return ISN("ActivityDataCache").GetActivityInfo(Artifact)?.state ? Artifact : Artifact1
}
