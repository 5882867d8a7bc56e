/** The singletons that live as long as the game, in the order in which they are made and then hear of each login. */
export const startOrder = `
  AchievementControl ActivityControl AdControl ArtifactControl BagControl BattlePassControl ChapterControl DungeonControl
  ChatControl CodeInviteControl CodeInviteDataCache CommonControl GameSetting CrossWarControl CrossWarSceneControl
  DrawControl EquipControl FateControl FateDataCache GameCenterControl GameCenterModel GuildControl GuildWarControl
  GvGControl ParkingControl HorseControl LoginControl LoginModel GuideView MysteryControl NoticeCotrol PetControl
  PlantControl PvpControl RankControl RoleControl ScienceControl SevenLoginControl SkillControl SlaveControl StatueCotrol
  SurveyControl TeamControl ActivityRechargeControl ActivityAutumnDataCache ActivityChildhoodDataCache FloatADControl
  ActivityFrogDataCache ActivityFrogControl ActivityHalloweenDataCache HorseCarnivalControl ActivityMiningControl
  ActivityMiningDataCache MonopolyControl ActivityReverseDataCache ActivityReverseControl RobCaseDataCache RouletteControl
  ActivitySakuraDataCache ActivitySakuraControl ActivitySchoolDataCache ActivitySevenDataCache SlumberPartyControl
  ActivityStrategyControl ActivityStrategyDataCache AdventureTitleControl FriendControl FriendModel GainBuffControl
  GameClubControl GameClubModel MailControl MallControl MarryControl MarryDataCache MarryDialogDataCache PayControl
  CustomeHeadDataCache PrivilegeControl SdkControl ShareControl ShareModel TaskControl WeeklyCardControl WelfareControl
  WingControl
`
  .trim()
  .split(/\s+/)
