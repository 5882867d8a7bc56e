/*
 * Runs the friend list in the friends window and in the farm's own window. The mode decides what a
 * row offers: gifts, farm visits or a request for help. The page keeps the mode, the help data and
 * the visited farm, and its rows read or set them through their view. Mode and help must therefore
 * be set before the list is filled.
 */
import type { FriendRoleInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FriendListType, GiftState, NO_FARM } from "../../../../config/contract/friends"
import { OpenFunction } from "../../../../config/contract/functions"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { Widget } from "../../../../engine/components/Widget"
import { quickTaps } from "../../../../engine/quickTaps"
import { tip } from "../../../../ui/text/tip"
import { PlantEventDefine } from "../../../places/farm/PlantDefine"
import { showMedal } from "../../../shared/widgets/medals"
import { EFriendListOpenType, type Help } from "../FriendDefine"
import { FriendPage, FriendRow } from "./FriendPage"
import { FriendView } from "./FriendView"

/** The next page is requested when the end of the list is this close. */
const PREFETCH_DISTANCE = 1000

/** Lists the friends with today's gifts. The farm embeds this page to visit friends and to ask them for help. */
export class FriendListView extends FriendPage {
  declare openArgs: [mode?: EFriendListOpenType, help?: Help] | undefined
  protected override readonly type = FriendListType.FriendList
  protected override readonly row = FriendListRow
  protected override readonly emptyText = Texts.NoFriendsYet
  mode = EFriendListOpenType.Default
  help: Help | undefined
  /** The role id of the farm that was requested; 0 for none. */
  visited = 0
  /** The space below the list for the gift button. */
  #buttonSpace: number | null = 0

  override onInit(): void {
    super.onInit()
    this.onClick("get_btn", () => ISN("FriendControl").reqGiveGetFriendGift())
    this.list.prefetchDistance = PREFETCH_DISTANCE
    // Remembers the space from the prefab before onAfterOpen overwrites it with 0 in the modes
    // without gifts.
    this.#buttonSpace = this.need("scroll", Widget).bottom
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, farm => {
      // Other views request farms as well, so only the reply for the farm tapped here is followed.
      if (farm.role_id !== this.visited) return
      ISN("PlantModel").tryOpenFarm(farm)
      // The page can be inside either window, so both are closed.
      for (const name of ["FriendView", "PlantFriendView"] as const) uiMgr.close(name)
    })
  }

  override onAfterOpen(): void {
    const [mode = EFriendListOpenType.Default, help] = this.openArgs ?? []
    // Inside the friends window the mode is Default, whatever the arguments say. Elsewhere the
    // arguments decide, with Default if they are missing.
    this.mode = this.parentView instanceof FriendView ? EFriendListOpenType.Default : mode
    this.help = help
    const hasGifts = this.mode === EFriendListOpenType.Default
    this.need("get_btn").active = hasGifts
    // Without the gift button the list may extend to the bottom.
    this.need("scroll", Widget).bottom = hasGifts ? this.#buttonSpace : 0
    this.list.nextPage = () => ISN("FriendControl").reqMoreFriends()
    // Comes last, because it shows the rows at once and they read the mode and help set above.
    super.onAfterOpen()
  }

  override onBeforeClose(): void {
    // A farm reply that arrives after closing no longer matches and opens nothing.
    this.visited = 0
  }

  protected override show(): void {
    super.show()
    // Without friends there is nobody to exchange gifts with.
    this.need("get_btn", Button).grey = !this.rows().length
    // The friends window has its own message for an empty list, which the base class updates. This
    // node replaces it when the page is used elsewhere.
    this.need("nodeEmpty").active = !(this.parentView instanceof FriendView) && !this.rows().length
  }
}

class FriendListRow extends FriendRow<FriendListView> {
  override onInit(): void {
    super.onInit()
    // The gift state decides what a tap does: claim a waiting gift, send one that is still to
    // give, or say that today's gifts are done.
    this.onClick("btnGift", () => {
      const { role_id, daily_gift_type } = this.data
      if (daily_gift_type === GiftState.Waiting) ISN("FriendControl").reqGetFriendGift(role_id)
      else if (daily_gift_type === GiftState.ToGive) ISN("FriendControl").reqGiveFriendGift(role_id)
      else tip(Texts.GiftsDoneForToday)
    })
    this.onClick("btnFarm", () => {
      const { role_id, farm_state } = this.data
      if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FARM, true)) return
      // Explains the missing farm without sending a request.
      if (farm_state === NO_FARM) {
        tip(Texts.ThisFriendHasNoFarmYet)
        return
      }
      // Set before the request, so that the reply is recognized whenever it comes. A tap on
      // another friend replaces the id, and the earlier reply is then ignored.
      this.view.visited = role_id
      ISN("PlantControl").reqFarmInfo(role_id)
    })
    this.onClick("btnHelp", () => {
      const { help } = this.view
      // Without help data there is no land or crop to ask about.
      if (!help) return
      const { landId, thiefRoleId, cropId } = help
      ISN("PlantControl").req_home_farm_robber_share_c2s(this.data.role_id, landId, thiefRoleId, cropId)
      // The row changes at once, without waiting for an answer.
      this.#showAsked(true)
      tip(Texts.YouHaveAskedForHelp)
    })
  }

  override onRender(row: FriendRoleInfo, index: number): void {
    super.onRender(row, index)
    const { mode, help } = this.view
    const isDefault = mode === EFriendListOpenType.Default
    const asksHelp = mode === EFriendListOpenType.PlantRequestHelp
    // The index starts at 0 and places start at 1.
    showMedal(this.need("place"), index + 1)
    this.need("favor").active = isDefault
    this.need("favor/txtFavor", Label).text = String(row.favor)
    this.need("btnGift").active = isDefault
    // The state shows in one way at a time: grey for Done, the status sign for ToGive, the red dot
    // for Waiting.
    this.need("btnGift", Sprite).grey = row.daily_gift_type === GiftState.Done
    this.need("btnGift/status").active = row.daily_gift_type === GiftState.ToGive
    this.need("btnGift/red").active = row.daily_gift_type === GiftState.Waiting
    quickTaps.setSubject(this.need("btnGift"), row.daily_gift_type)
    // The help button takes up this place in the mode for requesting help.
    this.need("btnFarm").active = !asksHelp
    const canFarm = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FARM)
    // Grey if either side lacks the farm, the friend or the player.
    this.need("btnFarm", Sprite).grey = row.farm_state === NO_FARM || !canFarm
    this.need("btnHelp").active = asksHelp
    // Hidden first, because the row may have shown it before. In help mode #showAsked then sets
    // the button and the label as opposites.
    this.need("hasCallHelp").active = false
    // Without help data nobody counts as asked, so the button stays visible.
    if (asksHelp) this.#showAsked(!!help?.shareList.includes(row.role_id))
  }

  #showAsked(isAsked: boolean): void {
    this.need("btnHelp").active = !isAsked
    this.need("hasCallHelp").active = isAsked
  }
}
