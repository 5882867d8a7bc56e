/*
 * Shows the opponents on offer and starts fights against them. The list comes from `PvpDataCache`:
 * the view draws what is cached, requests fresh data and draws again when an event reports a
 * change. Rows hand the chosen opponent back to the view, which checks the tickets before it sends
 * the fight request.
 */
import type { Opponent } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ARENA_TICKET } from "../../../../config/contract/arena"
import { PrivilegeCardEffect } from "../../../../config/contract/privileges"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { owned, ownedText } from "../../../shared/prices"
import { showHead } from "../../../shared/widgets/heads"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { PvpEventDefine } from "../PvpDefine"
import { openTickets } from "./tickets"

/** Seconds until the opponents can be changed again. */
const REFRESH_PAUSE = 2
/** Colour of the power of an opponent who isn't stronger than the player. */
const NOT_STRONGER = 0x279916
/** Colour of a stronger opponent's power. */
const STRONGER = 0xd61a30

/**
 * A row for one opponent. The second type argument tells it which view it belongs to, so that its
 * button can call `fight`.
 */
class OpponentRow extends ListItem<Opponent, PvpChalleneView> {
  override onInit(): void {
    this.onClick("head", () => ISN("PvpControl").reqArenaRoleInfo(this.data.id))
    this.onClick("btnGo", () => this.view.fight(this.data))
  }

  override onRender({ name, power, score, head }: Opponent): void {
    showHead(this.view, this.need("head"), head)
    // The row shows no level, so that part of the shared head is switched off.
    this.need("head/level").active = false
    this.need("txtName", Label).text = name
    this.need("score/txtScore", Label).text = String(score)
    const label = this.need("txtPower", Label)
    label.text = StringUtil.GetNumString(power)
    // Equal power counts as not stronger: against a player with 500, an opponent with 500 is green
    // and one with 501 is red.
    label.color = power <= ISN("RoleDataCache").GetPowerInfoByID(0) ? NOT_STRONGER : STRONGER
  }
}

/** The opponents whom the player can challenge in the arena. */
export class PvpChalleneView extends BaseView {
  #list!: UIList<OpponentRow>
  #rewards!: ItemSlots

  override onInit(): void {
    this.#list = this.addList("content/scrollPvp", OpponentRow)
    this.#rewards = new ItemSlots(this, this.need("content/nodeReward/rewards"))
    this.closesOn("content/btnClose")
    this.onClick("content/refresh/btnRefresh", () => this.#refresh())
    this.onClick("content/nodeTicket/btnBuyTicket", () => openTickets(ARENA_TICKET))
  }

  /**
   * Makes sure that the main view is there to return to, since this view can be open without it.
   * An open main view isn't opened a second time.
   */
  override leave(): void {
    this.close()
    if (!uiMgr.getOpenView("PvpMainView")) uiMgr.openView("PvpMainView")
  }

  /**
   * Opponents, bought tickets and the player's own power all affect what is drawn. A change of
   * power matters for the rows too, because their colours compare against it.
   */
  override registerUpdateHandler(): void {
    this.addEvent(PvpEventDefine.PVP_INFO, this.#show)
    this.addEvent(PvpEventDefine.PVP_BUY_TIME, this.#show)
    this.addEvent(RoleEventDefine.ROLE_ATTR_POWER, this.#show)
  }

  override onAfterOpen(): void {
    this.loadGoodsIcon(this.need("content/nodeTicket/imgIcon", Sprite), ARENA_TICKET)
    this.#rewards.show(ConfigGlobal.pvp_win_reward)
    // Resets the cover, so a pause from an earlier opening doesn't carry over.
    this.need("content/refresh/nodeCD").active = false
    this.#show()
    ISN("PvpControl").reqArenaInfo()
  }

  /**
   * Called by the rows. Without a ticket the player gets a message and no request is sent.
   */
  fight({ id }: Opponent): void {
    if (owned(ARENA_TICKET)) ISN("PvpControl").reqArenaCombat(id)
    else tip(Texts.YouHaveNoArenaTicketLeft)
  }

  #show(): void {
    const power = ISN("RoleDataCache").GetPowerInfoByID(0)
    this.need("content/nodePower/txtPower", Label).text = StringUtil.GetNumString(power)
    const extraTickets = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.CHALLENGE)
    // The maximum beside the owned tickets grows with the privilege card: a base of 5 and 3 extra
    // tickets show 8.
    this.need("content/nodeTicket/txtCount", Label).text = ownedText(
      ARENA_TICKET,
      ConfigGlobal.pvp_ticket_max + extraTickets,
    )
    this.#list.datas = ISN("PvpDataCache").enemyList
  }

  /**
   * The cover goes on before the request, which keeps quick taps from sending several. It comes
   * off after `REFRESH_PAUSE` seconds, whether or not the reply has arrived; the new opponents
   * appear through `PVP_INFO`.
   */
  #refresh(): void {
    const cover = this.need("content/refresh/nodeCD")
    cover.active = true
    ISN("PvpControl").reqArenaRefresh()
    this.after(REFRESH_PAUSE, () => {
      cover.active = false
    })
  }
}
