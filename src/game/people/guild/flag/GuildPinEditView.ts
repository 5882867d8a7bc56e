/*
 * Lets the player compose the guild's flag from configured shapes, emblems and colours, and sends
 * it to the server once confirmed. The option tables are built once, when the module loads, and
 * the group rows render from them. A tap on an option goes from the row to the view, which marks
 * the option, changes the flag on the stage and renders the rows again. The flag item holds the
 * edited state, while the marks are kept apart from it, so random and restored flags go to the
 * flag item alone.
 */
import type { GuildFlagPart } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildSetting } from "../../../../config/contract/guild"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { cloneNode } from "../../../../engine/Prefab"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { goodsName } from "../../../shared/goodsName"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"
import { FlagPart, flagColour, GuildPinItem } from "../public/GuildPinItem"

/**
 * Shapes and emblems are pairs of a value and a picture, while the colours are plain colour
 * numbers.
 */
const {
  guild_flag_shape: shapes,
  guild_flag_color: shapeColours,
  guild_flag_design: designs,
  guild_flag_design_color: designColours,
} = ConfigGlobal
const [CURRENCY, PRICE] = ConfigGlobal.change_guild_flag_cost[0]
const ATLAS = "icon_guildflag"
/** Number of options side by side. */
const COLUMNS = 4
/** Horizontal distance between two options. */
const COLUMN = 140
/** Height of a group's title. */
const HEAD = 42
/** Height of an option. */
const OPTION = 88
/** Vertical gap between options. */
const GAP = 15
/** Margin above and below the options. */
const MARGIN = 15
const WHITE = 0xffffff

/** A shape, an emblem or a colour. */
interface Option {
  value: number
  picture: string
  color?: number
}

/**
 * Colour options share one picture and differ only in its tint.
 */
const coloured = (colours: readonly number[]): Option[] =>
  colours.map(value => ({ value, picture: "jiazu_ui_yanse13", color: flagColour(value) }))

/** Options by part of the flag. */
const options: Readonly<Record<number, readonly Option[]>> = {
  [FlagPart.Shape]: shapes.map(([value, picture]) => ({ value: Number(value), picture: `${picture}_1` })),
  [FlagPart.ShapeColor]: coloured(shapeColours),
  [FlagPart.Design]: designs.map(([value, picture]) => ({ value: Number(value), picture: String(picture) })),
  [FlagPart.DesignColor]: coloured(designColours),
}

/** The options for a part of the flag. At most one group is expanded. */
interface Group {
  part: FlagPart
  title: string
}

class GroupRow extends ListItem<Group, GuildPinEditView> {
  /**
   * The row's height changes with its content: onRender sets it whenever the group is expanded or
   * collapsed.
   */
  override adaptiveSize = true
  /**
   * Clones of the option template, made on demand and kept. Those not needed are hidden rather
   * than destroyed.
   */
  readonly #nodes: Node[] = []

  override onInit(): void {
    this.onClick("head", () => this.view.toggle(this.data.part))
  }

  override onRender({ part, title }: Group): void {
    const isExpanded = this.view.isExpanded(part)
    this.need("head/txtTitle", Label).text = title
    this.need("head/imgFold").active = isExpanded
    this.need("head/imgUnfold").active = !isExpanded
    // A collapsed group counts as having no options, so the loop below hides every node and the
    // height shrinks to the title.
    const shown = isExpanded ? options[part]! : []
    while (this.#nodes.length < shown.length) this.#addNode(this.#nodes.length)
    // Number of options in an incomplete last line, or 0 if all lines are full. With 10 options it
    // is 2: the first eight stand at x = -210, -70, 70 and 210, and the last two at -70 and 70.
    const alone = shown.length % COLUMNS
    for (const [i, node] of this.#nodes.entries()) {
      const option = shown[i]
      // The last line is centred.
      const columns = i < shown.length - alone ? COLUMNS : alone
      node.x = ((i % COLUMNS) - (columns - 1) / 2) * COLUMN
      node.active = !!option
      if (option) this.#showOption(node, option)
    }
    // 10 options take 3 rows: 3 * 88 + 2 * 15 + 2 * 15 = 324, and with the title the row is 366
    // high. Without rows the margins are dropped too.
    const rows = Math.ceil(shown.length / COLUMNS)
    const height = rows ? OPTION * rows + GAP * (rows - 1) + 2 * MARGIN : 0
    const background = this.need("open")
    background.active = isExpanded
    background.height = this.node.height = HEAD + height
  }

  /**
   * Fixes the line of the node for good, as it depends on the index alone. The horizontal place is
   * left to onRender, because centring depends on how many options there are.
   */
  #addNode(i: number): void {
    const template = this.need("option")
    const node = cloneNode(template)
    node.setPosition(0, template.y - Math.floor(i / COLUMNS) * (OPTION + GAP))
    this.node.addChild(node)
    this.#nodes.push(node)
    // Reads the group at the time of the tap instead of keeping the one from creation, so the node
    // stays correct if the row is given another group.
    this.onClick(node, () => {
      const { part } = this.data
      this.view.SetIndex(options[part]![i]!.value, part)
    })
  }

  /**
   * Sets the colour in any case, so that a node that showed a colour before doesn't tint a shape
   * or an emblem.
   */
  #showOption(node: Node, { value, picture, color = WHITE }: Option): void {
    const icon = need(node, "imgIcon", Sprite)
    this.view.loadIcon(icon, ATLAS, picture, undefined, IconAseetType.ICON_SPRITE)
    icon.color = color
    need(node, "imgSelected").active = this.view.isChosen(value, this.data.part)
  }
}

/** The editor of the guild's flag. */
export class GuildPinEditView extends BaseView {
  /** The guild's flag when the editor was opened. */
  saveGuidFlagData: readonly GuildFlagPart[] = []
  /**
   * The flag on the stage. Its `saveData` is what gets sent.
   */
  flag!: GuildPinItem
  #list!: UIList<GroupRow>
  #expanded: FlagPart | undefined
  /** The marked options, by part. A random or restored flag doesn't change them. */
  readonly #chosen = new Map<FlagPart, number>()

  override onInit(): void {
    this.closesOn("view/btnClose")
    this.flag = new GuildPinItem(this, this.need("view/stage/GuildPinItem"), true)
    this.#list = this.addList("view/scroll", GroupRow)
    this.onClick("view/stage/btnRandom", () => this.flag.SetItem(randomFlag()))
    this.onClick("view/stage/btnBack", () => this.flag.SetItem(this.saveGuidFlagData))
    this.onClick("view/stage/btnTips", () => this.#showRules(!this.need("view/tips").active))
    this.onClick("view/tips", () => this.#showRules(false))
    this.onClick("view/btnSave", () => this.#save())
  }

  override onAfterOpen(): void {
    this.saveGuidFlagData = ISN("GuildDataCache").GetGuildInfo().guild_flag
    this.flag.SetItem(this.saveGuidFlagData)
    this.need("view/tips/scroll/view/content/txtTips", RichText).text = GetLanguage(Texts.FlagEditorHelp)
    this.#showRules(false)
    // Entry 0 belongs to part 1, and so on. This has to follow SetItem, which gives the flag item
    // the guild's current flag, so that the marks match it.
    for (const [i, { v }] of this.flag.saveData.entries()) this.#chosen.set(i + 1, v)
    // Set before the list gets its data, since the rows ask for it when they render.
    this.#expanded = FlagPart.Shape
    this.#list.datas = ConfigGlobal.guild_flag_scroll_view.map(([part, title]) => ({
      part: Number(part),
      title: GetLanguage(Number(title)),
    }))
    this.#list.scrollTo(0, 0)
  }

  isExpanded(part: FlagPart): boolean {
    return part === this.#expanded
  }

  isChosen(value: number, part: FlagPart): boolean {
    return this.#chosen.get(part) === value
  }

  /** Collapses a group, or expands it and collapses the others. */
  toggle(part: FlagPart): void {
    // Holding a single part is what keeps at most one group expanded. All rows are rendered again,
    // because the group that was open before has to collapse as well.
    this.#expanded = this.isExpanded(part) ? undefined : part
    this.#list.updateAll()
  }

  /** Sets a part of the flag. */
  SetIndex(value: number, part: FlagPart): void {
    this.#chosen.set(part, value)
    this.flag.ChangePicData(part, value)
    this.#list.updateAll()
  }

  #showRules(on: boolean): void {
    this.need("view/tips").active = on
  }

  /** Asks for confirmation, then saves the flag. The first flag is free. */
  #save(): void {
    // A guild without a complete flag has fewer entries than there are parts, and then neither the
    // price nor the check of the player's goods applies.
    const isFirst = this.saveGuidFlagData.length < FlagPart.Size
    const price = textWith(Texts.ChangeFlagFor, PRICE, goodsName(CURRENCY))
    confirm(
      isFirst ? GetLanguage(Texts.ConfirmFirstFlag) : price,
      () => {
        // Checked only after confirmation. If the player has too little, the editor stays open
        // with the flag as edited.
        if (!isFirst && owned(CURRENCY) < PRICE) {
          tip(Texts.TooFewDiamonds)
          return
        }
        // Must come before the request, which reads `saveData` right afterwards.
        this.flag.SaveData()
        ISN("GuildControl").send_29_6(GuildSetting.Flag, 0, "", this.flag.saveData)
        this.close()
      },
      { todayTog: isFirst ? undefined : `GuildFlagChange_${CURRENCY}` },
    )
  }
}

/** Returns a random flag. */
function randomFlag(): GuildFlagPart[] {
  // Both ends can be drawn, though each half as often as a number between them: draw(15, 5) gives
  // 5 to 15, and a random number of 0.96 gives 5 + round(9.6) = 15.
  const draw = (most: number, least = 0) => least + Math.round((most - least) * Math.random())
  const [nearest, farthest] = ConfigGlobal.guild_flag_moving_range
  // In the order of the parts, because the position becomes the key below. The first four draws
  // run from 1 to the number of options, which relies on the configured values being numbered that
  // way.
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
