/*
 * Fills the top line of a chat row: the sender's head or the service icon, the name, and a run of
 * badges beside it. The constructor looks up the nodes once, and `show` can then be called for one
 * message after another, because it sets every part again. Positions are distances from the edge
 * given by `sideOf`, so the same numbers serve both sides: the run grows rightwards for others and
 * leftwards for the player.
 */
import { Channel } from "../../../../config/contract/chat"
import { Gender } from "../../../../config/contract/gender"
import { LabelUtil } from "../../../../core/util/LabelUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { FlagItem } from "../../../../ui/widgets/FlagItem"
import { RankTitle, TitleType } from "../../../../ui/widgets/RankTitle"
import { showHead } from "../../../shared/widgets/heads"
import { ChatDefine, type ChatMessage } from "../ChatDefine"
import { setAlign, sideOf } from "./align"

/** Distance of the head from the edge. */
const HEAD = 4.252
/** Distance of the name from the edge. */
const NAME = 96.327
/** The width of each badge. */
const widths = { sex: 27.2, guildCareer: 139, titleIcon: 131, flag: 50.5 }
/** The gap before a badge. */
const GAP = 2
/** The gap between the name and the `sex` badge. */
const FIRST_GAP = 4

/** The head of the sender, and a line with the name and the badges. */
export class NameLine {
  readonly name: Label
  readonly #head: Node
  readonly #serviceIcon: Node
  readonly #genderIcons: readonly [Node, Node]
  readonly #badges: Readonly<Record<keyof typeof widths, Node>>
  readonly #guildCareer: RankTitle
  readonly #title: RankTitle
  readonly #flag: FlagItem

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    const sign = (name: string) => need(node, name)
    this.name = need(node, "name", Label)
    this.#head = sign("head")
    this.#serviceIcon = sign("gmIcon")
    this.#genderIcons = [sign("sex/nan"), sign("sex/nv")]
    this.#badges = {
      sex: sign("sex"),
      guildCareer: sign("guildCareer"),
      titleIcon: sign("titleIcon"),
      flag: sign("flag"),
    }
    this.#guildCareer = new RankTitle(view, sign("guildCareer/imgTitle"))
    this.#title = new RankTitle(view, sign("titleIcon/imgTitle"))
    this.#flag = new FlagItem(view, sign("flag/flag"))
  }

  show(message: ChatMessage): void {
    const { is_my, role_id, head, name } = message
    const side = sideOf(message)
    const isAgent = role_id === ChatDefine.VIPGmUid
    this.#serviceIcon.active = isAgent
    this.#head.active = !isAgent
    // The head isn't loaded for the service account, whose icon takes its place.
    if (!isAgent) showHead(this.view, this.#head, head)
    setAlign(isAgent ? this.#serviceIcon : this.#head, side, HEAD)
    this.name.text = name
    this.name.horizontalAlign = is_my ? "right" : "left"
    setAlign(this.name.node, side, NAME)
    // The badges come last, because their start depends on the width of the name text set above.
    this.#showBadges(message)
  }

  /** Places the badges after the name. In the Guild channel the guild rank replaces the title. */
  #showBadges(message: ChatMessage): void {
    const { is_my, gender, guildCareer = 0, title = 0, country = 0, channel } = message
    const hasCareer = guildCareer > 0 && channel === Channel.Guild
    const side = sideOf(message)
    let x = NAME + LabelUtil.measureSize(this.name).width
    // Shows or hides a badge, and moves `x` past it only if it is shown, so a hidden badge leaves
    // no hole. With a name 100 wide, `x` starts at 196.327, the `sex` badge goes to 200.327, and
    // `x` becomes 227.527. A flag straight after it goes to 229.527.
    const place = (name: keyof typeof widths, isShown: boolean, gap = GAP) => {
      const node = this.#badges[name]
      node.active = isShown
      if (!isShown) return
      setAlign(node, side, x + gap)
      x += gap + widths[name]
    }
    place("sex", !is_my && gender > 0, FIRST_GAP)
    place("guildCareer", hasCareer)
    place("titleIcon", !hasCareer && title > 0)
    place("flag", country > 0)
    // Both icons lie in the `sex` badge, so at most the one that matches stays active.
    for (const [i, sex] of [Gender.Male, Gender.Female].entries()) this.#genderIcons[i]!.active = gender === sex
    if (hasCareer) this.#guildCareer.SetRankTitle(guildCareer, TitleType.GUILD)
    else if (title > 0) this.#title.SetRankTitle(title)
    this.#flag.SetFlag(country)
  }
}
