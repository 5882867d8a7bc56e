/*
 * Plays whole fights in small made-up tables and checks how each mode ends. `start` builds a
 * headless fight from players made by `player`; `run`, `runUntil` and `runToEnd` then advance it
 * in steps of 0.033 s, while `kill` forces the deaths a case needs. Modes without a headless entry
 * go through `Screen` instead. A result of 0 is a win for the first side and 1 a loss. Some tests
 * change flags of `GlobalDefine`, which all tests share, and must set them back.
 */
import { describe, expect, it, onTestFinished, vi } from "vitest"
import { GlobalDefine } from "../../base/GlobalDefine"
import { BattleFlag, ChapterType, EventDefine, HealthType, RunState, UnityType } from "../enums"
import { BattleData, PlayerData } from "../runner/BattleData"
import { BattleMainServer } from "../runner/BattleMainServer"
import { TargetUnit } from "../skill/TargetUnit"
import { plainRows } from "../testing/plainRows"
import { PLAIN_ATTRIBS } from "../testing/TestFight"
import { type TestRows, testTables } from "../testing/testTables"
import type { Unit } from "../unit/Unit"
import { UnitData } from "../unit/UnitData"
import type { BaseChapter } from "./BaseChapter"
import type { ChapterArena } from "./ChapterArena"
import type { ChapterTeam3 } from "./ChapterTeam3"
import { ChapterTeam20 } from "./ChapterTeam20"
import { ChapterTowerDef } from "./ChapterTowerDef"

/**
 * These numbers also serve as unit ids: `player` looks up `Player` in the table Unit, and the
 * spawn lists name `Monster`.
 */
const { Player, Monster, Boss } = UnityType

/**
 * Each of these tables gets one row without `time`, so the limits in the duel tests come from
 * `duelRules`.
 */
const duelTables = [
  "Pvp_chapter",
  "Pk_chapter",
  "Farm_pvp_chapter",
  "Park_pvp_chapter",
  "Cross_pvp_chapter",
  "Family_brawl_chapter",
  "Kf_war_chapter",
  "Kf_war_chapter_monster",
  "Capture_slave",
] as const
/**
 * Two spawns of the same monster, both at map point 2, which is x 500, y 20.
 */
const waves = [
  [Monster, 2],
  [Monster, 2],
]

/**
 * The later spread wins: a row's own values replace the plain attributes, and the detection range
 * of 1 replaces both, so these units don't notice anyone from afar.
 */
const fighters = plainRows.Unit!.map(row => ({ ...PLAIN_ATTRIBS, ...row, detection_range: 1 }))

/**
 * The rows are chosen for their edges. Diamond parts 1 and 2 share level 3, but part 3 has level
 * 4, so a fight must stop after part 2. The Fate row raises attribute 1002 by 5000/10000 on server
 * day 9 only. The solo boss has three rows with index 7, one for each life, and the guild's boss
 * has two.
 */
const rows: TestRows = {
  ...plainRows,
  MainUnit: fighters,
  Unit: [...fighters, { ...PLAIN_ATTRIBS, id: 33, model: 1, type: Monster, ai: "tfmonster" }],
  Map: [
    {
      id: 1,
      points: [
        [1, 600, 0],
        [2, 500, 20],
        [3, 400, 0],
      ],
    },
  ],
  Level: [{ level: 0, pvp_injury_reduce: 20000 }],
  Chapter_type: [
    {
      id: ChapterType.WorldBoss,
      player_points: [
        [0, 0],
        [40, 60],
      ],
    },
    {
      id: ChapterType.Team20,
      player_points: [
        [0, 0],
        [40, 60],
      ],
    },
    { id: ChapterType.Main, time_type: 1 },
  ],
  ...Object.fromEntries(duelTables.map(name => [name, [{ id: 1, map: 1 }]])),
  Coin_chapter: [{ id: 1, map: 1, interval: [1], monster_refresh1: waves, time: 60 }],
  Diamond_chapter: [
    { id: 1, level: 3, map: 1, part: 1, next_part: 2, interval: [0], monster_refresh1: waves, time: 60 },
    { id: 2, level: 3, map: 1, part: 2, next_part: 3, interval: [0], monster_refresh1: waves, time: 60 },
    { id: 3, level: 4, map: 1, part: 3, interval: [0], monster_refresh1: waves, time: 60 },
  ],
  Fate_chapter: [
    {
      id: 1,
      map: 1,
      interval: [0],
      monster_refresh1: [[Monster, 2]],
      time: 60,
      difficulty_adjust: [[9, [[1002, 5000]]]],
    },
  ],
  Strategy_activity_chapter: [
    {
      id: 1,
      map: 1,
      interval_in_wave: [0.5],
      interval_between_wave: [2],
      ...Object.fromEntries([1, 2, 3, 4, 5].map(n => [`monster_refresh${n}`, waves])),
      time: 60,
    },
  ],
  League_solo_chapter: [1, 2, 3].map(id => ({ id, index: 7, map: 1, bossId: Boss, time: 5 })),
  League_gve_chapter: [1, 2].map(id => ({ id, index: 7, map: 1, bossID: Boss, time: 5 })),
  Reversion_war_chapter: [{ id: 1, map: 1, bossList: [Monster, Monster, Monster], time: 5 }],
  World_boss: [{ id: 1, index: 7, map: 1, bossID: Boss, time: 5 }],
  Legacy_team_chapter: [
    {
      id: 1,
      map: 1,
      interval: [0],
      monster_refresh1: [
        [33, 3],
        [33, 3],
      ],
      time: 60,
      level_defence: 2,
    },
    { id: 2, map: 1, part: 1, next_part: 3, interval: [0], monster_refresh1: [[33, 3]], time: 60, level_defence: 2 },
    { id: 3, map: 1, part: 2, interval: [0], monster_refresh1: [[33, 3]], time: 60, level_defence: 2 },
  ],
}
const tables = testTables(rows)

/**
 * Builds a player with a single unit. An attribute comes from `attribs`, else from the plain
 * values, else it is 0.
 */
function player(id: number, attribs: Record<string, number> = {}, pos = 1): PlayerData {
  const data = new UnitData(tables)
  data.config = tables.Unit.getDataByKey(Player)!
  data.roleId = id
  data.setAttribs(({ key }) => attribs[key] ?? PLAIN_ATTRIBS[key as keyof typeof PLAIN_ATTRIBS] ?? 0)
  return Object.assign(new PlayerData(id), { units: [data], pos })
}

/**
 * `settings` is spread last and can replace the defaults, such as chapter 1. Players are keyed by
 * id, so two with the same id would leave only the second.
 */
function start(chapterType: ChapterType, players: PlayerData[], settings: Partial<BattleData> = {}): BattleMainServer {
  const fight = new BattleMainServer(tables, 7)
  const playerList = new Map(players.map(side => [side.id, side]))
  fight.start(Object.assign(new BattleData(), { chapterType, chapterId: 1, playerList, ...settings }))
  return fight
}

const kill = (unit: Unit | undefined) => unit!.hit(undefined, 1e9, HealthType.Hurt)
/**
 * Filters into a new array, so a loop may kill the units it goes through.
 */
const enemies = (fight: BattleMainServer) => fight.unitMgr.entityList.filter(unit => unit.teamId === 1 && !unit.isDead)

/**
 * Rounds up to whole steps: 0.05 s is 1.5 steps and runs 2, 0.1 s runs 4.
 */
function run(fight: BattleMainServer, seconds: number): void {
  for (let i = seconds / 0.033; i > 0; i--) fight.update(0.033)
}

/** Runs the fight until a condition is met, for a minute at most. */
function runUntil(fight: BattleMainServer, isMet: () => boolean): void {
  // 1800 steps are 59.4 s. Reaching this bound makes the check below fail instead of looping
  // forever.
  for (let i = 0; i < 1800 && !isMet(); i++) fight.update(0.033)
  expect(isMet()).toBe(true)
}

describe("duels", () => {
  // The players start 280 apart, so with this range neither attacks and only forced deaths or the
  // clock can end the duel.
  const peaceful = { detection_range: 1 }
  // Columns: name, type, expected seconds, and the result if both die at once, which is 0 only for
  // the rules with `attackerFirst`. The duel without a clock has `time` 0 and is expected to end
  // after 594 s, that is 18000 steps.
  it.each<[string, ChapterType, number, number]>([
    ["arena", ChapterType.Arena, 40, 1],
    ["duel without a clock", ChapterType.RoleSolo, 594, 1],
    ["competition", ChapterType.CrossPvp, 120, 1],
    ["farm", ChapterType.Farm, 120, 1],
    ["capture", ChapterType.Slave, 30, 0],
    ["car park", ChapterType.ParkPvp, 120, 0],
    ["guild war", ChapterType.Gvg, 60, 1],
    ["candy arena", ChapterType.HalloweenPvp, 120, 1],
  ])("%s: ends with a death or after the time limit", (_, type, time, bothDead) => {
    // Only programs that verify fights have default time limits.
    GlobalDefine.CLIENT_TYPE = false
    // Runs even if an assertion fails, so the flag can't leak into later tests.
    onTestFinished(() => {
      GlobalDefine.CLIENT_TYPE = true
    })
    const both = () => start(type, [player(1, peaceful), player(2, peaceful)])
    const results = [[0], [1], [0, 1]].map(dead => {
      const fight = both()
      run(fight, 0.05)
      // Both deaths happen between two updates, so the chapter sees them in the same frame.
      for (const side of dead) kill(fight.playerCtrs[side]!.player)
      fight.runToEnd()
      return fight.result
    })
    expect(results).toEqual([1, 0, bothDead])

    const fight = both()
    // Gives side 1 the lead, 1000 to 900 hit points. It matters only in the guild war, whose rules
    // have `comparesHp`; the others are lost at the limit.
    fight.playerCtrs[1]!.player!.data.currenHp = 900
    expect(fight.runToEnd()).toBe(type === ChapterType.Gvg ? 0 : 1)
    // With 0 digits the tolerance is half a second, about 15 steps.
    expect(fight.frameCount * 0.033).toBeCloseTo(time, 0)
    expect(fight.playerCtrs[1]!.player!.data.currenHp).toBe(900)
  })

  it("places both players at the same distance, also in a mirrored fight", () => {
    for (const playerImage of [false, true]) {
      const fight = start(ChapterType.Arena, [player(1), player(2)], { playerImage })
      const [left, right] = fight.playerCtrs.map(side => side.player!)
      // The coordinates stay the same in a mirrored fight; only the side to show changes.
      expect([left!.position.x, right!.position.x, right!.direction]).toEqual([220, 500, -1])
      expect(fight.showMainCtr).toBe(fight.playerCtrs[playerImage ? 1 : 0])
      // The reduction of 2 is `pvp_injury_reduce`, 20000 in units of 1/10000.
      expect([fight.injuryReduce, fight.treatDecay, fight.hitThrowDis]).toEqual([2, 0.3, false])
    }
  })

  it("leaves out unknown buffs", () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {})
    const owner = player(1)
    // No table has this id. The fight must still start, with one logged error.
    owner.units[0]!.buffId = 404
    start(ChapterType.Slave, [owner, player(2)])
    expect(log).toHaveBeenCalledOnce()
    log.mockRestore()
  })

  it("returns the remaining hit points after a fight against a monster", () => {
    const monster = player(2).units[0]!
    // The opponent comes from `monster`, not from a second entry of `playerList`.
    const fight = start(ChapterType.CrossWarMonster, [player(1)], { monster })
    expect((fight.chapter as ChapterArena).arenaPlayerCtr.player!.position.x).toBe(600)
    const ext = vi.fn()
    fight.toResultExt = ext
    run(fight, 0.05)
    kill(fight.playerCtrs[1]!.player)
    expect(fight.runToEnd()).toBe(0)
    // The first player is unhurt at 1000 and the monster is at 0. The time of 0.132 s is four
    // steps, two of which ran before the kill.
    expect(ext).toHaveBeenCalledWith({ value1: 1000, value2: 0, value3: expect.closeTo(0.132) })
  })
})

describe("waves", () => {
  // The range covers the 280 between the hero's start and map point 2, and one hit kills.
  const strong = { att: 1e6, att_range: 600 }

  it("spawn monsters one by one, and are won when all are dead", () => {
    const fight = start(ChapterType.Coin, [player(1, { detection_range: 1 })])
    // The first monster appears in the first update, because a wave starts with no wait; the
    // second follows after the interval of 1 s.
    run(fight, 0.5)
    expect(enemies(fight).map(({ position }) => ({ ...position }))).toEqual([{ x: 500, y: 20 }])
    run(fight, 1)
    expect(enemies(fight)).toHaveLength(2)
    for (const unit of enemies(fight)) kill(unit)
    expect(fight.runToEnd()).toBe(0)
  })

  it("are lost when the player dies or the time runs out", () => {
    const dying = start(ChapterType.Coin, [player(1)])
    run(dying, 0.1)
    kill(dying.mainCtr!.player)
    expect(dying.runToEnd()).toBe(1)
    const idle = start(ChapterType.Coin, [player(1, { hp: 1e9, att: 0 })])
    // 60 s divided by 0.033 s is 1818.2, so the limit is passed in step 1819.
    expect([idle.runToEnd(), idle.frameCount]).toEqual([1, 1819])
  })

  it("continue in the next part of the map within the same level", () => {
    const fight = start(ChapterType.Diamond, [player(1, strong)])
    const hero = fight.mainCtr!.player!
    runUntil(fight, () => fight.data.chapterId === 2)
    expect([fight.runningToPart, fight.mapCamera.offsetX]).toEqual([true, 720])
    runUntil(fight, () => !fight.runningToPart)
    // The start of the second part: the camera offset of 720 plus the usual 220.
    expect(hero.position.x).toBe(940)
    // Row 2 names row 3 as its next part, but the level differs, so the fight is won here and the
    // id stays 2.
    expect([fight.runToEnd(), fight.data.chapterId]).toEqual([0, 2])
  })

  it("are stronger on some server days", () => {
    for (const [openServerDay, hp] of [
      [8, 1000],
      [9, 1500],
    ] as const) {
      const fight = start(ChapterType.Fate, [player(1)], { openServerDay })
      fight.update(0.033)
      // 1000 × (1 + 5000/10000) = 1500 on day 9. Day 8 has no entry and leaves the value alone. A
      // single update is enough for the first spawn.
      expect(enemies(fight)[0]!.data.maxHp).toBe(hp)
    }
  })

  it("of the strategy event start even if monsters are left", () => {
    const fight = start(ChapterType.StrategyActivity, [player(1, { hp: 1e9, att: 0 })])
    const startedWaves: number[] = []
    // Wave 1 has begun inside `start`, before this listener exists, so the list begins with 2.
    fight.on(EventDefine.WaveUpdate, (wave: number) => startedWaves.push(wave))
    // A wave takes about 2.5 s: 0.5 s to its second spawn, then 2 s. The fifth therefore starts
    // after about 10 s.
    run(fight, 14)
    expect(startedWaves).toEqual([2, 3, 4, 5])
    expect(enemies(fight)).toHaveLength(10)
    for (const unit of enemies(fight)) kill(unit)
    expect(fight.runToEnd()).toBe(0)
  })
})

describe("bosses", () => {
  it("are beaten if they lose a life within the time limit", () => {
    // A life has 1000 hit points. 1500 damage takes one life and leaves the chapter at 1, 2500
    // takes two, and 5000 is more than all three. Without damage the id is 1 as well, but the
    // result is a loss.
    for (const [damage, stage, result] of [
      [0, 1, 1],
      [1500, 1, 0],
      [2500, 2, 0],
      [5000, 3, 0],
    ] as const) {
      const fight = start(ChapterType.Solo, [player(1, { detection_range: 1 })])
      run(fight, 0.1)
      if (damage) enemies(fight)[0]!.hit(undefined, damage, HealthType.Hurt)
      run(fight, 0.1)
      expect(fight.data.chapterId).toBe(stage)
      expect(fight.runToEnd()).toBe(result)
    }
  })

  it("shared by the server fight only the local player", () => {
    const fight = start(ChapterType.WorldBoss, [player(11), player(12, {}, 2)])
    const [own, other] = fight.playerCtrs.map(side => side.player!)
    // `roleId` matches nobody here, so the first player is the local one. The second stands at the
    // point [40, 60], which is 220 - 40 = 180.
    expect([own!.shamUnit, other!.shamUnit, other!.position.x, other!.position.y]).toEqual([false, true, 180, 60])
    expect(fight.battleFlag & BattleFlag.LIMIT_SKILL).toBeTruthy()
    expect(fight.runToEnd()).toBe(0)
  })
})

it("loses the team fight when the defence is 0", () => {
  const fight = start(ChapterType.Team3, [player(5, { hp: 1 }), player(6, { hp: 1 }, 2)])
  const chapter = fight.chapter as ChapterTeam3
  expect(chapter.defence).toBe(2)
  // Moves the players off every lane. Monsters compare heights exactly, so they pass and each of
  // the two costs one point of defence.
  for (const { player } of fight.playerCtrs) player!.position.y = 99
  expect([fight.runToEnd(), chapter.defence]).toEqual([1, 0])
})

it("lets the players of the team fight walk to the next part", () => {
  const fight = start(ChapterType.Team3, [player(5, {}, 2)], { chapterId: 2 })
  const { player: hero } = fight.mainCtr!
  run(fight, 0.1)
  for (const unit of enemies(fight)) kill(unit)
  runUntil(fight, () => fight.runningToPart)
  runUntil(fight, () => !fight.runningToPart)
  expect([hero!.position.x, hero!.canThink()]).toEqual([940, true])
})

/** Runs modes that only the client has. */
class Screen extends BattleMainServer {
  /**
   * Takes the class directly, since `chapterServerMap` has none for these modes. The data and
   * `this.chapter` are set before `setChapter`, and the state must be `Running`, or updates would
   * not advance the fight.
   */
  show<T extends BaseChapter>(chapterClass: new (runner: Screen) => T, type: ChapterType, players: PlayerData[]): T {
    this.data.chapterType = type
    this.data.playerList = new Map(players.map(side => [side.id, side]))
    const chapter = new chapterClass(this)
    this.chapter = chapter
    this.mapCamera.nextPart()
    chapter.setChapter(1, true)
    this.runState = RunState.Running
    this.startChapter(chapter)
    return chapter
  }
}

it("shows the events of the guild's boss fight that the server sends", () => {
  const fight = new Screen(tables)
  // Set before `show`, which adds the sides and picks the main one.
  fight.roleId = 5
  const { boss } = fight.show(ChapterTeam20, ChapterType.Team20, [player(5), player(6, {}, 2)])
  const [own, other] = fight.playerCtrs.map(side => side.player!)
  expect(fight.mainCtr!.player).toBe(own)
  run(fight, 2)
  // Two seconds of fighting leave the boss untouched, because its hit points come from the server.
  expect(boss.data.currenHp).toBe(1000)

  // `is_kill` decides the death: 70 damage alone would not kill a player with 1000 hit points.
  const hit = { def_type: Player, def_id: 6, hurt: 70, type: 1, is_kill: 1 }
  fight.emit(EventDefine.T20CombatList, [hit])
  // `unit_index` counts lives from 0, so 1 means that one life is lost and the second has 300
  // left.
  fight.emit(EventDefine.T20HpState, [{ unit_type: Boss, unit_index: 1, role_id: 0, hp: 300 }])
  fight.emit(EventDefine.T20AddPlayer, player(8))
  run(fight, 0.1)
  expect([other!.isDead, own!.isDead, boss.hpNum, boss.data.currenHp, fight.playerCtrs.length]).toEqual([
    true,
    false,
    1,
    300,
    3,
  ])
  // 5 s divided by 0.033 s is 151.5, so the limit is passed in step 152.
  expect([fight.runToEnd(), fight.frameCount]).toEqual([0, 152])
})

it("ignores the server's events if the client calculates the guild's boss fight", () => {
  GlobalDefine.BOSS_CLIENT_MODEL = true
  const fight = new Screen(tables)
  const { boss } = fight.show(ChapterTeam20, ChapterType.Team20, [player(5)])
  const hero = fight.playerCtrs[0]!.player!
  // Places the hero on the boss with a target, so that its own attacks can take the lives.
  hero.position = boss.position
  hero.wantTarget = TargetUnit.toUnit(boss)
  fight.emit(EventDefine.T20HpState, [{ unit_type: Boss, unit_index: 1, role_id: 0, hp: 300 }])
  run(fight, 4)
  // Reset before the assertion, so that a failure there leaves the flag clean for other tests.
  GlobalDefine.BOSS_CLIENT_MODEL = false
  // Had the event counted, one life would be lost; the lower hit points come from the hero's hits.
  expect([boss.hpNum, boss.data.currenHp < 1000]).toEqual([0, true])
})

it("the attacker wins when all defenders are dead, or at the time limit if at least one is", () => {
  // Columns: defenders killed, result for the attacker, seconds. With all three dead the fight
  // ends at once instead of at the limit of 5 s.
  for (const [fallen, result, seconds] of [
    [0, 1, 5],
    [1, 0, 5],
    [3, 0, 0],
  ] as const) {
    const fight = new Screen(tables)
    fight.show(ChapterTowerDef, ChapterType.TowerDef, [])
    for (const unit of enemies(fight).slice(0, fallen)) kill(unit)
    expect(fight.runToEnd()).toBe(result)
    expect(fight.frameCount * 0.033).toBeCloseTo(seconds, 0)
  }
})

it("refuses modes that can't run headless and chapters that don't exist", () => {
  // The message must contain the number of the refused mode, `Team20`, and in the next line the id
  // of the chapter.
  expect(() => start(ChapterType.Team20, [])).toThrow("7")
  expect(() => start(ChapterType.Arena, [], { chapterId: 99 })).toThrow("99")
})
