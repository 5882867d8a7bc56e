/** One place of a set of skills that a player shows to others, as chat messages carry it. */
export interface SharedSkill {
  pos: number
  /** −1 where the place is locked, 0 where it is empty. */
  skill_id: number
  skill_lv: number
}

/** The places that players fill themselves; the first one belongs to their calling. */
export const SKILL_PLACES = [2, 3, 4, 5, 6] as const
export const LOCKED_PLACE = -1

/** Always one entry a place. It was written by another player's device: what can't be read is an empty place. */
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

/** The entries of a list that another player's device wrote; none when it is no list. */
export function parseObjects<T>(text: string): Partial<T>[] {
  try {
    const list: unknown = JSON.parse(text)
    return Array.isArray(list) ? list.filter(entry => entry && typeof entry === "object") : []
  } catch {
    return []
  }
}
