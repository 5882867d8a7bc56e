import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from "vitest"
import { type Event, event } from "../src/base/event"
import { partsOfLevel, wings } from "../src/battle/chapter/chapterTables"
import { LANES } from "../src/battle/chapter/lanes"
import { type DuelType, duelChapters } from "../src/battle/duelChapters"
import { ChapterType, EventDefine, RecordSource, RunState, UnityType } from "../src/battle/enums"
import { SceneKind } from "../src/config/contract/realmWar"
import type { Camera } from "../src/engine/components/Camera"
import type { EditBox } from "../src/engine/components/EditBox"
import type { Label } from "../src/engine/components/Label"
import type { DrawnUnit } from "../src/game/fight/battle/field/DrawnUnit"
import { ChapterEventDefine } from "../src/game/fight/chapter/ChapterEventDefine"
import { ParkingEventDefine, Preview } from "../src/game/places/parking/ParkingDefine"
import { CommonEventDefine } from "../src/game/shared/CommonDefine"
import { GameSettingKey } from "../src/game/shared/settings/GameSettingKeyDefine"
import type { Opening } from "../src/ui/view/enterViews"
import { snapshotOf } from "../world/character"
import type { Player } from "../world/Player"
import { duelExit } from "./harness/duel"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { drag, isShown, part, tap, tapOn, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const { Coin, Diamond, Arena, Solo, Team20, Team3, Mount, Farm, Fate, RoleSolo, WorldBoss, Gvg } = ChapterType
const { CrossPvp, StrategyActivity, CrossWarPvp, CrossWarMonster, ParkPvp, HalloweenPvp, ShenQi } = ChapterType
const { ArtifactGem, Seven, Slave, TowerDef, Wing, Wing2, Wing3 } = ChapterType
const { Player: Hero, Monster, Boss } = UnityType

const teamFights: readonly ChapterType[] = [Team3, WorldBoss, Team20]
const headless: readonly ChapterType[] = [
  Coin,
  Diamond,
  Arena,
  Solo,
  Team3,
  Farm,
  Fate,
  RoleSolo,
  WorldBoss,
  Gvg,
  CrossPvp,
  StrategyActivity,
  CrossWarPvp,
  CrossWarMonster,
  ParkPvp,
  HalloweenPvp,
  ArtifactGem,
  Slave,
]
/** Modes that only run on the client, with the expected result and whether the time runs out. */
const shownOnly: ReadonlyMap<ChapterType, readonly [result: number, isTimeUp: boolean]> = new Map([
  [Mount, [0, false]],
  [Team20, [0, false]],
  [ShenQi, [0, false]],
  [Seven, [0, true]],
  [Wing, [0, false]],
  [Wing2, [0, false]],
  [Wing3, [0, false]],
  [TowerDef, [0, false]],
])

const buff = "UIRoot/BattleView/BattleHubView/BattleMountPanel/choice/gift2"
const { T20BossSkill, T20CombatList, T20HpState } = EventDefine
/** Events of a guild's boss fight, by frame. */
const hunt: readonly (readonly [frame: number, event: Event, ...values: unknown[]])[] = [
  [10, T20BossSkill, 0, 1401],
  [20, T20CombatList, [{ def_type: Hero, def_id: 4, hurt: 900, type: 1, is_kill: 1 }]],
  [30, T20HpState, [{ unit_type: Boss, unit_index: 2, role_id: 0, hp: 50 }]],
  [40, T20CombatList, [{ def_type: Boss, def_id: 0, hurt: 50, type: 1, is_kill: 1 }]],
]
/** Duration of a frame in seconds. */
const FRAME = 1 / 30
/** Names of the buffs that were chosen in the mount dungeon. */
const chosen: string[] = []
/** Actions of the player or the server that run in each frame of a fight. */
const meanwhile: Readonly<Partial<Record<ChapterType, (frame: number) => void>>> = {
  [Mount]() {
    if (!isShown(client, buff)) return
    const name = textOf(client, `${buff}/txtName`)!
    tap(client, buff)
    if (!isShown(client, buff)) chosen.push(name)
  },
  [Team20](frame) {
    for (const [at, name, ...values] of hunt) if (at === frame) client.realm.battleMain.emit(name, ...values)
  },
  [TowerDef]() {
    const camera = part<Camera>(client, "BattleRoot/BattleCamera", "orthoHeight")!
    for (const [i, y] of LANES.entries()) {
      const card = `UIRoot/BattleView/BattleHubView/BattleTowerDefInfo/cards/card${i + 1}`
      const isReady = isShown(client, card) && !isShown(client, `${card}/cooling`)
      if (isReady) drag(client, card, camera.toStage({ x: 360, y: client.realm.battleMain.mapCamera.seenOn(y) }))
    }
  },
}

let play: Play
let client: TestClient
let player: Player

beforeAll(async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  player = play.player
})
beforeEach(async () => {
  const { battleMain, ISN } = client.realm
  for (const stop of stops.splice(0)) stop()
  ISN("ChapterControl").reqEnterChapter(0, true)
  battleMain.enterChapter(0, true)
  const started = listen("FIGHT_STARTED")
  await play.until("the main chapter", () => started.length)
})
afterAll(() => play.stop())

const stops: (() => void)[] = []

/** Records events of `normalEvent` with their values. */
function listen(...names: string[]): unknown[][] {
  const { normalEvent } = client.realm
  const recorded: unknown[][] = []
  for (const name of names) {
    const record = (...values: unknown[]) => void recorded.push([name, ...values])
    normalEvent.on(event(name), record)
    stops.push(() => normalEvent.off(event(name), record))
  }
  return recorded
}

/** Returns the player and an equally strong opponent. */
function equals() {
  const hero = snapshotOf(player)
  return [hero, { ...hero, id: hero.id + 1 }] as const
}

/** Shows a stored duel. */
function showReplay(source: RecordSource): void {
  const [atk_data, def_data] = equals()
  const reply = { seed: 7, atk_data, def_data, winner_id: atk_data.id, source }
  client.realm.ISN("FightControl").showReplay(Arena, duelChapters[Arena], reply)
}

const simulator = "UIRoot/NormalView/BattleSimulateView"

/** Calculates or shows a fight of the mode's first chapter with `BattleSimulateView`. */
async function simulate(type: ChapterType, button: "btnRun" | "btnShow"): Promise<void> {
  const { chapterDataCache, uiMgr } = client.realm
  uiMgr.closeAllView(["BattleHubView"])
  uiMgr.openView("BattleSimulateView")
  await play.run(0.3)
  const chapter = chapterDataCache.getConfig(type)!.rows.find(row => !wings.includes(type) || row.part_type === type)!
  const hero = snapshotOf(player)
  // Fights between equal heroes last long enough for the tests.
  const roles = Array.from({ length: teamFights.includes(type) ? 3 : 2 }, (_, i) => ({
    ...hero,
    id: hero.id + i,
    ext: [{ k: 1, v: i + 1 }],
  }))
  const beast = player.world.tables.Unit.rows.find(row => row.type === Monster)
  const monster = type === CrossWarMonster ? { id: beast!.id } : undefined
  const fight = { chapter_type: type, chapter_id: chapter.id, seed: 11, roles, monster }
  part<EditBox>(client, `${simulator}/ebFight`, "maxLength")!.text = JSON.stringify(fight)
  tap(client, `${simulator}/${button}`)
  await play.run(0.1)
}

/** Schedules the guild's boss fight. Requests that end it are added to `sent`. */
function scheduleHunt(sent: string[]): void {
  const { ISN } = client.realm
  const start = play.time.now / 1000 + 3
  const hunt = { sratBattleTime: start, endBattleTime: start + 60, bossIndex: 1, bossCurHp: 100, collectCombat: true }
  Object.assign(ISN("GuildWarDataCache"), hunt)
  Object.assign(ISN("GuildWarControl"), { reqGuildBossExit: () => void sent.push("exit") })
}

/** Adds three monsters for the tower defence. The returned array receives the stars that the client reports. */
function lineUpMonsters(): number[] {
  const sent: number[] = []
  const { ISN } = client.realm
  ISN("ActivityReverseDataCache").updateEquip([1, 2, 3].map(place => ({ k: place, v: place })))
  Object.assign(ISN("ActivityReverseControl"), {
    send_24_111: (_chapter: number, stars: number) => void sent.push(stars),
  })
  return sent
}

describe("the change from one fight to the next", () => {
  const { Main } = ChapterType
  const home = ["BATTLE_STATE", Main, false]
  const shut = (boss: number) => ["BATTLE_MASK_CLOSE", boss]
  const stands = ["FIGHT_STARTED"]

  it.each<
    [what: string, asked: ChapterType, came: ChapterType | 0, after: number, boss: number, recorded: unknown[][]]
  >([
    ["starts the requested fight", Coin, Coin, 1, 0, [shut(0), stands]],
    ["waits while a boss is announced", Coin, Coin, 1.4, 1101, [shut(1101)]],
    ["starts after a boss was announced", Coin, Coin, 1.8, 1101, [shut(1101), stands]],
    ["returns to the main chapter if another fight is received", Coin, Diamond, 2, 0, [shut(0), home, stands]],
    ["waits for a late fight", Coin, 0, 5, 0, [shut(0)]],
    ["returns to the main chapter if no fight is received", Coin, 0, 7, 0, [shut(0), home, stands]],
  ])("%s", async (_what, asked, came, after, boss, expected) => {
    const { battleMain, chapterDataCache } = client.realm
    const recorded = listen("BATTLE_MASK_CLOSE", "BATTLE_STATE", "FIGHT_STARTED")
    chapterDataCache.release()
    chapterDataCache.reserve(asked)
    const first = chapterDataCache.getConfig(came || asked)!.rows[0]!
    if (came) chapterDataCache.fill(chapterDataCache.createBattleData(came, first.id, 0))
    battleMain.enterChapter(boss)
    await play.run(after)
    expect(recorded).toEqual(expected)
  })

  it("requests one fight at a time, and stays halted until a fight is forced", async () => {
    const { battleMain, chapterDataCache, ISN } = client.realm
    const recorded = listen("BATTLE_STATE", "FIGHT_STARTED")
    chapterDataCache.release()
    chapterDataCache.reserve(Diamond)
    ISN("DungeonControl").reqDungeonBattleStart(Coin, 1)
    expect([recorded, chapterDataCache.currentLoadType]).toEqual([[], Diamond])

    battleMain.stopChapter()
    await play.run(1)
    ISN("ChapterControl").reqEnterChapter(0, true)
    battleMain.enterChapter()
    await play.run(2)
    expect(recorded).toEqual([])
    battleMain.enterChapter(0, true)
    await play.run(2)
    expect(recorded).toEqual([stands])
  })
})

it.each([0, 29, 30, 31, 32, 33, 46, 47, 48])(
  "returns to the main screen after a replay that replaces the main chapter %i frames after its end",
  async frames => {
    const { battleMain } = client.realm
    battleMain.onDecided(1, false)
    for (let i = 0; i < frames; i++) await play.run(FRAME)
    showReplay(RecordSource.chatShare)
    await play.until("the replay", () => isShown(client, duelExit))
    for (let i = 0; i < 3; i++) {
      tapOn(client, duelExit)
      await play.run(FRAME)
    }
    await play.run(3)
    const { data, runState } = battleMain
    expect([data.chapterType, runState, isShown(client, view("MainView"))]).toEqual([
      ChapterType.Main,
      RunState.Running,
      true,
    ])
  },
)

it("shows the main screen when the main chapter starts in place of a fight that never ended", async () => {
  const { battleMain, ISN, normalEvent } = client.realm
  normalEvent.emit(ChapterEventDefine.BATTLE_STATE, Coin, true)
  expect(isShown(client, view("MainView"))).toBe(false)
  ISN("ChapterControl").reqEnterChapter(0)
  battleMain.enterChapter()
  await play.until("the main screen", () => isShown(client, view("MainView")), 5)
})

it("starts a fight during the preview of a decoration in the stables", async () => {
  const { battleMain, normalEvent, uiMgr } = client.realm
  uiMgr.openView("ParkingMainView")
  await play.run(1)
  normalEvent.emit(ParkingEventDefine.PARKING_SKIN_PREVIEW_STATUS, Preview.Begins)
  await play.run(0.5)
  showReplay(RecordSource.default)
  await play.until("the replay", () => isShown(client, duelExit), 5)
  expect(isShown(client, view("MainView"))).toBe(false)
  tap(client, duelExit)
  await play.run(3)
  expect([battleMain.data.chapterType, isShown(client, view("MainView"))]).toEqual([ChapterType.Main, true])
})

it("has the same result in each mode with and without a screen", async () => {
  growTo(player, 90, 9)
  await play.run(3)
  const { battleMain, ISN, normalEvent } = client.realm
  const decided = listen("FIGHT_DECIDED")
  const taken = listen("MountBuffChange")
  let frames = 0
  normalEvent.on(event("FIGHT_DECIDED"), () => {
    frames = battleMain.frameCount
  })
  // Buffs are chosen manually.
  ISN("GameSetting").set(GameSettingKey.MOUNT_AUTO_GET, 0)
  const sent: string[] = []
  const stars = lineUpMonsters()
  const seen: Record<string, unknown> = {}
  const expected: Record<string, unknown> = {}
  for (const type of headless) {
    await simulate(type, "btnRun")
    expected[ChapterType[type]] = part<Label>(client, `${simulator}/txtResult`, "text")!.text
  }
  for (const type of [...headless, ...shownOnly.keys()]) {
    const name = ChapterType[type]
    decided.length = 0
    if (type === Team20) scheduleHunt(sent)
    await simulate(type, "btnShow")
    await play.until(
      `the end of ${name}`,
      () => {
        if (battleMain.data.chapterType === type) meanwhile[type]?.(battleMain.frameCount)
        return decided.length
      },
      130,
    )
    const [, result, isTimeUp] = decided[0]!
    seen[name] = name in expected ? `result ${result}, ${frames} frames` : [result, isTimeUp]
    expected[name] ??= shownOnly.get(type)
  }
  expect(seen).toEqual(expected)
  const { configMount_chapter_bufflist, configSkill } = client.realm
  const received = (taken.findLast(([, ids]) => (ids as number[]).length)![1] as number[]).map(
    id => configSkill.getDataByKey(configMount_chapter_bufflist.getDataByKey(id)!.skill_id)!.name,
  )
  expect(received).toEqual(chosen)
  await play.run(2)
  expect([sent, stars]).toEqual([["exit"], [3]])
  expect(client.errors.filter(text => /error/i.test(text))).toEqual([])
})

it("lets the player leave a duel after some seconds, and continues the main chapter", async () => {
  const recorded = listen("BATTLE_STATE", "CHAPTER_BATTLE_RESUTL")
  await simulate(Arena, "btnShow")
  await play.until("the duel", () => isShown(client, duelExit))
  tap(client, duelExit)
  await play.run(1)
  expect(recorded).toEqual([["BATTLE_STATE", Arena, true]])
  await play.run(15)
  tap(client, duelExit)
  await play.run(2)
  const { chapterType } = client.realm.battleMain.data
  const sent = recorded.slice(1).map(([name, ...values]) => [name, ...values.slice(0, 3)])
  expect([chapterType, sent.slice(0, 2)]).toEqual([
    ChapterType.Main,
    [
      ["BATTLE_STATE", Arena, false],
      ["CHAPTER_BATTLE_RESUTL", duelChapters[Arena], Arena, 0],
    ],
  ])
})

it("shows the player on the left as side 1 and as side 2", async () => {
  const { battleMain, chapterDataCache } = client.realm
  for (const isSecond of [false, true]) {
    const started = listen("FIGHT_STARTED")
    await simulate(Arena, "btnShow")
    chapterDataCache.battleData!.playerImage = isSecond
    await play.until("the duel", () => started.length)
    await play.run(0.5)
    const seen = battleMain.playerCtrs.map(({ player }) => {
      const { figure, place } = player!.modelObj as DrawnUnit
      expect(figure.node!.toWorld({ x: 0, y: 0 }).x).toBe(place.x)
      return place.x
    })
    expect(seen).toEqual(isSecond ? [500, 220] : [220, 500])
  }
})

it("plays the main chapter's music again after the preview of an artifact", async () => {
  const music = () => client.realm.audioMgr.curMusic?.url.split("/").at(-1)
  const exit = "UIRoot/BattleView/BattleHubView/BattlePreviewPanel/btnExit"
  await simulate(ShenQi, "btnShow")
  await play.until("the trial", () => isShown(client, exit))
  const before = music()
  tap(client, exit)
  await play.run(1)
  expect([before, music()]).toEqual(["bgm_shendengxiaotou", "battle"])
})

it.each<[type: ChapterType, passed: number, frames: number]>([
  [CrossWarPvp, 10, 330],
  [Team3, 10_000, 330],
])("catches up with a running fight of mode %s", async (type, passed, frames) => {
  const { battleMain, chapterDataCache } = client.realm
  const started = listen("FIGHT_STARTED")
  await simulate(type, "btnShow")
  chapterDataCache.battleData!.passTime = passed
  await play.until("the fight", () => started.length)
  expect(battleMain.frameCount).toBeGreaterThanOrEqual(frames)
  expect(battleMain.frameCount).toBeLessThan(frames + 3)
})

it("draws the next fight after an error while catching up", async () => {
  const { battleMain, chapterDataCache } = client.realm
  await simulate(Team3, "btnShow")
  const pending = chapterDataCache.battleData!
  pending.passTime = 10_000
  const emit = vi.spyOn(battleMain, "emit").mockImplementation(() => {
    throw new Error("broken")
  })
  await play.until("the error", () => battleMain.data === pending && !battleMain.chapter)
  emit.mockRestore()
  const draw = vi.spyOn(battleMain.mapCamera, "follow")
  await play.until("the next fight", () => battleMain.runState === RunState.Running)
  await play.run(1)
  expect(draw).toHaveBeenCalled()
  draw.mockRestore()
})

it.each([
  [CrossWarPvp, false],
  [CrossWarMonster, false],
  [CrossWarPvp, true],
])("returns to the war map after a fight of mode %s (left early: %s)", async (type, isLeft) => {
  const { battleMain, chapterDataCache, ISN, normalEvent } = client.realm
  const sent: number[][] = []
  const [scene, control] = [ISN("CrossWarSceneDataCache"), ISN("CrossWarSceneControl")]
  scene.currenSceneType = SceneKind.Battle
  normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, true)
  control.reqBattleResult = (...values) => void sent.push(values)
  stops.push(() => {
    scene.currenSceneType = SceneKind.None
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, false)
    Reflect.deleteProperty(control, "reqBattleResult")
  })
  const recorded = listen("CHAPTER_BATTLE_RESUTL", "FIGHT_LEFT", "FIGHT_STARTED")
  await simulate(type, "btnShow")
  if (isLeft) {
    await play.until("the duel", () => isShown(client, duelExit))
    await play.run(15)
    tap(client, duelExit)
    tap(client, duelExit)
  }
  await play.until("the end", () => sent.length, 130)
  await play.run(8)
  const result = recorded.find(([name]) => name === "CHAPTER_BATTLE_RESUTL")!
  const winner = result[3] === 0 ? battleMain.roleId : type === CrossWarPvp ? player.id + 1 : 0
  expect(sent).toEqual([[type, winner]])
  expect([chapterDataCache.chapterType, recorded.at(-1)]).toEqual([ChapterType.Main, ["FIGHT_LEFT"]])
})

describe("FightControl", () => {
  const back = ["RoleNoticeView", 2] as unknown as Opening
  const side = { name: "", head: "" }
  const result = { isWin: true, objs: [side, side] } as const
  const table: [type: DuelType, after: unknown[], afterReplay: unknown[]][] = [
    [Arena, [back, ["PvpResultView", 1, result]], [back]],
    [CrossPvp, [back, ["PvpResultView", 2, result]], [back]],
    [RoleSolo, [back, ["FarmPvpResultView", RoleSolo, result]], [back, ["FarmPvpResultView", RoleSolo, result]]],
    [HalloweenPvp, [back], [back]],
    [ParkPvp, [4, back, ["ParkingPvpResultView", result]], [4, back, ["ParkingPvpResultView", result]]],
    [Farm, [back, ["FarmPvpResultView", Farm, result]], [back]],
    [Slave, [4, back, ["FarmPvpResultView", Slave, result]], [4, back]],
  ]

  it.each(table)("calculates and shows a duel of mode %s, and reopens the views", async (type, after, afterReplay) => {
    const { battleMain, chapterDataCache, ISN, uiMgr } = client.realm
    const fights = ISN("FightControl")
    const opened: unknown[] = []
    const { openAs, openView } = uiMgr
    const model = ISN("MainViewModel")
    const { TryJumpToMainViewPanel } = model
    uiMgr.openAs = opening => void opened.push(opening)
    uiMgr.openView = (...opening) => void opened.push(opening)
    model.TryJumpToMainViewPanel = tab => !!opened.push(tab)
    stops.push(
      () => Object.assign(uiMgr, { openAs, openView }),
      () => Object.assign(model, { TryJumpToMainViewPanel }),
    )
    const sent: string[] = []
    const ends = listen("CHAPTER_BATTLE_RESUTL")
    const [atk_data, def_data] = equals()

    expect(fights.request(type, () => sent.push("fight"), [back])).toBe(true)
    expect(fights.request(type, () => sent.push("another"))).toBe(false)
    let winner = 0
    expect(fights.decide(type, { seed: 7, atk_data, def_data }, decision => (winner = decision.winner))).toBe(true)
    // The server has sent the result.
    fights.result = result
    await play.until("the end", () => ends.length, 130)
    const shown = ends[0]![3] === 0 ? atk_data.id : def_data.id
    expect([sent, winner, opened.splice(0)]).toEqual([["fight"], shown, after])

    const replay = { seed: 7, atk_data: def_data, def_data: atk_data, winner_id: def_data.id }
    for (const source of [0, 1]) {
      ends.length = 0
      await play.until("the main chapter", () => !chapterDataCache.currentLoadType)
      expect(fights.requestReplay(type, () => {}, [back])).toBe(true)
      expect(fights.replay(type, { ...replay, source })).toBe(true)
      await play.until("the replay", () => battleMain.data.recordType && battleMain.runState === RunState.Running)
      expect(battleMain.data.playerImage).toBe(type === Farm || type === Slave)
      tap(client, duelExit)
      await play.until("the end", () => ends.length)
      await play.run(0.5)
      expect([opened.splice(0), chapterDataCache.chapterType]).toEqual([source ? [] : afterReplay, ChapterType.Main])
    }
  })

  it("restores the state if the server refuses, and ignores replies without a request", async () => {
    const { chapterDataCache, ISN } = client.realm
    const fights = ISN("FightControl")
    const recorded = listen("BATTLE_STATE", "FIGHT_STARTED")
    const refused = { code: 3, seed: 0, winner_id: 0, source: 0 }
    fights.requestReplay(Arena, () => {})
    expect([fights.replay(Arena, refused), chapterDataCache.chapterType]).toEqual([false, ChapterType.Main])
    expect([fights.decide(Arena, refused, () => {}), recorded]).toEqual([false, []])
    fights.request(RoleSolo, () => {})
    expect(fights.decide(RoleSolo, refused, () => {})).toBe(false)
    await play.run(2)
    expect(recorded).toEqual([["BATTLE_STATE", RoleSolo, true], ["BATTLE_STATE", RoleSolo, false], ["FIGHT_STARTED"]])
  })

  it("requests a replay between two parts of the main chapter, which continues at once after a refusal", async () => {
    const { battleMain, ISN } = client.realm
    const fights = ISN("FightControl")
    const started = listen("FIGHT_STARTED")
    battleMain.goHome()
    expect(fights.requestReplay(Arena, () => {})).toBe(true)
    await play.run(FRAME)
    fights.replay(Arena, { code: 3, seed: 0, winner_id: 0, source: RecordSource.default })
    await play.run(0.7)
    expect([battleMain.data.chapterType, started.length]).toEqual([ChapterType.Main, 1])
  })

  it("gives up a replay after 10 s, whose late reply doesn't replace a duel", async () => {
    const { chapterDataCache, ISN } = client.realm
    const fights = ISN("FightControl")
    const [atk_data, def_data] = equals()
    const reply = { seed: 7, atk_data, def_data, winner_id: 0, source: 0 }
    fights.requestReplay(Arena, () => {})
    await play.run(9)
    expect(fights.request(Arena, () => {})).toBe(false)
    await play.run(2)
    expect([chapterDataCache.chapterType, fights.request(Arena, () => {})]).toEqual([ChapterType.Main, true])
    expect([fights.replay(Arena, reply), fights.decide(Arena, reply, () => {})]).toEqual([false, true])
  })

  it.each([
    ["has been requested", 0],
    ["already runs", 1],
  ])("starts a duel whose reply arrives when the main chapter %s", async (_when, starts) => {
    const { battleMain, ISN } = client.realm
    const fights = ISN("FightControl")
    const [atk_data, def_data] = equals()
    const started = listen("FIGHT_STARTED")
    fights.request(Arena, () => {})
    ISN("ChapterControl").reqEnterChapter(0, true)
    await play.until("the main chapter", () => started.length === starts)
    expect(fights.decide(Arena, { seed: 7, atk_data, def_data }, () => {})).toBe(true)
    await play.until("the duel", () => battleMain.data.chapterType === Arena, 5)
  })

  it("opens a duel's own result after the team fight that replaced it", async () => {
    const { battleMain, chapterDataCache, ISN } = client.realm
    const fights = ISN("FightControl")
    const [atk_data, def_data] = equals()
    const resultAgainst = (name: string) =>
      ({
        isWin: true,
        objs: [
          { name: "", head: "" },
          { name, head: "" },
        ],
      }) as const
    fights.request(Arena, () => {})
    fights.decide(Arena, { seed: 7, atk_data, def_data }, () => {})
    fights.result = resultAgainst("first")
    fights.show(chapterDataCache.createBattleData(Team3, partsOfLevel(play.world.tables, Team3, 1)[0]!.id, 0))
    await play.until("the team fight", () => battleMain.data.chapterType === Team3)
    fights.result = resultAgainst("second")
    battleMain.goHome()
    const rival = `${view("PvpResultView")}/outcome/head2/txtName`
    await play.until("the result", () => isShown(client, rival))
    expect(textOf(client, rival)).toBe("first")
    client.realm.uiMgr.close("PvpResultView")
  })

  it("closes a question when a fight begins, but no notice", () => {
    const messages = client.realm.ISN("MessageView")
    const answers: string[] = []
    const func = (answer: string) => void answers.push(answer)
    messages.showBoxTip({ tip: "question", func })
    messages.showBoxTip({ tip: "notice", btnCnt: 1, func })
    showReplay(RecordSource.default)
    expect([answers, messages.isBoxOpen]).toEqual([["type_close"], true])
    messages.closeBoxTip("type_yes")
  })
})
