/*
 * Plays fights in a simulated game and checks how they run, look and end. Each test starts a Play
 * of its own, logs a hero in, lets game time pass and then reads the state of the client's
 * battleMain. Changes come from both sides: some tests alter the client's caches or settings,
 * others let the world's player send messages. As the main chapter starts by itself after the
 * login, most tests first wait until a fight has a player. One test also calculates duels apart
 * from the client, to compare both results.
 */
import { afterEach, expect, it } from "vitest"
import { duelChapters } from "../src/battle/duelChapters"
import { ChapterType, RunState } from "../src/battle/enums"
import type { BattleData } from "../src/battle/runner/BattleData"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { SkinType } from "../src/config/contract/character"
import type { DrawnUnit } from "../src/game/fight/battle/field/DrawnUnit"
import { GameSettingKey } from "../src/game/shared/settings/GameSettingKeyDefine"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { nodeAt } from "./harness/screen"

/** A job. */
const ARCHER = 1121

/**
 * Replaced by each test and stopped after it, so a hero's name can serve in two tests without
 * sharing progress.
 */
let play: Play
afterEach(() => play.stop())

it("starts the main chapter at the first login, and receives rewards", async () => {
  play = await Play.start()
  const { realm, errors } = await enterAs(play, "anna")
  const { saved } = play.player
  const boxes = saved.goods[1001] ?? 0
  // Errors logged during the login are left out: only those after this count are expected to be
  // none.
  const logged = errors.length
  expect(realm.battleMain.data.chapterId).toBe(1)
  await play.until("the second part", () => realm.battleMain.data.chapterId === 2)
  await play.until("the second stage", () => realm.battleMain.data.chapterId === 6, 300)
  expect([realm.chapterDataCache.curChapterId, saved.goods[1001]! - boxes > 10, errors.slice(logged)]).toEqual([
    6,
    true,
    [],
  ])
})

it("leaves a fight that throws an error, logs the error and continues the main chapter", async () => {
  play = await Play.start()
  const { realm, errors } = await enterAs(play, "ben")
  const { battleMain, chapterDataCache } = realm
  await play.until("a fight", () => battleMain.mainCtr?.player)
  const { attack } = battleMain.mainCtr!.player!.data
  // A changed copy takes the place of the config, so other holders of the original object don't
  // get the unknown action.
  attack!.config = { ...attack!.config, action: "nonsense" }
  // The fight is left once its player is gone; the next wait then proves that another one begins.
  await play.until("the error", () => !battleMain.mainCtr?.player)
  expect(errors.join()).toContain(`技能id:${attack!.config.id} action标记不存在！`)
  await play.until("the next fight", () => battleMain.mainCtr?.player)
  expect([battleMain.data.chapterType, chapterDataCache.currentLoadType]).toEqual([ChapterType.Main, 0])
})

it("shows duels with their calculated results, also without automatic skills", async () => {
  play = await Play.start()
  const { realm } = await enterAs(play, "cora")
  const { battleMain, chapterDataCache } = realm
  // The setting belongs to the player's own fights. A duel must end as calculated even when it is
  // off.
  realm.ISN("GameSetting").set(GameSettingKey.AUTO_SKILL, false)
  await play.until("a fight", () => battleMain.mainCtr?.player)
  /** A duel of the hero against herself, with a mirrored field. */
  const duel = (seed: number): BattleData => {
    // The hero's data is created twice, so that the two sides don't share one object. The second
    // copy then becomes player 2 of the first battle.
    const [one, two] = [1, 2].map(() =>
      chapterDataCache.createBattleData(ChapterType.Arena, duelChapters[ChapterType.Arena], 0),
    )
    one!.playerList.set(2, two!.playerList.get(1)!)
    return Object.assign(one!, { seed, playerImage: true })
  }
  // The number of frames and the health left to each side: if the two calculations drift apart
  // anywhere, one of these will most likely differ.
  const endOf = ({ frameCount, playerCtrs }: Pick<BattleMainServer, "frameCount" | "playerCtrs">) => [
    frameCount,
    ...playerCtrs.map(({ player }) => player!.data.currenHp),
  ]

  // The second seed doesn't fit into 32 bits (2 to the power of 32 is about 4.3 billion), so it
  // shows whether both sides treat large seeds alike.
  for (const seed of [5, 1_700_000_000_000]) {
    const decided = new BattleMainServer(realm.ISN("ConfigMgr").tables, seed)
    decided.start(duel(seed))
    decided.runToEnd()
    chapterDataCache.release()
    chapterDataCache.reserve(ChapterType.Arena)
    // The duel is built anew from the same seed, so the shown fight can't start from anything the
    // calculated one left in its data.
    chapterDataCache.fill(duel(seed))
    battleMain.enterChapter()
    // The state alone isn't enough, as the fight before may still be running; the seed tells this
    // duel from it.
    await play.until("the duel", () => battleMain.data.seed === seed && battleMain.runState === RunState.Running)
    await play.until("its end", () => battleMain.runState === RunState.Pause)
    expect(endOf(battleMain)).toEqual(endOf(decided))
  }
})

it("continues without drawing behind full pages, and is drawn behind windows", async () => {
  play = await Play.start()
  const client = await enterAs(play, "dora")
  const { battleMain, uiMgr } = client.realm
  await play.until("a fight", () => battleMain.mainCtr?.player)
  const isSeen = () => nodeAt(client, "BattleRoot/BattleCamera")!.components[0]!.enabled
  // Copies the number at this moment; battleMain.frameCount itself goes on counting.
  const { frameCount } = battleMain
  for (const [view, seen] of [
    ["MineView", false],
    ["MenuView", true],
  ] as const) {
    uiMgr.openView(view)
    await play.run(1)
    expect(isSeen(), view).toEqual(seen)
    uiMgr.close(view)
    await play.run(0.2)
    expect(isSeen()).toBe(true)
  }
  // The rounds above take about 2.4 seconds of game time, in which the fight must have moved on by
  // more than 30 frames.
  expect(battleMain.frameCount).toBeGreaterThan(frameCount + 30)
})

it("shows another dress at once during a fight of the main chapter", async () => {
  play = await Play.start()
  const { ISN, battleMain } = (await enterAs(play, "fay")).realm
  await play.until("a fight", () => battleMain.mainCtr?.player)
  const hero = battleMain.mainCtr!.player!
  const groom = 31
  // Looked up at each call, since a change of dress may replace the figure.
  const figure = () => (hero.modelObj as DrawnUnit).figure
  expect(figure().configModel?.id).not.toBe(groom)
  ISN("RoleDataCache").UpdateSkinChange({ figure: { k: SkinType.Dress, v: 14 } })
  await play.run(0.1)
  // The new model must play the animation that the hero is in, and the hero must be the same
  // living unit, not one that was destroyed for the change.
  expect([figure().configModel?.id, figure().aniName, hero.isDestroy]).toEqual([groom, hero.animatorctr.aniName, false])
})

it("applies the skills of a new pet and artifact during a fight of the main chapter", async () => {
  play = await Play.start()
  const { battleMain } = (await enterAs(play, "fay")).realm
  // Waits until the passive skills are loaded, so that the changes below meet a fight already
  // under way.
  await play.until("a fight", () => battleMain.mainCtr?.player?.skillctr.isLoadPassive)
  const { player } = play
  const { skillctr } = battleMain.mainCtr!.player!
  const [artifactSkill, pounce] = [1210, 1302]
  const running = () => skillctr.list.filter(({ isPassive }) => isPassive).map(({ useSkill }) => useSkill.config.id)
  // Undefined if there is no pet in the fight or its skill is missing. The messages below name
  // 1301, whereas the pet is searched for 1302.
  const pounceOf = () =>
    battleMain.mainCtr!.units.find(({ data }) => data.petId)?.data.skillList?.find(({ config }) => config.id === pounce)
  const change = async (...update_list: [skill_id: number, skill_lv: number][]) => {
    const list = update_list.map(([skill_id, skill_lv]) => ({ skill_id, skill_lv }))
    player.send("skill.skill_passive_update_s2c", { update_list: list, delete_list: [] })
    await play.run(0.2)
  }

  player.send("pet.pet_update_s2c", { pet_list: [{ pet_id: 2101, level: 1, pos: 1 }] })
  await change([artifactSkill, 1], [1301, 1])
  expect(running()).toContain(artifactSkill)
  const weak = pounceOf()!
  expect(weak).toBeDefined()

  // An update of another skill must not reset the charge.
  await change([artifactSkill, 2])
  // Level 2 has to replace level 1: the skill runs once, not twice.
  expect(running().filter(id => id === artifactSkill)).toHaveLength(1)
  // Compares the object itself. A new one with equal values would fail, as it would have lost its
  // charge.
  expect(pounceOf()).toBe(weak)

  await change([1301, 2])
  expect(pounceOf()!.skillDam).not.toEqual(weak.skillDam)

  // After a reconnect the server sends everything again.
  player.send("skill.skill_list_s2c", {
    active_skills: [{ pos_id: 1, skill_id: 1109, skill_lv: 1, delay_time: 0 }],
    passive_skills: [],
  })
  await play.run(0.2)
  // The full list has no passive skills, so those from the earlier updates must go, while the
  // active skill it names must be there.
  expect(running()).not.toContain(artifactSkill)
  expect(pounceOf()).toBeUndefined()
  expect(battleMain.mainCtr!.player!.data.getSkill(1109)).toBeDefined()
})

it("keeps a ranged hero visible, also on a slow device", async () => {
  play = await Play.start()
  const archer = play.world.addHero("emil")
  archer.data("role").job = ARCHER
  growTo(archer, 20, 3)
  const { battleMain } = (await enterAs(play, "emil")).realm
  const places: number[] = []
  while (battleMain.data.chapterId! < 4) {
    // One step of 0.2 seconds at a time means five frames a second, which is the slow device.
    await play.run(0.2, 0.2)
    const hero = battleMain.mainCtr?.player
    // Between two fights there is no hero to measure. Places are counted from the camera, because
    // both move through the map.
    if (hero) places.push(hero.position.x - battleMain.mapCamera.x)
  }
  expect([Math.min(...places) > 100, Math.max(...places) < 640]).toEqual([true, true])
})
