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
