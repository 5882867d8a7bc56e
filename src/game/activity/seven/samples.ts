/*
 * Sets up sample content for the views of the event. An entry of `samples` is a list of opening
 * arguments, a function that returns such a list, or a reference to a tab of another view.
 * `prepare` brings the player's world into a state in which these views have something to show.
 */
import { editionsOf, planOf, startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { DAY } from "../../../base/seconds"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivitySevenView: [],
  ActivitySevenView2: [],
  ActivitySevenBossView: { of: "ActivitySevenView2", tab: 1 },
  ActivitySevenTaskView: { of: "ActivitySevenView2", tab: 3 },
  ActivitySevenBossRewardView: [
    {
      type: 23,
      dungeon_id: 230101,
      result: 0,
      ext: [
        { k: 7, v: 182_400 },
        { k: 8, v: 182_400 },
        { k: 4, v: 12_900 },
        { k: 5, v: 14 },
      ],
      reward_list: [
        { gtid: 1001, num: 28, type: 0 },
        { gtid: 2, num: 20, type: 0 },
        { gtid: 1012, num: 2, type: 0 },
      ],
    },
  ],
  ActivitySevenGameMainView: { of: "ActivitySevenView2", tab: 2 },
  // The guide is marked as opened first, since the view would otherwise open it on top of itself.
  // The 3 is the chapter, the next one after the two that are won.
  ActivitySevenShotView: () => {
    ISN("ActivitySevenDataCache").setOpenGuide()
    return [3]
  },
  ActivitySevenShotGuideView: [],
  ActivitySevenShotSwitchView: [1],
  ActivitySevenGameResultView: [{ result: 1, step: 4, star: 2 }],
}

/** Both weeks are on their fourth of seven days, and two chapters of the slingshot are won. */
export function prepare(player: Player): void {
  const { world } = player
  for (const first of [ActivityType.Seven, ActivityType.Seven2]) {
    // This has to come before the loop, which takes the editions of the plan's types for granted.
    startIfClosed(world, first, 9)
    for (const type of planOf(first).types) {
      const edition = editionsOf(world)[type]!
      // Three days that have passed and four that are left make up the week of seven.
      edition.show = edition.end = world.seconds() + 4 * DAY
    }
  }
  player.world.command(player, "trial 4 56")
  player.world.command(player, "slingshot 4")
  player.saved.level = 22
  player.saved.goods[1081] = 5
}
