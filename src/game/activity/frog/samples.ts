/*
 * Supplies arguments for opening the festival's views, and a player whose saved data gives those
 * views something to show. An entry of `samples` is either the list of arguments or a function
 * that first changes `ActivityFrogDataCache` and then returns the list. `prepare` starts the
 * festival, moves it to its day and fills in goods, pass experience and game records.
 */
import { skipToDay, startIfClosed } from "../../../../world/activities"
import { addPassExperience } from "../../../../world/features/pass"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

/** A row of `Wartoken`. */
const POND_PASS = 30

/**
 * Some arguments rely on `prepare`: the pass item 1146, for example, is one of the goods it hands
 * out, 8 of them.
 */
export const samples = {
  ActivityFrogView: [],
  ActivityFrogPopView: [],
  ActivityFrogTaskView: [ActivityType.FrogTurn],
  ActivityFrogTurnView: [],
  ActivityFrogPassView: [],
  ActivityFrogPassUseView: [1146],
  ActivityFrogPassBuyView: [ActivityType.FrogPass, 2],
  ActivityFrogFindView: [],
  ActivityFrogRankView: [ActivityType.FrogPass],
  ActivityFrogGiftView: [ActivityType.FrogTurn],
  ActivityFrogStoreView: [],
  ActivityFrogGameTaskView: [ActivityType.FrogGame],
  ActivityFlappyFrogView: () => {
    ISN("ActivityFrogDataCache").noteVisit("flappyfrog")
    return []
  },
  ActivityFlappyFrogRankView: [],
  ActivityFlappyFrogGameView: [],
  ActivityFlappyFrogGameResultView: [23],
  ActivityFrogGameGuideView: [1],
  ActivityFrogGameMainView: () => {
    ISN("ActivityFrogDataCache").noteVisit("froggame")
    return []
  },
  ActivityFrogGameView: [],
  ActivityFrogGameHammerView: [],
  ActivityFrogGameConfirmView: [],
  ActivityFrogGameMaskView: [1],
  ActivityFrogGameResultView: () => {
    const run = {
      level: 1,
      isWon: true,
      score: 26,
      hearts: 4,
      maxHearts: 5,
      heartScore: 5,
      kills: [9, 4, 3, 1, 0],
      skills: 1,
    }
    // The run isn't passed as an argument but left in the cache, so it has to be there before the
    // view opens.
    ISN("ActivityFrogDataCache").lastRun = run
    return []
  },
}

/** The fifth day of the festival, with four rounds won at the pond. */
export function prepare(player: Player): void {
  // Comes before `skipToDay`, which needs a festival that has started.
  startIfClosed(player.world, ActivityType.Frog, 11)
  update(player.saved.goods, { 1145: 24, 1146: 8, 1149: 640, 1150: 12, 999: 1200 })
  skipToDay(player.world, ActivityType.Frog, 5)
  addPassExperience(player, POND_PASS, 300)
  // `best` and `held` cover the same four levels, 1 to 4, so a change to one of them usually needs
  // the other.
  update(player.edition("pond", ActivityType.FrogGame), {
    best: { 1: 41, 2: 51, 3: 38, 4: 60 },
    held: [1, 2, 3, 4],
    hammer: 2,
  })
  // Sent as the game's own message rather than written into the saved data, so the score takes the
  // path of a real result.
  player.world.answer(player, "act.act_frog_bird_result_c2s", { score: 17 })
}
