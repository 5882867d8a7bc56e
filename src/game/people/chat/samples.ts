import type { Player } from "../../../../world/Player"
import type { Sprite } from "../../../engine/components/Sprite"

const roles = ["Juniper", "Old Finch", "Bramble", "Sieglinde", "Romy"].map((name, i) => ({
  ...{ role_id: i + 1, name, num: 7 * i + 3 },
}))

export const samples = {
  ChatView: [],
  ChatTipsView: () => {
    const message = ISN("ChatDataCache")
      .GetChatInfo(1)
      .find(({ is_my }) => !is_my)
    return [message, uiMgr.getView("MainView")!.need("subRoots/taskRoot/txtTask")]
  },
  checkPicView: () => {
    const { components } = uiMgr.getView("MainView")!.need("top/playerTop/head/mask/imgIcon")
    return [components.map(part => (part as Sprite).frame).find(frame => frame)]
  },
  RedBagSendView: [
    { id: 1, cfg_id: 1, state: 1, expiry_time: 0, min: 5, max: 20, name: "", roles: [], red_sum: 0, goods_remain: 0 },
  ],
  RedBagShowView: [{ id: 1, cfg_id: 2, state: 3, name: "Hazel", roles, red_sum: 5, goods_remain: 0, goods_sum: 85 }],
}

/** The hero may chat, and the World channel has one message of each type. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  player.saved.level = 30
  player.world.command(player, "samples")
}
