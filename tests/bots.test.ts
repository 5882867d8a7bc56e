/*
 * Checks the bots that share the world with the players: their data, names, neighbours, growth,
 * strength in duels and habits. Most tests work on the world directly, and only the comparison of
 * duels needs a client. Time is moved by running the play or by changing its clock, and the world
 * catches up on its next tick. Each test starts a world of its own.
 */
import { mkdtempSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { afterEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { duelChapters } from "../src/battle/duelChapters"
import { ChapterType } from "../src/battle/enums"
import type { EditBox } from "../src/engine/components/EditBox"
import { figureOf, publicInfoOf, snapshotOf } from "../world/character"
import { duelOf, fightDuel } from "../world/duels"
import type { Player } from "../world/Player"
import { type Bot, Habit } from "../world/people/Bot"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { part, tap } from "./harness/screen"

let play: Play
afterEach(() => play.stop())

/** What other players see. */
const seen = (player: Player) =>
  JSON.parse(JSON.stringify([publicInfoOf(player), figureOf(player), snapshotOf(player)]))
/**
 * Takes the snapshots at the time of the call, so a duel uses the strength that both have at that
 * moment.
 */
const duel = (attacker: Player, defender: Player) =>
  fightDuel(play.world, ChapterType.Arena, snapshotOf(attacker), snapshotOf(defender))

it("gives bots data for all features that add to strength or appearance", async () => {
  play = await Play.start()
  // A feature counts as soon as it has one of the three. Without data for bots, they would lack
  // that strength or part of their looks.
  const lacking = play.world.features.filter(
    ({ strength, addToFigure, addToSnapshot, botData }) => (strength || addToFigure || addToSnapshot) && !botData,
  )
  expect(lacking.map(({ name }) => name)).toEqual([])
})

it("has the same bots as neighbours on each game server, wherever somebody plays", async () => {
  play = await Play.start()
  const { people } = play.world
  const [anna, ben] = [play.world.addHero("anna", "game1"), play.world.addHero("ben", "game2")]
  // Keeps the order of people.all, so the lists of two heroes can be compared directly.
  const neighbours = (hero: Player) =>
    people.all.flatMap(other => (other !== hero && people.areNeighbours(hero, other) ? other.id : []))
  const before = neighbours(anna)
  play.world.enter(ben)
  // Both lists equal the one from before ben entered, so neither hero is a neighbour of the other
  // across the two servers, and the bots are the same.
  expect([neighbours(anna), neighbours(ben)]).toEqual([before, before])
  expect(people.near(ben, 60)).toHaveLength(before.length)
})

it("gives heroes of a game server different names", async () => {
  play = await Play.start()
  // The number ignores upper and lower case, so the second and third account count as the same
  // name. The last hero is on another server and needs no number.
  const heroes = [["anna"], ["Anna"], ["ANNA"], ["anna", "game2"]] as const
  const names = heroes.map(([account, server]) => play.world.addHero(account, server).saved.name)
  expect(names).toEqual(["Anna", "Anna 2", "ANNA 3", "Anna"])
})

it("keeps the same bots after a restart, with higher levels on later days", async () => {
  // A new folder for each run, so the first world finds no state from an earlier one.
  const stateFile = join(mkdtempSync(join(tmpdir(), "world-")), "state.json")
  play = await Play.start({ stateFile })
  const { time } = play
  const [weak, strong] = [play.world.people.bots[0]!, play.world.people.bots.at(-1)!]
  const before = [seen(weak), seen(strong)]
  const friends = weak.data("friend")
  friends.friends.push(strong.id)
  weak.data("guild").donations = 1
  // The first world has to be stopped before the second one starts from the same file.
  await play.stop()

  // The second world continues with the time object of the first, so no time has passed when the
  // bots are compared, and the test can still move the clock.
  play = await Play.start({ stateFile, clock: () => time.now })
  const { people } = play.world
  expect([people.find(weak.id)!, people.find(strong.id)!].map(seen)).toEqual(before)
  expect(people.find(weak.id)!.data("friend")).toEqual(friends)
  time.now += 1000
  play.world.tick()
  expect(people.find(weak.id)!.data("guild").donations).toBe(1)

  // Compared by index below, so it relies on the bots keeping their order. The last entry belongs
  // to `strong`.
  const powers = people.bots.map(({ power }) => power)
  // DAY is in seconds and the clock in milliseconds.
  time.now += 20 * DAY * 1000
  play.world.tick()
  expect(people.bots.filter(({ power }, i) => power < powers[i]!)).toEqual([])
  expect(people.find(strong.id)!.power).toBeGreaterThan(5 * powers.at(-1)!)
})

it.each([
  [12, 3],
  [30, 5],
  [60, 7],
])("has weaker and stronger opponents for a hero of level %i", async (level, quality) => {
  play = await Play.start()
  const { world } = play
  // Offline players can be found and challenged, too.
  const hero = world.people.find(world.addHero("anna").id)!
  growTo(hero, level, quality)
  // Returns one rival for each factor, in the same order. The factors are shares of the hero's
  // power.
  const [weaker, stronger] = world.people.rivals(hero, [0.7, 1.5])
  // For a hero with a power of 1000, the weaker rival must lie between 580 and 820, and the
  // stronger one between 1250 and 1750.
  expect(Math.abs(weaker!.power / hero.power - 0.7)).toBeLessThan(0.12)
  expect(Math.abs(stronger!.power / hero.power - 1.5)).toBeLessThan(0.25)
  // Each duel has its own seed, so one fight could be luck. The result must hold ten times.
  for (let i = 0; i < 10; i++)
    expect([duel(hero, weaker!).winner, duel(hero, stronger!).winner]).toEqual([hero.id, stronger!.id])
})

it("decides a duel like the client, and stores it", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player, world } = play
  client.realm.uiMgr.openView("BattleSimulateView")
  await play.run(0.3)
  const simulator = "UIRoot/NormalView/BattleSimulateView"
  for (const rival of world.people.near(player, 6)) {
    const { vid, seed, winner, atk_data, def_data } = duel(player, rival)
    // The client gets the seed and both fighters of the duel that the world has already decided.
    // The attacker must come first, because the result refers to this order.
    const fight = {
      chapter_type: ChapterType.Arena,
      chapter_id: duelChapters[ChapterType.Arena],
      seed,
      roles: [atk_data, def_data],
    }
    part<EditBox>(client, `${simulator}/ebFight`, "maxLength")!.text = JSON.stringify(fight)
    tap(client, `${simulator}/btnRun`)
    await play.run(0.1)
    const { text } = part<EditBox>(client, `${simulator}/txtResult`, "text")!
    // 0 stands for a victory of the first role, the attacker, and 1 for the other. The comma makes
    // sure that the whole number is compared.
    expect(text).toContain(`result ${winner === player.id ? 0 : 1},`)
    expect(duelOf(world, vid)).toMatchObject({ seed, winner, atk_data, def_data })
  }
})

it("makes bots answer requests, and act by their habits while they are online", async () => {
  play = await Play.start()
  const { world } = play
  const { bots } = world.people
  const said: string[] = []
  const willing = bots.find(({ habits }) => habits.has(Habit.Accept))!
  const unwilling = bots.find(({ habits }) => !habits.has(Habit.Accept))!
  for (const member of [willing, unwilling])
    member.ask(
      Habit.Accept,
      () => said.push(`${member.saved.name}: yes`),
      () => said.push(`${member.saved.name}: no`),
    )
  // Bots don't answer at once. Both callbacks run only after some time has passed.
  expect(said).toEqual([])
  await play.run(5, 1)
  // Both lists are sorted, because the order of the two answers doesn't matter.
  expect(said.sort()).toEqual([`${willing.saved.name}: yes`, `${unwilling.saved.name}: no`].sort())

  const dug: Bot[] = []
  const offline: string[] = []
  const dig = {
    [Habit.Duel](member: Bot) {
      dug.push(member)
      // Checked at the moment of the call, since a bot may come or go before the test looks at the
      // list.
      if (!member.isOnline) offline.push(member.saved.name)
    },
  }
  // Only features that already have this habit are changed. Their other habits stay, and the
  // recording one replaces the original because it is spread last.
  for (const feature of world.features)
    if (feature.habits?.[Habit.Duel]) Object.assign(feature, { habits: { ...feature.habits, ...dig } })
  await play.run(3600, 1)
  expect(dug.length).toBeGreaterThan(5)
  expect(dug.filter(member => !member.habits.has(Habit.Duel))).toEqual([])
  expect(offline).toEqual([])

  const player = world.addHero("anna")
  const { name } = bots[7]!.saved
  world.command(player, `people away ${name}`)
  expect(bots[7]!.isOnline).toBe(false)
  world.command(player, `people here ${name}`)
  expect(bots[7]!.isOnline).toBe(true)
  // Emptied so that an entry from the hour before can't satisfy the last check.
  dug.length = 0
  world.command(player, `people duel ${name}`)
  await play.run(2, 1)
  expect(dug).toContain(bots[7])
})
