import type { Pairs } from "../../../config/pairs"
import type { Row } from "../../../config/Tables"
import { TimeUtil } from "../../../core/util/TimeUtil"

/** State of a look. Lists show the highest state first. */
export enum LookState {
  NotOwned = 1,
  Owned = 2,
  Top = 3,
  InUse = 4,
  /** The player can pay its next level. */
  Affordable = 5,
}

/** One level of a look. Level 0: not owned yet. */
interface LookLevel {
  readonly expend: Pairs
  readonly skin_skill: readonly (readonly [skill: number, level: number])[]
  readonly attr: Pairs
}

export interface LookPicture {
  readonly name: string
  /** Path of the effect that shows the look. */
  readonly path: string
  readonly icon_small: string
  readonly quality: number
  readonly back_location_adjust?: number
}

/** The looks of a feature. They have levels, and give the hero a skill. */
export interface Looks {
  /** Ids of the visible looks, in the order of their table. */
  list(): number[]
  levelAt(id: number, level: number): LookLevel | undefined
  pictureOf(id: number): LookPicture | undefined
  /** 0 until it is owned. */
  levelOf(id: number): number
  stateOf(id: number): LookState
}

export const wings: Looks = {
  list: () => shownIn(configBack_skin.rows, "back_id", id => ISN("WingDataCache").checkWingCanShow(id)),
  levelAt: (id, level) => configBack_skin.getDataByKeys("back_id", id, "skin_level", level),
  pictureOf: id => configBack_decoration.getDataByKey(id),
  levelOf: id => ISN("WingDataCache").getSkinLevelByID(id),
  stateOf: id => ISN("WingDataCache").getWingState(id),
}

export const mounts: Looks = {
  list: () => shownIn(configMount_skin.rows, "mount_id", id => ISN("HorseDataCache").checkHorseCanShow(id)),
  levelAt: (id, level) => configMount_skin.getDataByKeys("mount_id", id, "skin_level", level),
  pictureOf: id => configMount.getDataByKey(id),
  levelOf: id => ISN("HorseDataCache").getSkinLevelByID(id),
  stateOf: id => ISN("HorseDataCache").getHorseState(id),
}

export const artifacts: Looks = {
  list: () => shownIn(configArtifact_skin.rows, "artifact_id", id => ISN("ArtifactDataCache").checkArtifactCanShow(id)),
  levelAt: (id, level) => configArtifact_skin.getDataByKeys("artifact_id", id, "skin_level", level),
  pictureOf: id => configArtifact.getDataByKey(id),
  levelOf: id => ISN("ArtifactDataCache").getSkinLevelByID(id),
  stateOf: id => ISN("ArtifactDataCache").getArtifactState(id),
}

/** Whether a look is visible yet. Some appear on a later day. */
export function isKnown(row: { readonly open_time: Row<"Mount">["open_time"] } | null | undefined): boolean {
  return !!row && (!row.open_time.length || TimeUtil.checkOpenTime(row.open_time))
}

/** Returns the ids of the visible looks. Every look has exactly one row of level 0. */
function shownIn<Id extends string>(
  levels: readonly (Readonly<Record<Id, number>> & { readonly skin_level: number })[],
  id: Id,
  isShown: (id: number) => boolean,
): number[] {
  return levels.filter(({ skin_level, [id]: look }) => !skin_level && isShown(look)).map(level => level[id])
}

/** Returns the skill of a look, or of its next level if it has none yet. */
export function skillOf(looks: Looks, id: number): readonly [skill: number, level: number] {
  const level = looks.levelOf(id)
  const skillAt = (at: number) => looks.levelAt(id, at)?.skin_skill[0]
  return skillAt(level) ?? skillAt(level + 1) ?? [0, 0]
}

export interface LookEntry {
  skin: number
  state: LookState
}

/** Returns the looks by descending state. Equal states keep the order of the table. */
export function bestFirst(looks: Looks): LookEntry[] {
  return looks
    .list()
    .map(skin => ({ skin, state: looks.stateOf(skin) }))
    .sort((a, b) => b.state - a.state)
}
