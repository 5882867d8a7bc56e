import type { Row } from "../../../config/Tables"
import { TimeUtil } from "../../../core/util/TimeUtil"

/** How far the player has come with a look. */
export enum LookState {
  NotOwned = 1,
  Owned = 2,
  Top = 3,
  InUse = 4,
  /** Its next level can be paid. */
  Affordable = 5,
}

type Pairs = readonly (readonly number[])[]

/** One level of a look. Level 0 is one that isn't owned yet. */
interface LookLevel {
  readonly expend: Pairs
  readonly skin_skill: readonly (readonly [skill: number, level: number])[]
  readonly attr: Pairs
}

export interface LookPicture {
  readonly name: string
  /** What shows it in full. */
  readonly path: string
  readonly icon_small: string
  readonly quality: number
  readonly back_location_adjust?: number
}

/** The looks of a feature. They are raised level by level and lend the hero a skill. */
export interface Looks {
  /** Looks that may be shown, in the order of their table. */
  list(): number[]
  levelAt(id: number, level: number): LookLevel | undefined
  pictureOf(id: number): LookPicture | undefined
  /** 0 until it is owned. */
  levelOf(id: number): number
  stateOf(id: number): LookState
}

export const wings: Looks = {
  list: () => shownIn(configBack_skin.getDatas(), "back_id", id => ISN("WingDataCache").checkWingCanShow(id)),
  levelAt: (id, level) => configBack_skin.getDataByKeys("back_id", id, "skin_level", level),
  pictureOf: id => configBack_decoration.getDataByKey(id),
  levelOf: id => ISN("WingDataCache").getSkinLevelByID(id),
  stateOf: id => ISN("WingDataCache").getWingState(id),
}

export const mounts: Looks = {
  list: () => shownIn(configMount_skin.getDatas(), "mount_id", id => ISN("HorseDataCache").checkHorseCanShow(id)),
  levelAt: (id, level) => configMount_skin.getDataByKeys("mount_id", id, "skin_level", level),
  pictureOf: id => configMount.getDataByKey(id),
  levelOf: id => ISN("HorseDataCache").getSkinLevelByID(id),
  stateOf: id => ISN("HorseDataCache").getHorseState(id),
}

export const artifacts: Looks = {
  list: () =>
    shownIn(configArtifact_skin.getDatas(), "artifact_id", id => ISN("ArtifactDataCache").checkArtifactCanShow(id)),
  levelAt: (id, level) => configArtifact_skin.getDataByKeys("artifact_id", id, "skin_level", level),
  pictureOf: id => configArtifact.getDataByKey(id),
  levelOf: id => ISN("ArtifactDataCache").getSkinLevelByID(id),
  stateOf: id => ISN("ArtifactDataCache").getArtifactState(id),
}

/** Some looks are only known from a day on. */
export function isKnown(row: { readonly open_time: Row<"Mount">["open_time"] } | null | undefined): boolean {
  return !!row && (!row.open_time.length || TimeUtil.checkOpenTime(row.open_time))
}

/** Every look has a row of level 0, which stands for the look itself. */
function shownIn<Id extends string>(
  levels: readonly (Readonly<Record<Id, number>> & { readonly skin_level: number })[] = [],
  id: Id,
  isShown: (id: number) => boolean,
): number[] {
  return levels.filter(({ skin_level, [id]: look }) => !skin_level && isShown(look)).map(level => level[id])
}

/** The skill that a look lends; one without any yet shows that of its next level. */
export function skillOf(looks: Looks, id: number): readonly [skill: number, level: number] {
  const level = looks.levelOf(id)
  const [skill = looks.levelAt(id, level + 1)?.skin_skill[0]] = looks.levelAt(id, level)?.skin_skill ?? []
  return skill ?? [0, 0]
}

export interface LookEntry {
  skin: number
  state: LookState
}

/** The best state first; equals keep the order of their table. */
export function bestFirst(looks: Looks): LookEntry[] {
  return looks
    .list()
    .map(skin => ({ skin, state: looks.stateOf(skin) }))
    .sort((a, b) => b.state - a.state)
}
