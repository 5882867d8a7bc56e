/*
 * Shows a red envelope in the chat and claims a share on a tap. `fill` keeps the ids of the
 * envelope and its configuration, which the tap handler reads later, and shows the state that
 * `ChatDataCache` knows.
 */
import { printLogErr } from "../../../../base/log"
import { RedBagState } from "../../../../config/contract/chat"
import { Sprite } from "../../../../engine/components/Sprite"
import type { ChatMessage } from "../ChatDefine"
import { pictureOf } from "../envelopes/redPackets"
import { ChatShareMessageView } from "./ChatShareMessageView"

/** A red envelope. A tap grabs a share. */
export class RedBagShare extends ChatShareMessageView {
  id = 0
  cfg_id = 0

  protected override onInit(): void {
    // Without a configuration there is no type to send, so the tap does nothing.
    this.onClick("", () => {
      const kind = configRed_packet.getDataByKey(this.cfg_id)
      if (kind) ISN("ChatControl").send_red_grab_c2s(this.id, kind.type)
    })
  }

  protected override fill({ args_list }: ChatMessage["links"][number]): void {
    // Missing arguments become 0.
    const [id = 0, cfg_id = 0] = args_list.map(Number)
    this.id = id
    this.cfg_id = cfg_id
    const kind = configRed_packet.getDataByKey(cfg_id)
    if (!kind) {
      printLogErr("红包配置不存在，id = ", cfg_id)
      return
    }
    this.write("tinyDesc", kind.tiny_title)
    this.write("desc", kind.title)
    this.view.loadIcon(this.need("img", Sprite), "red_bag", `redpacket_ui_hb1_${pictureOf(kind)}`)
    const state = ISN("ChatDataCache").GetRedBagById(id)?.state
    // An envelope that the cache doesn't know has no state and counts as over, so it is shown
    // dimmed and empty.
    const isOver = state !== RedBagState.UnClaimed && state !== RedBagState.Received
    this.need("maskImg").active = isOver
    this.need("noReward").active = isOver
    this.need("hasClaimed").active = state === RedBagState.Received
  }
}
