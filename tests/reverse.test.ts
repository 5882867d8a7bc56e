/*
 * Tests an event in which monsters are sent against defenders, from the order of its lists up to
 * whole fights. Two short tests check the sorting and the red dots of rewards as plain functions.
 * The long test plays in one session: it claims the supply, loses a fight without sending
 * monsters, wins one by dragging cards onto lanes, and then claims what the stars have earned. Its
 * order matters, since the claims need the win, and the next chapter is looked for only after a
 * midnight has passed.
 */
import { afterEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { LANES } from "../src/battle/chapter/lanes"
import { ChapterType } from "../src/battle/enums"
import { ActivityType } from "../src/config/contract/activities"
import type { Camera } from "../src/engine/components/Camera"
import { monsterOrder } from "../src/game/activity/reverse/monsterOrder"
import { rewardMarks } from "../src/game/activity/reverse/rewardMarks"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"
import { drag, isShown, part, tap, tapOn, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

it("lists owned monsters first, then available ones, then later ones by day", () => {
  const row = (id: number, unlock_day: number, quality: number) => ({ id, unlock_day, quality })
  // Monster 6 is owned and comes first despite its low quality. Of those open on day 1, quality 5
  // (2 and 3, in their given order) precedes quality 2 (1); then day 2 (5) precedes day 3 (4),
  // whatever their quality.
  const rows = [row(1, 1, 2), row(2, 1, 5), row(3, 1, 5), row(4, 3, 9), row(5, 2, 1), row(6, 1, 1)]
  expect(monsterOrder(rows, id => id === 6, 1).map(({ id }) => id)).toEqual([6, 2, 3, 1, 5, 4])
})

it("keeps the red dot of a day's reward hidden after it was seen, until the next reward", () => {
  const rows = [1, 2, 3].map(star => ({ id: star, day: 1, star_num: star }))
  // Computes the marks for day 1 from the stars, the claimed rewards and the marks kept from
  // before. Both lists are indexed by day, so index 0 is an unused null. The result is the reward
  // that is next and its red dot: true for one to claim, false once seen, null for none.
  const marks = (stars: number, claimed: number[], rewards: (number | null)[] = [], red: (boolean | null)[] = []) => {
    const now = rewardMarks(
      rows,
      () => stars,
      id => claimed.includes(id),
      { rewards, red },
    )
    return [now.rewards[1], now.red[1]]
  }
  expect(marks(0, [])).toEqual([1, null])
  expect(marks(2, [])).toEqual([1, true])
  expect(marks(2, [], [null, 1], [null, false])).toEqual([1, false])
  // The next reward has its own red dot.
  expect(marks(2, [1], [null, 1], [null, false])).toEqual([2, true])
  // Reward 3 needs three stars and there are two, so the stored red dot is dropped. Once all are
  // claimed, the last one stays as the mark, without a red dot.
  expect(marks(2, [1, 2], [null, 2], [null, true])).toEqual([3, null])
  expect(marks(3, [1, 2, 3], [null, 3], [null, true])).toEqual([3, null])
})

let play: Play
let client: TestClient
afterEach(() => play?.stop())

const shown = async (path: string) => {
  await play.until(path, () => isShown(client, path))
  await play.run(0.5)
}
const hub = view("ActivityReverseView")
const raid = view("ActivityReverseDungeonView")
const line = view("ActivityReverseQueueView")
const result = view("ActivityReverseDungeonResultView")
const panel = "UIRoot/BattleView/BattleHubView/BattleTowerDefInfo"

/** Closes everything above the hub, including rewards. */
async function backToHub(): Promise<void> {
  client.realm.uiMgr.closeAllView(["MainView", "BattleHubView", "ActivityReverseView"])
  await play.run(1)
}

/** Opens the line-up for the first chapter. */
async function openLineUp(): Promise<void> {
  await shown(raid)
  tap(client, `${raid}/scrollList/view/content/0/chapter/btnGo`)
  await shown(`${raid}/info`)
  tap(client, `${raid}/info/btnLine`)
  await shown(line)
}

it("wins a chapter with a line-up, loses it without monsters, and gives the rewards for stars", async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  keepAwake(client)
  play.world.command(play.player, "event 83 7")
  const icon = `${view("MainView")}/iconRoot/icon83`
  await shown(icon)
  tap(client, icon)
  await shown(hub)

  // The supply can be claimed once.
  tap(client, `${hub}/btnSupply`)
  const supply = view("ActivityReverseSupplyView")
  await shown(supply)
  tap(client, `${supply}/btnReward`)
  tap(client, `${supply}/btnReward`)
  await play.until("the bones", () => play.player.saved.goods[1086] === 20)
  await play.run(3)
  expect(textOf(client, `${supply}/txtTime`)).toMatch(/3h 59m/)
  await backToHub()

  // If no monster is sent, the time runs out.
  tap(client, `${hub}/btnDungeon`)
  await openLineUp()
  tap(client, `${line}/bottom/btnFight`)
  await play.until("the fight", () => client.realm.battleMain.data.chapterType === ChapterType.TowerDef)
  await play.run(1)
  // Without a hero the camera stays with the defenders.
  const { x, offsetX } = client.realm.battleMain.mapCamera
  expect(x).toBe(offsetX)
  // On a slow network, replies to changes of the line-up can arrive after the start.
  const monsters = client.realm.ISN("ActivityReverseDataCache").getMonsterList()
  // Places count from 1 and the monster list from 0, so place 1 gets the first monster. No card is
  // dragged into this fight, so it is still lost.
  for (const place of [1, 2]) {
    const card = `${panel}/cards/card${place}`
    expect(isShown(client, card)).toBe(false)
    client.realm.ISN("ActivityReverseControl").send_24_113([{ k: place, v: monsters[place - 1]!.id }])
    await play.until("its card", () => isShown(client, card))
  }
  await play.until("the loss", () => isShown(client, `${result}/card/lose`), 120)
  await play.run(0.5)
  tap(client, `${result}/imgMask`)

  await openLineUp()
  tap(client, `${line}/bottom/btnOneKeyWear`)
  await shown(`${line}/line/place2/monster`)
  // A quick second tap on a place that is being filled doesn't open the details.
  const placed = client.realm.ISN("ActivityReverseDataCache").getInfo().equip_list.get(1)!
  // The selected monster is the one already on place 1. The first tap puts it there, and the
  // second follows 0.1 later.
  client.realm.uiMgr.getOpenView("ActivityReverseQueueView")!.selectWear(placed)
  await play.run(1.5)
  for (let i = 0; i < 2; i++) {
    tapOn(client, `${line}/line/place1`)
    await play.run(0.1)
  }
  await play.run(0.5)
  expect(client.realm.uiMgr.getOpenView("ActivityReverseMonsterInfoView")).toBeFalsy()
  tap(client, `${line}/bottom/btnFight`)
  await play.until("the fight", () => client.realm.battleMain.data.chapterType === ChapterType.TowerDef)
  // The condition also plays: each time it is asked, it drags those of the two cards that are
  // shown and not cooling onto a lane, and then reports whether the win is on screen.
  await play.until(
    "the win",
    () => {
      const camera = part<Camera>(client, "BattleRoot/BattleCamera", "orthoHeight")!
      const { mapCamera, chapter, frameCount } = client.realm.battleMain
      if (isShown(client, panel) && chapter)
        for (const card of [1, 2]) {
          const path = `${panel}/cards/card${card}`
          // The lane changes every 256 frames: frames 0 to 255 use the first, 256 to 511 the
          // second, and after the last it starts again.
          const lane = LANES[(frameCount >> 8) % LANES.length]!
          // The camera turns the point seen on the lane into stage coordinates for the drag.
          if (isShown(client, path) && !isShown(client, `${path}/cooling`))
            drag(client, path, camera.toStage({ x: 360, y: mapCamera.seenOn(lane) }))
        }
      return isShown(client, `${result}/card/win`)
    },
    150,
  )
  await play.run(0.5)
  tap(client, `${result}/imgMask`)
  await shown(raid)
  expect(play.player.edition("reverse", ActivityType.Reverse).stars[1]).toBeGreaterThan(0)

  // Claim a task of the chapter, then the day's first reward.
  tap(client, `${raid}/scrollList/view/content/0/chapter/btnGo`)
  await shown(`${raid}/info/task0/btnGet`)
  tap(client, `${raid}/info/task0/btnGet`)
  await shown(`${raid}/info/task0/imgReceived`)
  await backToHub()
  tap(client, `${hub}/btnReward`)
  const step = `${view("ActivityReverseRewardView")}/scroll/view/content/0`
  await shown(`${step}/btnGet`)
  tap(client, `${step}/btnGet`)
  await shown(`${step}/imgTaken`)

  // A bought reward is marked as claimed.
  play.world.command(play.player, "recharge 83011 1")
  await shown(`${view("ActivityReverseRewardView")}/scroll/view/content/2/imgTaken`)

  // At midnight the next chapter opens without a new login.
  await backToHub()
  // A day in steps of 600 seconds is 144 steps, and it crosses midnight wherever it began.
  await play.run(DAY, 600)
  tap(client, `${hub}/btnDungeon`)
  await shown(`${raid}/scrollList/view/content/1/chapter/btnGo`)
  // Covers the whole session, and a failure prints the texts of the errors.
  expect(client.errors.filter(text => /error/i.test(text))).toEqual([])
})
