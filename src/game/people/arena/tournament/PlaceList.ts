/*
 * Shows the tournament's rank list as one scrolling list in which titles and players are both
 * lines. `linesOf` turns the cached competitors into cards, sorts them into zones by rank and puts
 * a title before each zone that has players. `PlaceRow` then renders either kind of line with the
 * same node. Nothing is stored here but the list itself: ranks, page numbers and phase are read
 * from `PvpDataCache` whenever they are needed, so `show` has to run after the cache has changed.
 */
import type { Competitor } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Phase, TOURNAMENT_TICKET, TournamentKey } from "../../../../config/contract/arena"
import { ErrorId } from "../../../../config/contract/errors"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import type { ScrollView } from "../../../../engine/components/ScrollView"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { showError } from "../../../../ui/text/showError"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { owned } from "../../../shared/prices"
import { showHead } from "../../../shared/widgets/heads"
import { showMedal } from "../../../shared/widgets/medals"
import { extOf } from "../PvpDataCache"
import { type CompetitorCard, cardOf } from "./competitor"

/** What happens to the players of a rank range at the end of the week. */
enum Zone {
  /**
   * The values are indexes into `titles`, so both must keep the same order.
   */
  Promoted = 0,
  Held = 1,
  Relegated = 2,
}
const titles = [Texts.TheseRise, Texts.TheseStay, Texts.TheseFall]
/** The sum of the margins above and below a title. */
const TITLE_MARGINS = 20

interface Place {
  competitor: CompetitorCard
  zone: Zone
}
/** A title or a player. */
type Line = string | Place

class PlaceRow extends ListItem<Line> {
  override adaptiveSize = true
  /**
   * The height of a player's row, taken in `onInit` before a title can change it.
   */
  #height = 0

  override onInit(): void {
    this.#height = this.node.height
    this.onClick("item/head", () => this.#card && ISN("PvpControl").reqArenaRoleInfo(this.#card.id))
    this.onClick("item/btnChallenge", () => this.#card && challenge(this.#card))
  }

  /**
   * Undefined while the row shows a title. The click handlers are set once for each row and ask
   * for the card at the time of the click, so they do nothing on a title.
   */
  get #card(): CompetitorCard | undefined {
    return typeof this.data === "string" ? undefined : this.data.competitor
  }

  override onRender(line: Line): void {
    const isText = typeof line === "string"
    this.need("item").active = !isText
    const title = this.need("txtTitle", Label)
    title.text = isText ? line : ""
    // The same row can show a title now and a player later, so both cases set the height. A title
    // label 50 high gives a row of 70, and a player's row returns to the stored height.
    this.node.height = isText ? title.node.height + TITLE_MARGINS : this.#height
    if (!isText) this.#show(line)
  }

  #show({ competitor, zone }: Place): void {
    const { id, name, level, power, score, rank, head, isClosed } = competitor
    const item = this.need("item")
    showMedal(need(item, "place"), rank)
    showHead(this.view, need(item, "head"), head)
    need(item, "head/level/txtLevel", Label).text = `Lv.${level}`
    need(item, "txtName", Label).text = name
    need(item, "txtPower", Label).text = StringUtil.GetNumString(power)
    need(item, "score/txtScore", Label).text = String(score)
    need(item, "moves/imgUp").active = zone === Zone.Promoted
    need(item, "moves/imgDown").active = zone === Zone.Relegated
    const button = need(item, "btnChallenge", Button)
    // The player's own row has no button. On the other rows, `challenge` checks the conditions for
    // grey again at the click and tells the player the reason.
    button.node.active = id !== ISN("RoleDataCache").GetRoleId()
    button.grey = isClosed || ISN("PvpDataCache").CrossPvpInfo?.type !== Phase.Battle
  }
}

/** The rank list of the player's grade, divided into promoted, held and relegated players. */
export class PlaceList {
  readonly #list: UIList<PlaceRow>

  constructor(view: BaseView, scroll: ScrollView) {
    this.#list = view.addList(scroll, PlaceRow)
  }

  /** Clears the list, so that its first page is requested again. */
  reset(): void {
    this.#list.clearData()
    this.#list.toStart()
    // Reads the cache when it is called, so it continues after the page received last. With 40 of
    // 100 rows and `cur_page` 2 it requests page 3 and returns true; with all 100 rows it requests
    // nothing and returns false.
    this.#list.nextPage = () => {
      const { CrossPvpRankList, total_num, cur_page } = ISN("PvpDataCache")
      const isLast = CrossPvpRankList.length >= total_num
      if (!isLast) ISN("PvpControl").reqCrossPvpRankInfo(cur_page + 1)
      return !isLast
    }
  }

  /** Shows the received rows. When the view is opened again, the old rows stay until the first page arrives. */
  show(): void {
    if (!ISN("PvpDataCache").total_num && this.#list.datas?.length) return
    this.#list.datas = linesOf(ISN("PvpDataCache").CrossPvpRankList)
  }
}

function linesOf(entries: readonly Competitor[]): Line[] {
  const ext_list = ISN("PvpDataCache").CrossPvpInfo?.ext ?? []
  const all = entries.map(cardOf)
  // Once the places are final, one title stands above all players. They count as held, so no row
  // shows an arrow.
  if (extOf({ ext_list }, TournamentKey.Locked) === 1)
    return [GetLanguage(Texts.PlacesAreFinal), ...all.map(competitor => ({ competitor, zone: Zone.Held }))]
  const [promoted, held] = [extOf({ ext_list }, TournamentKey.Promoted), extOf({ ext_list }, TournamentKey.Held)]
  // Both limits are the last ranks of their zones. With `promoted` 10 and `held` 30, rank 10
  // rises, ranks 11 to 30 stay and rank 31 falls.
  const zoneOf = ({ rank }: CompetitorCard) =>
    rank <= promoted ? Zone.Promoted : rank > held ? Zone.Relegated : Zone.Held
  return [Zone.Promoted, Zone.Held, Zone.Relegated].flatMap(zone => {
    const places = all.filter(card => zoneOf(card) === zone).map(competitor => ({ competitor, zone }))
    return places.length ? [GetLanguage(titles[zone]!), ...places] : []
  })
}

/**
 * The order of the checks decides which message appears: a player who is already closed gives the
 * error in any phase, and a missing ticket is mentioned only during the battle phase.
 */
function challenge({ id, isClosed }: CompetitorCard): void {
  const phase = ISN("PvpDataCache").CrossPvpInfo?.type
  if (isClosed) showError(ErrorId.AlreadyChallenged)
  else if (phase !== Phase.Battle) tip(Texts.NoFightsForPlacesNow)
  else if (owned(TOURNAMENT_TICKET)) ISN("PvpControl").reqCrossPvpCombat(id)
  else tip(Texts.NoFightsLeft)
}
