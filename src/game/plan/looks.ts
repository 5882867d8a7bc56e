import type { Row } from "../../config/Tables"
import { PlanKey, RoleEventDefine } from "../role/RoleDefine"

type SkinRow = Row<"Mount_skin"> | Row<"Artifact_skin"> | Row<"Back_skin">

/** A feature whose looks lend plans a skill. */
export interface LookPart {
  key: PlanKey
  /** Told when a look is highlighted in its chooser. */
  event: string
  /** Looks of the feature that may be shown, in the order of their table. */
  list(): number[]
  skinRow(id: number, level: number): SkinRow | undefined
  levelOf(id: number): number
  /** 5 can grow, 4 in use, 3 at its top, 2 owned, 1 not owned. */
  stateOf(id: number): number
  picture(id: number): { icon_small: string; quality: number } | undefined
}

/** The rows of looks that nobody owns yet stand for the looks themselves. */
const FIRST = 0

export const wings: LookPart = {
  key: PlanKey.Wing,
  event: RoleEventDefine.PLAN_WING_SKIN_EFFECT_SEL,
  list: () =>
    (configBack_skin.getDatas() ?? [])
      .filter(row => row.skin_level === FIRST && ISN("WingDataCache")?.checkWingCanShow(row.back_id))
      .map(row => row.back_id),
  skinRow: (id, level) => configBack_skin.getDataByKeys("back_id", id, "skin_level", level),
  levelOf: id => ISN("WingDataCache")?.getSkinLevelByID(id) ?? 0,
  stateOf: id => ISN("WingDataCache")?.getWingState(id) ?? 1,
  picture: id => configBack_decoration.getDataByKey(id),
}

export const mounts: LookPart = {
  key: PlanKey.Mount,
  event: RoleEventDefine.PLAN_HORSE_SKIN_EFFECT_SEL,
  list: () =>
    (configMount_skin.getDatas() ?? [])
      .filter(row => row.skin_level === FIRST && ISN("HorseDataCache")?.checkHorseCanShow(row.mount_id))
      .map(row => row.mount_id),
  skinRow: (id, level) => configMount_skin.getDataByKeys("mount_id", id, "skin_level", level),
  levelOf: id => ISN("HorseDataCache")?.getSkinLevelByID(id) ?? 0,
  stateOf: id => ISN("HorseDataCache")?.getHorseState(id) ?? 1,
  picture: id => configMount.getDataByKey(id),
}

export const artifacts: LookPart = {
  key: PlanKey.Artifact,
  event: RoleEventDefine.PLAN_ARTIFACT_SKIN_EFFECT_SEL,
  list: () =>
    (configArtifact_skin.getDatas() ?? [])
      .filter(row => row.skin_level === FIRST && ISN("ArtifactDataCache")?.checkArtifactCanShow(row.artifact_id))
      .map(row => row.artifact_id),
  skinRow: (id, level) => configArtifact_skin.getDataByKeys("artifact_id", id, "skin_level", level),
  levelOf: id => ISN("ArtifactDataCache")?.getSkinLevelByID(id) ?? 0,
  stateOf: id => ISN("ArtifactDataCache")?.getArtifactState(id) ?? 1,
  picture: id => configArtifact.getDataByKey(id),
}

/** The skill that a look lends, with its level; a look without one yet shows that of its next level. */
export function skillOf(part: LookPart, id: number): readonly [skill: number, level: number] | undefined {
  const level = part.levelOf(id)
  const now = part.skinRow(id, level)?.skin_skill
  return now?.length ? now[0] : part.skinRow(id, level + 1)?.skin_skill[0]
}
