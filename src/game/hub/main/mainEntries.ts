/*
 * Describes as data the buttons around the fight: their node, look, target and the condition under
 * which they are shown. `SideColumn` builds its two columns from `leftEntries` and `rightEntries`,
 * and `sevenLogin` is also part of the side menu. The conditions are functions, so they read the
 * caches when they are called and not when the module loads. The guild event button has its own
 * opener, which chooses the destination by the event that runs at the time of the tap.
 */
import { RolePreviewState } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { GuildSchedule } from "../../../config/contract/guild"
import { WeddingStage } from "../../../config/contract/marriage"
import { TimeUtil } from "../../../core/util/TimeUtil"
import type { Look } from "../../../ui/kit"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { TOURNAMENT_RED } from "../../people/arena/PvpDefine"
import { ViewType } from "../../people/chat/ChatDefine"
import { GuildEventDefine } from "../../people/guild/GuildDefine"
import { MarryEventDefine } from "../../people/marriage/MarryDefine"
import { PlantEventDefine } from "../../places/farm/PlantDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"
import type { Entry } from "../../shared/widgets/Entries"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { SevenLoginDefine } from "../loginDays/SevenLoginDefine"
import { carnivalEvents } from "./EventIcons"
import { openLatestChat } from "./LatestChatLine"

/**
 * What the columns, the box lines and the side menu know about a button. `SideColumn` pins, folds
 * and compares buttons by `node`, so a name has to be unique within its list. Different lists may
 * share a name: `btnNotice` is both in the left column and in the side menu.
 */
export interface MainEntry extends Entry {
  readonly text: string
  /** "" if code sets the picture. */
  readonly glyph: string
  readonly look: Look
  /**
   * The button is temporary. Temporary buttons share the first place of their column: the first one in the
   * list is shown.
   */
  readonly isTemporary?: true
  /** Whether the button leads to something to buy; the sheet groups these. */
  readonly isOffer?: true
}

/**
 * The buttons at the left of the fight. A button is shown as soon as its function is unlocked. In the right column the
 * event icons follow below the buttons.
 */
export const leftEntries: readonly MainEntry[] = [
  {
    node: "btnIdle",
    text: "Rest",
    glyph: "campfire",
    look: "orange",
    view: "IdleRewardView",
    red: "MainView/rest",
  },
  {
    node: "btnTask",
    text: "Tasks",
    glyph: "scroll-unfurled",
    look: "go",
    view: "TaskAchievementView",
    function: OpenFunction.FUNC_DAILY_TASK,
    red: "MainTaskAndAchieve",
    counts: true,
  },
  {
    node: "btnPvp",
    text: "Arena",
    glyph: "trophy",
    look: "gold",
    view: "PvpMainView",
    function: OpenFunction.FUNC_PVP,
    red: TOURNAMENT_RED,
  },
  {
    node: "btnRankingRush",
    text: "Races",
    glyph: "sprint",
    look: "teal",
    view: "RankingRushView",
    function: OpenFunction.FUNC_LIMITED_TIME_RANK,
    red: "MainIcon/4",
  },
  {
    node: "btnWar",
    text: "War",
    glyph: "battle-gear",
    look: "danger",
    view: "CrossWarView",
    function: OpenFunction.FUNC_KF_WAR,
    red: "MainIcon/10",
    open: () => ISN("CrossWarControl").open(),
  },
  {
    node: "btnWedding",
    isTemporary: true,
    text: "Wedding",
    glyph: "diamond-ring",
    look: "pink",
    view: "MarryMapSceneView",
    events: [MarryEventDefine.MARRY_PARTY_INFO],
    // Shown from stage Main up to, but not including, Over, and only with an invitation card of 1.
    // Without marriage info the card is undefined, so the result is false whatever the stage.
    shown: () => {
      const { stage = 0, invitationCard } = ISN("MarryDataCache").GetMarryStateInfo() ?? {}
      return stage >= WeddingStage.Main && stage < WeddingStage.Over && invitationCard === 1
    },
  },
  {
    node: "btnGuildEvent",
    isTemporary: true,
    text: "Guild",
    glyph: "vertical-banner",
    look: "violet",
    view: "GuildMainView",
    events: [GuildEventDefine.GUILD_ACT_INFO_UPDATE],
    // Both parts are needed: without a guild id the button stays hidden even if `act_list` holds a
    // running event. `runningGuildEvent` returns 0 if none runs, which counts as false here.
    shown: () => !!ISN("RoleDataCache").GetGuildId() && !!runningGuildEvent(),
    open: joinGuildEvent,
  },
  {
    node: "btnTreasure",
    isTemporary: true,
    text: "Treasure",
    glyph: "locked-chest",
    look: "gold",
    view: "GuildMainView",
    events: [GuildEventDefine.GUILD_BOX_SHOW],
    // `countdown` is compared with the server's clock, so it is a point in time and not a
    // remaining duration. At a server time of 1000, a countdown of 1060 shows the button and one
    // of 1000 hides it. Without `boxInfo` both values are 0 and the button is hidden. The time can
    // run out without an event; the column notices that in `SideColumn.refresh`, once a second.
    shown() {
      const { round = 0, countdown = 0 } = ISN("GuildDataCache").boxInfo ?? {}
      return round > 0 && countdown > TimeUtil.serverTime
    },
    open: () => ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Guild),
  },
  {
    node: "btnFarmHelp",
    isTemporary: true,
    text: "Help!",
    glyph: "scarecrow",
    look: "coral",
    view: "FarmHelpView",
    red: "FarmHelp",
    events: [PlantEventDefine.FARM_HELP_LIST],
    shown: () => !!ISN("PlantDataCache").helpList.size,
  },
  {
    node: "btnWeddingInfo",
    isTemporary: true,
    text: "Wedding",
    glyph: "love-letter",
    look: "pink",
    view: "MarryWeddingInfoView",
    // Weddings are arranged at the matchmaker's house in the home tab, so that must be unlocked.
    function: OpenFunction.FUNC_HOME,
    events: [MarryEventDefine.MARRY_PARTY_INFO],
    // Covers the stages that `btnWedding` leaves out: before Main everyone can see this button,
    // and from Main on those whose invitation card isn't 1. The last part is the exact opposite of
    // the other button's condition, so the two are never shown together; change them as a pair. At
    // stage 0, which is also the default without marriage info, and from Over on, both are hidden.
    shown: () => {
      const { stage = 0, invitationCard } = ISN("MarryDataCache").GetMarryStateInfo() ?? {}
      return stage > 0 && stage < WeddingStage.Over && !(stage >= WeddingStage.Main && invitationCard === 1)
    },
  },
  { node: "btnNotice", text: "News", glyph: "ringing-bell", look: "blue", view: "NoticeView" },
  {
    node: "btnFaceBook",
    text: "Gifts",
    glyph: "shaking-hands",
    look: "q3",
    view: "WelfareCenterView",
    red: "Welfare_Redpoint",
  },
]

/** The lines beside the treasure box: the hero's adventure title and the latest chat message. */
export const boxEntries: readonly MainEntry[] = [
  {
    node: "btnTitle",
    text: "",
    glyph: "laurel-crown",
    look: "pink",
    view: "AdventureTitleView",
    red: "AdventureTitle",
    dot: { x: 102, y: 14 },
  },
  {
    node: "btnChat",
    text: "Chat",
    glyph: "conversation",
    look: "sky",
    view: "ChatView",
    red: "chat_red",
    dot: { x: 224, y: 14 },
    open: openLatestChat,
  },
]

const SEVEN_LOGIN_EVENTS = [SevenLoginDefine.SEVEN_LOGIN_INFO_UPDATE, SevenLoginDefine.SEVEN_LOGIN_REWARDLIST_UPDATE]

/** The login gifts of the first seven days. The button is both in the right column and in the side menu. */
export const sevenLogin: MainEntry = {
  node: "btnSevenLogin",
  text: "7 days",
  glyph: "calendar",
  look: "pink",
  view: "SevenLoginView",
  function: OpenFunction.FUNC_SEVEN_LOGIN,
  red: "btnSevenLogin",
  events: SEVEN_LOGIN_EVENTS,
  shown: () => ISN("SevenLoginDataCache").getIsShowBtn(),
}

/**
 * The buttons at the right of the fight. The order matters: when a column can fold and has too few
 * places, `SideColumn` keeps the first buttons and moves the later ones to the sheet, so the
 * offers at the end leave first. With seven buttons shown, four places, no events, no pinned
 * button and none listed in `inSheet`, the last three are folded.
 */
export const rightEntries: readonly MainEntry[] = [
  sevenLogin,
  {
    node: "btnPreview",
    text: "",
    glyph: "",
    look: "violet",
    view: "PreviewView",
    red: "preview_red",
    events: [RoleEventDefine.ROLE_PREVIEW_UPDATE],
    // One unfinished preview anywhere in the list is enough. An empty list gives false, as does a
    // list in which all are finished.
    shown: () => {
      const role = ISN("RoleDataCache")
      return role.GetRolePreviewList().some(({ id }) => role.GetRolePreviewState(id) !== RolePreviewState.Finish)
    },
  },
  {
    node: "btnActivity",
    text: "Fair",
    glyph: "party-popper",
    look: "danger",
    view: "ActivityOpenListView",
    function: OpenFunction.FUNC_NEW_SERVER_CARNIVAL,
    red: "MainCarnival",
    events: [CommonEventDefine.MAIN_ADD_ICON, CommonEventDefine.MAIN_REMOVE_ICON, CommonEventDefine.MAIN_SET_ICON],
    shown: () => carnivalEvents().length > 0,
  },
  {
    node: "btnRecharge",
    isOffer: true,
    text: "Starter",
    glyph: "present",
    look: "coral",
    view: "PayRechargeRewardView",
    function: OpenFunction.FUNC_FIRST_CHARGE,
    events: [PayEventDefine.PAY_INFO_UPDATE],
    shown: () => !!ISN("PayDataCache").GetPayRechargeGift(),
  },
  {
    node: "btnBattlePass",
    isOffer: true,
    text: "Road pass",
    glyph: "ticket",
    look: "gold",
    view: "BattlePassMainView",
    function: OpenFunction.FUNC_BATTLEPASS,
    red: "MainPasses",
  },
  {
    node: "btnRechargeGift",
    isOffer: true,
    text: "Bundles",
    glyph: "swap-bag",
    look: "orange",
    view: "RechargeGiftView",
    function: OpenFunction.FUNC_RECHARGE_GIFT,
    red: "recharge_gift",
  },
  {
    node: "btnPush",
    isOffer: true,
    text: "Offers",
    glyph: "price-tag",
    look: "danger",
    view: "PayPushView",
    function: OpenFunction.FUNC_BUNDLE_PUSH,
    events: [PayEventDefine.PAY_INFO_UPDATE],
    shown: () => !!ISN("PayDataCache").GetPushGiftList().length,
  },
]

/** The running guild event with the lowest id, or 0 if none runs. */
function runningGuildEvent(): GuildSchedule | 0 {
  // `act_list` yields pairs of id and state, and state 1 counts as running. `flatMap` drops the
  // others, because an empty array adds nothing: [3, 1], [2, 0], [5, 1] become 3 and 5, and the
  // result is 3.
  const running = [...ISN("GuildDataCache").act_list].flatMap(([id, state]) => (state === 1 ? id : []))
  // `Math.min` without arguments gives Infinity, which would pass for a running event, so the
  // empty case is handled apart.
  return running.length ? Math.min(...running) : 0
}

/**
 * Goes to where the running event takes place: the guild chat for the quiz, the boss info request
 * for the hunt, and the guild tab for the others. The event is looked up again on the tap, because
 * it may have changed since the button appeared. If it has ended by then, the 0 also leads to the
 * guild tab. While the hunt's function is locked, no boss info is requested.
 */
function joinGuildEvent(): void {
  const event = runningGuildEvent()
  if (event === GuildSchedule.Quiz) uiMgr.openView("ChatView", ViewType.Guild)
  else if (event !== GuildSchedule.Hunt) ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Guild)
  else if (ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_LEAGUE_GVE_CHAPTER, true))
    ISN("GuildWarControl").reqGuildBossInfo()
}
