/*
 * Supplies the capture screens with sample data: how to open the views, and a player whose saved
 * state gives them something to show. `prepare` starts from the equipment samples, then mixes
 * direct changes with the requests and console commands of the capture feature. Its order matters,
 * since later steps use the captives, offers and records that earlier ones leave behind.
 */
import { captivitiesUnder, masterOf } from "../../../../world/capture/captivity"
import { capture } from "../../../../world/capture/custody"
import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../../hero/equip/samples"
import type { SlaveEventDefine } from "./SlaveDefine"

export const samples = {
  SlaveMainView: [],
  SlaveManageView: [],
  // In a browser, opens when the hero's master is known.
  SlaveMasterView: () => {
    const { masterInfo } = ISN("SlaveDataCache")
    if (masterInfo || !("document" in globalThis)) return [masterInfo?.role_id ?? 0]
    const show = () => {
      normalEvent.off("SLAVE_INFO_BACK" as typeof SlaveEventDefine.SLAVE_INFO_BACK, show)
      uiMgr.openView("SlaveMasterView", ISN("SlaveDataCache").masterInfo?.role_id ?? 0)
    }
    // Listens before asking, so the reply cannot be missed. `show` removes itself at the first
    // reply, so the view opens once, with 0 if there is still no master.
    normalEvent.on("SLAVE_INFO_BACK" as typeof SlaveEventDefine.SLAVE_INFO_BACK, show)
    ISN("SlaveControl").reqCaptureSlaveInfo()
    return undefined
  },
  SlaveFindView: [],
  SlaveSearchView: { of: "SlaveFindView", tab: 141 },
  SlaveFriendView: { of: "SlaveFindView", tab: 142 },
  SlaveRankingView: { of: "SlaveFindView", tab: 143 },
  SlaveRewardView: [],
  SlaveLogView: [],
}

/** Gives the player captives, a master, income and records of fights. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 200_000
  player.saved.level = 60
  const { world } = player
  const commands = world.feature("capture").console!
  // The steps below count on ten people: the first five become captives and the tenth fights for
  // the player.
  const captives = world.people.near(player, 10)
  for (const captive of captives.slice(0, 5)) capture(captive, player)
  const search = () => world.answer(player, "capture_slave.capture_slave_search_c2s", { type: 0 })
  world.answer(player, "capture_slave.capture_slave_rename_c2s", { target_id: captives[0]!.id, slave_name: "Pudding" })
  player.data("friend").friends = captives.map(({ id }) => id)
  search()
  // `slice` copies the first two offers, so a fight that changes the offer does not disturb the
  // loop.
  for (const slave_id of player.data("capture").offered.slice(0, 2))
    world.answer(player, "capture_slave.capture_slave_combat_c2s", { type: 1, slave_id })
  commands.worked!(player, ["5000"])
  for (let i = 0; i < 3; i++) commands.caught!(player, [])
  const combat = { type: 1, slave_id: player.id }
  world.answer(captives[9]!, "capture_slave.capture_slave_combat_c2s", combat)
  // The hero's master has other captives, too.
  const master = masterOf(player)
  const free = captives.slice(5).filter(captive => captive !== master)
  if (master) for (const captive of free.slice(0, 4)) capture(captive, master)
  player.data("capture").offered = []
  search()
  // Spreads the ends of captivity: the first three come 21,000, 34,400 and 47,800 seconds from
  // now.
  for (const [i, work] of captivitiesUnder(player).entries()) work.until = world.seconds() + 21_000 + 13_400 * i
  // Makes the records 300, 5,000 and 9,700 seconds older, and so on, so their times differ.
  for (const [i, record] of player.data("capture").records.entries()) record.time -= 300 + 4700 * i
}
