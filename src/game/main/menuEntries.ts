import { OpenFunction } from "../../ui/view/OpenFunction"
import type { MainEntry } from "./mainEntries"

/** What the side menu leads to. Features set their red dots themselves; the menu's button shows the sum. */
export const menuEntries: readonly MainEntry[] = [
  {
    ...{ node: "btnMail", text: "Mail", glyph: "envelope", look: "coral", view: "MailView" },
    ...{ function: OpenFunction.FUNC_MAIL, red: "mail_red", events: ["MailRedChange"] },
  },
  {
    ...{ node: "btnFriend", text: "Friends", glyph: "three-friends", look: "go", view: "FriendView" },
    ...{ function: OpenFunction.FUNC_FRIEND, red: "friend_red", events: ["FriendRedChange"] },
  },
  {
    ...{ node: "btnRank", text: "Ranks", glyph: "podium", look: "gold", view: "RankView" },
    function: OpenFunction.FUNC_RANK,
  },
  {
    ...{ node: "btnCircle", text: "Moments", glyph: "photo-camera", look: "q7", view: "CircleOfFriendsView" },
    ...{ function: OpenFunction.FUNC_CIRCLE, red: "circle_red" },
  },
  {
    ...{ node: "btnRoll", text: "Lucky wheel", glyph: "tarot-10-wheel-of-fortune", look: "violet" },
    ...{ view: "RouletteView", function: OpenFunction.FUNC_ROLL, red: "Roulette_Redpoint" },
  },
  {
    ...{ node: "btnSevenLogin", text: "7 days", glyph: "calendar", look: "q7", view: "SevenLoginView" },
    ...{ function: OpenFunction.FUNC_SEVEN_LOGIN, red: "btnSevenLogin", events: ["SEVEN_LOGIN_UPDATE"] },
  },
  { node: "btnShare", text: "Share", glyph: "share", look: "sky", view: "ShareView", red: "Share_Redpoint" },
  {
    ...{ node: "btnSurvey", text: "Questions", glyph: "checklist", look: "q3", view: "SurveyView" },
    ...{ red: "Survey_Redpoint", events: ["SURVEY_INFO_UPDATE"] },
  },
  {
    ...{ node: "btnWelfare", text: "Gifts", glyph: "present", look: "danger", view: "WelfareCenterView" },
    red: "Welfare_Redpoint",
  },
  {
    ...{ node: "btnInvite", text: "Invitations", glyph: "shaking-hands", look: "q5", view: "CodeInviteView" },
    ...{ function: OpenFunction.FUNC_INVITE, red: "btnCodeInvite", events: ["OnInviteInfoUpdate"] },
  },
  {
    ...{ node: "btnSchedule", text: "Guild calendar", glyph: "sundial", look: "q8", view: "GuildSchduleView" },
    function: OpenFunction.FUNC_ACTIVITY_SCHEDULE,
  },
  { node: "btnNotice", text: "News", glyph: "ringing-bell", look: "blue", view: "NoticeView" },
  { node: "btnKeFu", text: "Support", glyph: "help", look: "quiet", view: "KeFuNoticeView" },
]
