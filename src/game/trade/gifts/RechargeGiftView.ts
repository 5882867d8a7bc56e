/*
 * Shows the offers of the chosen tab and keeps them current. `#showTab` selects a tab and fits the
 * list to the space, then `#show` builds that tab's lines anew, hands them to the list and
 * refreshes the red dots. Game events run `#show` again, so the view keeps no copy of the offers'
 * state. Each `Line` draws either a poster or the daily free bundle, and a click opens the
 * poster's view or sends a claim.
 */
import { BundleReward, GiftBundle } from "../../../config/contract/bundles"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { sheetOf } from "../../../ui/kit/paper"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { ActivityEventDefine } from "../../activity/framework/ActivityDefine"
import { RechargeEventDefine } from "../../activity/recharge/RechargeDefine"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { colourOf } from "../../shared/colours"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { FundEventDefine } from "../fund/FundDefine"
import { BattlePassDefine } from "../pass/BattlePassDefine"
import { PayEventDefine } from "../payment/PayDefine"
import { PrivilegeEventDefine } from "../privilege/PrivilegeDefine"
import { WeeklyCardEventDefine } from "../weeklyCard/WeeklyCardDefine"
import { cardPosters, FREE_BUNDLE, type GiftLine, type Poster, passPosters, sheetPosters } from "./posters"

/**
 * Has to equal the height of the `poster` sheet in the prefab, as `GIFT_HEIGHT` does for `gift`.
 */
const POSTER_HEIGHT = 193
/** Corner radius of the posters. */
const RADIUS = 24
const GIFT_HEIGHT = 167
/** How much higher the list is without the button below it. */
const EXTRA_HEIGHT = 80
/** Text colour of an active state. */
const ACTIVE = 0x3aff1d
/** Text colour of an inactive state. */
const INACTIVE = 0xff4444
const STATE_OUTLINE = 0x230e07
const OUTLINE_WIDTH = 2

/**
 * A row that can switch between poster and free bundle, so each render sets everything that the
 * previous line may have changed.
 */
class Line extends ListItem<GiftLine> {
  override adaptiveSize = true
  #rewards!: ItemSlots
  /** The y coordinate of a title with a state below it. */
  #titleY = 0

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("gift/rewards"))
    // Read before the first render, because `#showPoster` moves the title.
    this.#titleY = this.need("poster/texts/txtName").y
    this.onClick("poster", () => this.data !== FREE_BUNDLE && this.data.open())
    // Changes nothing on screen itself: `#showGift` takes the claimed state from `PayDataCache` at
    // the next render.
    this.onClick("gift/btnGet", () => ISN("PayControl").send_19_2(GiftBundle.Daily))
  }

  override onRender(line: GiftLine): void {
    this.node.height = line === FREE_BUNDLE ? GIFT_HEIGHT : POSTER_HEIGHT
    this.need("poster").active = line !== FREE_BUNDLE
    this.need("gift").active = line === FREE_BUNDLE
    if (line === FREE_BUNDLE) this.#showGift()
    else this.#showPoster(line)
  }

  /**
   * Optional fields fall back to empty or inactive values, which clears what an earlier poster
   * left in this row.
   */
  #showPoster({ name, about = "", colours, sign, state, red, isDone = false }: Poster): void {
    this.view.loadIcon(this.need("poster/imgSign", Sprite), "recharge_gift", sign)
    const title = this.need("poster/texts/txtName", Label)
    title.text = name
    // A title without a state below it moves to 0, the middle of the texts.
    title.node.y = state ? this.#titleY : 0
    const description = this.need("poster/texts/txtAbout", Label)
    description.text = about
    for (const label of [title, description]) setColours(label, colours)
    // These colours are made for a dark background.
    this.need("poster", Sprite).picture = sheetOf(colours ? "ink" : "white", RADIUS)
    const stateLabel = this.need("poster/texts/txtState", Label)
    stateLabel.text = state?.text ?? ""
    // Without a state the text is empty, so the inactive colour isn't seen.
    stateLabel.color = state?.isActive ? ACTIVE : INACTIVE
    stateLabel.outlineColor = STATE_OUTLINE
    stateLabel.outlineWidth = OUTLINE_WIDTH
    this.need("poster/red").active = red
    this.need("poster/done").active = isDone
  }

  /**
   * Until the bundle's info is there, the time is blank and the button is shown, since only
   * `Claimed` counts as taken.
   */
  #showGift(): void {
    const info = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Daily)
    const isTaken = info?.rewardState === BundleReward.Claimed
    this.#rewards.show(configPay_mall.getDataByKey(GiftBundle.Daily)?.reward ?? [])
    // Both times are in seconds, so the difference is the time that remains.
    this.need("gift/txtTime", Label).text = info
      ? TimeUtil.formatENTimeStringForSecond(info.end_time - TimeUtil.serverTime)
      : ""
    this.need("gift/btnGet").active = !isTaken
    this.need("gift/btnGet/red").active = !isTaken
    this.need("gift/imgUsed").active = isTaken
  }
}

/**
 * For FF4518, FFFBE2 and 9D3C1D, the first two become the gradient and the third the outline, with
 * width 2. Without colours, gradient and outline are removed. A colour that can't be converted to
 * a number other than 0 counts as 0.
 */
function setColours(label: Label, colours: Poster["colours"]): void {
  const [top, bottom, outline] = (colours ?? []).map(text => colourOf(text) || 0)
  label.gradient = colours ? [top!, bottom!] : null
  label.outlineColor = outline ?? 0
  label.outlineWidth = colours ? OUTLINE_WIDTH : 0
}

/** Lists recurring offers in three tabs: passes and funds, privilege cards, and gifts. Most entries open a view. */
export class RechargeGiftView extends BaseView {
  #list!: UIList<Line>
  #tabs!: TabRow
  /** Height and y coordinate of the list while the button below it is shown. */
  #height = 0
  #y = 0

  /**
   * The index is the tab's number. The functions run at each refresh, so they return the current
   * lines and counts.
   */
  readonly #pages = [
    { lines: passPosters, red: () => ISN("GiftModel").getPassRed() },
    { lines: cardPosters, red: () => ISN("GiftModel").getCardRed() },
    { lines: sheetPosters, red: () => ISN("GiftModel").getSheetsRed() },
  ]

  override onInit(): void {
    // Taken once, before `#showTab` resizes the body. Later sizes start from these values, so
    // repeated tab changes don't add up.
    const { height, y } = this.need("body")
    this.#height = height
    this.#y = y
    this.#list = this.addList("body/scroll", Line)
    this.#tabs = new TabRow(this, "tabs/tab", this.#pages.keys(), tab => this.#showTab(tab))
    // The click checks the count itself and doesn't rely on the grey look to block requests when
    // nothing can be claimed.
    this.onClick("btnAll", () => ISN("GiftModel").getCardRed() && ISN("PrivilegeControl").reqGetAllReward())
  }

  override registerUpdateHandler(): void {
    const events = [
      ...[RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, RoleEventDefine.ROLE_INFO_UPDATE],
      ...[BattlePassDefine.BATTLE_PASS_INFO_UPDATE, PayEventDefine.PAY_INFO_UPDATE, BagEventDefine.GOODS_BOX_UPDATE],
      ...[...Object.values(PrivilegeEventDefine), ...Object.values(FundEventDefine)],
      ...[ActivityEventDefine.OnActivityListUpdate, ActivityEventDefine.OnActivityInfoUpdate],
      ActivityEventDefine.OnActivityInfoTaskUpdate,
      ...[RechargeEventDefine.OnActivityRebateInfoUpdate, RechargeEventDefine.OnActivityRebateBox],
      WeeklyCardEventDefine.WEEKLYCARD_UPDATE_LIST,
    ]
    // Any of these can change a line or a dot, including the dots of tabs that aren't open.
    for (const event of events) this.addEvent(event, this.#show)
    // Only the second tab contains the free bundle, whose remaining time counts down by the
    // second.
    this.every(1, () => this.#tabs.current === 1 && this.#list.updateAll())
  }

  override onAfterOpen(): void {
    this.#showTab(0)
  }

  #showTab(tab: number): void {
    // Has to come before `#show`, which reads `#tabs.current`.
    this.#tabs.choose(tab)
    this.need("btnAll").active = tab === 1
    // Without the button the list is taller.
    const extra = tab === 1 ? 0 : EXTRA_HEIGHT
    const body = this.need("body")
    body.height = this.#height + extra
    // Moving the centre down by half the extra height keeps the top edge in place: 758 becomes
    // 838, y drops by 40, and the bottom edge ends 80 lower.
    body.y = this.#y - extra / 2
    this.#show()
    this.#list.toStart()
  }

  #show(): void {
    const lines = this.#pages[this.#tabs.current]!.lines()
    this.#list.datas = lines
    // The second tab is never empty, as it always has the free bundle; the notice is limited to
    // the third.
    this.need("body/nodeEmpty").active = this.#tabs.current === 2 && !lines.length
    for (const [i, { red }] of this.#pages.entries()) this.#tabs.dot(i, red() > 0)
    const isClaimable = this.#pages[1]!.red() > 0
    this.need("btnAll/red").active = isClaimable
    this.need("btnAll", Button).grey = !isClaimable
  }
}
