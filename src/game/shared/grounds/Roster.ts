import type { GuildAreaMember, Pos } from "../../../../build/generated/messages"
import { AreaUpdate } from "../../../config/contract/grounds"

/** Bit flags for the changes of a player since the last frame. */
export enum RoleUpdateFlag {
  Not = 0,
  All = 1,
  Add = 2,
  Move = 4,
  Break = 8,
  Del = 16,
  SetPos = 32,
}

/** The players on a map. Messages set flags for changed players; the scene redraws those players once a frame. */
export class Roster {
  /** By role id. */
  roleMap = new Map<number, GuildAreaMember>()
  roleUpdateFlag: number = RoleUpdateFlag.Not
  readonly roleActions = {
    Add: new Set<number>(),
    Del: new Set<number>(),
    Move: new Set<number>(),
    Break: new Set<number>(),
    SetPos: new Set<number>(),
  }

  clearRoleActions(): void {
    for (const roles of Object.values(this.roleActions)) roles.clear()
  }

  /** Replaces all players. */
  fill(members: readonly GuildAreaMember[]): void {
    this.roleMap = new Map(members.map(member => [member.role_id, member]))
    this.clearRoleActions()
    this.roleUpdateFlag = RoleUpdateFlag.All
  }

  applyUpdate(type: AreaUpdate, who: GuildAreaMember, path: readonly Pos[], own: number): void {
    const { Add, Del, Move, Break, SetPos } = this.roleActions
    const { role_id } = who
    const known = this.roleMap.get(role_id)
    if (type === AreaUpdate.Arrived) {
      this.roleMap.set(role_id, who)
      this.#mark("Add", role_id, Move, Del, Break, SetPos)
    } else if (!known) return
    else if (type === AreaUpdate.Break) {
      known.break = who.break
      this.#mark("Break", role_id)
    } else if (type === AreaUpdate.Walks && role_id !== own) {
      known.pos_list = [...path]
      this.#mark("Move", role_id, SetPos)
    } else if (type === AreaUpdate.Left) {
      this.roleMap.delete(role_id)
      this.#mark("Del", role_id, Move, Add, Break, SetPos)
    } else if (type === AreaUpdate.Placed) {
      // The units on the map refer to this record.
      Object.assign(known, who)
      this.#mark("SetPos", role_id)
    }
  }

  #mark(kind: keyof Roster["roleActions"], role: number, ...over: Set<number>[]): void {
    for (const roles of over) roles.delete(role)
    this.roleActions[kind].add(role)
    this.roleUpdateFlag |= RoleUpdateFlag[kind]
  }
}
