import type { RankRow } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { ownHead, showRankHead } from "../../shared/widgets/heads"
import { RankTabsView } from "./RankTabsView"
import { withRealm } from "./withRealm"

/** The activity that is ranked within the player's own realm only. */
const ONE_REALM = ActivityType.SevenBoss

/** Activities whose rankings show the pictures of players without the frames that they wear. */
const frameless: readonly number[] = [
  ActivityType.Autumn,
  ActivityType.Childhood,
  ActivityType.Halloween,
  ActivityType.SevenBoss,
]

/** The names of the tabs for the ranking and for the rewards, by activity. Default: those of the prefab. */
const tabNames: Readonly<Partial<Record<number, readonly [ranking: Texts, rewards: Texts]>>> = {
  [ActivityType.Autumn]: [Texts.MoonRanking, Texts.MoonRankRewards],
  [ActivityType.Childhood]: [Texts.ToyRanking, Texts.ToyRankRewards],
  [ActivityType.Halloween]: [Texts.HalloweenRanking, Texts.HalloweenRankRewards],
  [ActivityType.SevenBoss]: [Texts.BossRanking, Texts.BossRankRewards],
  [ActivityType.FrogPass]: [Texts.FrogRanking, Texts.FrogRankRewards],
}

/** The ranking of an activity. Its prefab is a `RankPage`. */
export class EventRankView extends RankTabsView {
  declare openArgs: [type: ActivityType]
  override readonly pages = [["rankList"], ["prizes"]]

  override onInit(): void {
    super.onInit()
    this.onClick("content/btnHelp", () => this.explain())
  }

  /** Shows which realms are ranked together. */
  explain(): void {
    uiMgr.openView("RankJoinServerView", this.rankType)
  }

  override get type(): ActivityType {
    return this.openArgs[0]
  }

  override showPicture(frame: Node, { head }: Pick<RankRow, "head">): void {
    showRankHead(this, frame, head && frameless.includes(this.type) ? { ...head, frame_id: 0 } : head)
  }

  override showExtras(node: Node, { name, serv_id }: RankRow): void {
    this.#showName(node, name, serv_id)
  }

  /** Shows the server on a label of its own if the row has one, else before the name. */
  #showName(row: Node, name: string, realm: number): void {
    const hasLabel = !!row.find("serverId")
    need(row, "name", Label).text = hasLabel ? name : this.nameOf(name, realm)
    if (hasLabel) this.showRealm(row, StringUtil.GetServNameById(realm))
  }

  /** Scores on the podium have no prefix. */
  protected override podiumScore(score: number): string {
    return StringUtil.GetNumString(score, true)
  }

  override showPodiumExtras(place: Node, row?: RankRow): void {
    if (row) this.showExtras(place, row)
    else need(place, "score", Label).text = "0"
  }

  override showOwn(own: Partial<Pick<RankRow, "rank" | "score">>): void {
    super.showOwn(own)
    this.showPicture(this.need("content/meRank/imgFrame"), { head: ownHead() })
    const role = ISN("RoleDataCache")
    this.#showName(this.need("content/meRank"), role.GetRoleName(), role.GetServerId())
  }

  nameOf(name: string, realm: number): string {
    return this.type === ONE_REALM ? name : withRealm(name, realm)
  }

  /** Sets the title from the table, because several events share a screen. */
  override onAfterOpen(): void {
    super.onAfterOpen()
    for (const [tab, text] of tabNames[this.type]?.entries() ?? []) this.tabs.title(tab, GetLanguage(text))
    this.need("content/btnHelp").active = this.type !== ONE_REALM
    const { name } = configRanktype.getDataByKey(this.rankType) ?? {}
    if (name) this.need("content/title/imgTitle/txtTitle", Label).text = name
  }
}
