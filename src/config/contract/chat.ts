/** The server's numbers of the channels. */
export enum Channel {
  World = 1,
  Private = 2,
  Guild = 3,
  News = 5,
  Cross = 6,
  Marry = 8,
}

/** What a message consists of. */
export enum ChatContentType {
  Conetnt = 1,
  Face = 2,
  /** A card that leads somewhere. */
  Share = 3,
  Voice = 4,
  Pic = 5,
}

/** The cards that players can post. */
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

/** How a red envelope stands for the player. */
export enum RedBagState {
  /** The player's own, to be sent. */
  UnSent = 1,
  UnClaimed = 2,
  Received = 3,
  FinishEd = 4,
  NoTimes = 5,
  Expired = 6,
}

/** The cards that the server posts. */
export enum ServerCard {
  Message = 4,
  QuizNotice = 6,
  QuizResult = 7,
  QuizAnswer = 8,
  GuildHelp = 9,
  News = 10,
  RedBag = 11,
  /** Who got the most from an envelope. */
  RedBagTip = 12,
  MoonCard = 16,
  GroupBuy = 18,
}

/** Extra fields of a message that are numbers. */
export enum ChatField {
  GuildCareer = 1,
  /** 1: a right answer in the guild's quiz. */
  GuildAnswer = 2,
  Title = 5,
  Bubble = 7,
  Country = 8,
}

/** What has come of a tap on an envelope. */
export enum RedBagReply {
  Done = 0,
  TooLate = 1,
  Gone = 2,
}

/** Where an envelope is sent to. */
export enum RedBagType {
  Guild = 0,
  News = 1,
}
