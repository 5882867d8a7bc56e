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

/** How the links of one kind are shown. */
export interface ShareCard {
  readonly id: number
  /** The prefab, and the card's place in a row. */
  readonly goName: CardName
  readonly create: new (
    parent: ChatMessageItem,
    item: Node,
    card: ShareCard,
    isTempItem?: boolean,
  ) => ChatShareMessageView
  /** From the edge at which its sender stands. */
  readonly margin?: number
  /** Its node stays in the row. */
  readonly notRecycle?: true
  /** The card's height follows its text. */
  readonly isPreCalc?: true
}

const measured = { isPreCalc: true } as const

const cards: readonly ShareCard[] = [
  { id: 1, goName: "pvpShare", create: PvPShare, margin: 91.4 },
  { id: 2, goName: "farmHelpShare", create: FarmHelpShare, margin: 91.4 },
  { id: 3, goName: "makeTeamShare", create: MakeTeamShare, margin: 91.4 },
  { id: 4, goName: "messageShare", create: MessageShare, notRecycle: true, ...measured },
  { id: 5, goName: "guildBossNoticeShare", create: GuildBossNoticeShare },
  { id: 6, goName: "guildQuestionTip", create: GuildQuestionTip },
  { id: 7, goName: "guildQuestionRank", create: guildQuestionRank },
  { id: 8, goName: "answerEndShare", create: answerEndShare, ...measured },
  { id: 9, goName: "guildHelpShare", create: GuildHelpShare, margin: 89 },
  { id: 10, goName: "newsShareItem", create: NewsShareItem, ...measured },
  { id: 11, goName: "redBagShare", create: RedBagShare, margin: 89 },
  { id: 12, goName: "redBagTipMessageShare", create: RedBagTipMessageShare, ...measured },
  { id: 13, goName: "SkillTabShare", create: SkillTabShare, margin: 95 },
  { id: 14, goName: "PetTabShare", create: PetTabShare, margin: 95 },
  { id: 15, goName: "crossWarReportShare", create: CrossWarReportView, margin: 91.4 },
  { id: 16, goName: "ActivityAutumCardShare", create: ActivityAutumCardShare, margin: 88 },
  { id: 17, goName: "parkingCallShare", create: ParkingCallShare, margin: 91.4 },
  { id: 18, goName: "ActivityHallowmasShare", create: ActivityHallowmasShare, margin: 88 },
  { id: 19, goName: "artifactGemInfoShare", create: ArtifactGemInfoShare, margin: 102 },
  { id: 20, goName: "ActivityTangMoleShare", create: ActivityTangMoleShare, margin: 95 },
  { id: 22, goName: "SlaveShare", create: SlaveShare, margin: 95 },
  { id: 25, goName: "DateApply", create: DateApply, margin: 95 },
  { id: 26, goName: "MarryApply", create: MarryApply, margin: 95 },
  { id: 27, goName: "WeddingInvite", create: WeddingInvite, margin: 95 },
  { id: 28, goName: "DivoreApply", create: DivoreApply, margin: 95 },
]

/** By the kind of link. */
export const ChatShareCardDefine: ReadonlyMap<number, ShareCard> = new Map(cards.map(card => [card.id, card]))
