/*
 * Follows one field with a running theft until the theft ends or the player acts. `#land` holds
 * the latest state of the field: it starts from the opening arguments, and farm events replace it
 * and run `#show`, which closes the view once the crop is no longer being stolen. A timer updates
 * the countdown and asks the server for the farm when time has run out. Fighting and asking the
 * guild close the view only on success.
 */
import type { FarmCrop, FarmLand } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Channel, ChatLinkType } from "../../../../config/contract/chat"
import { CropState } from "../../../../config/contract/farm"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { EFriendListOpenType } from "../../../people/friend/FriendDefine"
import { type OtherFarmInfo, PlantEventDefine } from "../PlantDefine"
import { fightThief } from "./fightThief"
import { showThief, showThiefTime } from "./showThief"

/** Shows the thief on a field. The owner can fight or ask for help, and visitors may help. */
export class PlantThiefView extends BaseView {
  declare openArgs: [farmer: number, field: FarmLand, isHelper?: boolean, farm?: OtherFarmInfo]
  #land!: FarmLand

  override onInit(): void {
    this.onClick("fights/btnFight", () => this.#fight(Texts.ThiefFoughtByYou))
    this.onClick("fights/btnHelpFight", () => this.#fight(Texts.ThiefFoughtToday))
    this.onClick("calls/btnCallFriend", () => {
      const help = this.#help
      if (help) uiMgr.openView("PlantFriendView", EFriendListOpenType.PlantRequestHelp, help)
    })
    this.onClick("calls/btnCallGuild", () => this.#askGuild())
  }

  override registerUpdateHandler(): void {
    const [farmer] = this.openArgs
    const onLand = (land: FarmLand | null | undefined) => {
      // Updates for other fields are dropped, and so is a missing field, whose id is undefined.
      if (land?.id !== this.#land.id) return
      this.#land = land
      this.#show()
    }
    this.addEvent(PlantEventDefine.ROLE_LAND_INFO_UPDATE, (roleId, land) => roleId === farmer && onLand(land))
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, farm => {
      if (farm.role_id === farmer) onLand(farm.landIdToInfo.get(this.#land.id))
    })
    this.addEvent(PlantEventDefine.HOME_FARM_INFO_INIT, () => {
      // The event brings no field here, so the player's own field is read from the model.
      if (this.#isOwn) onLand(ISN("PlantModel").getLandInfoById(this.#land.id))
    })
  }

  override onAfterOpen(): void {
    // `#show` and the timer read `#land`, so it has to be set first.
    this.#land = this.openArgs[1]
    this.every(1, () => this.#everySecond())
    this.#show()
  }

  get #isOwn(): boolean {
    return this.openArgs[0] === ISN("RoleDataCache").GetRoleId()
  }

  get #crop(): FarmCrop | undefined {
    return this.#land.crop ?? undefined
  }

  #show(): void {
    const crop = this.#crop
    if (crop?.state !== CropState.STEALING) {
      // A crop in another state means that the thief has left; no crop at all means that the field
      // is empty.
      tip(crop ? Texts.TheThiefIsGone : Texts.NothingGrowsHereAnyMore)
      this.close()
      return
    }
    const own = ISN("RoleDataCache").GetRoleId()
    showThief(this, crop)
    this.need("fights/btnFight").active = this.#isOwn
    this.need("calls").active = this.#isOwn
    // Only a visitor who came as a helper gets this button, and not if they are the thief.
    this.need("fights/btnHelpFight").active = !this.#isOwn && !!this.openArgs[2] && crop.robber?.id !== own
    this.#everySecond()
  }

  #everySecond(): void {
    const crop = this.#crop
    if (crop?.state !== CropState.STEALING) return
    const left = crop.end_time - TimeUtil.serverTime
    // The view doesn't decide by itself that the theft is over. It asks again each second while
    // the time is below 0, until an answer changes the crop's state and `#show` closes the view.
    // At exactly 0 it still waits.
    if (left < 0) ISN("PlantControl").reqFarmInfo(this.openArgs[0])
    // The bar fills up as the theft goes on. With start 1000, end 1600 and server time 1150,
    // `left` is 450 and the bar gets 1 - 450 / 600 = 0.25.
    showThiefTime(this, left, 1 - left / (crop.end_time - crop.start_time))
  }

  #fight(refusal: Texts): void {
    const crop = this.#crop
    // The farm is left out for the owner, since `fightThief` expects undefined for the player's
    // own farm.
    if (crop && fightThief(crop, this.#land.id, this.#isOwn ? undefined : this.openArgs[3], refusal)) this.close()
  }

  /**
   * The details that friends or the guild get with a request. Undefined without a crop, in which
   * case both callers do nothing; a missing robber becomes id 0.
   */
  get #help() {
    const crop = this.#crop
    if (!crop) return undefined
    return {
      farmRoleId: this.openArgs[0],
      landId: this.#land.id,
      thiefRoleId: crop.robber?.id ?? 0,
      cropId: crop.id,
      shareList: crop.share_list,
      endTime: crop.end_time,
    }
  }

  #askGuild(): void {
    const help = this.#help
    if (!help) return
    if (!ISN("RoleDataCache").HasGuild()) {
      tip(Texts.YouArentInAGuild)
      return
    }
    // If nothing was sent, the view stays open without a confirmation, so the player can try
    // again.
    if (!ISN("ChatDataCache").SendShareData(ChatLinkType.FarmHelp, help, Channel.Guild)) return
    tip(Texts.YourGuildHasBeenAsked)
    this.close()
  }
}
