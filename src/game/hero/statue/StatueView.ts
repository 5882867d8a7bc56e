/*
 * Shows the statue's level, the attributes of the selected tab and the price of drawing new ones.
 * Opening the view requests the state; `#onInfo` stores the reply, selects a tab, and redraws the
 * tabs and then the lines, which also recomputes the price. Taps send requests through
 * `StatueCotrol`, and the shown data changes when events come back. The selected tab (`#suitId`)
 * and the tab in use (`#usedTab`) are separate values, and the foot of the panel compares them.
 */
import type { StatueAttr } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { update } from "../../../base/update"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PlayerAttr } from "../../../config/contract/character"
import { ErrorId } from "../../../config/contract/errors"
import { GainBuffType } from "../../../config/contract/gainBuffs"
import { StatueRowState } from "../../../config/contract/statue"
import { viewRequests } from "../../../core/viewRequests"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { UIList } from "../../../ui/list/UIList"
import { showError } from "../../../ui/text/showError"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { TabRow } from "../../../ui/widgets/TabRow"
import { confirm } from "../../shared/message/confirm"
import { owned, showOutlinedPrice } from "../../shared/prices"
import { GainBuff } from "../../shared/widgets/GainBuff"
import { ResItems } from "../../shared/widgets/ResItems"
import { GainBuffEventDefine, GainBuffItemId } from "../gainBuff/GainBuffDefine"
import { RoleEventDefine } from "../role/RoleDefine"
import { BuffEntryItem } from "./BuffEntryItem"
import { drawPrice } from "./drawPrice"
import type { StatueInfo } from "./StatueControl"
import { StatueEventDefine } from "./StatueDefine"

/**
 * The resource that pays for a draw. Its id also filters `ROLE_RES_UPDATE`.
 */
const DUST = PlayerAttr.ROLE_NUTRIENTS
/**
 * The numbers are also part of node paths, so `panel/tab1` to `panel/tab3` have to exist.
 */
const TABS = [1, 2, 3]
const UNLOCK_EFFECT = "prefab/ui-effect/Qx_tx_diaoxiang_jiesuo"
const ATTRIBUTE_EFFECT = "prefab/ui-effect/Qx_tx_diaoxiang_citiao"
const DRAW_EFFECT = "prefab/ui-effect/Qx_tx_diaoxiang_gongpin"

/** Position of an effect, from the upper left corner of its row. */
const ROW_EFFECT_POSITION = { x: 310, y: -35 }

/** Draws attributes for the statue. Each of its three tabs has its own; one tab is in use. */
export class StatueView extends BaseView {
  override poolTime = 3000
  override fullScreen = true
  /**
   * `#onInfo` updates this object in place, and `StatueDetailView` receives the same object.
   * `maxLevel` is read from the last row, so the table has to be in ascending order; an empty
   * table gives 1.
   */
  readonly cfg = { exp: 0, level: 1, maxLevel: configStatue_level.rows.at(-1)?.level ?? 1 }
  readonly #cache = ISN("StatueDataCache")
  #info: StatueInfo | undefined
  /** `viewRequests.reconnects` at the last received state; undefined before the first one after opening. */
  #reconnects: number | undefined
  #usedTab = 1
  #tabs!: TabRow
  /**
   * One entry for each row of `configStatue_pos`, undefined where the tab has no attribute. The
   * price, the checks before a draw and the effects all read it.
   */
  #buffList: (StatueAttr | undefined)[] = []
  /** Price of a draw; 0 if nothing can be drawn. */
  #nutrientsToDraw = 0
  #list!: UIList<BuffEntryItem>
  #resources!: ResItems
  #buff!: GainBuff

  override onInit(): void {
    this.#list = this.addList("panel/scroll", BuffEntryItem, { atOnce: true, scrolls: false })
    this.#resources = new ResItems(this)
    this.#resources.init([DUST])
    this.#buff = new GainBuff(this.need("buff"), this, GainBuffType.StatueBuff, GainBuffItemId[GainBuffType.StatueBuff])
    // Taps go through `#choose`, which refuses tabs that the statue's level hasn't opened.
    this.#tabs = new TabRow(this, "panel/tab", TABS, tab => this.#choose(tab))
    for (const tab of TABS)
      this.onClick(`panel/tab${tab}/selected/btnRename`, () => uiMgr.openView("StatueRenameView", tab))
    this.onClick("btnDetail", () => uiMgr.openView("StatueDetailView", this.cfg))
    this.onClick("panel/foot/btnUse", () => ISN("StatueCotrol").sendTabchange(this.#suitId))
    this.onClick("panel/foot/btnDraw", () => this.#onDraw())
  }

  override registerUpdateHandler(): void {
    this.addEvent(StatueEventDefine.HOME_FARM_STATUE_INFO_BACK, this.#onInfo)
    this.addEvent(StatueEventDefine.HOME_FARM_STATUE_UPDATE_BUFF_LOCK, this.#showLines)
    this.addEvent(StatueEventDefine.HOME_FARM_STATUE_UPDATE_TAB_NAME, this.#showTabs)
    // Only the mark of the tab in use moves. The selected tab keeps its attributes, so the lines
    // aren't redrawn.
    this.addEvent(StatueEventDefine.HOME_FARM_STATUE_UPDATE_TAB_IDX, ({ tab }: { tab: number }) => {
      this.#usedTab = tab
      this.#showTabs()
    })
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, id => {
      if (id !== DUST) return
      this.#resources.update()
      this.#showPrice()
    })
    this.addEvent(GainBuffEventDefine.GAINBUFF_INFO_UPDATE, () => this.#buff.update())
  }

  override onAfterOpen(): void {
    // Makes the next reply select `show_tab`. If the instance is reused after a reconnect, the old
    // count would otherwise keep the former tab selected.
    this.#reconnects = undefined
    ISN("StatueCotrol").reqStatueInfo()
    this.#resources.update()
    this.#buff.update()
    this.every(1, () => this.#buff.update())
  }

  get #suitId(): number {
    return this.#tabs.current
  }

  /** Handles a tap on an attribute: unlocks its slot, or locks or releases the attribute. */
  onLine({ pos, is_lock }: StatueAttr): void {
    // Locking and releasing use the same request. The state before the tap picks the text, which
    // is shown without waiting for the reply: a nonzero `is_lock` gives the text for a release.
    if (is_lock !== StatueRowState.LevelUnlockable) {
      tip(is_lock ? Texts.AttributeReleased : Texts.AttributeLocked)
      ISN("StatueCotrol").reqStatueSetBuffLockState(pos, this.#suitId)
      return
    }
    ISN("StatueCotrol").reqStatueUnlockBuff(pos, this.#suitId)
    audioMgr.playSound("diaoxiang_jiesuo")
    this.#playOn(pos, UNLOCK_EFFECT)
  }

  /**
   * `#info` and `cfg` have to be set first, because `#showTabs` and `#showLines` read them.
   */
  #onInfo(info: StatueInfo): void {
    this.#info = info
    const { exp, level, tab, show_tab } = info
    update(this.cfg, { exp, level })
    this.need("imgTitle/txtTitle", Label).text = `${GetLanguage(Texts.LevelWord)} ${level}`
    // `expend` is the total experience at which a level begins. If level 6 begins at 4000 and
    // level 7 at 5000, 4500 experience gives a progress of 0.5 and the text "500/1000". Without a
    // next level the bar is full and shows only the total.
    const begin = configStatue_level.getDataByKey(level)?.expend ?? 0
    const next = configStatue_level.getDataByKey(level + 1)?.expend
    this.need("statue/exp", ProgressBar).progress = next === undefined ? 1 : (exp - begin) / (next - begin)
    this.need("statue/exp/txtExp", Label).text = next === undefined ? String(begin) : `${exp - begin}/${next - begin}`
    this.#usedTab = tab
    this.need("panel/foot").active = true
    // The state that is requested again after a reconnect names the tab in use. The selected one stays.
    const { reconnects } = viewRequests
    // On the first reply after opening, `#reconnects` is undefined, so the count is compared with
    // itself and `show_tab` is selected. If the count then rises from 2 to 3, the next reply keeps
    // the selection, and storing 3 lets later replies select again.
    if ((this.#reconnects ?? reconnects) === reconnects) this.#tabs.choose(show_tab)
    this.#reconnects = reconnects
    this.#showTabs()
    this.#showLines()
  }

  /**
   * Ignores taps until the state has arrived. The attributes come from the stored state, so
   * changing the tab sends no request.
   */
  #choose(tab: number): void {
    const level = levelFor(tab)
    if (!this.#info) return
    if (this.cfg.level < level) {
      tip(Texts.OpensWithStatue, level)
      return
    }
    this.#tabs.choose(tab)
    this.#showTabs()
    this.#showLines()
  }

  #showTabs(): void {
    for (const tab of TABS) {
      // `||` also replaces an empty name by the default one. Tab 1 uses `FirstStatueTab` itself
      // and tab 3 the id two above it, so the three texts need consecutive ids.
      const name =
        this.#info?.tab_list.find(entry => entry.tab === tab)?.name || GetLanguage(Texts.FirstStatueTab - 1 + tab)
      const isOpen = this.cfg.level >= levelFor(tab)
      this.#tabs.title(tab, name)
      this.need(`panel/tab${tab}/normal/imgLock`).active = !isOpen
      this.need(`panel/tab${tab}/normal/txtName`).active = isOpen
    }
    // Exactly one of the button and the mark is visible.
    this.need("panel/foot/btnUse").active = this.#suitId !== this.#usedTab
    this.need("panel/foot/imgUsed").active = this.#suitId === this.#usedTab
  }

  #showLines(): void {
    const lines = this.#info?.tab_list.find(({ tab }) => tab === this.#suitId)?.attr_list ?? []
    // Some servers also send slots that the statue's level doesn't unlock yet.
    const sorted = lines.filter(line => line.is_lock !== StatueRowState.LevelLock).sort((a, b) => a.pos - b.pos)
    // Rows are filled in order of `pos`, without gaps: with three rows, attributes at 1 and 3 give
    // the first two rows and leave the third undefined. An index in this list is therefore not
    // `pos - 1`.
    this.#buffList = configStatue_pos.rows.map((_, i) => sorted[i])
    this.#list.datas = this.#buffList
    this.#showPrice()
  }

  #showPrice(): void {
    // At a price of 0 a text takes the place of the number, so it is set after
    // `showOutlinedPrice`.
    this.#nutrientsToDraw = drawPrice(this.#buffList)
    const price = this.need("panel/foot/price")
    showOutlinedPrice(this, price, DUST, this.#nutrientsToDraw)
    if (!this.#nutrientsToDraw) need(price, "txtPrice", Label).text = GetLanguage_UI(Texts.NothingToDraw)
  }

  #onDraw(): void {
    // The first reason that applies wins. A price of 0 has to be caught before the dust is
    // compared, since no stock is below 0. With a price of 15 and 12 dust the result is
    // `TooLittleDust`.
    const refusal = this.#buffList.some(line => line?.is_lock === StatueRowState.LevelUnlockable)
      ? ErrorId.UnlockFirst
      : !this.#nutrientsToDraw
        ? ErrorId.AllLocked
        : owned(DUST) < this.#nutrientsToDraw
          ? ErrorId.TooLittleDust
          : 0
    if (refusal) {
      showError(refusal)
      return
    }
    // Asks first if an attribute that isn't locked has the best quality of the statue's level.
    // Locked ones don't count.
    const best = this.#cache.getMaxQualityByLev(this.cfg.level)
    const hasBest = this.#buffList.some(line => line?.is_lock === StatueRowState.BuffUnlock && line.quality === best)
    if (!hasBest) this.#sendDraw()
    else confirm(GetLanguage(Texts.ConfirmBestAttribute), () => this.#sendDraw(), { todayTog: "sendDraw9" })
  }

  /**
   * Effects and sound start with the request, not with the reply. After a confirmation, the tab
   * and the attributes are those at the moment of consent.
   */
  #sendDraw(): void {
    ISN("StatueCotrol").reqStatueDraw(this.#suitId)
    this.addUIEffect(DRAW_EFFECT, this.node, 1, { x: 0, y: 300 })
    audioMgr.playSound("qiling_qidao")
    for (const line of this.#buffList)
      if (line?.is_lock === StatueRowState.BuffUnlock) this.#playOn(line.pos, ATTRIBUTE_EFFECT)
  }

  /**
   * Looks the row up by `pos`, because its index can differ. Without a row no effect is played.
   */
  #playOn(pos: number, effect: string): void {
    const index = this.#buffList.findIndex(line => line?.pos === pos)
    const row = this.#list.getItemByListId(index)
    if (row) this.addUIEffect(effect, row.need("effects"), 1.4, ROW_EFFECT_POSITION)
  }
}

/**
 * Entries are pairs of tab and level. With `[[2, 5]]`, tab 2 opens at level 5, and tab 1, which
 * has no entry, is open from level 0.
 */
function levelFor(tab: number): number {
  return ConfigGlobal.statue_tab_limit.find(([number]) => number === tab)?.[1] ?? 0
}
