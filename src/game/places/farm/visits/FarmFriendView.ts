import type { FriendRoleInfo } from "../../../../../build/generated/messages"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { NodeEvent } from "../../../../engine/Node"
import type { UIList } from "../../../../ui/list/UIList"
import { FriendDefine, FriendListType } from "../../../people/friend/FriendDefine"
import { PlantDataCache } from "../PlantDataCache"
import { PlantEventDefine } from "../PlantDefine"
import { type Farmer, FarmerRow } from "./FarmerRow"
import { thievesFirst, VisitPanel, withThief } from "./VisitPanel"

const FARMLESS = 6
const HERE = 200057
const [PAGE, ROW, SHOWN] = [10, 120, 760]

/** What grows on the farms of friends. */
export class FarmFriendView extends VisitPanel {
  #list!: UIList<FarmerRow>
  #page = 1
  #isWaiting = false

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), FarmerRow)
    this.addComponentCallbackListener(this.need("scroll"), NodeEvent.ScrollEnded, () => this.#askForMore())
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(FriendDefine.FriendInfoBack, () => {
      this.#isWaiting = false
      this.#page = ISN("FriendModel").GetListInfoByType(FriendListType.FriendList)?.page ?? 1
      this.#show()
      this.#askForMore()
    })
    this.addEvent(PlantEventDefine.FARM_STOLEN_INFO_UPDATE, () => this.#show())
  }

  override onAfterOpen(): void {
    this.#page = 1
    this.#isWaiting = true
    ISN("FriendControl").reqFriendList(FriendListType.FriendList, this.#page)
    this.addTimer(1, -1, () => this.#list.updateAll())
    this.#show()
  }

  get #friends(): readonly FriendRoleInfo[] {
    return ISN("FriendModel").GetListByType(FriendListType.FriendList) ?? []
  }

  #show(): void {
    const thefts = IS(PlantDataCache).stolenList
    const farmers = this.#friends
      .filter(({ farm_state }) => farm_state !== FARMLESS)
      .map(friend => {
        const theft = thefts.find(({ id }) => id === friend.role_id)
        return theft ? withThief(farmerOf(friend), theft) : farmerOf(friend)
      })
    this.#list.datas = thievesFirst(farmers)
    this.need("nodeEmpty").active = !farmers.length
  }

  /** Friends come in pages: the next as soon as the end of the list is near. */
  #askForMore(): void {
    const total = ISN("FriendModel").GetListInfoByType(FriendListType.FriendList)?.total_num ?? 0
    const below = ROW * (this.#list.datas?.length ?? 0) - this.need("scroll", ScrollView).offsetY - SHOWN
    if (this.#isWaiting || this.#friends.length >= total || this.#page > total / PAGE || below > SHOWN) return
    this.#isWaiting = true
    ISN("FriendControl").reqFriendList(FriendListType.FriendList, ++this.#page)
  }
}

function farmerOf({ role_id, name, lv, head, farm_state, farm_time, is_online, offline_time }: FriendRoleInfo): Farmer {
  const seen = is_online ? GetLanguage(HERE) : TimeUtil.getDateDiff(offline_time)
  return { id: role_id, name, level: lv, head, state: farm_state, time: farm_time, seen }
}
