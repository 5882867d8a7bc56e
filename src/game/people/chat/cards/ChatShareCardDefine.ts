/*
 * Maps the type of a chat link to the card that displays it: the name of its node, the class of
 * its view and the rules for its layout. The entries are written as a list, from which a read-only
 * map keyed by `id` is built once, when the module loads. A lookup with a type that has no entry
 * gives undefined, so callers must handle that.
 */
import { ChatLinkType, ServerCard } from "../../../../config/contract/chat"
import type { Node } from "../../../../engine/Node"
import type { ChatMessageItem } from "../content/ChatMessageItem"
import type { ChatShareMessageView } from "./ChatShareMessageView"
import {
  FarmHelpShare,
  GuildBossNoticeShare,
  GuildQuestionTip,
  MakeTeamShare,
  ParkingCallShare,
  SlaveShare,
} from "./callCards"
import type { CardName } from "./cardSlots"
import { ActivityAutumCardShare, ActivityHallowmasShare, ActivityTangMoleShare, CrossWarReportView } from "./eventCards"
import { PvPShare } from "./fightCard"
import { ArtifactGemInfoShare } from "./gemCard"
import { GuildHelpShare, guildQuestionRank } from "./guildCards"
import { PetTabShare, SkillTabShare } from "./loadoutCards"
import { DateApply, DivoreApply, MarryApply, WeddingInvite } from "./marriageCards"
import { RedBagShare } from "./redBagCard"
import { answerEndShare, MessageShare, NewsShareItem, RedBagTipMessageShare } from "./textCards"

/** The card that shows links of one type. */
export interface ShareCard {
  /**
   * Comes from ChatLinkType or ServerCard. Both share the map's keys, so a value may occur just
   * once: with a duplicate, the later entry silently replaces the earlier one.
   */
  readonly id: number
  /** The name of the prefab, and of the card's node in a row. */
  readonly goName: CardName
  /**
   * The class itself, not an instance, so one entry serves any number of messages. The view is
   * handed its entry as `card` and can read the margin and the flags from it.
   */
  readonly create: new (
    parent: ChatMessageItem,
    item: Node,
    card: ShareCard,
    isTempItem?: boolean,
  ) => ChatShareMessageView
  /** Distance from the edge on the sender's side. If undefined, the card isn't aligned. */
  readonly margin?: number | Readonly<Record<"left" | "right", number>>
  /** Keeps the node in the row instead of returning it to the pool. */
  readonly notRecycle?: true
  /** The height depends on the text, and is measured before the card is shown. */
  readonly isPreCalc?: true
}

/**
 * This card's background is 32 narrower than its node. If centred, it begins 16 further in, at 72
 * + 16 = 88 on the left and 79 + 16 = 95 on the right, in line with the margins of the other
 * cards.
 */
const moonMargins = { left: 72, right: 79 }

/**
 * The order has no effect, as cards are found by `id`. A single margin applies to both sides, as
 * with 91.4 for FarmHelp, while MoonCard has one for each side. The entries with `isPreCalc` have
 * no margin, so they aren't aligned to the sender.
 */
const cards: readonly ShareCard[] = [
  { id: ChatLinkType.PvpShare, goName: "pvpShare", create: PvPShare, margin: 91.4 },
  { id: ChatLinkType.FarmHelp, goName: "farmHelpShare", create: FarmHelpShare, margin: 91.4 },
  { id: ChatLinkType.MakeTeam, goName: "makeTeamShare", create: MakeTeamShare, margin: 91.4 },
  { id: ServerCard.Message, goName: "messageShare", create: MessageShare, notRecycle: true, isPreCalc: true },
  { id: ChatLinkType.GuildBossNotice, goName: "guildBossNoticeShare", create: GuildBossNoticeShare },
  { id: ServerCard.QuizNotice, goName: "guildQuestionTip", create: GuildQuestionTip },
  { id: ServerCard.QuizResult, goName: "guildQuestionRank", create: guildQuestionRank },
  { id: ServerCard.QuizAnswer, goName: "answerEndShare", create: answerEndShare, isPreCalc: true },
  { id: ServerCard.GuildHelp, goName: "guildHelpShare", create: GuildHelpShare, margin: 89 },
  { id: ServerCard.News, goName: "newsShareItem", create: NewsShareItem, isPreCalc: true },
  { id: ServerCard.RedBag, goName: "redBagShare", create: RedBagShare, margin: 89 },
  { id: ServerCard.RedBagTip, goName: "redBagTipMessageShare", create: RedBagTipMessageShare, isPreCalc: true },
  { id: ChatLinkType.SkillTab, goName: "SkillTabShare", create: SkillTabShare, margin: 95 },
  { id: ChatLinkType.PetTab, goName: "PetTabShare", create: PetTabShare, margin: 95 },
  { id: ChatLinkType.CrossWarReport, goName: "crossWarReportShare", create: CrossWarReportView, margin: 91.4 },
  { id: ServerCard.MoonCard, goName: "ActivityAutumCardShare", create: ActivityAutumCardShare, margin: moonMargins },
  { id: ChatLinkType.ParkingCall, goName: "parkingCallShare", create: ParkingCallShare, margin: 91.4 },
  { id: ServerCard.GroupBuy, goName: "ActivityHallowmasShare", create: ActivityHallowmasShare, margin: 88 },
  { id: ChatLinkType.ArtifactGemInfo, goName: "artifactGemInfoShare", create: ArtifactGemInfoShare, margin: 102 },
  { id: ChatLinkType.MoleScoreshare, goName: "ActivityTangMoleShare", create: ActivityTangMoleShare, margin: 95 },
  { id: ChatLinkType.SlaveHelp, goName: "SlaveShare", create: SlaveShare, margin: 95 },
  { id: ChatLinkType.DateApply, goName: "DateApply", create: DateApply, margin: 95 },
  { id: ChatLinkType.MarryApply, goName: "MarryApply", create: MarryApply, margin: 95 },
  { id: ChatLinkType.WeddingInvite, goName: "WeddingInvite", create: WeddingInvite, margin: 95 },
  { id: ChatLinkType.DivoreApply, goName: "DivoreApply", create: DivoreApply, margin: 95 },
]

/** Share cards by link type. */
export const ChatShareCardDefine: ReadonlyMap<number, ShareCard> = new Map(cards.map(card => [card.id, card]))
