import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  CrosswarMapSceneView: () => {
    uiMgr.close("CrossWarPreview")
    ISN("CrossWarControl").open()
  },
  CrossWarMapOverView: () => {
    uiMgr.close("CrossWarPreview")
    Object.assign(ISN("CrossWarDataCache"), { serv_id: 2, score: 186, end_time: Date.now() / 1000 + 1200 })
    return []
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
}
