import type { GuildMemberInfo } from "../../../../../build/generated/messages"

type Order = (a: GuildMemberInfo, b: GuildMemberInfo) => number

/** Higher careers first. Careers that aren't above one another are sorted by id. */
const byCareer: Order = (a, b) => {
  if (a.career === b.career) return 0
  const data = ISN("GuildDataCache")
  if (data.CompareCareer(a.career, b.career) < 0) return -1
  if (data.CompareCareer(b.career, a.career) < 0) return 1
  return a.career - b.career
}
const byGifts: Order = (a, b) => b.donate_week - a.donate_week
const byRole: Order = (a, b) => a.role_id - b.role_id
/** Online members first, then those who were online last. */
const byPresence: Order = (a, b) =>
  Number(!!b.is_online) - Number(!!a.is_online) || (a.is_online ? 0 : b.offline_time - a.offline_time)

const orders = {
  /** For `GuildView`. */
  standing: [byCareer, byGifts, (a, b) => a.join_time - b.join_time, byRole],
  /** For `GuildInfoView`. */
  card: [byCareer, byGifts, byRole],
  /** For `GuildMemberListView`, as are the following. */
  presence: [byPresence, byCareer, byRole],
  gifts: [byGifts, byPresence, byCareer, byRole],
  career: [byCareer, byPresence, byRole],
} satisfies Record<string, readonly Order[]>

export type MemberOrder = keyof typeof orders

/** Sorts by each criterion of an order in turn. */
export function sortMembers(members: Iterable<GuildMemberInfo>, order: MemberOrder): GuildMemberInfo[] {
  return [...members].sort((a, b) => {
    for (const compare of orders[order]) {
      const difference = compare(a, b)
      if (difference) return difference
    }
    return 0
  })
}
