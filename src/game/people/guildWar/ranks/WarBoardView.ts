/*
 * Turns a rank board into one for guilds or players that can show prizes in place of the rank
 * list. Subclasses put together a `Board` and give it to `showBoard`, which keeps it, switches
 * between the two lists and fills them and the player's own row. The overrides for scores,
 * pictures and taps read the kept board to tell guilds from players.
 */
import type { RankRow } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GvGWeekRankType } from "../../../../config/contract/guildWar"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { Node } from "../../../../engine/Node"
import type { UIList } from "../../../../ui/list/UIList"
import { need } from "../../../../ui/view/need"
import { ownHead } from "../../../shared/widgets/heads"
import { showRankNumber } from "../../../shared/widgets/medals"
import { GuildPinItem } from "../../guild/public/GuildPinItem"
import { openGuild } from "../../rank/public/openGuild"
import { type Prize, PrizeRow } from "../../rank/public/Prizes"
import { RankBoardView } from "../../rank/public/RankBoardView"
import { serverTag } from "../league"

/** The content of a board. */
export interface Board {
  kind: GvGWeekRankType
  /** Rewards to show below the podium instead of the rank list. */
  prizes?: readonly Prize[]
  /** The text before each score. */
  prefix: string
  rows: readonly RankRow[]
  /**
   * If it is missing or null, the own row gets rank number 0.
   */
  own?: Partial<Pick<RankRow, "rank" | "score">> | null
}

/** A rank list of guilds or players, or the rewards for it. Its prefab is a `WarBoard`. */
export abstract class WarBoardView extends RankBoardView {
  #board?: Board
  #prizes!: UIList<PrizeRow>

  /**
   * The defaults of 0 here and 1 for `maxPage` serve boards that bring their rows themselves, like
   * the weekly ones. The season board overrides both.
   */
  protected get rankType(): number {
    return 0
  }

  protected get maxPage(): number {
    return 1
  }

  override onInit(): void {
    super.onInit()
    this.raiseFlags()
    this.#prizes = this.addList("content/prizeList", PrizeRow)
  }

  protected showBoard(board: Board): void {
    // `isGuildList` and `scoreText` read this field, so it has to be set before any row is filled.
    this.#board = board
    // An empty array still counts as prizes: the rank list is hidden and the prize list shows no
    // rows. Only a board without `prizes` brings the rank list back.
    this.need("content/rankList").active = !board.prizes
    this.need("content/prizeList").active = !!board.prizes
    this.showRows(board.rows)
    this.#prizes.datas = [...(board.prizes ?? [])]
    this.#showOwnRow(board)
  }

  /** Call it after the player has chosen another list. */
  protected scrollToTop(): void {
    // Both lists are reset, including the hidden one, so it starts at the top when it is shown
    // next.
    for (const list of ["rankList", "prizeList"]) this.need(`content/${list}`, ScrollView).scrollToTop()
  }

  /**
   * False until the first call of `showBoard`.
   */
  protected get isGuildList(): boolean {
    return this.#board?.kind === GvGWeekRankType.Guild
  }

  override scoreText(score: number): string {
    return `${this.#board?.prefix ?? ""}${StringUtil.GetNumString(score)}`
  }

  /**
   * A frame holds a node for the head and one for the guild's pin. Both are switched on each call,
   * so a frame used before for the other kind doesn't keep its old picture.
   */
  override showPicture(frame: Node, row: RankRow): void {
    need(frame, "frame").active = !this.isGuildList
    need(frame, "GuildPinItem").active = this.isGuildList
    if (this.isGuildList) new GuildPinItem(this, need(frame, "GuildPinItem")).SetItem(row.guild_flag)
    else super.showPicture(frame, row)
  }

  /**
   * In a guild list `belong_id` is the id of a guild, so it must not reach the base method, which
   * handles players.
   */
  override showPlayer(row: RankRow | undefined): void {
    if (row && this.isGuildList) openGuild(row.belong_id)
    else super.showPlayer(row)
  }

  /** Rows of guilds don't react to taps. Their cards open only from the podium. */
  override onRowTap(row: RankRow): void {
    if (!this.isGuildList) super.onRowTap(row)
  }

  override showExtras(node: Node, { serv_id }: RankRow): void {
    this.showRealm(node, serverTag(serv_id))
  }

  protected override hasFigure(row: RankRow): boolean {
    return !this.isGuildList && super.hasFigure(row)
  }

  /**
   * A taken place gets the server tag before the name. An empty one shows a score of 0 with the
   * usual prefix.
   */
  protected override showPodiumExtras(place: Node, row?: RankRow): void {
    if (row) need(place, "name", Label).text = `${serverTag(row.serv_id)}${row.name}`
    else need(place, "score", Label).text = this.scoreText(0)
  }

  /**
   * Does nothing here, as weekly boards redraw on their own event. The season board overrides it.
   */
  protected override onRankUpdate(): void {}

  /** Shows the player's guild or the player, depending on the list. */
  #showOwnRow({ own }: Board): void {
    this.showOwn(own ?? {})
    const row = this.need("content/meRank")
    showRankNumber(need(row, "place"), own?.rank ?? 0)
    const hasGuild = ISN("RoleDataCache").HasGuild()
    const { name, guild_flag } = ISN("GuildDataCache").GetGuildInfo()
    // In a guild list, a player without a guild gets the `NoGuild` text, no server tag and no
    // picture. In a player list the row is shown in full, with or without a guild.
    const isShown = !this.isGuildList || hasGuild
    if (this.isGuildList) need(row, "name", Label).text = hasGuild ? name : GetLanguage(Texts.NoGuild)
    this.showRealm(row, isShown ? serverTag(ISN("RoleDataCache").GetServerId()) : "")
    need(row, "imgFrame").active = isShown
    // `showPicture` expects a whole row, so `EMPTY` supplies the other fields. The flag and the
    // head are both passed, and the kind of the list decides which way the picture is drawn.
    if (isShown) this.showPicture(need(row, "imgFrame"), { ...EMPTY, guild_flag, head: ownHead() })
  }
}

/**
 * `figure` is undefined in spite of its type, so don't pass this row to code that reads the
 * figure.
 */
const EMPTY: RankRow = {
  rank: 0,
  belong_id: 0,
  name: "",
  score: 0,
  serv_id: 0,
  extra: [],
  guild_flag: [],
  head: { url: "", frame_id: 0 },
  figure: undefined as never,
}
