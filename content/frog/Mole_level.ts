const BOSS = 5
const HEARTS = 5

/** Seconds, enemies, the pause between waves, how many come at once, and how often a boss does. */
const levels: [number, number[], [number, number], [number, number], number][] = [
  [45, [1], [1.5, 2.5], [1, 2], 0],
  [45, [1, 1, 2], [1.5, 2.5], [1, 2], 0],
  [60, [1, 2, 3], [1.4, 2.2], [1, 2], 0],
  [60, [1, 2, 3, 4], [1.4, 2.2], [1, 2], 25],
  [60, [1, 2, 3, 4], [1.3, 2], [1, 3], 0],
  [75, [1, 2, 3, 4], [1.3, 2], [1, 3], 25],
]
/** The challenge: each stage lasts until that second, the last one for ever. */
const stages: typeof levels = [
  [30, [], [1.5, 2.5], [1, 2], 0],
  [60, [], [1.2, 1.8], [1, 3], 0],
  [120, [], [0.8, 1.2], [2, 3], 30],
  [9999, [], [0.4, 0.6], [4, 6], 10],
]

export default [...levels, ...stages].map(([time, monster_id, enemy_refresh, enemy_nub, boss_time], i) => ({
  id: i + 1,
  challenge_level: Number(i >= levels.length),
  time,
  monster_id,
  guard_point: HEARTS,
  enemy_refresh,
  enemy_nub,
  boss: Number(boss_time > 0),
  boss_id: boss_time ? [BOSS] : [],
  boss_time,
  hp_score: 5,
  open: Math.min(i, levels.length) + 1,
}))
