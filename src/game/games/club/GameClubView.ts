/*
 * Runs the club's window, with five pages and four reward tabs inside the first. The view keeps no
 * reward states of its own: claims go out through GameClubControl, the answers are stored in
 * GameClubModel, and GameClubInfoBack makes #fill read them again. On opening it selects the first
 * tabs, places the platform's button, fills itself from what the model already holds, and then
 * asks the server for fresh info and loads the banners.
 */
import { Texts } from "../../../../build/generated/texts"
import { deployment } from "../../../base/deployment"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ClientLog } from "../../../config/contract/clientData"
import { HiddenPart } from "../../../config/contract/functions"
import { CHECK_IN_DAYS, ClubReward, RewardStatus } from "../../../config/contract/gameClub"
import type { Row } from "../../../config/Tables"
import { NodeUtil } from "../../../core/util/NodeUtil"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { platform } from "../../../engine/platform"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { TabRow } from "../../../ui/widgets/TabRow"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { GameClubDefine } from "./GameClubDefine"

/** Page 1 has the rewards on tabs of its own. The other pages only have a banner. */
const pages = [1, 2, 3, 4, 5]
/**
 * Must equal the height of the club node in the prefab, whose place the platform's button takes.
 */
const BUTTON_HEIGHT = 73
/** The page with a title of its own. */
const NEWS = 2
/**
 * Node shown by each reward tab. The first tab shows the banner of page 1, so that page needs no
 * entry of its own elsewhere.
 */
const rewardPages = { 1: "banner1", 2: "join", 3: "checkIn", 4: "tasks" }
type RewardPage = keyof typeof rewardPages
/** Tasks are sorted by their id times the factor of their status: claimable ones come first, claimed ones last. */
const orderFactors: Readonly<Record<number, number>> = { [RewardStatus.Open]: 10, [RewardStatus.Taken]: 10_000 }
/**
 * For task 12 the product is 120 when claimable, 12000 when unfinished and 120000 when claimed.
 * Among tasks of equal status, lower ids come first.
 */
const UNFINISHED_FACTOR = 1000
/** The club closes when any other view opens. */
const companions = ["GameClubView", "GoodsGetView", "ItemTipsView"]

/** Pages and rewards of the platform's game club. */
export class GameClubView extends BaseView {
  readonly #model = ISN("GameClubModel")
  #joinRewards!: ItemSlots
  /**
   * One grid per Forum_checkin row in the order of the rows, so #showDays can use a row's index.
   */
  #days: ItemGrid[] = []
  #tasks!: UIList<ClubTaskRow>
  #tabs!: TabRow
  #rewardTabs!: TabRow<RewardPage>
  /** The platform's own button that opens its club, if it has one. */
  #button: { destroy(): void } | undefined

  override onInit(): void {
    this.#tabs = new TabRow(this, "tabs/", pages, page => this.#select(page))
    for (const page of pages) this.addRedPoint(`GameClub_clickRedpoint${page}`, this.#tabs.node(page), { x: 48, y: 30 })
    this.#rewardTabs = new TabRow(this, "subs/", [1, 2, 3, 4], page => this.#selectReward(page))
    // Starts at 2 because the first tab has nothing to claim. GameClubModel registers these names
    // with the reward type plus one.
    for (const page of [2, 3, 4] as const)
      this.addRedPoint(`GameClub_Redpoint${page}`, this.#rewardTabs.node(page), { x: 60, y: 26 })
    const claim = (type: ClubReward, id: number) => ISN("GameClubControl").reqGameClubGetRewardInfo(type, id)
    this.#joinRewards = new ItemSlots(this, this.need("pages/join/rewards"))
    // Joining has a single reward with the id 1; #fill reads its status under the same id.
    this.onClick("pages/join/btnGet", () => claim(ClubReward.Join, 1))
    this.#days = configForum_checkin.rows.map(({ id }) => {
      this.onClick(`pages/checkIn/${id}`, () => claim(ClubReward.CheckIn, id))
      return new ItemGrid(this, this.need(`pages/checkIn/${id}/item`))
    })
    this.#tasks = this.addList("pages/tasks/scroll", ClubTaskRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(GameClubDefine.GameClubInfoBack, this.#fill)
    // The list of companions includes this view, so that an event for its own opening doesn't
    // close it. The reward and tip windows may open above it.
    this.addEvent(ViewEvent.ViewOpen, view => {
      if (!companions.includes(view)) this.close()
    })
  }

  override onAfterOpen(): void {
    // Comes before #select, which reads the current reward tab to decide what page 1 shows.
    this.#rewardTabs.choose(1)
    this.#select(1)
    ISN("SdkControl").getGameClubData()
    // While a button exists, neither another one nor another log entry is made.
    if (!this.#button) {
      roleControl.send_3_30(ClientLog.GameClub, 0)
      // The club node only gives the position: its origin in world coordinates, with y converted
      // to the screen's coordinates for the platform.
      const { x, y } = this.need("club").toWorld({ x: 0, y: 0 })
      this.#button = PlatformUtil.createGameClubButton(x, NodeUtil.TransDesignPosToScreenPosY(y), 232, BUTTON_HEIGHT)
      if (!this.#button) this.#fillPlaceOfButton()
    }
    this.#fill()
    ISN("GameClubControl").reqGameClubInfo()
    this.#loadBanners()
  }

  override onBeforeClose(): void {
    this.#button?.destroy()
    // Cleared so that the next opening creates a new button instead of keeping the destroyed one.
    this.#button = undefined
  }

  /** Extends the pictures to the lower edge of the window, if the platform has no button there. */
  #fillPlaceOfButton(): void {
    // With pages 640 high, the new lower edge is -320 - 73 = -393. The upper edge stays: join has
    // it at 320, so it becomes 713 high with y = -36.5. A second run gives the same values, as
    // neither edge moves again. The task list isn't extended.
    const bottom = -this.need("pages").height / 2 - BUTTON_HEIGHT
    for (const name of [...pages.map(page => `banner${page}`), "join", "checkIn"]) {
      const page = this.need(`pages/${name}`)
      const top = page.y + page.height / 2
      page.height = top - bottom
      page.y = (top + bottom) / 2
    }
  }

  /**
   * Switches the title, the reward tabs and the page. Page 1 goes through #selectReward with the
   * tab chosen last, so the player finds it again after visiting another page. The page's count is
   * then stored as seen, and its red point has no reason to show until the server sends a
   * different count.
   */
  #select(page: number): void {
    this.#tabs.choose(page)
    this.need("titles/1").active = page !== NEWS
    this.need("titles/2").active = page === NEWS
    this.need("subs").active = page === 1
    if (page === 1) this.#selectReward(this.#rewardTabs.current)
    else this.#show(`banner${page}`)
    this.#model.UpdateGameSettingCache(page)
  }

  #selectReward(page: RewardPage): void {
    this.#rewardTabs.choose(page)
    this.#show(rewardPages[page])
  }

  /**
   * Goes through all children of pages, banners and reward pages alike, so that whichever page was
   * shown before gets hidden.
   */
  #show(page: string): void {
    for (const node of this.need("pages").children) node.active = node.name === page
  }

  /**
   * Repaints what depends on the model. It runs on opening and again on each GameClubInfoBack, so
   * it must only set values and not add anything.
   */
  #fill(): void {
    this.#showDays()
    this.#joinRewards.show(ConfigGlobal.forum_first_reward)
    showClaim(this.need("pages/join/btnGet"), this.#statusOf(ClubReward.Join, 1))
    const order = ({ id }: Row<"Forum_task">) => {
      // A task the server hasn't reported counts as closed and is therefore sorted with the
      // unfinished ones.
      const status = this.#statusOf(ClubReward.Task, id) ?? RewardStatus.Closed
      return status + id * (orderFactors[status] ?? UNFINISHED_FACTOR)
    }
    // filter returns a new array, so sorting it leaves the config rows in their order. The model's
    // red count skips the same hidden tasks.
    this.#tasks.datas = configForum_task.rows.filter(({ view }) => view === 1).sort((a, b) => order(a) - order(b))
  }

  /**
   * Undefined means that the server has sent no state for this reward; callers then show it as
   * neither claimable nor claimed.
   */
  #statusOf(type: ClubReward, id: number): number | undefined {
    return this.#model.GetGameClubInfoByConfigId(type, id)?.status
  }

  #showDays(): void {
    this.need("pages/checkIn/txtDays", Label).text = String(this.#model.GetGameClubTaskByCondition(CHECK_IN_DAYS))
    for (const [i, { id, reward, condition }] of configForum_checkin.rows.entries()) {
      const status = this.#statusOf(ClubReward.CheckIn, id)
      // Only the first reward of a day is shown. A row without one gives the grid id 0 and count
      // 0.
      const [gtid = 0, count = 0] = reward[0] ?? []
      this.#days[i]!.SetItemId(gtid, count)
      // The label takes the second value of the row's first condition, so [[7, 3]] gives day 3;
      // without a condition it falls back to the row's id.
      this.need(`pages/checkIn/${id}/txtDay`, Label).text = textWith(Texts.Day, condition[0]?.[1] ?? id)
      this.need(`pages/checkIn/${id}/light`).active = status === RewardStatus.Open
      this.need(`pages/checkIn/${id}/red`).active = status === RewardStatus.Open
      this.need(`pages/checkIn/${id}/done`).active = status === RewardStatus.Taken
    }
  }

  /** Loads the banners with a new query string each time, because their content changes under the same name. */
  #loadBanners(): void {
    const folder = deployment.clubBanners
    const isHidden = !folder || ISN("RoleDataCache").isHaveHideByType(HiddenPart.ClubBanners)
    // Seconds and a random number from 1 to 99999998 are joined as text, not added. All five
    // banners of one opening share the query.
    const query = `${Math.floor(platform.date() / 1000)}${Math.floor(1 + Math.random() * 99_999_998)}`
    for (const page of pages) {
      const banner = this.need(`pages/banner${page}/banner`, Sprite)
      // With the remote banner inactive, the prefab's default picture below it stays visible.
      banner.node.active = !isHidden
      if (isHidden) continue
      // The folder is joined without a separator, so it has to end with its own slash.
      const address = `${folder}sqbanner${page}.jpg?${query}`
      this.loadIcon(banner, "", address, undefined, IconAseetType.REMOTE)
    }
  }
}

/**
 * One task with its progress, its rewards and a claim button. The click handler is set once but
 * reads this.data at the tap, so it claims the task the row shows at that moment.
 */
class ClubTaskRow extends ListItem<Row<"Forum_task">, GameClubView> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
    this.onClick("btnGet", () => ISN("GameClubControl").reqGameClubGetRewardInfo(ClubReward.Task, this.data.id))
  }

  override onRender({ id, desc, condition, reward }: Row<"Forum_task">): void {
    const model = ISN("GameClubModel")
    // Reads only the first condition, as a pair of condition id and target. Progress 2 with target
    // 5 ends the text with (2/5); a row without a condition has target 0.
    const [conditionId = 0, target = 0] = condition[0] ?? []
    this.need("txtDesc", Label).text = format("%s(%s/%s)", desc, model.GetGameClubTaskByCondition(conditionId), target)
    this.#rewards.show(reward.slice(0, 2))
    showClaim(this.need("btnGet"), model.GetGameClubInfoByConfigId(ClubReward.Task, id)?.status)
  }
}

/**
 * Paints the claim button of the join page and of the task rows. Only an open reward isn't grey. A
 * claimed one also changes its label, while a closed or unknown one stays grey with the usual
 * label.
 */
function showClaim(button: Node, status: number | undefined): void {
  need(button, "", Button).grey = status !== RewardStatus.Open
  need(button, "Label", Label).text = GetLanguage(status === RewardStatus.Taken ? Texts.Claimed : Texts.Take)
}
