/*
 * Lets the player choose who receives a card or is asked for one; the deal in openArgs selects the
 * texts and the request. #selectTab and #search ask for data, the replies come back as events, and
 * #show rebuilds the list from the source that #people picks for the current tab. A row's button
 * calls trade, which checks the limits, asks for confirmation and sends the request through
 * ActivityAutumnControl.
 */
import type { FriendRoleInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { FriendListType } from "../../../config/contract/friends"
import { CardDeal, CardGift } from "../../../config/contract/moonCards"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { FriendDefine } from "../../people/friend/FriendDefine"
import { GuildEventDefine } from "../../people/guild/GuildDefine"
import { goodsName } from "../../shared/goodsName"
import { confirm } from "../../shared/message/confirm"
import { owned } from "../../shared/prices"
import { showHead } from "../../shared/widgets/heads"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ActivityAutumnEventDefine } from "./AutumnDefine"

/** A player in the list. */
type Person = Pick<FriendRoleInfo, "role_id" | "name" | "head" | "is_online" | "offline_time">

enum Tab {
  /** Recommended players, or the results of a search. */
  Others = 0,
  Friends = 1,
  Guild = 2,
}

/**
 * Indexed by the deal. The button text is also the title of the window, while the title text
 * stands beside the card.
 */
const texts = {
  [CardDeal.Give]: {
    title: Texts.SelectReceiver,
    button: Texts.Give,
    refusal: Texts.GivenEnoughToday,
    question: Texts.MoonCardSent,
  },
  [CardDeal.Ask]: {
    title: Texts.SelectGiver,
    button: Texts.Ask,
    refusal: Texts.EnoughRequestsForToday,
    question: Texts.AskFriendForCard,
  },
}

/** Selects the player who gets a card or is asked for it. */
export class ActivityAutumnCardSendView extends BaseView {
  declare openArgs: [card: number, deal: CardDeal]
  #card!: ItemGrid
  #list!: UIList<PersonRow>
  #tabs!: TabRow<Tab>
  /** The results of the last search. Undefined while recommended players are shown. */
  #found?: readonly FriendRoleInfo[]

  override onInit(): void {
    this.#card = new ItemGrid(this, this.need("card/itemGrid"))
    this.#list = this.addList("people/scroll", PersonRow)
    this.#tabs = new TabRow(this, "tabs/tab", [Tab.Others, Tab.Friends, Tab.Guild], tab => this.#onTab(tab))
    this.onClick("search/btnSearch", () => this.#search())
    this.pressOnReturn("search/EditBox", "search/btnSearch")
  }

  override registerUpdateHandler(): void {
    this.addEvent(FriendDefine.FriendInfoBack, this.#show)
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#show)
    // Results that arrive while another tab is open are stored but not shown, and the next
    // #selectTab discards them.
    this.addEvent(ActivityAutumnEventDefine.UpdateActCardSearchRoleInfo, found => {
      this.#found = found
      this.#box.text = ""
      this.#show()
    })
  }

  override onAfterOpen(): void {
    const [card, deal] = this.openArgs
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(texts[deal].button)
    this.#card.SetItemId(card)
    this.need("card/txtCard", Label).text = textWith(texts[deal].title, this.cardName)
    this.#selectTab(Tab.Others)
  }

  get cardName(): string {
    return goodsName(this.openArgs[0])
  }

  get #box(): EditBox {
    return this.need("search/EditBox", EditBox)
  }

  /**
   * Without a guild, the tap only shows a tip. #selectTab isn't called, so the list and the search
   * text stay as they were.
   */
  #onTab(tab: Tab): void {
    if (tab === Tab.Guild && !ISN("RoleDataCache").HasGuild()) tip(Texts.NoGuildYet)
    else this.#selectTab(tab)
  }

  #selectTab(tab: Tab): void {
    this.#tabs.choose(tab)
    // Dropping the results and the text keeps an old search from coming back when the player
    // returns to the first tab.
    this.#found = undefined
    this.#box.text = ""
    this.need("search").active = tab === Tab.Others
    // Only the friends have further pages. Null removes the loader that the friends tab may have
    // left on the list.
    this.#list.nextPage = tab === Tab.Friends ? () => ISN("FriendControl").reqMoreFriends() : null
    // The replies come later as FriendInfoBack, so the #show below first draws what is already
    // stored. The guild tab sends no request here.
    if (tab === Tab.Others) ISN("FriendControl").reqFriendList(FriendListType.FriendRecommend, 1)
    if (tab === Tab.Friends) ISN("FriendControl").reqFriendList(FriendListType.FriendList, 1)
    this.#show()
    this.#list.scrollView.scrollToTop()
  }

  /**
   * A blank name asks for the recommended players again. Clearing #found doesn't redraw the list
   * by itself; that happens when an event calls #show.
   */
  #search(): void {
    const name = this.#box.text.trim()
    this.#found = undefined
    if (name) ISN("ActivityAutumnControl").send_24_65(name)
    else ISN("FriendControl").reqFriendList(FriendListType.FriendRecommend, 1)
  }

  get #people(): readonly Person[] {
    // Guild members are ordered by weekly donation, the highest first. Their role_name and
    // role_head are renamed, so that the rows can treat them like friends.
    if (this.#tabs.current === Tab.Guild)
      return ISN("GuildDataCache")
        .companions.sort((a, b) => b.donate_week - a.donate_week)
        .map(({ role_name, role_head, ...member }) => ({ ...member, name: role_name, head: role_head }))
    const friends = ISN("FriendModel")
    if (this.#tabs.current === Tab.Friends) return friends.GetListByType(FriendListType.FriendList) ?? []
    return this.#found ?? friends.GetListByType(FriendListType.FriendRecommend) ?? []
  }

  #show(): void {
    const people = this.#people
    // The list gets its own array, because #people is read-only and may be the array that the
    // friend model returned.
    this.#list.datas = [...people]
    this.need("people/nodeEmpty").active = !people.length
  }

  /** Gives the card to a player or asks for it, after a confirmation. */
  trade({ role_id, name }: Person): void {
    const [card, deal] = this.openArgs
    const { send_times, ask_times } = ISN("ActivityAutumnDataCache")
    const isGift = deal === CardDeal.Give
    // The question also names the validity period, rounded down to whole hours: 5400 seconds
    // become 1.
    const { refusal, question } = texts[deal]
    // The daily limit is checked before the stock, and only a gift needs an owned card. Nothing is
    // deducted here: the remaining trades change when the server's reply reaches UpdateCardTimes.
    if ((isGift ? send_times : ask_times) <= 0) tip(refusal)
    else if (isGift && !owned(card)) tip(Texts.NoneToSpare)
    else
      confirm(
        textWith(
          question,
          StringUtil.asRichText(name),
          this.cardName,
          Math.floor(ConfigGlobal.autumn_card_validity_period / 3600),
        ),
        () => {
          // No request id is passed, so it defaults to 0 and the gift answers no chat request.
          // When asking, a role_id of 0 would address everybody instead of one player.
          if (isGift) ISN("ActivityAutumnControl").send_24_60(card, CardGift.One, role_id)
          else ISN("ActivityAutumnControl").send_24_59(card, role_id)
        },
      )
  }
}

class PersonRow extends ListItem<Person, ActivityAutumnCardSendView> {
  override onInit(): void {
    this.onClick("btnSend", () => this.view.trade(this.data))
  }

  override onRender({ name, head, is_online, offline_time }: Person): void {
    showHead(this.view, this.need("head"), head)
    this.need("head/level").active = false
    this.need("txtName", Label).text = name
    this.need("txtTime", Label).text = is_online
      ? GetLanguage(Texts.HereNow)
      : `${TimeUtil.getDateDiff(offline_time)}${GetLanguage(Texts.LastSeenSuffix)}`
    this.need("btnSend/Label", Label).text = GetLanguage(texts[this.view.openArgs[1]].button)
  }
}
