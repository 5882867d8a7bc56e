import { Texts } from "../../../../build/generated/texts"
import { BundleReward, GiftBundle } from "../../../config/contract/bundles"
import { OpenFunction } from "../../../config/contract/functions"
import type { Row } from "../../../config/Tables"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { passLook, passRow } from "../pass/BattlePassDefine"
import { PIGGY_BANK } from "./GiftModel"

/** An entry of `RechargeGiftView` that opens a view. */
export interface Poster {
  name: string
  about?: string
  /** Hexadecimal colours of name and description: top and bottom of the gradient, and the outline. */
  colours?: readonly [top: string, bottom: string, outline: string]
  /** The picture: a frame of the atlas `recharge_gift`. */
  sign: string
  /** Whether the player owns the offer, with the text that says so. */
  state?: { text: string; isActive: boolean }
  red: boolean
  /** Whether all rewards are claimed. */
  isDone?: boolean
  open(): void
}

/** The entry of the daily free bundle. It has a claim button and opens no view. */
export const FREE_BUNDLE = "freeBundle"
export type GiftLine = Poster | typeof FREE_BUNDLE

/** Returns the entries of the first tab: passes and funds. */
export function passPosters(): GiftLine[] {
  const passes = ISN("BattlePassDataCache")
  const funds = ISN("FundDataCache")
  return [
    ...passes
      .getMainPasses()
      .filter(({ id }) => passRow(id)?.view)
      .map(({ id }) => ({
        name: GetLanguage(passRow(id)?.language_id ?? 0),
        sign: passLook(id)?.main_img ?? "",
        red: passes.hasRed(id),
        open: () => uiMgr.openView("BattlePassView", id),
      })),
    ...configFund.rows
      .filter(row => isOpen(row.open_condition))
      .map(({ id, language_id, poster_pages }) => ({
        name: GetLanguage(language_id),
        sign: poster_pages,
        red: funds.checkRewardRP(id) >= 0,
        isDone: funds.checkGetAllReward(id),
        open: () => {
          ISN("FundControl").reqFundInfo(id)
          uiMgr.openView("FundView", id)
        },
      })),
  ]
}

/** Returns the entries of the second tab: privileges and the daily free bundle. */
export function cardPosters(): GiftLine[] {
  const privileges = ISN("PrivilegeDataCache")
  const noAds: Poster = {
    name: GetLanguage(Texts.NoMoreVideos),
    about: GetLanguage(Texts.AllVideoRewards),
    colours: ["FF4518", "FFFBE2", "9D3C1D"],
    sign: "czhl_img_mianguagngaoka",
    state: stateOf(ISN("AdModel").isAdFree),
    red: false,
    open: () => uiMgr.openView("PrivilegeADView"),
  }
  const cards = configPrivilege_cardtype.rows
    .filter(row => isOpen(row.open_condition))
    .map(row => ({
      name: GetLanguage(row.name_language_id),
      about: GetLanguage(row.desc_language_id),
      colours: coloursOf(row),
      sign: row.poster_pages,
      state: cardState(row.id),
      red: privileges.checkPrivilegeCardCanFetch(row.id),
      open: () => uiMgr.openView("PrivilegeCardView", row.id),
    }))
  const posters = isOpen(OpenFunction.FUNC_MALL) ? [noAds, ...cards] : cards
  const isTaken = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Daily)?.rewardState === BundleReward.Claimed
  return isTaken ? [...posters, FREE_BUNDLE] : [FREE_BUNDLE, ...posters]
}

/** Returns the entries of the third tab: the available rows of `Acticity_sheet`. */
export function sheetPosters(): GiftLine[] {
  const model = ISN("GiftModel")
  return model.openSheets.map(row => ({
    name: GetLanguage_UI(row.language_ui_id),
    colours: coloursOf(row),
    sign: row.banner,
    red: model.getSheetRed(row.id) > 0,
    open: () => {
      if (row.id === PIGGY_BANK) model.setPiggySeen()
      uiMgr.openNamed(row.view)
    },
  }))
}

function coloursOf(row: Row<"Acticity_sheet"> | Row<"Privilege_cardtype">): Poster["colours"] {
  const { gradientColor1, gradientColor2, outlineColor } = row
  return gradientColor1 ? [gradientColor1, gradientColor2 || gradientColor1, outlineColor] : undefined
}

function isOpen(condition: OpenFunction): boolean {
  return !condition || ISN("RoleDataCache").CheckFuncOpen(condition)
}

function stateOf(isActive: boolean) {
  return { text: GetLanguage(isActive ? Texts.OfferActive : Texts.OfferInactive), isActive }
}

function cardState(id: number): Poster["state"] {
  const card = ISN("PrivilegeDataCache").getPrivilegeCardInfo(id)
  // Cards without an end time are permanent.
  if (!card?.end_time) return stateOf(!!card)
  const days = TimeUtil.getDeltaDays(TimeUtil.serverTime * 1000, (card.end_time + 1) * 1000)
  return { text: textWith(Texts.DaysLeft, days), isActive: true }
}
