import { Meal } from "../src/config/contract/tracks"
import type { Row } from "../src/config/Tables"
import { amountOf, pay } from "./economy"
import type { Player } from "./Player"
import { Refusal, refuse } from "./refuse"
import type { Strength } from "./strength"

/** Looks that the player unlocks with goods. */
interface FoundLooks {
  /** Levels by look. */
  skins: Record<number, number>
  /** The look whose skill is in use. */
  skill: number
}

/** Saved data of mounts or artifacts. Some looks are unlocked by the shared level, others with goods. */
export interface LookTrack extends FoundLooks {
  /** The look in use; 0: none. */
  use: number
  /** Total experience. */
  exp: number
}

type Level = Pick<Row<"Artifact_level">, "level" | "expend_exp" | "attr" | "base_skill" | "unlock" | "power">
type Look = Pick<Row<"Artifact_skin">, "skin_level" | "expend" | "skin_skill" | "attr" | "power">

/** A feature's data and table rows for its looks. */
export interface LookRules {
  data(player: Player): FoundLooks
  lookAt(player: Player, id: number, level: number): Look | undefined
}

/** A feature's rules for the shared level. */
export interface TrackRules extends LookRules {
  /** The row of `Attr_source` under which its attributes are listed. */
  readonly source: number
  /** Id of the goods that are fed. Each gives one experience. */
  readonly food: number
  data(player: Player): LookTrack
  levels(player: Player): readonly Level[]
}

export const freshTrack = (): LookTrack => ({ use: 0, exp: 0, skins: {}, skill: 0 })

export function trackLevel(player: Player, rules: TrackRules): number {
  const { exp } = rules.data(player)
  return rules.levels(player).findLast(({ expend_exp }) => expend_exp <= exp)?.level ?? 1
}

/** Feeds one piece, or as many as the next level needs. Returns false if the request was refused. */
export function feed(player: Player, rules: TrackRules, type: number): boolean {
  const track = rules.data(player)
  const next = rules.levels(player)[trackLevel(player, rules)]
  const missing = (next?.expend_exp ?? 0) - track.exp
  const count = type === Meal.WholeLevel ? Math.min(amountOf(player, rules.food), missing) : 1
  if (!next) refuse(player, Refusal.Invalid)
  else if (count < 1 || !pay(player, [[rules.food, count]])) refuse(player, Refusal.NotEnough)
  else {
    track.exp += count
    return true
  }
  return false
}

/** Unlocks a look with goods, or raises its level. Returns false if the request was refused. */
export function raiseLook(player: Player, rules: LookRules, id: number): boolean {
  const { skins } = rules.data(player)
  const price = rules.lookAt(player, id, skins[id] ?? 0)?.expend
  if (!price?.length) refuse(player, Refusal.Invalid)
  else if (!pay(player, price)) refuse(player, Refusal.NotEnough)
  else {
    skins[id] = (skins[id] ?? 0) + 1
    return true
  }
  return false
}

/** Changes the look in use. 0: none. Returns false if the request was refused. */
export function useLook(player: Player, rules: TrackRules, id: number): boolean {
  if (id && !ownsLook(player, rules, id)) {
    refuse(player, Refusal.NotOpen)
    return false
  }
  rules.data(player).use = id
  return true
}

export function useLookSkill(player: Player, rules: LookRules, id: number): boolean {
  const track = rules.data(player)
  if (id && !track.skins[id]) {
    refuse(player, Refusal.NotOpen)
    return false
  }
  track.skill = id
  return true
}

export function ownsLook(player: Player, rules: TrackRules, id: number): boolean {
  const level = trackLevel(player, rules)
  return !!rules.data(player).skins[id] || rules.levels(player).some(row => row.unlock === id && row.level <= level)
}

/** Returns the strength of the shared level, the looks and both skills. */
export function trackStrength(player: Player, rules: TrackRules): Strength {
  const { skins, skill } = rules.data(player)
  const { Skill_level } = player.world.tables
  const level = rules.levels(player)[trackLevel(player, rules) - 1]
  const looks = Object.entries(skins).flatMap(([id, lookLevel]) => rules.lookAt(player, +id, lookLevel) ?? [])
  const chosen = rules.lookAt(player, skill, skins[skill] ?? 0)
  const skills = [...(level?.base_skill ?? []), ...(chosen?.skin_skill ?? [])].flatMap(
    ([id, skillLevel]) => Skill_level.getDataByKeys("id", id, "level", skillLevel) ?? [],
  )
  const rows = [...(level ? [level] : []), ...looks]
  return {
    source: rules.source,
    attributes: [...rows.flatMap(({ attr }) => attr), ...skills.flatMap(({ ownEffect }) => ownEffect)],
    power: [...rows, ...skills].reduce((sum, { power }) => sum + power, 0),
  }
}
