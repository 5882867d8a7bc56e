/** Chat channels. */
export enum Channel {
  World = 1,
  Private = 2,
  Guild = 3,
  News = 5,
  Cross = 6,
  Marry = 8,
}

/** Kinds of message content. */
export enum ChatContentType {
  Conetnt = 1,
  Face = 2,
  /** A card that opens a screen. */
  Share = 3,
  Voice = 4,
  Pic = 5,
}

/** Cards that players post. */
export enum ChatLinkType {
  PvpShare = 1,
  FarmHelp = 2,
  MakeTeam = 3,
  GuildBossNotice = 5,
  SkillTab = 13,
  PetTab = 14,
  CrossWarReport = 15,
  ParkingCall = 17,
  ArtifactGemInfo = 19,
  MoleScoreshare = 20,
  SlaveHelp = 22,
  DateApply = 25,
  MarryApply = 26,
  WeddingInvite = 27,
  DivoreApply = 28,
}

/** The state of a red envelope for the player. */
export enum RedBagState {
  /** The player's own envelope, not sent yet. */
  UnSent = 1,
  UnClaimed = 2,
  Received = 3,
  FinishEd = 4,
  NoTimes = 5,
  Expired = 6,
}

/** Cards that the server posts. */
export enum ServerCard {
  Message = 4,
  QuizNotice = 6,
  QuizResult = 7,
  QuizAnswer = 8,
  GuildHelp = 9,
  News = 10,
  RedBag = 11,
  /** Names the player who got the largest share of an envelope. */
  RedBagTip = 12,
  MoonCard = 16,
  GroupBuy = 18,
}

/** Keys of a message's numeric extra fields. */
export enum ChatField {
  GuildCareer = 1,
  /** 1: a right answer in the guild quiz. */
  GuildAnswer = 2,
  Title = 5,
  Bubble = 7,
  Country = 8,
}

/** The result of opening an envelope. */
export enum RedBagReply {
  Done = 0,
  TooLate = 1,
  Gone = 2,
}

/** The channel to which an envelope is sent. */
export enum RedBagType {
  Guild = 0,
  News = 1,
}

/** The `type` of the message that offers the player an envelope of their own to send. */
export const OWN_ENVELOPE = 1

/** Whether a message opens or closes an additional channel. */
export enum ChannelChange {
  Opened = 0,
  Closed = 1,
}

/** The type of announcements that offer a newer release. */
export const NEW_VERSION = 4

/** Whether players can write to customer service. */
export enum ServiceState {
  Closed = 0,
  Open = 1,
  OpenAgain = 2,
  Ended = 3,
}

/** How an announcement is shown: bits of `tips`. */
export enum MarqueeTip {
  /** Moves across the screen. */
  Roll = 1,
  Box = 2,
}

/** A request about appeals against a chat ban: how many were received, or a new one. */
export enum Appeal {
  Ask = 0,
  Submit = 1,
}
