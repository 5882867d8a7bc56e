/*
 * Lists what the side menu offers, in the form that `MenuView` hands to its `Entries`. Most
 * entries name a view, while the switch for simple fights has an action instead. `sevenLogin` is
 * the same object as in the right column, so its condition and red dot are defined in one place.
 * The helper functions below the list can be used in it because function declarations are hoisted.
 */
import { Texts } from "../../../../build/generated/texts"
import { OpenFunction } from "../../../config/contract/functions"
import { tip } from "../../../ui/text/tip"
import { SurveyDefine } from "../survey/SurveyDefine"
import { type MainEntry, sevenLogin } from "./mainEntries"

/** The view of the player's profile. Taps on the player's portrait open it. */
export const PROFILE = "PlayerInfoView"
/** The entries of the side menu. The menu's button shows the sum of their red dots. */
export const menuEntries: readonly MainEntry[] = [
  {
    node: "btnMail",
    text: "Mail",
    glyph: "envelope",
    look: "coral",
    view: "MailView",
    function: OpenFunction.FUNC_MAIL,
    red: "mail_red",
    counts: true,
  },
  {
    node: "btnFriend",
    text: "Friends",
    glyph: "three-friends",
    look: "go",
    view: "FriendView",
    function: OpenFunction.FUNC_FRIEND,
    red: "friend_red",
    counts: true,
  },
  {
    node: "btnRank",
    text: "Ranks",
    glyph: "podium",
    look: "gold",
    view: "RankView",
    function: OpenFunction.FUNC_RANK,
  },
  {
    node: "btnCircle",
    text: "Moments",
    glyph: "photo-camera",
    look: "pink",
    view: "CircleOfFriendsView",
    function: OpenFunction.FUNC_CIRCLE,
    shown: isPublic,
  },
  {
    node: "btnRoll",
    text: "Lucky wheel",
    glyph: "tarot-10-wheel-of-fortune",
    look: "violet",
    view: "RouletteView",
    function: OpenFunction.FUNC_ROLL,
    red: "Roulette_Redpoint",
  },
  { node: "btnGame", text: "Small games", glyph: "rolling-dices", look: "q9", view: "GameCenterView" },
  sevenLogin,
  { node: "btnShare", text: "Share", glyph: "share", look: "sky", view: "ShareView", red: "Share_Redpoint" },
  {
    node: "btnSurvey",
    text: "Questions",
    glyph: "checklist",
    look: "q3",
    view: "SurveyView",
    red: "Survey_Redpoint",
    events: [SurveyDefine.SURVEY_INFO_UPDATE],
    shown: hasQuestions,
  },
  {
    node: "btnWelfare",
    text: "Gifts",
    glyph: "present",
    look: "danger",
    view: "WelfareCenterView",
    red: "Welfare_Redpoint",
  },
  {
    node: "btnInvite",
    text: "Invitations",
    glyph: "shaking-hands",
    look: "orange",
    view: "CodeInviteView",
    function: OpenFunction.FUNC_INVITE,
    red: "btnCodeInvite",
    shown: isPublic,
  },
  {
    node: "btnSchedule",
    text: "Guild calendar",
    glyph: "sundial",
    look: "teal",
    view: "GuildSchduleView",
    function: OpenFunction.FUNC_ACTIVITY_SCHEDULE,
  },
  { node: "btnNotice", text: "News", glyph: "ringing-bell", look: "blue", view: "NoticeView" },
  { node: "btnKeFu", text: "Support", glyph: "help", look: "quiet", view: "KeFuNoticeView" },
  {
    node: "btnSimple",
    text: "Simple fights",
    glyph: "spectacles",
    look: "q4",
    open: switchSimpleFights,
    function: OpenFunction.FUNC_SIMPLIFIED_MODE,
  },
]

/**
 * Switches between simple and full fights and tells the player which mode is now on. The tip has
 * to come after the toggle, since `isOn` is read for the new state: coming from full fights it is
 * true by then, and the tip is `FightsSimple`.
 */
function switchSimpleFights(): void {
  const { simpleMode } = battleMain
  simpleMode.toggle()
  tip(simpleMode.isOn ? Texts.FightsSimple : Texts.FightsFull)
}

/** Preview servers have no invitations and no public posts. */
function isPublic(): boolean {
  // Both `btnCircle` and `btnInvite` use this condition, so a change here affects the two
  // together.
  return !NativeToJs.IsPreviewServer()
}

/**
 * An empty survey list hides the entry. SURVEY_INFO_UPDATE is listed in the entry's `events`
 * because this result depends on the survey data.
 */
function hasQuestions(): boolean {
  return ISN("SurveyDataCache").surveyList.length > 0
}
