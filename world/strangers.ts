import type { RoleSnapshot } from "../build/generated/messages"
import { snapshotOf } from "./character"
import type { Player } from "./Player"

const names = ["Juniper", "Basil", "Wren", "Odo", "Tansy", "Bramble", "Sorrel", "Fennel", "Isolde", "Quill"]
const colours = 6
/** Where equipment is seen on a character. */
const seen = [1, 2, 3]

/**
 * A hero whom nobody plays, as strong as the player: company and opponents where few others are. The same number is always
 * the same hero.
 */
export function strangerLike(player: Player, number: number): RoleSnapshot {
  const { Equipment, Jobs } = player.world.tables
  const own = snapshotOf(player)
  const callings = (Jobs.getDatas() ?? []).filter(({ unlock }) => unlock)
  const job = callings[(number * 7) % callings.length]!
  const pieces = Equipment.getDatas() ?? []
  const equip_list = seen.map(part => {
    const fitting = pieces.filter(row => row.part === part && (!row.wearable || row.wearable === job.type))
    return { k: part, v: fitting[(number * 3 + part) % fitting.length]?.id ?? part }
  })
  return {
    ...own,
    id: number,
    name: names[number % names.length]!,
    figure: {
      ...own.figure,
      job_figure: job.id,
      hair_figure: 1 + (number % colours),
      gender: 1 + (number % 2),
      equip_list,
    },
  }
}
