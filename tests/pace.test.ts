/*
 * Plays a new player's first fourteen minutes of game time by simple rules and checks that the
 * progress stays within set ranges. Each turn of the loop opens a box or waits a second, does what
 * the current main task asks if there is an action for it, tries to hand the task in, and upgrades
 * the box when the player can pay. Requests go directly to the world, while the task id is read
 * from the client's cache, so the loop relies on both being in step.
 */
import { afterEach, expect, it } from "vitest"
import { TaskKind } from "../content/tasks/kinds"
import { REPEATS } from "../src/battle/chapter/ChapterMain"
import { ItemIdDefine } from "../src/config/contract/goods"
import type { Player } from "../world/Player"
import { openBox } from "./harness/boxes"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"

const SECOND_PLACE = 2

let play: Play
afterEach(() => play.stop())

/** Actions that complete main tasks, other than opening boxes and fighting. */
const actions: Readonly<Record<number, (player: Player) => void>> = {
  [TaskKind.Summon]: player => play.world.answer(player, "draw.draw_card_c2s", { pool_id: 1, num: 1 }),
  [TaskKind.UseSkills](player) {
    // Integer keys come in ascending order, so this takes the owned skill with the lowest id.
    const [skill] = Object.keys(player.data("skill").levels).map(Number)
    play.world.answer(player, "skill.skill_equip_c2s", { pos_info: [{ k: SECOND_PLACE, v: skill! }] })
  },
  [TaskKind.Pets]: player => play.world.answer(player, "draw.draw_card_c2s", { pool_id: 2, num: 1 }),
  [TaskKind.UsePets](player) {
    const [pet] = Object.keys(player.data("pet").levels).map(Number)
    play.world.answer(player, "pet.pet_set_all_pos_c2s", { pos_list: [{ k: 1, v: pet! }] })
  },
  [TaskKind.Rest]: player => play.world.answer(player, "main_chapter.main_chapter_claim_reward_c2s", { type: 1 }),
  [TaskKind.DailyTasks]: player => play.world.answer(player, "task.task_commit_all_c2s", { type: 2 }),
  [TaskKind.DigBlocks]: player => play.world.answer(player, "home.home_mine_auto_use_goods_c2s", { type: 0 }),
}

it("keeps new players supplied with boxes and tasks, until a boss is too strong after some minutes", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player } = play
  const began = play.time.now
  const minutes = () => (play.time.now - began) / 60_000
  const { Main_task, Treasure_level } = play.world.tables
  let dry = 0
  let wall = 0
  let main = 1
  while (minutes() < 14) {
    if (player.saved.goods[ItemIdDefine.TreasureBox]) await openBox(play, client)
    else {
      dry++
      await play.run(1)
    }
    main = client.realm.ISN("TaskDataCache").GetCurMainTaskId()
    actions[Main_task.getDataByKey(main)!.condition[0]!]?.(player)
    play.world.answer(player, "task.task_commit_c2s", { type: 1, task_id: main })
    const { lv, exp, etime } = player.data("equip").box
    // Without an entry for the current experience both numbers become 0, and the price no longer
    // holds the request back.
    const [gold = 0, price = 0] = Treasure_level.getDataByKey(lv)!.expend[exp] ?? []
    if (!etime && (player.saved.goods[gold] ?? 0) >= price) play.world.answer(player, "equip.equip_box_lv_c2s", {})
    // `||=` keeps the first time. Without such a boss `wall` stays 0, below the least value of 8,
    // and the check fails.
    if (player.data("mainChapter").mode === REPEATS) wall ||= minutes()
  }
  // Five parts make a stage: parts 41 to 45 give stage 9.
  const stage = Math.ceil(player.data("mainChapter").part / 5)
  for (const [what, value, least, most] of [
    ["level", player.saved.level, 8, 11],
    ["stage", stage, 9, 13],
    ["main tasks", main, 26, 40],
    ["the first boss who is too strong, after minutes", wall, 8, 14],
    ["seconds without a box", dry, 0, 60],
  ] as const)
    expect(value >= least && value <= most, `${what}: ${value}`).toBe(true)
  expect(client.errors.filter(text => text.includes("Error"))).toEqual([])
}, 120_000)
