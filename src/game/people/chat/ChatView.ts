import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { EventValues } from "../../../base/event"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { CropState } from "../../../config/contract/farm"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Widget } from "../../../engine/components/Widget"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { PlayerAttr, RoleEventDefine } from "../../hero/role/RoleDefine"
import { type OtherFarmInfo, PlantEventDefine } from "../../places/farm/PlantDefine"
import { CaptiveExt, CombatType, SlaveEventDefine } from "../capture/SlaveDefine"
import {
  Channel,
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

/** What the private tab shows without a partner; `None`: the messages of another channel. */
export enum PrivatePage {
  None = 0,
  Talks = 1,
  Friends = 2,
}

/** How much of the screen the window takes. */
enum Height {
  Short = 1,
  Tall = 2,
}
const heights = { [Height.Short]: 551, [Height.Tall]: 965 }

const BOTTOM = 3
/** Where the last of four tabs begins, as a share of the strip. */
const LAST_SEEN = 3 / 4
/** The only platform whose apps offer to play voice messages automatically. */
const AUTO_PLAY_PLATFORM = "riradidu2"
/** Settings that let voices play by themselves follow this number, by channel. */
const AUTO_PLAY = 10

class ChannelTabItem extends ListItem<ViewType, ChatView> {
  override onInit(): void {
    this.onClick(this.node, () => normalEvent.emit(ChatEventDefine.CHANGE_SEL_CHANNEL, this.data, this.index))
  }

  override onRender(tab: ViewType): void {
    const isChosen = tab === this.view.curType
    const name = GetLanguage(ChannelName[ToggleToChannel[tab]])
    for (const state of ["normal", "selected"]) this.need(`${state}/txtName`, Label).text = name
    this.need("normal").active = !isChosen
    this.need("selected").active = isChosen
    this.need("red").active = tab === ViewType.Private && ISN("ChatDataCache").GetPrivateRed() > 0
  }
}

/**
 * Where players talk: the tabs of the channels over a list of messages, or the private talks, and the line to write in.
 * Others open it with a tab and a partner, or with a card that waits in the line to be sent. Where cards must not lead
 * away, `isBlocked` is 1; `bottom` is the distance to the screen's lower edge.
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
  privateType = PrivatePage.Talks
  contentType = Height.Tall
  /** A field of another's farm, on which the player wants to help: it must still need help when the farm has come. */
  waitingFarmInfoRoleId = 0
  waitingFarmInfoLandId = 0
  lastEndTime = 0
  /** A captive whom the player wants to help. */
  trySlaveHelpInfo: { targetId: number; slaveId: number; endTime: number } | undefined
  chatContentView!: ChatContentView
  privateChatView!: BaseView
  friendView!: BaseView
  inputView!: ChatInputSubView
  faceView!: BaseView
  facePanelMask!: Node
  ChannelTab!: UIList<ChannelTabItem>

  override onInit(): void {
    this.ChannelTab = this.addUIList(this.need("container/tab/scrollTab", ScrollView), ChannelTabItem, true, 0)
    this.chatContentView = this.addSubView("ChatContentView", this.need("container/content/chatContentView"))!
    this.privateChatView = this.addSubView("ChatPrivateChatView", this.need("container/content/privateChatView"))!
    this.friendView = this.addSubView("ChatFriendSubView", this.need("container/content/friendView"))!
    this.inputView = this.addSubView("ChatInputSubView", this.need("container/input"))!
    this.faceView = this.addSubView("ChatFaceSubView", this.need("container/facePanel"))!
    this.facePanelMask = this.need("container/facePanelMask")
    this.closesOn("container/closeBtn")
    this.onClick("container/tab/redBagBtn", () => {
      const data = ISN("ChatDataCache")
      const onlyOwn = data.GetSendRedBagRed() > 0 && !data.GetGrabRedBagRed()
      uiMgr.openView("RedBagListView", onlyOwn ? 1 : 0)
    })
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
    this.addEvent(ChatEventDefine.ShowRedBagInChat, this.#onEnvelope)
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#onRole)
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, this.#onFarm)
    this.addEvent(SlaveEventDefine.SLAVE_INFO_BACK, this.#onCaptive)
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
    this.ChannelTab.scrollTo(tabs.indexOf(tab), 0, LAST_SEEN)
    if (share) this.setCacheInfo(share)
    this.addTimer(1, -1, () => this.AutoPlayVoice())
  }

  override onBeforeClose(): void {
    this.waitingFarmInfoRoleId = 0
    PlatformUtil.GetSoundScope(() => sdkControl.stopPlayVoice())
    ISN("ChatDataCache").SetAutoPlay(false)
  }

  refreshViewType(tab: ViewType, partner?: number, page = PrivatePage.Talks): void {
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

  showPrivateChatType(page = PrivatePage.Talks, channel = Channel.World): void {
    this.privateType = page
    const isChannel = page === PrivatePage.None
    // Before it is shown: what it showed last must not count as read.
    if (isChannel) this.chatContentView.setViewType(channel)
    this.#showPages(page)
    this.inputView.setViewType(isChannel ? channel : Channel.Private)
  }

  /** One private talk; without a partner back to where it was chosen. */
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

  /** Switches between the two heights when none is given. */
  updateConetntHeight(type = this.contentType === Height.Short ? Height.Tall : Height.Short): void {
    this.contentType = type
    this.need("container").height = heights[type]
    this.chatContentView.updateArrowRoate(type === Height.Tall)
  }

  getContentType(): number {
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

  /** Every second: the next voice, where the player wants to hear them all. */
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
    this.privateChatView.setActive(page === PrivatePage.Talks)
    this.friendView.setActive(page === PrivatePage.Friends)
  }

  #onChannels(): void {
    const tabs = ISN("ChatDataCache").getChannelList()
    if (this.curType !== undefined && !tabs.includes(this.curType)) this.refreshViewType(ViewType.World)
    this.ChannelTab.datas = tabs
  }

  #onRole(changed: EventValues<typeof RoleEventDefine.ROLE_INFO_UPDATE>[0]): void {
    if (!changed[PlayerAttr.ROLE_ATTR_GUILD_ID] || this.curType !== ViewType.Guild) return
    if (!ISN("ChatDataCache").ChannelIsShow(Channel.Guild)[0]) this.refreshViewType(ChannelToToggle[Channel.World])
  }

  /** The player's own envelope is shown where it went. */
  #onEnvelope({ red }: Messages["red.red_send_s2c"]): void {
    const isForGuild = configRed_packet.getDataByKey(red?.cfg_id ?? 0)?.type === 0
    this.refreshViewType(isForGuild ? ViewType.Guild : ViewType.News)
  }

  #onFarm(farm: OtherFarmInfo): void {
    if (!this.waitingFarmInfoRoleId || farm.role_id !== this.waitingFarmInfoRoleId) return
    const field = this.waitingFarmInfoLandId
    const crop = farm.landIdToInfo.get(field)?.crop
    this.waitingFarmInfoRoleId = 0
    const needsHelp = crop?.state === CropState.STEALING && crop.end_time === this.lastEndTime
    if (needsHelp) uiMgr.openView("FarmHelpShareDetailView", field, farm)
    else tip(Texts.ThiefGoneAlready)
  }

  #onCaptive(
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
