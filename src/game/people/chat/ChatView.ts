import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { EventValues } from "../../../base/event"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { CaptiveExt, CombatType } from "../../../config/contract/capture"
import { PlayerAttr } from "../../../config/contract/character"
import { Channel } from "../../../config/contract/chat"
import { CropState } from "../../../config/contract/farm"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { Label } from "../../../engine/components/Label"
import { Widget } from "../../../engine/components/Widget"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { type OtherFarmInfo, PlantEventDefine } from "../../places/farm/PlantDefine"
import { SlaveEventDefine } from "../capture/SlaveDefine"
import {
  ChannelName,
  ChannelToToggle,
  ChatEventDefine,
  type ChatShareCache,
  ToggleToChannel,
  ViewType,
} from "./ChatDefine"
import type { ChatContentView } from "./content/ChatContentView"
import type { ChatInputSubView } from "./input/ChatInputSubView"
import { playVoice } from "./voices"

/** The pages of the private tab. `None`: messages are shown instead. */
export enum PrivatePage {
  None = 0,
  Conversations = 1,
  Friends = 2,
}

/** The two heights of the window. */
enum Height {
  Short = 1,
  Tall = 2,
}
const heights = { [Height.Short]: 551, [Height.Tall]: 965 }

/** Default distance from the lower edge of the screen. */
const BOTTOM = 3
/** Position of the selected tab within the visible part of the tab list, from 0 to 1. */
const LAST_TAB_OFFSET = 3 / 4
/** The only platform whose apps offer to play voice messages automatically. */
const AUTO_PLAY_PLATFORM = "riradidu2"
/** Added to a channel: the key of the setting that plays its voice messages automatically. */
const AUTO_PLAY = 10

class ChannelTabItem extends ListItem<ViewType, ChatView> {
  override onRender(tab: ViewType): void {
    const isChosen = tab === this.view.curType
    const name = GetLanguage(ChannelName[ToggleToChannel[tab]])
    for (const state of ["normal", "selected"]) this.need(`${state}/txtName`, Label).text = name
    this.need("normal").active = !isChosen
    this.need("selected").active = isChosen
    this.need("red").active = tab === ViewType.Private && ISN("ChatDataCache").GetPrivateRed() > 0
  }

  override onTap(): void {
    normalEvent.emit(ChatEventDefine.CHANGE_SEL_CHANNEL, this.data, this.index)
  }
}

/**
 * The chat window: tabs for the channels, the messages or the list of private conversations, and the input bar.
 * `share` is a card that the player's next send posts. With `isBlocked`, cards don't open other screens. `bottom` is the
 * distance from the lower edge of the screen.
 */
export class ChatView extends BaseView {
  declare openArgs: [
    tab?: ViewType,
    partner?: number,
    share?: ChatShareCache,
    page?: PrivatePage,
    isBlocked?: number,
    bottom?: number,
  ]
  curType: ViewType | undefined
  privateType = PrivatePage.Conversations
  contentType = Height.Tall
  /** The farm and field on which the player wants to help. They are checked when the state of the farm arrives. */
  waitingFarmInfoRoleId = 0
  waitingFarmInfoLandId = 0
  lastEndTime = 0
  /** The captive that the player wants to help. */
  trySlaveHelpInfo: { targetId: number; slaveId: number; endTime: number } | undefined
  chatContentView!: ChatContentView
  privateChatView!: BaseView
  friendView!: BaseView
  inputView!: ChatInputSubView
  faceView!: BaseView
  facePanelMask!: Node
  ChannelTab!: UIList<ChannelTabItem>

  override onInit(): void {
    this.ChannelTab = this.addList("container/tab/scrollTab", ChannelTabItem, { atOnce: true })
    this.chatContentView = this.addSubView("ChatContentView", this.need("container/content/chatContentView"))!
    this.privateChatView = this.addSubView("ChatPrivateChatView", this.need("container/content/privateChatView"))!
    this.friendView = this.addSubView("ChatFriendSubView", this.need("container/content/friendView"))!
    this.inputView = this.addSubView("ChatInputSubView", this.need("container/input"))!
    this.faceView = this.addSubView("ChatFaceSubView", this.need("container/facePanel"))!
    this.facePanelMask = this.need("container/facePanelMask")
    this.closesOn("container/closeBtn")
    this.onClick("container/tab/redBagBtn", () => uiMgr.openView("RedBagListView"))
    this.onClick("container/tab/autoPlay", () => uiMgr.openView("ChatSettingView"))
    this.onClick("container/facePanelMask", () => this.showFaceView(false))
    this.addRedPoint("red_bag", this.need("container/tab/redBagBtn"), { x: 23, y: 25 }, RedPointType.Dot)
    this.need("container/tab/autoPlay").active = !GlobalDefine.IS_APP || GlobalDefine.PLAT_TAG === AUTO_PLAY_PLATFORM
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChatEventDefine.CHANGE_SEL_CHANNEL, this.changeSelected)
    this.addEvent(ChatEventDefine.UpdateChatRed, this.UpdateTab)
    this.addEvent(ChatEventDefine.ChannelListUpdate, this.#onChannels)
    this.addEvent(ChatEventDefine.UpdateAutoPlay, this.UpdateAutoPlay)
    this.addEvent(ChatEventDefine.ShowRedBagInChat, this.#onEnvelopeSent)
    this.addEvent(RoleEventDefine.ROLE_INFO_INIT, this.#onGuild)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, changed => {
      if (changed[PlayerAttr.ROLE_ATTR_GUILD_ID]) this.#onGuild()
    })
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, this.#onFarmInfo)
    this.addEvent(SlaveEventDefine.SLAVE_INFO_BACK, this.#onCaptiveInfo)
  }

  override onAfterOpen(): void {
    const [tab = ViewType.World, partner, share, page, isBlocked, bottom] = this.openArgs
    const data = ISN("ChatDataCache")
    this.updateConetntHeight(Height.Tall)
    this.curType = undefined
    this.node.get(Widget)!.bottom = bottom || BOTTOM
    this.chatContentView.setBlockLinkJump(isBlocked)
    this.showFaceView(false)
    this.refreshViewType(tab, partner, page)
    const tabs = data.getChannelList()
    this.ChannelTab.datas = tabs
    this.ChannelTab.scrollTo(tabs.indexOf(tab), 0, LAST_TAB_OFFSET)
    if (share) this.setCacheInfo(share)
    this.every(1, () => this.AutoPlayVoice())
  }

  override onBeforeClose(): void {
    this.waitingFarmInfoRoleId = 0
    PlatformUtil.GetSoundScope(() => sdkControl.stopPlayVoice())
    ISN("ChatDataCache").SetAutoPlay(false)
  }

  refreshViewType(tab: ViewType, partner?: number, page = PrivatePage.Conversations): void {
    if (tab === this.curType) return
    this.curType = tab
    if (tab !== ViewType.Private) this.showPrivateChatType(PrivatePage.None, ToggleToChannel[tab])
    else if (partner) this.showPrivateChatConetnt(partner)
    else this.showPrivateChatType(page)
    ISN("ChatDataCache").SetAutoTimer(0)
    this.chatContentView.updateAutoList()
    this.UpdateAutoPlay()
    this.UpdateTab()
  }

  changeSelected(tab: ViewType): void {
    const [canShow, reason] = ISN("ChatDataCache").ChannelIsShow(ToggleToChannel[tab])
    if (canShow) this.refreshViewType(tab)
    else ISN("MessageView").showFlyTip(reason)
  }

  showPrivateChatType(page = PrivatePage.Conversations, channel = Channel.World): void {
    this.privateType = page
    const isChannel = page === PrivatePage.None
    // Set the channel before the list opens: otherwise the previous conversation would count as read.
    if (isChannel) this.chatContentView.setViewType(channel)
    this.#showPages(page)
    this.inputView.setViewType(isChannel ? channel : Channel.Private)
  }

  /** Shows a private conversation. Without a partner it returns to the previous page. */
  showPrivateChatConetnt(roleId?: number): void {
    if (!roleId) {
      this.showPrivateChatType(this.privateType, ToggleToChannel[this.curType ?? ViewType.Private])
      return
    }
    this.chatContentView.setViewType(Channel.Private, roleId)
    this.#showPages(PrivatePage.None)
    this.inputView.setViewType(Channel.Private, roleId)
  }

  showFaceView(on: boolean): void {
    this.faceView.setActive(on)
  }

  /** Sets the height of the window. By default switches to the other height. */
  updateConetntHeight(type = this.contentType === Height.Short ? Height.Tall : Height.Short): void {
    this.contentType = type
    this.need("container").height = heights[type]
    this.chatContentView.updateArrowRoate(type === Height.Tall)
  }

  getContentType(): Height {
    return this.contentType
  }

  UpdateTab(): void {
    this.ChannelTab.updateAll()
  }

  setCacheInfo({ contentType, linkType, cacheData, showString }: ChatShareCache): void {
    this.inputView.setCacheShareInfo(contentType, linkType, cacheData, showString)
  }

  UpdateAutoPlay(): void {
    const channel = ToggleToChannel[this.curType ?? ViewType.World]
    ISN("ChatDataCache").SetAutoPlay(!!ISN("GameSetting").Get(AUTO_PLAY + channel))
  }

  /** Runs every second and plays the next voice message, if the player has switched that on. */
  AutoPlayVoice(): void {
    const data = ISN("ChatDataCache")
    const content = this.chatContentView
    if (data.IsInNeedUpdateVoice()) content.updateAutoList()
    data.SetNeedUpdateVoice(false)
    const queue = content.GetAutoPlayList()
    const isBusy = sdkControl.GetIsPlay() || sdkControl.GetIsRecord() || sdkControl.GetIsDownload()
    if (!data.IsInAutoPlay() || isBusy) return
    const next = queue.pop()
    if (!next) return
    data.SetAutoTimer(next.info.time)
    if (queue.length) content.ScrollToChatItem(next.list_index)
    playVoice(next.info)
  }

  #showPages(page: PrivatePage): void {
    const isList = page === PrivatePage.None
    this.chatContentView.setActive(isList)
    this.inputView.setActive(isList)
    this.privateChatView.setActive(page === PrivatePage.Conversations)
    this.friendView.setActive(page === PrivatePage.Friends)
  }

  #onChannels(): void {
    const tabs = ISN("ChatDataCache").getChannelList()
    if (this.curType !== undefined && !tabs.includes(this.curType)) this.refreshViewType(ViewType.World)
    this.ChannelTab.datas = tabs
  }

  /** Turns from the guild's channel to World if the player has lost the guild. */
  #onGuild(): void {
    if (this.curType === ViewType.Guild && !ISN("ChatDataCache").ChannelIsShow(Channel.Guild)[0])
      this.refreshViewType(ChannelToToggle[Channel.World])
  }

  /** Opens the channel to which the player's own envelope was sent. */
  #onEnvelopeSent({ red }: Messages["red.red_send_s2c"]): void {
    const isForGuild = configRed_packet.getDataByKey(red?.cfg_id ?? 0)?.type === 0
    this.refreshViewType(isForGuild ? ViewType.Guild : ViewType.News)
  }

  #onFarmInfo(farm: OtherFarmInfo): void {
    if (!this.waitingFarmInfoRoleId || farm.role_id !== this.waitingFarmInfoRoleId) return
    const field = this.waitingFarmInfoLandId
    const crop = farm.landIdToInfo.get(field)?.crop
    this.waitingFarmInfoRoleId = 0
    const needsHelp = crop?.state === CropState.STEALING && crop.end_time === this.lastEndTime
    if (needsHelp) uiMgr.openView("FarmHelpShareDetailView", field, farm)
    else tip(Texts.ThiefGoneAlready)
  }

  #onCaptiveInfo(
    roleId: number,
    { master_info, role_info }: EventValues<typeof SlaveEventDefine.SLAVE_INFO_BACK>[1],
  ): void {
    const asked = this.trySlaveHelpInfo
    if (roleId !== asked?.slaveId) return
    this.trySlaveHelpInfo = undefined
    const end = ISN("SlaveModel").getExtValue(role_info, CaptiveExt.HeldUntil)
    const isStillHeld = (master_info?.role_id ?? 0) === asked.targetId && end === asked.endTime
    if (isStillHeld) ISN("SlaveControl").reqCaptureSlaveCombat(CombatType.Help, asked.slaveId)
    else tip(Texts.CaptiveFree)
  }
}
