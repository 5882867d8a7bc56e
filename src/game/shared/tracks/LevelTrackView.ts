import { Meal } from "../../../config/contract/tracks"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { RichText } from "../../../engine/components/RichText"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { coloured } from "../colours"
import { showSkillSlot, skillText } from "../loadouts/skills"
import type { LookPicture } from "../looks/looks"
import { owned, showPurse } from "../prices"
import { type Change, changesOf } from "./changesOf"
import type { LevelTrack, TrackLevel } from "./LevelTrack"

const NONE = 0xf33f28
const SOME = 0x3e9e4c
const BETTER = 0x3e9e4c
/** The skill improves at the first of each ten levels. */
const TIER = 10
/** How much lower the skill's name and text are without a hint. */
const LOWER = 32

export class AttributeChange extends ListItem<Change> {
  override onRender({ id, now, next }: Change): void {
    const textOf = (value: number) => ISN("RoleDataCache").getAttrValueShow(id, value, true)
    this.need("txtName", Label).text = configAttribute.getDataByKey(id)?.desc ?? ""
    this.need("txtNow", Label).text = textOf(now)
    this.need("imgArrow").active = this.need("txtNext").active = next !== undefined
    if (next !== undefined) this.need("txtNext", Label).text = textOf(next)
  }
}

/** The page on which goods raise a `LevelTrack`, with its current look. Its prefab is a `TrackPage`. */
export abstract class LevelTrackView extends BaseSubView {
  override poolTime = 3000
  protected abstract readonly track: LevelTrack
  protected abstract readonly levelRed: string
  #list!: UIList<AttributeChange>
  #shown = 0
  #effect = 0
  /** Whether the skill's name and text are lower, because there is no hint below them. */
  #isLow = false

  /** Returns the name of a level. */
  protected abstract nameOf(level: TrackLevel): string
  /** Returns the hint for the level at which the skill improves. Undefined: the page only shows the current skill. */
  protected hintOf(_next: TrackLevel): string | undefined {
    return undefined
  }
  /** Converts an attribute's table value to the value that the player gets. */
  protected worthOf(_id: number, value: number): number {
    return value
  }
  protected abstract feed(type: Meal): void
  /** Runs on a tap if the player has none of the goods. */
  protected abstract onNoFood(): void
  protected explainFood(): void {
    ISN("BagModel").OpenItemTips(this.track.food, this.need("purse"))
  }

  /** Scale of the look. */
  protected readonly lookScale: number = 1.7

  override onInit(): void {
    this.#list = this.addList("attributes", AttributeChange, { atOnce: true })
    this.onClick("buttons/btnOne", () => this.#tryFeed(Meal.One))
    this.onClick("buttons/btnAll", () => this.#tryFeed(Meal.WholeLevel))
    this.onClick("purse", () => this.explainFood())
    this.addRedPoint(this.levelRed, this.need("buttons/btnAll"), { x: 100, y: 30 })
  }

  override registerUpdateHandler(): void {
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.showFood)
  }

  override onAfterOpen(): void {
    this.#shown = 0
    this.showAll()
  }

  protected showAll(): void {
    this.#showSkill()
    this.showFood()
  }

  /** Shows a look of the track; 0 or an unknown one shows nothing. */
  protected showLook(id: number, picture: LookPicture | undefined, scale = this.lookScale): void {
    this.need("show/txtName", Label).text = picture?.name ?? ""
    if (id === this.#shown) return
    this.#shown = id
    this.removeUIEffect(this.#effect)
    this.#effect = picture ? this.addUIEffect(picture.path, this.need("show/effect"), -1, { x: 0, y: 0 }, scale) : 0
  }

  /** Updates everything that depends on experience and goods. */
  protected showFood(): void {
    const { track } = this
    const now = track.levelAt(track.curLevel)
    const next = track.levelAt(track.curLevel + 1)
    const stock = owned(track.food)
    this.need("buttons").active = !!next
    this.need("imgTop").active = !!now && !next
    const [one, all] = [this.need("buttons/txtOne", Label), this.need("buttons/txtAll", Label)]
    one.color = all.color = stock ? SOME : NONE
    all.text = `X${next ? Math.min(stock, next.expend_exp - track.curexp) : 1}`
    showPurse(this, this.need("purse"), track.food)
    if (!now) return
    this.need("levels/txtNow", Label).text = this.nameOf(now)
    this.need("levels/txtNext", Label).text = next ? this.nameOf(next) : ""
    this.need("levels/imgArrow").active = !!next
    this.#list.datas = changesOf(now, next).map(({ id, now, next }) => ({
      id,
      now: this.worthOf(id, now),
      next: next === undefined ? undefined : this.worthOf(id, next),
    }))
    const span = next ? next.expend_exp - now.expend_exp : now.expend_exp
    const done = next ? track.curexp - now.expend_exp : span
    this.need("exp", ProgressBar).progress = next ? done / span : 1
    this.need("exp/txtExp", Label).text = `${done}/${span}`
  }

  #showSkill(): void {
    const { track } = this
    const [skill] = track.levelAt(track.curLevel)?.base_skill ?? []
    this.need("skill").active = !!skill
    if (!skill) return
    showSkillSlot(this, this.need("skill/slot"), { id: skill[0] })
    this.need("skill/txtName", Label).text = configSkill.getDataByKey(skill[0])?.name ?? ""
    const next = track.levelAt(TIER * Math.ceil(track.curLevel / TIER) + 1)
    const hint = next && next !== track.levels.at(-1) ? this.hintOf(next) : undefined
    const better = hint === undefined ? undefined : next?.base_skill[0]
    const promise = better ? `<br/>${coloured(`» ${skillText(...better)}`, BETTER)}` : ""
    this.need("skill/scroll/view/content/txtDesc", RichText).text = skillText(...skill) + promise
    this.need("skill/next").active = !!better
    if (this.#isLow === !!better) {
      this.#isLow = !better
      for (const part of ["txtName", "scroll"]) this.need(`skill/${part}`).y += better ? LOWER : -LOWER
    }
    if (hint !== undefined) this.need("skill/next/txtHint", Label).text = hint
  }

  #tryFeed(type: number): void {
    if (owned(this.track.food)) this.feed(type)
    else this.onNoFood()
  }
}
