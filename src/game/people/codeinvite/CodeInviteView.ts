/*
 * Shows the progress of the player's invitations and lets reached milestones be claimed. Opening
 * draws the cached values at once and also requests new ones, whose arrival runs `#show` again. A
 * tap on a claimable row sends a request only; the row's state changes when the reply has updated
 * the cache. Both invite events lead to `#show`, since one reports counts and rewards and the
 * other whether a code can still be entered.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { InviteState } from "../../../config/contract/friends"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import { shell } from "../../../engine/shell"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { MilestoneState } from "./CodeInviteDataCache"
import { CodeInviteDefine } from "./CodeInviteDefine"
import { copyCode } from "./copyCode"

/**
 * A pair of the milestone's number, which is also the number of players needed, and its reward as
 * goods id and count.
 */
type Milestone = (typeof ConfigGlobal.invite_reward)[number]

/**
 * Sets the full length of the bar, the upper limit of the counter and the row that gets the golden
 * look.
 */
const LAST_MILESTONE = 10

class MilestoneRow extends ListItem<Milestone, CodeInviteView> {
  /**
   * Created once in `onInit`, then given new goods by each `onRender`.
   */
  #item!: ItemGrid

  override onInit(): void {
    this.#item = new ItemGrid(this.view, this.need("itemGrid"))
  }

  override onRender([id, [gtid, count]]: Milestone): void {
    const state = ISN("CodeInviteDataCache").stateOf(id)
    this.need("txtTitle", Label).text = String(id)
    this.need("txtDesc", Label).text = `X${count}`
    this.#item.SetItemId(gtid)
    const isReached = state !== MilestoneState.NotReached
    for (const part of ["bg", "imgTitle"])
      for (const kind of [1, 2]) {
        const sprite = this.need(`${part}${kind}`, Sprite)
        // Both sides are booleans, so exactly one sprite of a pair is active: for milestone 10 the
        // one ending in 2, for milestone 3 the one ending in 1.
        sprite.node.active = (kind === 2) === (id === LAST_MILESTONE)
        sprite.grey = !isReached
      }
    this.need("imgCanGet").active = state === MilestoneState.Claimable
    this.need("nodeMask").active = state === MilestoneState.Claimed
    this.#item.SetGrey(!isReached)
    // The check mark of `nodeMask` takes the place of the count once the reward is claimed.
    this.need("txtDesc").active = state !== MilestoneState.Claimed
  }

  override onTap(): void {
    const [milestone] = this.data
    // The state is read again at the tap, so it reflects replies that came after the row was
    // drawn.
    const state = ISN("CodeInviteDataCache").stateOf(milestone)
    if (state === MilestoneState.Claimable) ISN("CodeInviteControl").reqCodeInviteReward(milestone)
    else tip(state === MilestoneState.Claimed ? Texts.Claimed : Texts.InviteMoreFriendsFirst)
  }
}

/** Shows the player's invite code, and the rewards for invited players. */
export class CodeInviteView extends BaseView {
  #list!: UIList<MilestoneRow>

  override onInit(): void {
    this.#list = this.addList("root/taskList", MilestoneRow)
    this.onClick("root/nodeCode/nodeMyCode/btnCopy", copyCode)
    // The copy button in this window appears only in the native shell.
    this.need("root/nodeCode/nodeMyCode/btnCopy").active = !!shell.native
    this.onClick("root/btnInputCode", () => uiMgr.openView("CodeInputView"))
    this.onClick("root/btnCreateCode", () => uiMgr.openView("CodeCreateView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(CodeInviteDefine.OnInviteInfoUpdate, this.#show)
    this.addEvent(CodeInviteDefine.OnInviteStateUpdate, this.#show)
  }

  override onAfterOpen(): void {
    ISN("CodeInviteControl").reqCodeInviteInfo()
    this.#show()
  }

  #show(): void {
    const { inviteCode, inviteState, inviteCount } = ISN("CodeInviteDataCache")
    const canBind = inviteState === InviteState.CanBind
    this.need("root/nodeCode/nodeMyCode/txtMyCode", Label).text = inviteCode
    this.need("root/nodeInvite/pbInvite", ProgressBar).progress = inviteCount / LAST_MILESTONE
    // The counter stops at the last milestone: 12 invited players still read `10/10`.
    this.need("root/nodeInvite/txtInviteNum", Label).text = `${Math.min(inviteCount, LAST_MILESTONE)}/${LAST_MILESTONE}`
    this.need("root/btnInputCode").active = canBind
    // When the other button is hidden, this one moves to the middle.
    this.need("root/btnCreateCode").x = canBind ? -158 : 0
    // The milestones are constant; what differs between calls is the state that `onRender` reads
    // from the cache.
    this.#list.datas = ConfigGlobal.invite_reward
  }
}
