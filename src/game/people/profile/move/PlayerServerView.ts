import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { DAY, HOUR, MINUTE, WEEK } from "../../../../base/seconds"
import type { Row } from "../../../../config/Tables"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { AREA, CHOSEN_ROLE, CHOSEN_SERVER } from "../../../../net/login/LoginCentre"
import { LoginDataCache, type RoleEntry, type ServerEntry } from "../../../../net/login/LoginDataCache"
import { ListItem } from "../../../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { confirm } from "../../../shared/message/confirm"
import { areas, type Realm, rangesOf, readRealm, rolesIn, serversIn } from "./servers"

enum State {
  /** Takes no new heroes. */
  Hot = 2,
  Closed = 4,
}

const ages = [
  [HOUR, MINUTE, Texts.MinAgo],
  [DAY, HOUR, Texts.HoursAgo],
  [Number.POSITIVE_INFINITY, DAY, Texts.DaysAgo],
] as const

/** A group of servers, or one of its ranges. Group 0 is the player's own heroes. */
interface Shelf {
  group: number
  label: string
  range?: Row<"Sever_list">
}

/** A server, or a hero on it. */
interface Place {
  server: number | string
  name: string
  state: number | undefined
  role: RoleEntry | undefined
  /** Listed as one of the player's heroes. */
  isHero: boolean
}

/** Takes the player to another server, where the game starts anew. */
export class PlayerServerView extends BaseView {
  /** The tabs of the areas, from 1. */
  #tabs!: TabRow
  /** The group that is open; 0: the player's heroes. */
  curTab = 0
  /** The chosen row of `Sever_list`. */
  curId = 0
  #realm: Realm = { servers: [], roles: [] }
  #shelves!: UIList<ShelfRow>
  #places!: UIList<PlaceRow>

  override onInit(): void {
    this.#shelves = this.addUIList(this.need("shelves", ScrollView), ShelfRow)
    this.#shelves.selectedMode = SelectedType.SINGLE
    this.#places = this.addUIList(this.need("places/scroll", ScrollView), PlaceRow)
    this.#places.selectedMode = SelectedType.SINGLE
    this.#tabs = new TabRow(
      this,
      "areas/area",
      areas.map((_, i) => i + 1),
      area => this.#enterArea(area),
    )
  }

  override onAfterOpen(): void {
    this.#realm = { servers: [], roles: [] }
    this.#enterArea(1)
    readRealm(realm => {
      this.#realm = realm
      this.#enterArea(this.curPlat)
    })
  }

  choose(shelf: Shelf): void {
    const { group, range } = shelf
    if (range) {
      if (range.id === this.curId) return
      this.curId = range.id
      this.#places.datas = serversIn(this.#realm, range, this.#area.name).map(server => this.#placeOf(server))
    } else if (group !== this.curTab) {
      this.curTab = group
      if (!group) this.#showHeroes()
    }
    this.#showShelves()
  }

  /** The area that is open. */
  get curPlat(): number {
    return this.#tabs.current
  }

  get #area() {
    return areas[this.curPlat - 1]!
  }

  #enterArea(area: number): void {
    this.#tabs.choose(area)
    this.curTab = 0
    this.#showHeroes()
    this.#showShelves()
  }

  #showShelves(): void {
    const shelves: Shelf[] = [{ group: 0, label: GetLanguage(Texts.YourHeroes) }]
    for (const [group, label] of this.#area.groups) {
      shelves.push({ group, label })
      if (group !== this.curTab) continue
      for (const range of rangesOf(this.#realm, group)) shelves.push({ group, label: range.name, range })
    }
    this.#shelves.datas = shelves
  }

  #showHeroes(): void {
    this.curId = 0
    this.#places.datas = rolesIn(this.#realm, this.#area.name).map(role => ({
      server: role.server_id,
      name: role.serv_name ?? "",
      state: this.#realm.servers.find(({ id }) => String(id) === String(role.server_id))?.state,
      role,
      isHero: true,
    }))
  }

  #placeOf({ id, name, state }: ServerEntry): Place {
    const role = this.#realm.roles.find(({ server_id }) => String(server_id) === String(id))
    return { server: id, name, state, role, isHero: false }
  }

  go({ server, state, role }: Place): void {
    if (state === State.Closed && IS(LoginDataCache).isWhiteIp !== 1) tip(Texts.RealmIsInMaintenance)
    else if (state === State.Hot && !role) tip(Texts.ServerIsForOwnHeroes)
    else
      confirm(GetLanguage(Texts.GoThereTheGameStartsAnew), () => {
        StorageUtil.set(CHOSEN_SERVER, String(server))
        StorageUtil.set(CHOSEN_ROLE, String(role?.role_id ?? 0))
        StorageUtil.set(AREA, this.#area.name)
        PlatformUtil.restartGame()
      })
  }
}

class ShelfRow extends ListItem<Shelf, PlayerServerView> {
  override onRender({ group, label, range }: Shelf): void {
    const isOpen = !range && group === this.view.curTab
    this.need("group").active = !range
    this.need("range").active = !!range
    this.need("group/selected").active = isOpen
    this.need("group/arrow").active = group > 0
    this.need("group/arrow").angle = isOpen ? 0 : 90
    this.need("range/selected").active = range?.id === this.view.curId
    this.need(range ? "range/txtName" : "group/txtName", Label).text = label
  }

  override onItemClick(): void {
    this.view.choose(this.data)
  }
}

class PlaceRow extends ListItem<Place, PlayerServerView> {
  override onRender({ name, state, role, isHero }: Place): void {
    this.need("txtName", Label).text = name
    this.need("txtLevel", Label).text = role ? `Lv.${role.level ?? 1}` : GetLanguage(Texts.NoHeroYet)
    this.need("txtTime", Label).text = role?.last_login_time
      ? (isHero ? TimeUtil.getDateDiff : ageOf)(role.last_login_time)
      : ""
    this.need("hot").active = state === State.Hot
    this.need("closed").active = state === State.Closed
    this.need("imgUsed").active = role?.role_id === ISN("RoleDataCache").GetRoleId()
  }

  override onItemClick(): void {
    this.view.go(this.data)
  }
}

/** How long ago it was, in whole units that have begun; more than a week is a week. */
function ageOf(time: number): string {
  const age = Math.min(Math.ceil(TimeUtil.serverTime - time), WEEK)
  const [, unit, text] = ages.find(([below]) => age < below)!
  return format(GetLanguage(text), Math.ceil(age / unit))
}
