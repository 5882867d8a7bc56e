import type { EquipInfo, Head, KV, Messages, PlayerInfoList, RoleFigure } from "../../../build/generated/messages"
import { PlayerAttr } from "../../config/contract/character"
import { FigurePart } from "../../config/contract/equipment"
import { type Relation, SERVER_KEY } from "../../config/contract/friends"

/** An opponent's record from the arena. */
interface ArenaRole {
  id: number
  info_list?: PlayerInfoList | null
  figure?: RoleFigure | null
  head?: Head | null
  equip_list: EquipInfo[]
  attr_list: KV[]
  power: number
  friend_type: number
  ext: KV[]
  function_list: number[]
}

/** Arguments of views that show another player: a profile (1), or the arena's record of an opponent (2). */
export type PlayerCardArgs =
  [kind: 1, reply: Messages["role.role_others_s2c"]] | [kind: 2, reply: { arena_role?: ArenaRole | null }]

/** Another player's data, whichever message it came from. */
export interface Profile {
  id: number
  numbers: ReadonlyMap<number, number>
  texts: ReadonlyMap<number, string>
  pieces: readonly EquipInfo[]
  figure?: RoleFigure | null
  head: Head
  /** The relation to the player, as in `friend_type`. */
  relation: Relation
  /** 0 for the player's own server. */
  server: number
  functions: readonly number[]
  attributes: readonly KV[]
  power: number
}

/** The type of mounts that fly above their riders, like balloons. */
const ABOVE_ITS_RIDER = 1

/** Returns the model parameters of another player, whose equipment list may leave out empty slots. */
export function lookOf(figure: RoleFigure) {
  const worn = new Map(figure.equip_list.map(({ k, v }) => [k, v]))
  const partOf = (part: FigurePart) => worn.get(part) ?? 0
  return {
    ...ISN("CommonModel").lookOf(figure),
    weapon: partOf(FigurePart.Weapon),
    ornaments: partOf(FigurePart.Head),
    face: partOf(FigurePart.Face),
    wing: partOf(FigurePart.Wings),
  }
}

/** Whether a mount flies above its rider, like a balloon. Such models are much taller. */
export function isAboveItsRider(mount: number): boolean {
  return configMount.getDataByKey(mount)?.type === ABOVE_ITS_RIDER
}

export function profileOf([kind, reply]: PlayerCardArgs): Profile | undefined {
  const record = kind === 1 ? reply.other_role_info[0] : reply.arena_role
  if (!record) return undefined
  const numbers = new Map(record.info_list?.kv.map(({ k, v }) => [k, v]))
  const texts = new Map(record.info_list?.ks.map(({ k, s }) => [k, s]))
  const { figure, head, friend_type, ext, function_list } = record
  const isArena = "id" in record
  return {
    id: isArena ? record.id : record.role_id,
    numbers,
    texts,
    pieces: isArena ? record.equip_list : record.other_equip_list,
    figure,
    head: {
      url: texts.get(PlayerAttr.ROLE_ATTR_HEAD_URL) ?? "",
      frame_id: head ? head.frame_id : (numbers.get(PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID) ?? 0),
    },
    relation: friend_type,
    server: ext.find(({ k }) => k === SERVER_KEY)?.v ?? 0,
    functions: function_list,
    attributes: isArena ? record.attr_list : record.sp_list,
    power: isArena ? record.power : (numbers.get(PlayerAttr.ROLE_ATTR_POWER_SHOW) ?? 0),
  }
}
