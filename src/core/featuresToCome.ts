import type { Row } from "../config/Tables"

/**
 * Singletons of features that are still to be built, as far as others ask for them: any of them may be missing. Whoever
 * builds one declares it beside its class and takes its lines out here. Only the compiler reads this file.
 */
declare global {
  interface Singletons {
    ChatDataCache?: {
      /** When the role may chat again, in server seconds. */
      GetIsBanRole(roleId: number): number | undefined
      GetSound(): { voicePath: string; vcode: string; text: string } | undefined
    }
    FriendControl?: { reqOtherRoleNotice(roleId: number): void }
    GameClubModel?: {
      InitWXGameClubInfo(list: unknown): void
      GetxcxOpenTag(): boolean
      SetxcxOpenTag(flag: boolean): void
    }
    RankControl?: { reqRankList(list: readonly { type: number; server: number; page: number }[]): void }
    RankModel?: { GetRankInfoByType(type: number): { rank_list: readonly unknown[] } | undefined }
    ActivityStrategyControl?: { reqActStrategyTabJob(job: number): void }
    ActivityStrategyDataCache?: { job: number; getShowEquipCfgIdByLocation(location: number): number }
    /** Rewarded films; kinds are rows of the table Ads. */
    AdModel?: {
      /** `ext` goes to the server as it is. */
      tryWatchAd(kind: number, ext?: number): void
      getAdRewardValue(kind: number): number
      getAdWatchCount(kind: number): number
    }
    GuildControl?: {
      send_29_28(type: number): void
      send_29_29(type: number, subType: number): void
      send_29_32(): void
    }
    GvGControl?: { reqLog(roleId: number, log: string): void }
    GuildWarControl?: { reqGuildBossInfo(): void; reqGuildBossEnter(): void; reqGuildBossExit(): void }
    TeamControl?: { reqTeamCombat(): void; reqTeamExit(): void; reqTeamResult(result: number, defence: number): void }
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
    ActivityDataCache?: { GetActivityInfo(type: number): { state: number } | undefined }
    PrivilegeDataCache?: {
      privilegeIdToInfo: ReadonlyMap<number, { end_time: number } | undefined>
      getPrivilegeCardValue(effect: number, subType?: number): number
    }
    PetControl?: { reqPetChangeTabName(tab: number, name: string): void }
    SlaveControl?: { reqCaptureSlaveRename(roleId: number, name: string): void }
    PetModel?: {
      getPetInfoByPetId(petId: number): { level: number } | undefined
      getTabInfo(tab: number): { pos_info: readonly { k: number; v: number }[] } | undefined
      getTabName(tab: number): string
      checkPosUnlock(place: number): boolean
      getWearPetList(): readonly { pet_id: number; level: number; pos: number }[]
      getPetFactAttrValue(base: number, petId: number, attrId: number): number
    }
    FateDataCache?: { GetShowFate(): { lv: number; cfg: Row<"Fate"> } | undefined; UpdateRed(): void }
    ArtifactControl?: { previewBattle(artifactId: number): void }
    ArtifactDataCache?: {
      artifact_id: number
      /** The artifact that a fight lends to the player; 0: none. */
      prviewId: number
      getGenQualityList(): readonly number[]
      getGemQualityNameAndColor(quality: number, light: boolean): { nameStr: string; nameColor: number }
      getSkinLevelByID(artifactId: number): number
      getArtifactState(artifactId: number): number
      checkArtifactCanShow(artifactId: number): boolean
      getStoneInfoByID(id: number): { quality: number; suit: number; pos: number } | undefined
    }
    HorseDataCache?: {
      horse_id: number
      getSkinLevelByID(mountId: number): number
      getHorseState(mountId: number): number
      checkHorseCanShow(mountId: number): boolean
    }
    PayDataCache?: {
      CurrencyCode: string
      GetCurrencyCode(): void
      UpdateFirstPurcharse(): void
      GetPushGiftList(): readonly unknown[]
      GetPayRechargeGift(): object | null
    }
    PetDataCache?: { updatePetAttrInfo(petId: number, attributes: readonly unknown[]): void }
    CustomeHeadDataCache?: { GetIsRed(): number }
    TitleDataCache?: { curTitleId: number; CanUnLockTitle(): number }
    FrameDataCache?: { curFrameId: number; CanUnLockFrame(): number }
    BubbleDataCache?: { CanUnLockBubble(): number }
  }
}
