/*
 * Shows the cached help requests and leads from a request to the thief. A click on a row goes to
 * `help`, which remembers the request and asks for the farm; `#onFarm` picks up the answer and
 * opens the detail view if the theft is still running. The list is rebuilt whenever the request
 * list changes.
 */
import type { HelpRequest } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { CropState } from "../../../../config/contract/farm"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHead } from "../../../shared/widgets/heads"
import { type OtherFarmInfo, PlantEventDefine } from "../PlantDefine"

/** Lists requests for help against thieves. */
export class FarmHelpView extends BaseView {
  readonly #data = ISN("PlantDataCache")
  #list!: UIList<RequestRow>
  /** The request whose farm is being loaded. */
  #awaited: HelpRequest | undefined

  override onInit(): void {
    this.#list = this.addList("requests/scroll", RequestRow)
    this.onClick("btnIgnore", () => {
      if (this.#data.helpList.size) ISN("PlantControl").req_home_farm_robber_share_ignore_c2s()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(PlantEventDefine.FARM_HELP_LIST, this.#show)
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, this.#onFarm)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  help(request: HelpRequest): void {
    // The robber may be the player, who can't fight against their own theft, so no farm is
    // requested.
    if (request.robber_id === ISN("RoleDataCache").GetRoleId()) {
      tip(Texts.YouAreTheThief)
      return
    }
    // Set before the request, because `#onFarm` accepts only the farm of the awaited role. A
    // second click replaces the first, whose answer is then ignored if it is from another owner.
    this.#awaited = request
    ISN("PlantControl").reqFarmInfo(request.role_id)
  }

  #onFarm(farm: OtherFarmInfo): void {
    const request = this.#awaited
    if (farm.role_id !== request?.role_id) return
    // The field is found by crop id, so another crop that now grows on the requested field doesn't
    // pass for the robbed one.
    const land = [...farm.landIdToInfo.values()].find(({ crop }) => crop?.id === request.crop_id)
    if (!land) return
    this.#awaited = undefined
    if (land.crop?.state === CropState.STEALING) uiMgr.openView("FarmHelpShareDetailView", land.id, farm)
    else tip(Texts.ThiefGoneAlready)
  }

  #show(): void {
    const requests = [...this.#data.helpList.values()]
    // Ordered by owner, then by field, so rows don't depend on the order in which requests came
    // in. Owner 7 field 2, owner 5 field 9 and owner 5 field 1 become 5/1, 5/9, 7/2.
    this.#list.datas = requests.sort((a, b) => a.role_id - b.role_id || a.land_id - b.land_id)
    this.need("requests/nodeEmpty").active = !requests.length
  }
}

class RequestRow extends ListItem<HelpRequest, FarmHelpView> {
  override onInit(): void {
    this.onClick("btnHelp", () => this.view.help(this.data))
  }

  override onRender({ name, head }: HelpRequest): void {
    showHead(this.view, this.need("head"), head)
    // Only the name and head are taken from the request, so there is no level to put on the badge.
    this.need("head/level").active = false
    this.need("txtName", Label).text = name
    this.need("txtTold", Label).text = GetLanguage(Texts.ThereIsAThiefInMyField)
  }
}
