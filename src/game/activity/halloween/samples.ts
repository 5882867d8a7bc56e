/*
 * Supplies the arguments with which each Halloween view can be opened, and a player for whom the
 * views have something to show. An entry is either a ready list of arguments or a function that
 * first fills the client's state and then returns the list. `prepare` works on the player in the
 * world instead.
 */
import { startIfClosed } from "../../../../world/activities"
import { addPassExperience } from "../../../../world/features/pass"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

const { Halloween, HalloweenPass, HalloweenTurn } = ActivityType

/** A row of `Wartoken`. */
const NIGHT_PASS = 11

/**
 * The play view's 2 is a chapter, as `beadGame.play` passes it.
 */
export const samples = {
  ActivityHalloweenView: [],
  ActivityHalloweenPopView: [],
  ActivityHalloweenTaskView: [HalloweenPass],
  ActivityHalloweenPassView: [],
  ActivityHalloweenTurnView: [],
  ActivityHalloweenTurnPreView: [HalloweenTurn],
  ActivityHalloweenTurnTipsView: [],
  ActivityHalloweenGiftView: [],
  ActivityHalloweenStoreView: [],
  ActivityHalloweenGameMainView: [],
  ActivityHalloweenGamePlayView: [2],
  ActivityHalloweenPvpView: [],
  // These functions run in the client under test, where this file's imports are missing: 50 is HalloweenPvp.
  ActivityHalloweenPvpTipsView: () => {
    // The view takes no arguments, so the choice has to be in the den's state beforehand.
    ISN("EventDens").stateOf(50).pvpInfo.choose_buff = [1511, 1513, 1516]
    return []
  },
  ActivityHalloweenPvpAttrView: () => {
    ISN("EventDens").stateOf(50).pvpInfo.buff_list = [1511, 1512, 1514, 1516, 1518]
    return []
  },
  ActivityHalloweenBuyView: [],
  ActivityHalloweenBuyTipsView: [5101],
  ActivityHalloweenBuyInfoView: [5102],
  ActivityHalloweenGameResultView: [{ result: 1, step: 5, star: 3 }],
}

/** The fourth day of the event, with two chapters won. */
export function prepare(player: Player): void {
  startIfClosed(player.world, Halloween, 11)
  // Keys are ids of goods, values are amounts.
  update(player.saved.goods, { 2: 2400, 999: 1200, 1058: 24, 1059: 640, 1060: 8 })
  addPassExperience(player, NIGHT_PASS, 250)
  player.world.command(player, "beads 4")
}
