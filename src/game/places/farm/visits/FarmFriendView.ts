/*
 * Turns the player's friends into farm rows, with running thefts on top. Opening requests the
 * first page and shows what is already cached; later pages and changed thefts rebuild the rows
 * through `#show`. Visiting a farm is left to `VisitPanel`.
 */
import type { FriendRoleInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FriendListType, NO_FARM } from "../../../../config/contract/friends"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import type { UIList } from "../../../../ui/list/UIList"
import { FriendDefine } from "../../../people/friend/FriendDefine"
import { PlantEventDefine } from "../PlantDefine"
import { FarmRow, type VisitableFarm } from "./FarmRow"
import { theftsFirst, VisitPanel, withTheft } from "./VisitPanel"

/**
 * Almost the height of the list, 776, so the next page is requested about one screen before the
 * end.
 */
const AHEAD = 760

/** Lists friends with the state of their farms. */
export class FarmFriendView extends VisitPanel {
  #list!: UIList<FarmRow>

  override onInit(): void {
    this.#list = this.addList("scroll", FarmRow)
    this.#list.prefetchDistance = AHEAD
  }

  override registerUpdateHandler(): void {
    // The base class handles the arrival of the chosen farm; without this call, a visit would
    // neither open the farm nor close the panel.
    super.registerUpdateHandler()
    this.addEvent(FriendDefine.FriendInfoBack, () => {
      // A page without farm owners doesn't make the list longer, and the list would stop requesting pages.
      this.#list.nextPage = () => ISN("FriendControl").reqMoreFriends()
      this.#show()
    })
    this.addEvent(PlantEventDefine.FARM_STOLEN_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    ISN("FriendControl").reqFriendList(FriendListType.FriendList, 1)
    // Rows work out the time left when they render, so this moves the countdowns and turns a
    // growing crop ripe at 0 without a new answer from the server.
    this.every(1, () => this.#list.updateAll())
    this.#show()
  }

  #show(): void {
    const thefts = ISN("PlantDataCache").stolenList
    // Undefined until the first page arrives.
    const friends = ISN("FriendModel").GetListByType(FriendListType.FriendList)
    const farmers = (friends ?? [])
      .filter(({ farm_state }) => farm_state !== NO_FARM)
      .map(friend => {
        const theft = thefts.find(({ id }) => id === friend.role_id)
        // A running theft replaces the friend's own farm state and time, so the row counts down to
        // the end of the theft.
        return theft ? withTheft(farmOf(friend), theft) : farmOf(friend)
      })
    this.#list.datas = theftsFirst(farmers)
    // While friends are still undefined, the list is loading and the text stays hidden. It appears
    // once friends are known and none has a farm.
    this.need("nodeEmpty").active = !!friends && !farmers.length
  }
}

function farmOf({
  role_id,
  name,
  lv,
  head,
  farm_state,
  farm_time,
  is_online,
  offline_time,
}: FriendRoleInfo): VisitableFarm {
  // Friends who are online get a fixed text; for the others it is derived from the time they went
  // offline.
  const seen = is_online ? GetLanguage(Texts.HereNow) : TimeUtil.getDateDiff(offline_time)
  return { id: role_id, name, level: lv, head, state: farm_state, time: farm_time, seen }
}
