import type { TanabataPerson } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { askFirst, showSuitor } from "./suitors"
import { ActivityValentineEvent } from "./ValentineDefine"

const [FREE, INVITED, TAKEN] = [0, 2, 3]
const STRONGEST = 3

/** Whom the player may ask to be the partner. */
export class ActivityValentineInviteView extends BaseView {
  #list!: UIList<SuitorRow>
  #tabs!: TabRow
  #people: readonly TanabataPerson[] = []

  override onInit(): void {
    this.#list = this.addUIList(this.need("people/scroll", ScrollView), SuitorRow)
    this.#tabs = new TabRow(this, "tabs/tab", [1, 2, 3], tab => this.#turnTo(tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityValentineEvent.OnActivityQixiInviteList, ({ type, teammate_list }) => {
      if (type !== this.#tabs.current) return
      const self = type === STRONGEST ? ISN("RoleDataCache").GetRoleId() : 0
      this.#people = teammate_list.filter(({ role_id }) => role_id !== self)
      this.#show()
    })
    this.addEvent(ActivityValentineEvent.OnActivityQixiInvite, ({ role_id }) => {
      this.#people = this.#people.map(person => (person.role_id === role_id ? { ...person, status: INVITED } : person))
      this.#show()
    })
  }

  override onAfterOpen(): void {
    this.#people = []
    this.#show()
    // Nobody knows yet whether somebody is there.
    this.need("people/nodeEmpty").active = false
    this.#turnTo(1)
  }

  #turnTo(tab: number): void {
    this.#tabs.choose(tab)
    this.#list.toStart()
    ISN("ActivityValentineControl").send_24_25(tab)
  }

  #show(): void {
    this.#list.datas = [...this.#people].sort(byHope)
    this.need("people/nodeEmpty").active = !this.#people.length
  }
}

/**
 * First those who are free, then those who are here, then those who were here last; the strongest of those who are
 * here.
 */
function byHope(a: TanabataPerson, b: TanabataPerson): number {
  const isHere = ({ offline_time }: TanabataPerson) => Number(offline_time === 1)
  return (
    Number(a.status !== FREE) - Number(b.status !== FREE) ||
    isHere(b) - isHere(a) ||
    b.offline_time - a.offline_time ||
    b.power - a.power ||
    a.role_id - b.role_id
  )
}

class SuitorRow extends ListItem<TanabataPerson> {
  override onInit(): void {
    this.onClick("answers/btnInvite", () =>
      askFirst(Texts.InviteToGarden, () => ISN("ActivityValentineControl").send_24_26(this.data.role_id)),
    )
  }

  override onRender({ status }: TanabataPerson): void {
    showSuitor(this)
    this.need("answers/btnInvite").active = status === FREE
    this.need("answers/imgInvited").active = status === INVITED
    this.need("answers/imgTaken").active = status === TAKEN
  }
}
