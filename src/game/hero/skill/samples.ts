/*
 * Provides opening arguments for the skill views and a player whose data suits them. `levels`
 * feeds both the upgrade result and the player's skills.
 */
import type { Player } from "../../../../world/Player"

const levels = [
  [1001, 9],
  [1002, 6],
  [1003, 12],
  [1004, 4],
  [1006, 2],
  [1012, 5],
  [1019, 2],
  [1045, 1],
] as const
/**
 * Skill 1045 drops out, as it is at level 1. The entry [1002, 6] becomes a rise from 5 to 6.
 */
const raised = levels
  .filter(([, level]) => level > 1)
  .map(([skillId, level]) => ({ skillId, oriLevel: level - 1, nowLevel: level }))
/**
 * Covers worn skills, an empty slot (0) and a locked one (-1).
 */
const shared = [
  { pos: 2, skill_id: 1019, skill_lv: 12 },
  { pos: 3, skill_id: 1002, skill_lv: 7 },
  { pos: 4, skill_id: 1048, skill_lv: 3 },
  { pos: 5, skill_id: 0, skill_lv: 0 },
  { pos: 6, skill_id: -1, skill_lv: 0 },
]

export const samples = {
  // A tab of the hero screen.
  SkillMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(1, 12),
  SkillInfoView: [1012],
  SkillDelayView: [2],
  SkillUpgradeFinishView: [raised],
  SkillTabShareDetailView: ["Maple", ["For bosses", JSON.stringify(shared)]],
  TabRenameView: [1, "skill"],
}

/** A hero with eight skills, three of them worn. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 1_000_000
  saved.level = 40
  const skills = player.data("skill")
  skills.delays[2] = { 3: 1500, 4: 500, 6: 3000 }
  for (const [id, level] of levels) {
    skills.levels[id] = level
    // Skill 1002 at level 6 brings 18 of item 11002.
    saved.goods[10000 + id] = 3 * level
  }
  // Sent after the levels are stored, so the three skills are already owned when they are put on.
  world.answer(player, "skill.skill_equip_c2s", {
    pos_info: [
      { k: 2, v: 1012 },
      { k: 3, v: 1001 },
      { k: 4, v: 1003 },
    ],
  })
}
