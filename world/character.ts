import type { Head, KS, KV, PlayerInfoList, RoleFigure, RoleSnapshot } from "../build/generated/messages"
import type { Player } from "./Player"
import { pairsOf } from "./pairs"
import { totalsOf } from "./strength"

/** What is told of a character by these numbers, to its player and to others. Currencies stand below 1000. */
enum Info {
  Level = 1001,
  Experience = 1002,
  Id = 1003,
  Name = 1004,
  Vip = 1005,
  Server = 1006,
  Power = 1007,
  Job = 1008,
  JobTimes = 1009,
  Style = 1010,
  Renames = 1011,
  Gender = 1012,
  Frame = 1015,
  HeadUrl = 1016,
  ShownPower = 1020,
  Mbti = 1021,
  Flag = 1023,
}

/** Goods that stand for experience. */
export const EXPERIENCE = 3

/** The character as its player and everybody else may know it. */
export function infoOf(player: Player, power = totalsOf(player).power): PlayerInfoList {
  const { saved } = player
  const { job, jobTimes, style, renames, gender, headUrl, mbti, flag } = player.data("role")
  const kv: KV[] = [
    { k: Info.Level, v: saved.level },
    { k: Info.Experience, v: saved.goods[EXPERIENCE] ?? 0 },
    { k: Info.Id, v: saved.role_id },
    { k: Info.Server, v: saved.server_id },
    { k: Info.Power, v: power },
    { k: Info.ShownPower, v: power },
    { k: Info.Job, v: job },
    { k: Info.JobTimes, v: jobTimes },
    { k: Info.Style, v: style },
    { k: Info.Renames, v: renames },
    { k: Info.Gender, v: gender },
    { k: Info.Mbti, v: mbti },
    { k: Info.Flag, v: flag },
  ]
  const ks: KS[] = [
    { k: Info.Name, s: saved.name },
    { k: Info.HeadUrl, s: headUrl },
  ]
  for (const feature of player.world.features) feature.tell?.(player, { kv, ks })
  return { kv, ks }
}

/** How the character looks, with everything it wears. */
export function figureOf(player: Player): RoleFigure {
  const { style, gender } = player.data("role")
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
  for (const feature of player.world.features) feature.look?.(player, figure)
  return figure
}

/** The picture and its frame that stand for the player in lists. */
export function headOf(player: Player): Head {
  const info: PlayerInfoList = { kv: [], ks: [] }
  for (const feature of player.world.features) feature.tell?.(player, info)
  return { url: player.data("role").headUrl, frame_id: info.kv.find(({ k }) => k === Info.Frame)?.v ?? 0 }
}

/** The character as it enters a fight against others. */
export function snapshotOf(player: Player): RoleSnapshot {
  const { battle, objects } = totalsOf(player)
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
  for (const feature of player.world.features) feature.arm?.(player, snapshot)
  return snapshot
}
