import type { GuildFlagPart } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { RichText } from "../../../../engine/components/RichText"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { goodsName } from "../../../shared/goodsName"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"
import { GuildDataCache } from "../GuildDataCache"
import { GuildSetting } from "../GuildDefine"
import { FlagPart, flagColour, GuildPinItem } from "../public/GuildPinItem"

const {
  guild_flag_shape: shapes,
  guild_flag_color: shapeColours,
  guild_flag_design: designs,
  guild_flag_design_color: designColours,
} = ConfigGlobal
const [CURRENCY = 0, PRICE = 0] = ConfigGlobal.change_guild_flag_cost[0]!
const IN_A_ROW = 6
/** Tint of the shapes and emblems in the list, whose pictures are white. */
const PLAIN = 0x9b7bea
const ATLAS = "icon_guildflag"

/** A shape, an emblem or a colour. */
interface Option {
  value: number
  picture: string
  color?: number
}

const coloured = (colours: readonly number[]): Option[] =>
  colours.map(value => ({ value, picture: "jiazu_ui_yanse13", color: flagColour(value) }))

/** Options by part of the flag. */
const options: Readonly<Record<number, readonly Option[]>> = {
  [FlagPart.Shape]: shapes.map(([value, picture]) => ({ value: Number(value), picture: `${picture}_1` })),
  [FlagPart.ShapeColor]: coloured(shapeColours),
  [FlagPart.Design]: designs.map(([value, picture]) => ({ value: Number(value), picture: String(picture) })),
  [FlagPart.DesignColor]: coloured(designColours),
}

/** The editor of the guild's flag. */
export class GuildPinEditView extends BaseView {
  /** The guild's flag when the editor was opened. */
  saveGuidFlagData: readonly GuildFlagPart[] = []
  #tabs!: TabRow<FlagPart>
  flag!: GuildPinItem
  #list!: UIList<OptionRow>

  override onInit(): void {
    this.closesOn("view/btnClose")
    this.flag = new GuildPinItem(this, this.need("view/stage/GuildPinItem"), true)
    this.#list = this.addUIList(this.need("view/scroll", ScrollView), OptionRow)
    const groups = ConfigGlobal.guild_flag_scroll_view
    this.#tabs = new TabRow(
      this,
      "view/groups/group",
      groups.map(([group]) => Number(group)),
      part => this.#turnTo(part),
    )
    for (const [group, title] of groups) this.#tabs.title(Number(group), GetLanguage(Number(title)))
    this.onClick("view/stage/btnRandom", () => {
      this.flag.SetItem(randomFlag())
      this.#list.updateAll()
    })
    this.onClick("view/stage/btnBack", () => {
      this.flag.SetItem(this.saveGuidFlagData)
      this.#list.updateAll()
    })
    this.onClick("view/stage/btnTips", () => this.#showRules(!this.need("view/tips").active))
    this.onClick("view/tips", () => this.#showRules(false))
    this.onClick("view/btnSave", () => this.#save())
  }

  override onAfterOpen(): void {
    this.saveGuidFlagData = IS(GuildDataCache).GetGuildInfo().guild_flag
    this.flag.SetItem(this.saveGuidFlagData)
    this.need("view/tips/scroll/view/content/txtTips", RichText).text = GetLanguage(Texts.FlagEditorHelp)
    this.#turnTo(FlagPart.Shape)
  }

  /** The part whose options are shown. */
  get curType(): FlagPart {
    return this.#tabs.current
  }

  /** Sets a part of the flag. */
  SetIndex(value: number, part: FlagPart): void {
    this.flag.ChangePicData(part, value)
    this.#list.updateAll()
  }

  #turnTo(part: FlagPart): void {
    this.#tabs.choose(part)
    this.#showRules(false)
    const all = options[part]!
    this.#list.datas = Array.from({ length: Math.ceil(all.length / IN_A_ROW) }, (_, i) =>
      all.slice(i * IN_A_ROW, (i + 1) * IN_A_ROW),
    )
    this.#list.scrollTo(0, 0)
  }

  #showRules(on: boolean): void {
    this.need("view/tips").active = on
  }

  /** Asks for confirmation, then saves the flag. The first flag is free. */
  #save(): void {
    const isFirst = this.saveGuidFlagData.length < FlagPart.Size
    const price = format(GetLanguage(Texts.ChangeFlagFor), PRICE, goodsName(CURRENCY))
    confirm(
      isFirst ? GetLanguage(Texts.ConfirmFirstFlag) : price,
      () => {
        if (!isFirst && owned(CURRENCY) < PRICE) {
          tip(Texts.TooFewDiamonds)
          return
        }
        this.flag.SaveData()
        ISN("GuildControl").send_29_6(GuildSetting.Flag, 0, "", this.flag.saveData)
        this.close()
      },
      { todayTog: isFirst ? undefined : `GuildFlagChange_${CURRENCY}` },
    )
  }
}

class OptionRow extends ListItem<readonly Option[], GuildPinEditView> {
  override onInit(): void {
    for (let i = 0; i < IN_A_ROW; i++)
      this.onClick(`item${i}`, () => this.view.SetIndex(this.data[i]!.value, this.view.curType))
  }

  override onRender(options: readonly Option[]): void {
    const chosen = this.view.flag.saveData[this.view.curType - 1]?.v
    for (let i = 0; i < IN_A_ROW; i++) {
      const option = options[i]
      this.need(`item${i}`).active = !!option
      if (!option) continue
      const icon = this.need(`item${i}/imgIcon`, Sprite)
      this.view.loadIcon(icon, ATLAS, option.picture, undefined, IconAseetType.ICON_SPRITE)
      icon.color = option.color ?? PLAIN
      this.need(`item${i}/imgSelected`).active = option.value === chosen
    }
  }
}

/** Returns a random flag. */
function randomFlag(): GuildFlagPart[] {
  const draw = (most: number, least = 0) => least + Math.round((most - least) * Math.random())
  const [nearest = 0, farthest = 0] = ConfigGlobal.guild_flag_moving_range
  const values = [
    draw(shapes.length, 1),
    draw(shapeColours.length, 1),
    draw(designs.length, 1),
    draw(designColours.length, 1),
    draw(360),
    draw(farthest, nearest),
    draw(farthest, nearest),
    draw(15, 5),
  ]
  return values.map((v, i) => ({ k: i + 1, v, s: "" }))
}
