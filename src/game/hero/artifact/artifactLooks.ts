/*
 * Extends the general `artifacts` definition with what the look view needs to act on them: state
 * is read from `ArtifactDataCache` and actions go to `ArtifactControl`.
 */
import type { LookKind } from "../../shared/looks/LookKind"
import { artifacts } from "../../shared/looks/looks"
import { firstOf, owned } from "../../shared/prices"
import { ArtifactEvent } from "./ArtifactDefine"

/** Describes the artifacts that are unlocked with goods to `LookSkinView`. */
export const artifactLooks: LookKind = {
  ...artifacts,
  // Looks at the first cost of the current level. A cost of 20 needs at least 20 owned; a count of
  // 0 is refused, as owning 0 would otherwise satisfy it.
  canRaise(id) {
    const [gtid, count] = firstOf(artifacts.levelAt(id, artifacts.levelOf(id))?.expend)
    return count > 0 && owned(gtid) >= count
  },
  inUse: () => ISN("ArtifactDataCache").artifact_id,
  skillInUse: () => ISN("ArtifactDataCache").skill_use,
  raise: id => ISN("ArtifactControl").reqSkinLevelUp(id),
  use: id => ISN("ArtifactControl").reqUseArtifact(id),
  useSkill: id => ISN("ArtifactControl").reqUseSkill(id),
  tryOut: id => ISN("ArtifactControl").previewBattle(id),
  attributeName: "name",
  milestones: "ArtifactUpgradeInfoView",
  scale: 2.6,
  events: {
    changed: ArtifactEvent.TYPE_ARTIFACT_CHANGE,
    chosen: ArtifactEvent.TYPE_ARTIFACT_SKIN_EFFECT_SEL,
    skill: ArtifactEvent.TYPE_ARTIFACT_USE_SKILL,
  },
}
