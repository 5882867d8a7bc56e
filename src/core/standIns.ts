import "./globals"

/**
 * Services that start-up and the frame loop ask for and that are still to come, each doing nothing. Whoever builds one
 * takes its lines out here, above and below.
 */
declare global {
  /** Where the player stands on the road. */
  var chapterDataCache: {
    chapterType: number
    curChapterId: number
    getChapterConfig(id: number): { level: number; chapter: number; section: number } | undefined
    worldBossInfo?: { today_buff: number }
  }
  var battleMain: {
    isLoadFinish: boolean
    start(): void
    update(dt: number): void
    /** What developers may change: how fast skills recover, effects' size, the fight's speed, no texts, another map. */
    skillCd: number
    effectScale: number
    timeScale: number
    hideText: boolean
    mapLv: boolean
  }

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
    MainViewModel: {
      TryJumpToMainViewPanel(tab: number, subTab?: number, extra?: readonly unknown[]): boolean
    }
    /** Rewarded films; kinds are rows of the table Ads. */
    AdModel?: {
      tryWatchAd(kind: number): void
      getAdRewardValue(kind: number): number
      getAdWatchCount(kind: number): number
    }
    GuildControl?: {
      send_29_28(type: number): void
      send_29_29(type: number, subType: number): void
      send_29_32(): void
    }
    GuildDataCache?: { IsAskHelp(type: number, subType: number): boolean }
    PrivilegeDataCache?: { getPrivilegeCardValue(effect: number, subType?: number): number }
    SkillModel?: { getSystemSkillInfoBySkillId(skillId: number): unknown }
    PetModel?: { getPetInfoByPetId(petId: number): unknown }
    RelicDataCache?: {
      findCount: number
      relicIdToInfo: ReadonlyMap<number, { cfg_id: number; location: number }>
    }
    ArtifactControl?: { previewBattle(artifactId: number): void }
    ArtifactDataCache?: {
      artifact_id: number
      getSkinLevelByID(artifactId: number): number
      getStoneInfoByID(id: number): { quality: number; suit: number; pos: number } | undefined
    }
    HorseDataCache?: { horse_id: number; getSkinLevelByID(mountId: number): number }
    PayDataCache?: { CurrencyCode: string; GetCurrencyCode(): void; UpdateFirstPurcharse(): void }
    PetDataCache?: { updatePetAttrInfo(petId: number, attributes: readonly unknown[]): void }
    SkillDataCache?: { updateSkillAttrInfo(skillId: number, attributes: readonly unknown[]): void }
    CustomeHeadDataCache?: { GetIsRed(): number }
    TitleDataCache?: { curTitleId: number; CanUnLockTitle(): number }
    FrameDataCache?: { curFrameId: number; CanUnLockFrame(): number }
    BubbleDataCache?: { CanUnLockBubble(): number }
  }
}

const nothing = () => {}

_G("battleMain", {
  ...{ isLoadFinish: true, start: nothing, update: nothing },
  ...{ skillCd: 1, effectScale: 1, timeScale: 1, hideText: false, mapLv: false },
})
_G("chapterDataCache", { chapterType: 1, curChapterId: 0, getChapterConfig: () => undefined })
ISInclude.MainViewModel = class {
  TryJumpToMainViewPanel = () => false
}
