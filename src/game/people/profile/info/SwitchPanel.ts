/*
 * Fills one list with the rows of `Setting` that have a given type, so that different pages can
 * share the code. `name` picks the page's nodes and `type` its rows; `show` filters them through
 * `isShown`, which a subclass can override, and sorts them by rank. A tapped switch reports its
 * row's id and new position to the view.
 */
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { Toggle } from "../../../../engine/components/Toggle"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { InfoPage, PlayerInfoView } from "./PlayerInfoView"

/** The `state` of rows of `Setting` that have a switch. */
const SWITCH = 2

/** A page of switches: settings or notifications. */
export class SwitchPanel implements InfoPage {
  readonly #list: UIList<SwitchRow>

  constructor(
    protected readonly view: PlayerInfoView,
    readonly name: string,
    /** 1: settings, 2: notifications. */
    private readonly type: number,
  ) {
    this.#list = view.addList(`pages/${name}/scroll`, SwitchRow)
  }

  show(): void {
    const rows = configSetting.getDataByList("type", this.type) ?? []
    // `filter` makes a new array, so sorting it leaves the order of the config rows alone.
    this.#list.datas = rows.filter(row => this.isShown(row)).sort((a, b) => a.rank - b.rank)
  }

  protected isShown(_row: Row<"Setting">): boolean {
    return true
  }
}

class SwitchRow extends ListItem<Row<"Setting">, PlayerInfoView> {
  override onInit(): void {
    this.onClick("toggle", () => this.view.OnSettingChange(this.data.id, this.need("toggle", Toggle).isOn))
  }

  override onRender({ id, title, state }: Row<"Setting">): void {
    this.need("txtTitle", Label).text = title
    // Notifications have no icon.
    const icon = this.node.find("imgIcon")?.get(Sprite)
    if (icon) this.view.loadIcon(icon, "player", `grxx_ui_tubiao0${id}`)
    this.need("toggle").active = state === SWITCH
    // A value in `settingValues` wins even if it is false; the stored setting is used only if the
    // id has no entry.
    this.need("toggle", Toggle).isOn = this.view.settingValues.get(id) ?? !!ISN("GameSetting").Get(id)
  }
}
