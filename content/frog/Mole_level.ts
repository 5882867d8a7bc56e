const BOSS = 5
const HEARTS = 5

type Level = readonly [
  seconds: number,
  enemies: number[],
  /** Minimum and maximum seconds between waves. */
  pause: [number, number],
  /** Minimum and maximum number of enemies in a wave. */
  wave: [number, number],
  /** Seconds between bosses, or 0 without bosses. */
  bossTime: number,
]

const levels: readonly Level[] = [
  [45, [1], [1.5, 2.5], [1, 2], 0],
  [45, [1, 1, 2], [1.5, 2.5], [1, 2], 0],
  [60, [1, 2, 3], [1.4, 2.2], [1, 2], 0],
  [60, [1, 2, 3, 4], [1.4, 2.2], [1, 2], 25],
  [60, [1, 2, 3, 4], [1.3, 2], [1, 3], 0],
  [75, [1, 2, 3, 4], [1.3, 2], [1, 3], 25],
]
/** The stages of the challenge. Their seconds are counted from the start of the run. The last stage doesn't end. */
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
