import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** Events on `normalEvent`, with the server's reply. */
export const RankDefine = {
  RankInfoBack: event<[reply: Messages["rank.rank_data_list_s2c"]]>("RankInfoBack"),
  RankServList: event<[reply: Messages["rank.rank_serv_list_s2c"]]>("RankServList"),
  RankCrossStatus: event<[reply: Messages["rank.rank_cross_status_s2c"]]>("RankCrossStatus"),
}
