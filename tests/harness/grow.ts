/*
 * Writes level and experience straight into the save, then equips each slot through the world's
 * console command and request handler.
 */
import { LOCATIONS } from "../../src/config/contract/equipment"
import { ItemIdDefine } from "../../src/config/contract/goods"
import type { Player } from "../../world/Player"

/** Raises a hero to a level, with a piece of equipment of the given quality in each slot. */
export function growTo(player: Player, level: number, quality: number): void {
  const { world } = player
  const { Equipment, Jobs, Level } = world.tables
  player.saved.goods[ItemIdDefine.Experience] = Level.getDataByKey(level)?.expend ?? 0
  player.saved.level = level
  const type = Jobs.getDataByKey(player.data("role").job)?.type
  const pieces = Equipment.rows.filter(row => row.quality === quality)
  for (const part of LOCATIONS) {
    // A falsy `wearable` fits every job, and the first match in table order wins.
    const piece = pieces.find(row => row.part === part && (!row.wearable || row.wearable === type))
    if (!piece) continue
    world.feature("equip").console!.piece!(player, [String(piece.id)])
    // Reads `lastId` only after the command above has run, so the two calls must stay paired per
    // slot.
    world.answer(player, "equip.equip_wear_c2s", { equip_id: player.data("equip").lastId })
  }
}
