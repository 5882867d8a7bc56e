/*
 * Supplies sample data for showing the war's views, and a player state to go with it. In
 * `samples`, an entry is a list of arguments, a tab of another view, or a function that first
 * fills the cache or calls a control. `prepare` works on the player's record in the world instead,
 * and adds attacks with the fields that `CrossWarOutlinePopView` displays.
 */
import { headOf } from "../../../../world/character"
import { publish } from "../../../../world/features/chat"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"
import { Channel, ChatContentType } from "../../../config/contract/chat"
import { MEDAL, SHARD } from "../../../config/contract/realmWar"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  CrossWarMapOverView: () => {
    uiMgr.close("CrossWarPreview")
    // `Date.now()` counts milliseconds, while `end_time` is in seconds; adding 1200 puts the end
    // 20 minutes ahead.
    Object.assign(ISN("CrossWarDataCache"), { serv_id: 2, score: 186, end_time: Date.now() / 1000 + 1200 })
    return []
  },
  CrosswarMapSceneView: () => {
    uiMgr.close("CrossWarPreview")
    ISN("CrossWarControl").open()
  },
  CrossWarOverView: { of: "CrossWarView", tab: 101 },
  CrossWarEnterMapView: [1],
  CrossWarRankView: { of: "CrossWarView", tab: 102 },
  CrossWarTaskView: { of: "CrossWarView", tab: 103 },
  CrossWarShopView: { of: "CrossWarView", tab: 104 },
  CrossWarRewardView: [1],
  CrossWarOutlinePopView: () => ISN("CrossWarControl").reqCrossWarIdelReward(),
  CrossWarBattleReportView: [{ point: 186, kill_role: 11, kill_monster: 14 }],
  CrossWarDeadView: () => {
    // Read once, so that both times share a base: the first argument lies 14 seconds ahead, well
    // before the end at 1200.
    const now = Date.now() / 1000
    Object.assign(ISN("CrossWarDataCache"), { serv_id: 2, end_time: now + 1200 })
    return [now + 14, 1]
  },
}

/** Starts a war in which the player is on the first map of server 2. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 2_500_000
  player.world.command(player, "event 33 5")
  player.world.command(player, "war 2 1")
  player.world.command(player, "lead Origami")
  update(player.saved.goods, { [MEDAL]: 240, [SHARD]: 36 })
  update(player.edition("crossWar", ActivityType.CrossWar), { score: 32, kills: 2, monsters: 3 })
  publish(player, Channel.Guild, { type: ChatContentType.Conetnt, content: "Meet me at the pond in the Green Reach!" })
  const record = player.data("crossWar")
  record.pos = { x: 2350, y: 600 }
  record.idle = 5000
  // For four rivals the attacks lie 3600, 2700, 1800 and 900 seconds back, so the oldest comes
  // first, and `serv_id` runs 2, 3, 4, 2.
  record.idleFights = player.world.people.near(player, 4).map((rival, i) => ({
    serv_id: 2 + (i % 3),
    name: rival.saved.name,
    result: 2,
    head: headOf(rival),
    time: player.world.seconds() - 900 * (4 - i),
    reduce_time: 180,
  }))
}
