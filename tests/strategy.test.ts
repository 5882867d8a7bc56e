/*
 * Checks the rules of the strategy event, first on plain functions and then in a long play-through
 * by one client. The play-through wins a chapter, loses a harder one, improves the character in
 * `build`, wins, collects a milestone and finishes the last two chapters. Its steps build on each
 * other, so their order matters: later fights need the pets, skills, job and attributes gained
 * before. Taps go to the client's screen, while most results are read from the world's record of
 * the player.
 */
import { afterEach, expect, it } from "vitest"
import { ChapterType } from "../src/battle/enums"
import { ActivityType } from "../src/config/contract/activities"
import { sortChapters } from "../src/game/activity/strategy/chapters"
import { bestChanges } from "../src/game/activity/strategy/eventLoadout"
import { isSameChoice } from "../src/game/activity/strategy/rebuild"
import { startNow } from "../world/activities"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, question, tap, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

it("lists the next chapter first, then later ones, then won ones, and leaves out those of later days", () => {
  // The ids 1 to 6 get the levels 1, 1, 2, 3, 4 and 3. The first call expects to start at id 2 and
  // to end with id 1, which is won. Id 6 is expected to be absent like id 5, the level 4 chapter
  // before it, though its own level is 3 like that of id 4.
  const rows = [1, 1, 2, 3, 4, 3].map((level, i) => ({ id: i + 1, level }))
  expect(sortChapters(rows, 2, 3).map(({ id }) => id)).toEqual([2, 3, 4, 1])
  expect(sortChapters(rows, 7, 9).map(({ id }) => id)).toEqual([1, 2, 3, 4, 5, 6])
})

it.each([
  ["the best ones from the first slot on", [3, 5, 4], {}, true, { 1: 5, 2: 4, 3: 3, 4: 0, 5: 0 }],
  ["without emptying the other slots", [3, 5, 4], {}, false, { 1: 5, 2: 4, 3: 3 }],
  ["without a request for slots that don't change", [3, 5, 4], { 1: 5, 2: 4, 3: 3 }, false, {}],
  ["recommended ones before those of higher quality", [3, 5, 2], {}, false, { 1: 2, 2: 5, 3: 3 }],
  ["nothing if all are locked", [], {}, true, undefined],
] as const)(
  "chooses the best set: %s",
  (_, owned: readonly number[], worn: Record<number, number>, emptiesRest, expected) => {
    // Levels are equal and effects empty, so only quality, which is the id, and the recommendation
    // of 2 decide. Owning 3, 5 and 4 gives the order 5, 4, 3 for the places 1 to 3. Owning 3, 5
    // and 2 puts 2 first, before the better 5.
    const changes = bestChanges({
      places: [1, 2, 3, 4, 5],
      list: () => [1, 2, 3, 4, 5],
      // Owned ones give 0 even if `worn` lists them, and locked ones give -1.
      placeOf: id => (owned.includes(id) ? 0 : -1),
      levelOf: () => 10,
      qualityOf: id => id,
      ownEffect: () => [],
      recommended: () => [2],
      worn: place => worn[place],
      emptiesRest,
    })
    // The `&&` lets `undefined` through, so that "nothing to choose from" stays distinct from an
    // empty list of changes, which becomes `{}`.
    expect(changes && Object.fromEntries(changes.map(({ k, v }) => [k, v]))).toEqual(expected)
  },
)

it("recognizes extra attributes that are only reordered", () => {
  expect([
    isSameChoice([1, 2], [2, 1]),
    isSameChoice([1], [1]),
    isSameChoice([1], [1, 2]),
    isSameChoice([1, 2], [1, 3]),
  ]).toEqual([true, true, false, false])
})

let play: Play
let client: TestClient
// This also runs after the tests above, which start no play, hence the optional call.
afterEach(() => play?.stop())

const shown = async (path: string) => {
  await play.until(path, () => isShown(client, path))
  await play.run(0.5)
}
const hub = view("ActivityStrategyView")
const chapters = view("ActivityStrategyDungeonView")
/**
 * The next chapter comes first in the list, so this one path serves for each fight, also after a
 * win.
 */
const go = `${chapters}/scroll/view/content/0/plan/btnGo`

it("wins and loses chapters with the event's own character, and gives the rewards", async () => {
  play = await Play.start()
  startNow(play.world, ActivityType.Strategy, 7)
  // New players see no event posters.
  const hero = play.world.addHero("anna")
  hero.saved.goods[3] = 20_000
  hero.data("role").opened = [73]
  // The login uses the name of the hero prepared above, so goods and progress have to be set
  // before it.
  client = await enterAs(play, "anna")
  const { player } = play
  const poster = view("ActivityStrategyPopView")
  await shown(poster)
  client.realm.uiMgr.close("ActivityStrategyPopView")
  await play.run(0.5)
  const icon = `${view("MainView")}/iconRoot/icon40`
  await shown(icon)
  tap(client, icon)
  await shown(hub)
  tap(client, `${hub}/btnDungeon`)
  await shown(go)
  tap(client, go)
  const win = view("ActivityStrategyRewardView")
  await play.until("the win", () => isShown(client, win), 120)
  await play.run(0.5)
  tap(client, `${win}/btnOk`)
  await shown(go)
  expect(player.saved.goods[1039]).toBe(10)

  // On the last day a player without any progress sees the sixth chapter.
  play.world.command(player, "plans 4")
  await play.run(1)
  // The named views stay open. The next tap needs the button on ActivityStrategyView.
  client.realm.uiMgr.closeAllView(["MainView", "BattleHubView", "ActivityStrategyView"])
  await play.run(1)
  tap(client, `${hub}/btnDungeon`)
  await shown(go)
  tap(client, go)
  // The chapter list is still on screen when the button is tapped. Waiting for it at once could
  // take that for the end of the fight, so the start of the fight is awaited first.
  await play.until("the fight", () => client.realm.battleMain.data.chapterType === ChapterType.StrategyActivity)
  await play.until("the loss", () => isShown(client, chapters), 150)
  await play.run(0.5)
  expect(player.data("dungeon").records[16]!.best).toBe(6)

  client.realm.uiMgr.close("ActivityStrategyDungeonView")
  await play.run(0.5)
  // Starts from the event's hub and returns to it, which is why the chapter list is closed before
  // and the hub's button can be tapped right after.
  await build()
  tap(client, `${hub}/btnDungeon`)
  await shown(go)
  tap(client, go)
  await play.until("the win", () => isShown(client, win), 120)
  await play.run(0.5)
  tap(client, `${win}/btnOk`)
  await shown(go)
  client.realm.uiMgr.close("ActivityStrategyDungeonView")
  await play.run(0.5)

  tap(client, `${hub}/btnMilestone`)
  const step = `${view("ActivityStrategyMilestoneView")}/scroll/view/content/0`
  await shown(`${step}/btnGet`)
  tap(client, `${step}/btnGet`)
  await play.until("the next milestone", () => player.edition("strategy", ActivityType.Strategy).step === 2)

  // On the fifth day the last two chapters are left. After two more job changes the character can win them.
  play.world.command(player, "plans 5")
  await play.run(1)
  for (let transfer = 2; transfer <= 3; transfer++) {
    // The current job is read anew in each round, so the second change starts from the job that
    // the first one reached. The very first change happened in `build`.
    const job = play.world.tables.Jobs.getDataByKey(player.edition("strategy", ActivityType.Strategy).job)!
      .job_change[0]!
    client.realm.ISN("ActivityStrategyControl").reqActStrategyTabJob(job)
    await play.until(`transfer ${transfer}`, () => player.edition("strategy", ActivityType.Strategy).job === job)
  }
  client.realm.uiMgr.closeAllView(["MainView", "BattleHubView", "ActivityStrategyView"])
  await play.run(1)
  tap(client, `${hub}/btnDungeon`)
  for (const chapter of [9, 10]) {
    await shown(go)
    tap(client, go)
    await play.until(`chapter ${chapter}`, () => isShown(client, win), 120)
    await play.run(0.5)
    // The record has to rise by exactly one per win, to 9 and then to 10.
    expect(player.data("dungeon").records[16]!.best).toBe(chapter)
    tap(client, `${win}/btnOk`)
  }
  expect(client.errors.filter(text => /error/i.test(text))).toEqual([])
})

/** Improves the event's character: pets, skills, another job, and extra attributes. */
async function build(): Promise<void> {
  // A function, so that each wait looks at the current record.
  const record = () => play.player.edition("strategy", ActivityType.Strategy)
  const role = view("ActivityStrategyRoleInfoView")
  const confirm = `${view("ActivityStrategyConfirmView")}/btnOk`
  tap(client, `${hub}/btnRole`)
  await shown(`${role}/buttons/btnPet`)

  for (const [button, name, kind, line] of [
    ["btnPet", "ActivityStrategyPetMainView", "pets", "petLine"],
    ["btnSkill", "ActivityStrategySkillMainView", "skills", "skillLine"],
  ] as const) {
    tap(client, `${role}/buttons/${button}`)
    for (const place of [2, 3, 4]) {
      const item = `${view(name)}/scroll/view/content/${place}`
      await shown(`${item}/price`)
      tap(client, item)
      await shown(confirm)
      tap(client, confirm)
      // The count has to start at zero: after place 2 the record holds one entry, after place 4
      // three.
      await play.until(`${kind} ${place}`, () => record()[kind].length === place - 1)
      await play.run(0.5)
    }
    tap(client, `${view(name)}/btnWearAll`)
    // The layout may not exist before the first set is worn, and an empty slot may hold 0. Neither
    // counts towards the five.
    await play.until("the best set", () => Object.values(record()[line].layouts[1] ?? {}).filter(Boolean).length === 5)
    client.realm.uiMgr.close(name)
    await play.run(0.5)
  }

  tap(client, `${role}/buttons/btnJob`)
  const job = view("ActivityStrategyRoleJobView")
  await shown(`${job}/buttons/btnJob`)
  tap(client, `${job}/buttons/btnJob`)
  await shown(`${view("JobSelectView_4")}/items/item1`)
  tap(client, `${view("JobSelectView_4")}/items/item1`)
  await shown(`${view("JobSelectView_2")}/foot/btnSure`)
  tap(client, `${view("JobSelectView_2")}/foot/btnSure`)
  await shown(question)
  tap(client, yes)
  await play.until("the new job", () => record().job === 1002)
  await play.run(8)
  // The role view stays open as well this time, because the next tap goes to a slot on it.
  client.realm.uiMgr.closeAllView(["MainView", "BattleHubView", "ActivityStrategyView", "ActivityStrategyRoleInfoView"])
  await play.run(1)

  tap(client, `${role}/stage/slot1`)
  const piece = `${view("ActivityStrategyEquipDetailView")}/middle/piece/rebuild/btnRebuild`
  await shown(piece)
  tap(client, piece)
  const rebuild = `${view("ActivityStrategyEquipAttrView")}/root`
  await shown(`${rebuild}/extras/extra0/btnTarget`)
  // Picks the first attribute on offer as the target for the first extra. The rebuild is then
  // started and confirmed separately.
  tap(client, `${rebuild}/extras/extra0/btnTarget`)
  const other = `${view("ActivityStrategyEquipTipsView")}/panel/scroll/view/content/0`
  await shown(other)
  tap(client, other)
  await play.run(0.5)
  tap(client, `${rebuild}/buttons/btnRebuild`)
  await shown(confirm)
  tap(client, confirm)
  await play.until("the new attribute", () => record().extras[1])
  client.realm.uiMgr.closeAllView(["MainView", "BattleHubView", "ActivityStrategyView"])
  await play.run(1)
}
