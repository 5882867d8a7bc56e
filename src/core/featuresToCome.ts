import type { Messages, Reward } from "../../build/generated/messages"
import { event } from "../base/event"
import type { Row } from "../config/Tables"

/**
 * Singletons of features that are still to be built, as far as others ask for them: any of them may be missing. Whoever
 * builds one declares it beside its class and takes its lines out here. Only `eventsToCome` is there when the game runs.
 */
declare global {
  /** Views that buttons, tabs and tables lead to before anybody has built them, with what they are opened with. */
  interface ViewsToCome {
    /** A channel, a partner, and what lies ready in the line to be sent. */
    ChatView: [channel?: number, partner?: number, share?: object]
    RedeemCodeView: []
    PrivilegeADView: []
    PrivilegeCardView: [card?: number]
    /** The farm to visit; the player's own when left out. */
    PlantMainView: [farm?: object]
    CircleOfFriendsView: [player?: number]
    ActivityValentineSendTipsView: [player: number]
    SingleRewardView: [result: Messages["dungeon.dungeon_result_s2c"]]
    ThiefGetView: [rewards: readonly Reward[]]
    ActivityOpenListView: []
    MarryRingUpgradeView: []
    ActivityReverseDungeonView: []
    ActivityReverseView: []
    ActivitySevenBossRewardView: []
    ActivityStrategyDungeonView: []
    ActivityStrategyRewardView: []
    ActivityStrategyView: []
    AchievementView: []
    CircleOfFriendsPosView: []
    CodeInviteView: []
    CrossWarOverView: []
    CrossWarRankView: []
    CrossWarShopView: []
    CrossWarTaskView: []
    CrossWarView: []
    FarmHelpView: []
    GuildMainView: []
    GuildSchduleView: []
    HorseRebuildView: []
    MakeTeamView: []
    MarryDialogView: []
    MarryMapSceneView: []
    MarryWeddingInfoView: []
    ParkingBattleLogView: []
    ParkingDetailLogView: []
    ParkingFriendSpaceView: []
    ParkingMainView: []
    ParkingPublicSpaceView: []
    ParkingSearchSpaceView: []
    /** With the offer to show first. */
    PayOfficialRewardView: []
    PayPushView: [offer?: object]
    PayPopView: [bundle: number]
    PayRechargeRewardView: []
    PetSelectView: []
    PiggyBankView: []
    PlantBattleLogView: []
    PlantFriendView: []
    PlantDetailLogView: []
    /** 1 the arena, 2 the competition between realms. */
    PvpMainView: [tab?: number]
    PvpResultView: [kind: number]
    /** With the mode that was fought. */
    FarmPvpResultView: [mode: number]
    ParkingPvpResultView: []
    RankView: []
    RankingRushView: []
    RechargeGiftView: []
    SevenLoginView: []
    ShareView: []
    SlaveFriendView: []
    SlaveMainView: []
    SlaveRankingView: []
    SlaveSearchView: []
    SurveyView: []
    WelfareBindView: []
    WelfareCenterView: []
    WelfareJumpView: []
    WelfareShareView: []
    WelfareVIPView: []
  }

  interface Singletons {
    // Nobody asks these for anything yet; they only have their place in the order of the start.
    AchievementControl?: object
    CodeInviteControl?: object
    CrossWarControl?: object
    GameCenterControl?: object
    GameCenterModel?: object
    ParkingControl?: object
    PlantControl?: {
      reqFarmInfo(roleId: number): void
      /** Asks a friend for help against a thief. */
      req_home_farm_robber_share_c2s(roleId: number, landId: number, thiefRoleId: number, cropId: number): void
    }
    PlantModel?: { tryOpenFarm(farm: object): void }
    /** `reopen` are the views that come back after the duel. */
    PvpControl?: {
      reqSoloStart(roleId: number, reopen: readonly (readonly [view: string, ...values: unknown[]])[]): void
    }
    SevenLoginControl?: object
    SurveyControl?: object
    ActivityRechargeControl?: object
    ActivityAutumnDataCache?: object
    ActivityChildhoodDataCache?: object
    ActivityFrogDataCache?: object
    ActivityFrogControl?: object
    ActivityHalloweenDataCache?: object
    HorseCarnivalControl?: object
    ActivityMiningControl?: object
    ActivityMiningDataCache?: object
    MonopolyControl?: object
    RobCaseDataCache?: object
    ActivitySakuraDataCache?: object
    ActivitySakuraControl?: object
    ActivitySchoolDataCache?: object
    ActivitySevenDataCache?: object
    SlumberPartyControl?: object
    GameClubControl?: object
    MarryControl?: object
    MarryDialogDataCache?: { GetLoverGender(): number }
    ShareControl?: object
    ShareModel?: object
    WeeklyCardControl?: object
    WelfareControl?: object
    /** Above 0 once the account belongs to somebody. */
    WelfareDataCache?: { bindState: number }

    GameClubModel?: {
      InitWXGameClubInfo(list: unknown): void
      GetxcxOpenTag(): boolean
      SetxcxOpenTag(flag: boolean): void
    }
    ActivityStrategyControl?: { reqActStrategyTabJob(job: number): void }
    ActivityStrategyDataCache?: { job: number; getShowEquipCfgIdByLocation(location: number): number }
    GuildControl?: {
      /** Sets something about the guild: 6 is its flag. */
      send_29_6(k: number, v: number): void
      /** Asks for a page of the ranks of damage; 2 is the team's boss. */
      send_29_20(type: number, page: number): void
      send_29_28(type: number): void
      send_29_29(type: number, subType: number): void
      send_29_32(): void
    }
    GvGControl?: { reqLog(roleId: number, log: string): void }
    GuildWarControl?: { reqGuildBossInfo(): void; reqGuildBossEnter(): void; reqGuildBossExit(): void }
    TeamControl?: {
      reqTeamCombat(): void
      reqTeamExit(): void
      reqTeamResult(result: number, defence: number): void
      reqTeamChoosePet(list: readonly { k: number; v: number }[]): void
    }
    /** The hunt for the guild's boss, by the server's clock. */
    GuildWarDataCache?: {
      sratBattleTime: number
      endBattleTime: number
      bossIndex: number
      bossCurHp: number
      in_sec: number
      popTips: boolean
      collectCombat: boolean
    }
    CrossWarSceneControl?: { reqBattleResult(type: number, winner: number): void }
    CrossWarSceneDataCache?: { currenSceneType: number }
    ActivityReverseControl?: { send_24_111(chapterId: number, stars: number): void }
    ActivityReverseDataCache?: { getInfo(): { equip_list: ReadonlyMap<number, number> } }
    GuildDataCache?: {
      /** 1 by schedule while it runs. */
      act_list: ReadonlyMap<number, number>
      boxMap: ReadonlyMap<number, unknown>
      IsAskHelp(type: number, subType: number): boolean
    }
    /** Those who ask for help against thieves, by crop. */
    PlantDataCache?: { helpList: ReadonlyMap<number, unknown> }
    MarryDataCache?: { GetMarryStateInfo(): { stage: number; invitationCard: number } | undefined }
    SurveyDataCache?: { surveyList: readonly unknown[] }
    CodeInviteDataCache?: { getRed(): number }
    SevenLoginDataCache?: { day: number; getDayMax: readonly number[]; getIsShowBtn(): boolean }
    SlaveControl?: { reqCaptureSlaveRename(roleId: number, name: string): void }
  }
}

type None<T extends never> = T
/** A mistake here names a view that is built by now: take its line out above. */
export type BuiltByNow = None<keyof Views & keyof ViewsToCome>

/** What features to come will tell on `normalEvent`. Their builder declares these beside the others of the feature. */
export const eventsToCome = {
  GUILD_HELP_UPDATE: event("GUILD_HELP_UPDATE"),
  GUILD_ACT_INFO_UPDATE: event("GUILD_ACT_INFO_UPDATE"),
  GUILD_BOX_SHOW: event("GUILD_BOX_SHOW"),
  /** With another player's farm. */
  ROLE_HOME_FARM_INFO_BACK: event<[farm: { role_id: number }]>("ROLE_HOME_FARM_INFO_BACK"),
  FARM_HELP_LIST: event("FARM_HELP_LIST"),
  MARRY_PARTY_INFO: event("MARRY_PARTY_INFO"),
  SEVEN_LOGIN_INFO_UPDATE: event("SEVEN_LOGIN_INFO_UPDATE"),
  SEVEN_LOGIN_REWARDLIST_UPDATE: event("SEVEN_LOGIN_REWARDLIST_UPDATE"),
  SURVEY_INFO_UPDATE: event("SURVEY_INFO_UPDATE"),
  OnInviteInfoUpdate: event("OnInviteInfoUpdate"),
}
