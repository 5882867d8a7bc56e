import { SKILL_PLACES } from "../../../config/contract/skills"

/** One slot of a skill loadout that a player shares, as chat messages contain it. */
export interface SharedSkill {
  pos: number
  /** −1: the slot is locked, 0: it is empty. */
  skill_id: number
  skill_lv: number
}

/** The id of a locked slot of a shared loadout. */
export const LOCKED_PLACE = -1

/** Reads a shared loadout from another player's device. Returns one entry per slot. Invalid entries are empty slots. */
export function readSharedSkills(text: string): SharedSkill[] {
  const list = parseObjects<SharedSkill>(text)
  return SKILL_PLACES.map(pos => {
    const { skill_id, skill_lv } = list.find(entry => entry.pos === pos) ?? {}
    const id = Number.isSafeInteger(skill_id) ? Number(skill_id) : 0
    const isKnown = id === LOCKED_PLACE || !!configSkill.getDataByKey(id)
    if (!isKnown) return { pos, skill_id: 0, skill_lv: 0 }
    return { pos, skill_id: id, skill_lv: Number.isSafeInteger(skill_lv) ? Math.max(0, Number(skill_lv)) : 0 }
  })
}

/** Parses a JSON list of objects from another player's device. Returns [] if the text isn't a list. */
export function parseObjects<T>(text: string): Partial<T>[] {
  try {
    const list: unknown = JSON.parse(text)
    return Array.isArray(list) ? list.filter(entry => entry && typeof entry === "object") : []
  } catch {
    return []
  }
}
