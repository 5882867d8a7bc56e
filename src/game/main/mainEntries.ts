/*
 * Describes the buttons beside the fight as plain data, in a left and a right list. An entry pairs
 * what is drawn (caption, glyph and look) with the view it leads to and, where needed, the
 * function that unlocks it and the key of its red dot. Many entries are written as spread pieces
 * that merge into one flat object, so a key repeated in a later piece would replace the earlier
 * value. Nothing is opened or drawn here.
 */
import type { Look } from "../../ui/kit/paper"
import { OpenFunction } from "../../ui/view/OpenFunction"
import type { Entry } from "../../ui/widgets/Entries"
import { RoleEventDefine, RolePreviewState } from "../role/RoleDefine"

/**
 * Adds to a plain entry what a drawn button needs. The side menu's list uses the same type, so a
 * new required field must be filled in there too.
 */
export interface MainEntry extends Entry {
  readonly text: string
  readonly glyph: string
  readonly look: Look
}

/**
 * The buttons at both sides of the fight. Whoever builds a feature has its button here already: it shows as soon as the
 * view is registered and the function open. Event icons follow below the right ones.
 */
export const leftEntries: readonly MainEntry[] = [
  { node: "btnIdle", text: "Rest", glyph: "campfire", look: "q5", view: "IdleRewardView", args: [1] },
  {
    ...{ node: "btnTask", text: "Tasks", glyph: "scroll-unfurled", look: "go", view: "TaskAchievementView" },
    ...{ function: OpenFunction.FUNC_DAILY_TASK, red: "MainTaskAndAchieve" },
  },
  {
    ...{ node: "btnTitle", text: "Title", glyph: "laurel-crown", look: "q7", view: "AdventureTitleView" },
    red: "AdventureTitle",
  },
  {
    ...{ node: "btnPvp", text: "Arena", glyph: "trophy", look: "gold", view: "PvpMainView" },
    ...{ function: OpenFunction.FUNC_PVP, red: "CROSS_PVP_REMIND" },
  },
  {
    ...{ node: "btnRankingRush", text: "Races", glyph: "sprint", look: "q8", view: "RankingRushView" },
    ...{ function: OpenFunction.FUNC_LIMITED_TIME_RANK, red: "MainIcon/4" },
  },
  {
    ...{ node: "btnWar", text: "War", glyph: "battle-gear", look: "danger", view: "CrossWarMapView" },
    ...{ function: OpenFunction.FUNC_KF_WAR, red: "MainIcon/10" },
  },
  { node: "btnChat", text: "Chat", glyph: "conversation", look: "sky", view: "ChatView", red: "chat_red" },
  { node: "btnFarmHelp", text: "Help!", glyph: "scarecrow", look: "coral", view: "FarmHelpView" },
  { node: "btnNotice", text: "News", glyph: "ringing-bell", look: "blue", view: "NoticeView" },
  {
    ...{ node: "btnFaceBook", text: "Gifts", glyph: "shaking-hands", look: "q3", view: "WelfareCenterView" },
    ...{ red: "Welfare_Redpoint" },
  },
]

/**
 * An entry with a condition beyond its function carries it as `shown`, next to the events that
 * concern it.
 */
export const rightEntries: readonly MainEntry[] = [
  {
    ...{ node: "btnSevenLogin", text: "7 days", glyph: "calendar", look: "q7", view: "SevenLoginView" },
    ...{ function: OpenFunction.FUNC_SEVEN_LOGIN, red: "btnSevenLogin" },
  },
  {
    ...{ node: "btnPreview", text: "Soon", glyph: "spyglass", look: "violet", view: "PreviewView", red: "preview_red" },
    events: [RoleEventDefine.ROLE_PREVIEW_UPDATE],
    // True while at least one preview is not finished: with two finished and one open it holds,
    // with all finished it does not. An empty list also gives false, because `some` finds nothing
    // in it.
    shown: () => {
      // The cache is looked up on each call and not when the module loads, so the list can be
      // imported before the cache exists.
      const role = ISN("RoleDataCache")
      return role.GetRolePreviewList().some(({ id }) => role.GetRolePreviewState(id) !== RolePreviewState.Finish)
    },
  },
  {
    ...{ node: "btnRecharge", text: "First gift", glyph: "present", look: "coral", view: "PayRechargeRewardView" },
    function: OpenFunction.FUNC_FIRST_CHARGE,
  },
  {
    ...{ node: "btnBattlePass", text: "Road pass", glyph: "ticket", look: "q3", view: "BattlePassMainView" },
    function: OpenFunction.FUNC_BATTLEPASS,
  },
  {
    ...{ node: "btnRechargeGift", text: "Bundles", glyph: "swap-bag", look: "q5", view: "RechargeGiftView" },
    ...{ function: OpenFunction.FUNC_RECHARGE_GIFT, red: "recharge_gift" },
  },
  {
    ...{ node: "btnPush", text: "Offers", glyph: "price-tag", look: "danger", view: "PayPushView" },
    function: OpenFunction.FUNC_BUNDLE_PUSH,
  },
]
