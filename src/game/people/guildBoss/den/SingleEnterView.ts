/*
 * Runs the den's entry page: it shows the boss for the player's level, the player's rank and the
 * keys, and starts the fight. The rank comes with the opening argument and is drawn once, while
 * the keys are read again from the bag and the dungeon info at updates. A timer redraws the
 * countdown to the next key. Level and boss are derived on each use, so the fight starts with the
 * current ones.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ChapterType } from "../../../../battle/enums"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildRank } from "../../../../config/contract/guild"
import { DEN_KEY } from "../../../../config/contract/hunt"
import { NEXT_KEY } from "../../../../config/contract/trials"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { ChapterEventDefine } from "../../../fight/chapter/ChapterEventDefine"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { showModeRules } from "../../../shared/message/showRules"
import { owned } from "../../../shared/prices"
import { ownHead, showHead } from "../../../shared/widgets/heads"

/**
 * Must equal the name that `GuildWarDataCache` passes to `countRed`, or the badge on the chest
 * button loses its count.
 */
const CHESTS = "guild_single_boss_box"
/**
 * Takes the second element of the setting: the number of keys from which the countdown is hidden.
 */
const [, ENOUGH_KEYS] = ConfigGlobal.league_solo_chapter_recover
const MANY = 99

/** The entry page of the den: its boss, the player's rank and keys. */
export class SingleEnterView extends BaseView {
  declare openArgs: [own: Messages["guild.guild_rank_my_info_s2c"]]
  override poolTime = 3000
  override fullScreen = true

  override onInit(): void {
    this.onClick("btnHelp", () => showModeRules(ChapterType.Solo))
    this.onClick("panel/buttons/btnRank", () => ISN("GuildControl").send_29_20(GuildRank.Solo, 1))
    this.onClick("panel/buttons/btnBox", () => {
      // The window opens without waiting for the reply. It first draws what the cache holds, and
      // again when the reply arrives.
      ISN("GuildWarControl").reqSoloBossInfo()
      uiMgr.openView("SingleBoxView")
    })
    this.onClick("panel/buttons/btnFight", () => this.#fight())
    this.addRedPoint(CHESTS, this.need("panel/buttons/btnBox"), { x: 30, y: 30 })
  }

  /**
   * Both events matter: the number of keys comes from the bag, the time of the next one from the
   * dungeon info.
   */
  override registerUpdateHandler(): void {
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#showKeys)
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, this.#showKeys)
  }

  override onAfterOpen(): void {
    const { my_rank } = this.openArgs[0]
    // Without an entry the rank is 0, which shows the dash of `no_rank` and leaves the number
    // empty.
    const { rank = 0, role_name = "", value = 0 } = my_rank ?? {}
    this.need("title/txtTitle", Label).text = configChapter_type.getDataByKey(ChapterType.Solo)?.name ?? ""
    this.showMonster(this.#beast, this.need("stage/model"), 5)
    showHead(this, this.need("panel/own/head"), ownHead())
    this.need("panel/own/txtName", Label).text = role_name
    this.need("panel/own/txtLevel", Label).text = `Lv.${ISN("RoleDataCache").GetLevel()}`
    this.need("panel/own/txtDamage", Label).text = StringUtil.GetNumString(value)
    this.need("panel/own/no_rank").active = rank <= 0
    this.need("panel/own/txtRank", Label).text = rank > 0 ? String(rank) : ""
    this.#showKeys()
    this.every(1, () => this.#showNextKey())
  }

  /** The boss's level, which rises when the player defeats it. */
  get #level(): number {
    // A `max_level` of 0 counts as level 1, so there is a level to look up before the first win.
    return chapterDataCache.getDungeonInfoByID(ChapterType.Solo).max_level || 1
  }

  get #beast(): number {
    // Uses the first row whose `index` is the level, and 0 as the model if there is none.
    return configLeague_solo_chapter.getDataByList("index", this.#level)?.[0]?.bossModel ?? 0
  }

  #showKeys(): void {
    const keys = owned(DEN_KEY)
    // 99 keys show as "99", 100 as "99+".
    this.need("panel/keys/txtKeys", Label).text = keys > MANY ? `${MANY}+` : String(keys)
    this.need("panel/buttons/btnFight", Button).grey = !keys
    this.#showNextKey()
  }

  #showNextKey(): void {
    const { ext = [] } = chapterDataCache.getDungeonInfoByID(ChapterType.Solo)
    const next = ext.find(({ k }) => k === NEXT_KEY)?.v ?? 0
    // The countdown needs both a supply below the limit and a known time. A missing entry in `ext`
    // gives 0 and hides it.
    const isComing = owned(DEN_KEY) < ENOUGH_KEYS && next > 0
    // `next` is a point in time in server seconds: at server time 940, a `next` of 1000 leaves 60
    // seconds.
    const wait = TimeUtil.formatTimeForSecond(next - TimeUtil.serverTime)
    this.need("panel/keys/txtNext", Label).text = isComing ? textWith(Texts.NextKeyIn, wait) : ""
  }

  /**
   * Checks the keys at the click, so without one the player gets a message and no request to enter
   * is made.
   */
  #fight(): void {
    if (owned(DEN_KEY)) ISN("DungeonControl").enter(ChapterType.Solo, this.#level, this.#beast)
    else tip(Texts.NoAttemptsLeft)
  }
}
