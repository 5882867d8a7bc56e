/*
 * Lets the player go from an area to a group, a range and a server, or straight to one of their
 * heroes. The view holds the shared state: the loaded lists, the area in the tabs, the open group
 * in `curTab` and the selected range in `curId`. Each choice updates this state first and then
 * hands new data to the lists, because the rows read it from the view as they render. A tapped
 * server goes through the checks in `switchTo`, and the confirmed choice is stored before the
 * restart.
 */
import { Texts } from "../../../../../build/generated/texts"
import { DAY, HOUR, MINUTE, WEEK } from "../../../../base/seconds"
import { AREA, CHOSEN_ROLE, CHOSEN_SERVER } from "../../../../base/storageKeys"
import type { Row } from "../../../../config/Tables"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { LoginDataCache, type RoleEntry, type ServerEntry } from "../../../../net/login/LoginDataCache"
import { ListItem } from "../../../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { type Group, RowGroup } from "../../../shared/attributes/RowGroup"
import { confirm } from "../../../shared/message/confirm"
import { areas, heroesIn, loadServerLists, rangesOf, type ServerLists, serversIn } from "./servers"

enum State {
  /** Full: only players who have a hero there can enter. */
  Hot = 2,
  /**
   * Entry is refused unless the login data has `isWhiteIp` set to 1.
   */
  Closed = 4,
}

/**
 * Each entry has an upper limit, a unit and a text. The limits rise, so the first one above the
 * age picks the unit, and the infinite one catches ages of a day or more.
 */
const ages = [
  [HOUR, MINUTE, Texts.MinAgo],
  [DAY, HOUR, Texts.HoursAgo],
  [Number.POSITIVE_INFINITY, DAY, Texts.DaysAgo],
] as const

/** Height of a group without ranges. */
const GROUP_HEIGHT = 72

/** A group of servers and, while it is open, its ranges. Group 0 lists the player's own heroes. */
interface ServerGroup extends Group<Row<"Sever_list">> {
  group: number
}

/** A server, or a hero on it. */
interface ServerItem {
  /**
   * Ids come as numbers or strings, so they are compared after `String`.
   */
  server: number | string
  name: string
  /**
   * Undefined for a hero whose server isn't in the loaded list. Such a server shows no slip and
   * passes both state checks of `switchTo`.
   */
  state: number | undefined
  role: RoleEntry | undefined
  /** Whether it stands in the list of the player's heroes. */
  isHero: boolean
}

/** Selects another server and restarts the game there. */
export class PlayerServerView extends BaseView {
  /** One tab per area, from 1. */
  #tabs!: TabRow
  /** The open group; 0 for the player's heroes. */
  curTab = 0
  /** The id of the selected range in `Sever_list`; 0 for none. */
  curId = 0
  #lists: ServerLists = { servers: [], roles: [] }
  #groups!: UIList<GroupRow>
  #servers!: UIList<ServerRow>

  override onInit(): void {
    this.#groups = this.addList("groups", GroupRow)
    this.#groups.selectedMode = SelectedType.SINGLE
    this.#servers = this.addList("servers/scroll", ServerRow)
    this.#tabs = new TabRow(
      this,
      "areas/area",
      areas.map((_, i) => i + 1),
      area => this.#enterArea(area),
    )
  }

  override onAfterOpen(): void {
    // Drops the lists of an earlier opening, so that they don't show while the new ones load.
    this.#lists = { servers: [], roles: [] }
    this.#tabs.choose(1)
    // Both columns stay empty until the lists arrive, even if choosing the tab has filled them
    // through `#enterArea`.
    this.#groups.datas = []
    this.#servers.datas = []
    loadServerLists(lists => {
      this.#lists = lists
      // Uses the area selected by now, which may not be the first if the player changed tabs
      // during loading.
      this.#enterArea(this.curPlat)
    })
  }

  /**
   * Opening a group shows its ranges but leaves the servers on the right until a range is chosen;
   * group 0 replaces them with the heroes at once. A tap on the open group does nothing, so it
   * doesn't close.
   */
  chooseGroup(group: number): void {
    if (group === this.curTab) return
    this.curTab = group
    if (!group) this.#showHeroes()
    this.#showGroups()
  }

  chooseRange(range: Row<"Sever_list">): void {
    if (range.id === this.curId) return
    this.curId = range.id
    this.#servers.datas = serversIn(this.#lists, range, this.#area.name).map(server => this.#itemOf(server))
    this.#showGroups()
  }

  /** The selected area, from 1. */
  get curPlat(): number {
    return this.#tabs.current
  }

  get #area() {
    // Areas count from 1 and the array from 0.
    return areas[this.curPlat - 1]!
  }

  /**
   * Returns to the heroes of the area. `#showHeroes` also clears `curId`, so it runs before the
   * groups are drawn.
   */
  #enterArea(area: number): void {
    this.#tabs.choose(area)
    this.curTab = 0
    this.#showHeroes()
    this.#showGroups()
  }

  #showGroups(): void {
    const heroes: ServerGroup = { group: 0, title: GetLanguage(Texts.YourHeroes), rows: [] }
    // Only the open group gets its ranges. With group 2 open in the first area, groups 1 and 3 get
    // empty rows and shrink to their heads.
    const others = this.#area.groups.map(([group, title]) => ({
      group,
      title,
      rows: group === this.curTab ? rangesOf(this.#lists, group) : [],
    }))
    this.#groups.datas = [heroes, ...others]
  }

  #showHeroes(): void {
    this.curId = 0
    this.#servers.datas = heroesIn(this.#lists, this.#area.name).map(role => ({
      server: role.server_id,
      name: role.serv_name ?? "",
      state: this.#lists.servers.find(({ id }) => String(id) === String(role.server_id))?.state,
      role,
      isHero: true,
    }))
  }

  #itemOf({ id, name, state }: ServerEntry): ServerItem {
    // Takes the first hero found on the server, or undefined if the player has none there.
    const role = this.#lists.roles.find(({ server_id }) => String(server_id) === String(id))
    return { server: id, name, state, role, isHero: false }
  }

  /**
   * The checks refuse a closed server, and a full one without a hero of the player. A full server
   * with a hero goes on to the confirmation.
   */
  switchTo({ server, state, role }: ServerItem): void {
    if (state === State.Closed && IS(LoginDataCache).isWhiteIp !== 1) tip(Texts.RealmIsInMaintenance)
    else if (state === State.Hot && !role) tip(Texts.ServerIsForOwnHeroes)
    else
      confirm(GetLanguage(Texts.GoThereTheGameStartsAnew), () => {
        StorageUtil.set(CHOSEN_SERVER, String(server))
        // Stores "0" if the player has no hero on the server.
        StorageUtil.set(CHOSEN_ROLE, String(role?.role_id ?? 0))
        StorageUtil.set(AREA, this.#area.name)
        PlatformUtil.restartGame()
      })
  }
}

class GroupRow extends RowGroup<Row<"Sever_list">, PlayerServerView> {
  /**
   * Narrows the inherited type without creating a field; a real field could reset `data` to
   * undefined in a new row.
   */
  declare data: ServerGroup

  override onInit(): void {
    super.onInit()
    this.onClick("head", () => this.view.chooseGroup(this.data.group))
  }

  override onRender(item: ServerGroup): void {
    super.onRender(item)
    // Comes after the base render, so that this height is the one that stays for a group without
    // ranges.
    if (!item.rows.length) this.node.height = GROUP_HEIGHT
    const isOpen = item.group === this.view.curTab
    this.need("head/selected").active = isOpen
    // Group 0 never has ranges to open, so it has no arrow.
    this.need("head/arrow").active = item.group > 0
    this.need("head/arrow").angle = isOpen ? 0 : 90
  }

  protected override wire(node: Node, index: number): void {
    // The range is looked up at the time of the tap, so the handler follows the row's current
    // data.
    this.onClick(node, () => this.view.chooseRange(this.rows[index]!))
  }

  protected override fill(node: Node, { id, name }: Row<"Sever_list">): void {
    need(node, "sheet/selected").active = id === this.view.curId
    need(node, "sheet/txtName", Label).text = name
  }
}

class ServerRow extends ListItem<ServerItem, PlayerServerView> {
  override onRender({ name, state, role, isHero }: ServerItem): void {
    this.need("title/txtName", Label).text = name
    this.need("txtLevel", Label).text = role ? `Lv.${role.level ?? 1}` : GetLanguage(Texts.NoHeroYet)
    // A missing or zero time leaves the label empty. The picked function is called without its
    // object, so `getDateDiff` must work without `this`.
    this.need("txtTime", Label).text = role?.last_login_time
      ? (isHero ? TimeUtil.getDateDiff : ageOf)(role.last_login_time)
      : ""
    this.need("hot").active = state === State.Hot
    this.need("closed").active = state === State.Closed
    // Ticks the hero being played now, not just any hero on the server.
    this.need("title/imgUsed").active = role?.role_id === ISN("RoleDataCache").GetRoleId()
  }

  override onTap(): void {
    this.view.switchTo(this.data)
  }
}

/** Returns the time since `time`, rounded up to whole minutes, hours or days. The maximum is a week. */
function ageOf(time: number): string {
  // An age of 90 seconds gives 2 minutes, exactly one hour gives 1 hour, and 25 hours give 2 days.
  // Anything beyond a week shows as 7 days.
  const age = Math.min(Math.ceil(TimeUtil.serverTime - time), WEEK)
  const [, unit, text] = ages.find(([below]) => age < below)!
  return textWith(text, Math.ceil(age / unit))
}
