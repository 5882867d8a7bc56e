/*
 * Builds the views of a character that go into messages: public info, appearance, picture and
 * fight state. Each starts from the saved data or from empty lists, then every feature of the
 * world may add its part by changing the object it is handed. Hooks run in the order of
 * `world.features`, so a later one sees what earlier ones added.
 */
import type { Head, KS, KV, PlayerInfoList, RoleFigure, RoleSnapshot } from "../build/generated/messages"
import { PlayerAttr } from "../src/config/contract/character"
import { ItemIdDefine } from "../src/config/contract/goods"
import type { Player } from "./Player"
import { pairsOf } from "./pairs"
import { totalsOf } from "./strength"

/** Returns the public information about a character, by `PlayerAttr`. */
export function publicInfoOf(player: Player, power = totalsOf(player).power): PlayerInfoList {
  // The default for `power` calls `totalsOf` only if the caller omits it, so a caller that already
  // has the number saves that work.
  const { saved } = player
  const { job, jobTimes, style, renames, gender, headUrl, mbti, flag } = player.data("role")
  const kv: KV[] = [
    { k: PlayerAttr.ROLE_ATTR_LVL, v: saved.level },
    { k: PlayerAttr.ROLE_ATTR_EXP, v: saved.goods[ItemIdDefine.Experience] ?? 0 },
    { k: PlayerAttr.ROLE_ATTR_ID, v: saved.role_id },
    { k: PlayerAttr.ROLE_ATTR_SERVER, v: saved.server_id },
    { k: PlayerAttr.ROLE_ATTR_CUR_POWER, v: power },
    { k: PlayerAttr.ROLE_ATTR_POWER_SHOW, v: power },
    { k: PlayerAttr.ROLE_ATTR_CUR_JOB, v: job },
    { k: PlayerAttr.ROLE_ATTR_JOB_TIMES, v: jobTimes },
    { k: PlayerAttr.ROLE_ATTR_STYLE, v: style },
    { k: PlayerAttr.ROLE_ATTR_RENAME, v: renames },
    { k: PlayerAttr.ROLE_ATTR_GENDER, v: gender },
    { k: PlayerAttr.ROLE_ATTR_MBTI, v: mbti },
    { k: PlayerAttr.ROLE_ATTR_FLAG, v: flag },
  ]
  const ks: KS[] = [
    { k: PlayerAttr.ROLE_ATTR_NAME, s: saved.name },
    { k: PlayerAttr.ROLE_ATTR_HEAD_URL, s: headUrl },
  ]
  // The hooks get these same two arrays, so what they push ends up in the result.
  for (const feature of player.world.features) feature.addInfo?.(player, { kv, ks })
  return { kv, ks }
}

/** Returns the character's appearance. */
export function figureOf(player: Player): RoleFigure {
  const { style, gender } = player.data("role")
  // `job_figure` takes the style, not the job. The zeros and empty lists stay unless a feature
  // fills them.
  const figure: RoleFigure = {
    job_figure: style,
    hair_figure: 0,
    gender,
    equip_list: [],
    skin_list: [],
    mount_figure: 0,
    artifact_figure: 0,
    current_title: 0,
  }
  for (const feature of player.world.features) feature.addToFigure?.(player, figure)
  return figure
}

/** Returns the player's picture and its frame. */
export function headOf(player: Player): Head {
  // Starts with empty lists because only the frame is wanted, which skips the totals that
  // `publicInfoOf` needs for the power. An `addInfo` hook therefore can't count on finding the
  // basic entries. Without a frame entry the id is 0.
  const info: PlayerInfoList = { kv: [], ks: [] }
  for (const feature of player.world.features) feature.addInfo?.(player, info)
  return {
    url: player.data("role").headUrl,
    frame_id: info.kv.find(({ k }) => k === PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID)?.v ?? 0,
  }
}

/** Returns the character's state for a fight. */
export function snapshotOf(player: Player): RoleSnapshot {
  const { battle, objects } = totalsOf(player)
  // A new object on each call, so a caller can add to it for a single fight, as `weakenedSnapshot`
  // does with `ext`.
  const snapshot: RoleSnapshot = {
    id: player.id,
    name: player.saved.name,
    lev: player.saved.level,
    figure: figureOf(player),
    attr_list: pairsOf(battle),
    role_skill: { active_skill: [], passive_skill: [] },
    attr_obj_list: objects.map(({ type, id, attr_list }) => ({ obj: { k: type, v: id }, attr_list })),
    pet_list: [],
    ext: [],
  }
  for (const feature of player.world.features) feature.addToSnapshot?.(player, snapshot)
  return snapshot
}
