import type { Player } from "../../../../world/Player"

const raised = (count: number) =>
  [1001, 1002, 1003, 1004, 1006, 1007, 1005].slice(0, count).map((skillId, i) => ({
    skillId,
    oriLevel: i + 1,
    nowLevel: i + 2,
  }))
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
  SkillDelayView: [1],
  SkillUpgradeFinishView: [raised(7)],
  SkillTabShareDetailView: ["Maple", ["For bosses", JSON.stringify(shared)]],
  TabRenameView: [1, "skill"],
}

/** A hero with eight skills, three of them worn. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 1_000_000
  saved.level = 40
  const skills = player.data("skill")
  for (const [id, level] of [
    [1001, 9],
    [1002, 6],
    [1003, 30],
    [1004, 4],
    [1006, 1],
    [1012, 5],
    [1019, 2],
    [1045, 1],
  ] as const) {
    skills.levels[id] = level
    saved.goods[10000 + id] = 3 * level
  }
  world.answer(player, "skill.skill_equip_c2s", {
    pos_info: [
      { k: 2, v: 1012 },
      { k: 3, v: 1001 },
      { k: 4, v: 1003 },
    ],
  })
}
