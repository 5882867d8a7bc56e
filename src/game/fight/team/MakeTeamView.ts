/*
 * Runs the team room from the shared team data. Button taps send requests through TeamControl, and
 * TEAM_INFO_CHANGE leads to #refresh, which copies the level and the search state from the data
 * and redraws everything. Choosing a level and starting a search also change the local copies at
 * once, so the screen reacts before the answer, and the next refresh replaces them. A team is
 * created on opening if there is none, and once more if it is gone after a reconnect.
 */
import { Texts } from "../../../../build/generated/texts"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ChatContentType, ChatLinkType } from "../../../config/contract/chat"
import { KNOT, ROPE } from "../../../config/contract/goods"
import { TEAM_SIZE } from "../../../config/contract/team"
import { SWEEP_DELAY, TeamDungeonKey } from "../../../config/contract/trials"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { quickTaps } from "../../../engine/quickTaps"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { RankTitle } from "../../../ui/widgets/RankTitle"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { confirm } from "../../shared/message/confirm"
import { owned } from "../../shared/prices"
import { isReady, TeamEvent } from "./TeamDefine"
import { TeamSlot } from "./TeamSlot"

/**
 * These paths follow the nesting in the prefab and must change with it.
 */
const LEFT = "root/nodeDesc/level/btnLeft"
const RIGHT = "root/nodeDesc/level/btnRight"
const MATCH = "root/nodeBtn/node1/btnMatch"
const READY = "root/nodeBtn/node/btnReady"
const SWEEP = "root/nodeBtn/node/btnSweep"
/** Seconds between two invitations in the chat. */
const SHARE_COOLDOWN = 10
/** Distance between a hero's head and the title. */
const TITLE_GAP = 88

/** The team room, with the difficulty level and the members. The fight starts when all three members are ready. */
export class MakeTeamView extends BaseView {
  override poolTime = 3000
  override fullScreen = true
  readonly #data = ISN("TeamDataCache")
  /**
   * Slots, titles and the data's member_list share one index, the place in the room from 0 to
   * TEAM_SIZE - 1.
   */
  #slots: TeamSlot[] = []
  #titles: RankTitle[] = []
  /**
   * A local copy of the team's level, set early by #choose and overwritten by teamDiff at each
   * refresh.
   */
  #level = 1
  #isMatching = false
  /** Seconds since the search for members started. */
  #matchTime = 0
  /**
   * Kept so that #showSearch can remove the running timer before it starts another.
   */
  #matchTimer = 0
  /** Text id, or undefined if the level can be swept. */
  #sweepRefusal: Texts | undefined
  /** Server time in seconds from which the team can be shared again. */
  #nextShareAt = 0
  /** Whether the next team info is the first one since a reconnect. */
  #isFirstInfo = false

  override onInit(): void {
    for (let place = 0; place < TEAM_SIZE; place++) {
      const node = this.need(`root/nodeTeamShow/NodeMember${place}`)
      this.#slots.push(new TeamSlot(this, node, { wings: true, onOwnPet: () => uiMgr.openView("PetSelectView") }))
      this.#titles.push(new RankTitle(this, this.need(`root/nodeTeamShow/NodeMember${place}/title`)))
    }
    this.onClick(LEFT, () => this.#choose(this.#level - 1))
    this.onClick(RIGHT, () => this.#choose(this.#level + 1))
    this.onClick(MATCH, () => this.#match())
    this.onClick("root/nodeBtn/node1/btnFriend", () => ISN("TeamControl").reqTeamApply(true))
    this.onClick("root/bg/btnShare", () => this.#share())
    // Sends 1 to become ready and 0 to take it back.
    this.onClick(READY, () => ISN("TeamControl").reqTeamReady(Number(!this.#isReady)))
    // The sweep button keeps reacting when grey, so that a tap can explain the refusal. #showSweep
    // must therefore have set #sweepRefusal for the level on the screen.
    this.onClick(SWEEP, () => {
      if (this.#sweepRefusal) tip(this.#sweepRefusal, ConfigGlobal.mopping_unlock_lvl)
      else ISN("DungeonControl").reqSweep(ChapterType.Team3, this.#level, 1)
    })
    this.closesOn("root/bg/btnClose")
  }

  override leave(): void {
    confirm(GetLanguage(Texts.LeaveTeam), () => {
      // The fight may have started since the question was opened.
      if (uiMgr.getOpenView("MakeTeamView") !== this) return
      // The server is told before the view closes. Closing alone would leave the player in the
      // team.
      ISN("TeamControl").reqTeamExit()
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(LoginEventDefine.RECONNECT_NET_LINK, () => {
      this.#isFirstInfo = true
    })
    this.addEvent(TeamEvent.TEAM_INFO_CHANGE, () => {
      // The team may be gone after a lost connection. At other times, an empty info can come between two teams.
      if (this.#isFirstInfo) this.#ensureTeam()
      // Cleared after the first info, so that later empty infos don't create a team.
      this.#isFirstInfo = false
      this.#refresh()
    })
    // The room shows how many ropes or knots the player owns, so a change of goods must redraw it.
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#refresh)
    // The fight has already hidden the room.
    this.addEvent(TeamEvent.TEAM_CLOSE, this.close, this, true)
  }

  override onAfterOpen(): void {
    uiMgr.close("ChatView")
    // Resets what an earlier opening may have left behind. The wait for the next invitation
    // therefore ends when the room is opened again.
    this.#matchTime = 0
    this.#nextShareAt = 0
    this.#isFirstInfo = false
    this.need(`${MATCH}/next`, Label).text = textWith(Texts.TakesSeconds, ConfigGlobal.max_match_time)
    // The request comes first, but #refresh doesn't wait for it. It draws the data at hand, and
    // TEAM_INFO_CHANGE draws the new team.
    this.#ensureTeam()
    this.#refresh()
  }

  #ensureTeam(): void {
    if (!this.#data.member_list.length) ISN("TeamControl").reqTeamCreate(ChapterType.Team3)
  }

  get #isReady(): boolean {
    const { own } = this.#data
    return !!own && isReady(own)
  }

  get #isFull(): boolean {
    return this.#data.member_list.length >= TEAM_SIZE
  }

  #refresh(): void {
    // The level has to be set first, because the goods, the arrows and the sweep all read it. A
    // teamDiff of 0 counts as level 1. The arrows are drawn twice: #showLevel still uses the old
    // search state, and #showSearch corrects them after #isMatching is updated.
    this.#level = this.#data.teamDiff || 1
    this.#showLevel()
    for (const place of this.#slots.keys()) this.#showMember(place)
    this.#isMatching = this.#data.isMatching
    this.#showButtons()
  }

  // The level

  #choose(level: number): void {
    // There is no range check here. The arrows keep the level valid, as they are hidden at level 1
    // and at the highest level that can be chosen.
    this.#level = level
    ISN("TeamControl").reqChooseDiff(level)
    this.#showLevel()
  }

  #showLevel(): void {
    // With at least one rope, the rope count is shown. Without ropes, the icon and the text switch
    // to knots and tell the player that this is only helping.
    const ropes = owned(ROPE)
    const ticket = ropes ? `${GetLanguage(Texts.Ropes)}: ${ropes}` : textWith(Texts.OnlyHelping, owned(KNOT))
    // The reward stands in the last part of the level. A level without parts or reward gives 0 for
    // both values.
    const [gtid = 0, amount = 0] = partsOf(this.#level).at(-1)?.reward?.[0] ?? []
    this.loadGoodsIcon(this.need("root/nodeDesc/goods/imgReward", Sprite), gtid)
    this.loadGoodsIcon(this.need("root/nodeDesc/goods/imgTicket", Sprite), ropes ? ROPE : KNOT)
    this.need("root/nodeDesc/goods/txtTicket", Label).text = ticket
    this.need("root/nodeDesc/level/txtLevel", Label).text = textWith(Texts.LevelNumber, this.#level)
    this.need("root/nodeDesc/goods/txtReward", Label).text = `${GetLanguage(Texts.Reward)}: ${amount}`
    this.#showArrows()
  }

  /** Shows the arrows while the player is alone. With several members, the level is fixed. */
  #showArrows(): void {
    const { member_list, max_diff } = this.#data
    const canChoose = member_list.length === 1 && !this.#isMatching
    // Both limits apply. With a max_diff of 5 and a max_level of 7, the right arrow disappears at
    // level 5.
    const highest = Math.min(max_diff, chapterDataCache.getDungeonInfoByID(ChapterType.Team3).max_level)
    this.need(LEFT).active = canChoose && this.#level > 1
    this.need(RIGHT).active = canChoose && this.#level < highest
    if (!canChoose) return
    const next = partsOf(this.#level + 1)
    const label = this.need("root/nodeDesc/txtTip", Label)
    // The tip appears only at the limit of max_diff, and only if the tables have a further level.
    label.node.active = next.length > 0 && this.#level === max_diff
    // If the next level opens on day 12 and the server is on day 9, the tip names 3 days. From day
    // 12 on it says that a win is needed.
    const days = (next.at(-1)?.unlock_day ?? 0) - TimeUtil.getServerOpenDay()
    label.text = days > 0 ? textWith(Texts.DaysUntilLevel, days) : GetLanguage(Texts.WinToGoDeeper)
  }

  // The team

  #showMember(place: number): void {
    const slot = this.#slots[place]!
    const member = this.#data.member_list[place]
    const at = (path: string) => this.need(`root/nodeTeamShow/NodeMember${place}/${path}`)
    // Must run before the lines below, which read isOwn and height from the slot for the member
    // shown now.
    slot.show(member)
    at("img").active = !member
    at("imgSelf").active = slot.isOwn
    at("nodeReady").active = !!member && isReady(member)
    if (!member) slot.write(GetLanguage(Texts.FreePlace), GetLanguage(Texts.Dash))
    const title = member?.figure?.current_title ?? 0
    const badge = at("title")
    badge.active = title > 0
    if (!title) return
    this.#titles[place]!.SetRankTitle(title)
    // Places the title above the hero's head, so a taller hero moves it up. With the role at 10
    // and a height of 200, it stands at 10 + 200 + 88 = 298.
    badge.y = at("role").y + slot.height + TITLE_GAP
  }

  // The buttons

  #showButtons(): void {
    const isLeader = this.#data.leader_id === ISN("RoleDataCache").GetRoleId()
    // A team can get ready only when it is full, and only the leader of a team with free places
    // can search, so these two buttons are never enabled together.
    this.#enable(READY, this.#isFull)
    this.#enable(MATCH, !this.#isFull && isLeader)
    this.need(`${READY}/txtID`, Label).text = GetLanguage(this.#isReady ? Texts.WaitForMe : Texts.Ready)
    // A quick second tap must not undo the first one.
    quickTaps.setSubject(this.need(READY), this.#isReady)
    this.#showSweep()
    this.#showSearch()
  }

  #enable(path: string, isOn: boolean): void {
    const button = this.need(path, Button)
    // Grey is only the look, and interactable decides about taps. The sweep button sets just the
    // first, so it can still show its tip.
    button.grey = !isOn
    button.interactable = isOn
  }

  #showSweep(): void {
    const { max_level, ext = [] } = chapterDataCache.getDungeonInfoByID(ChapterType.Team3)
    // The extra data is a list of key and value pairs. A missing key counts as 0, so without a
    // best level no sweep is allowed.
    const of = (key: TeamDungeonKey) => ext.find(({ k }) => k === key)?.v ?? 0
    const [day, best] = [of(TeamDungeonKey.OpenDay), of(TeamDungeonKey.BestLevel)]
    // A sweep needs three things: the level has been open for SWEEP_DELAY days, the best level
    // reaches it, and the best level reaches the general unlock level.
    const isOldEnough = day >= unlockDayOf(this.#level) + SWEEP_DELAY
    const canSweep = isOldEnough && best >= this.#level && best >= ConfigGlobal.mopping_unlock_lvl
    // Leaves out the top level while it is not open yet. With a max_level of 8 that opens on day
    // 20, day 18 gives 7. At this highest level the refusal says that the level is too new, and at
    // others it states the rules.
    const highest = max_level - Number(day < unlockDayOf(max_level))
    this.#sweepRefusal = canSweep ? undefined : this.#level === highest ? Texts.TooNewToSweep : Texts.SweepRules
    this.need(SWEEP, Button).grey = !canSweep
  }

  #showSearch(): void {
    this.#showArrows()
    // Each refresh comes through here, so the old timer is removed first. Otherwise several timers
    // would count the same search.
    this.removeTimer(this.#matchTimer)
    quickTaps.setSubject(this.need(MATCH), this.#isMatching)
    if (this.#isMatching) {
      this.#matchTimer = this.every(1, () => this.#countMatchTime())
      this.#countMatchTime()
    } else {
      this.#matchTime = 0
      this.need(`${MATCH}/Label`, Label).text = GetLanguage_UI(Texts.FindCompany)
    }
  }

  #countMatchTime(): void {
    this.#matchTime++
    this.need(`${MATCH}/Label`, Label).text = textWith(Texts.Looking, this.#matchTime)
  }

  #match(): void {
    // Level 0 stops the search, any other level starts one. #isMatching must be flipped after this
    // line, since it decides what is sent.
    ISN("TeamControl").reqTeamMatch(this.#isMatching ? 0 : this.#level)
    this.#isMatching = !this.#isMatching
    this.#showSearch()
  }

  #share(): void {
    // Rounds up, so the text never names 0 seconds while the wait lasts. After sharing at 1000,
    // the next time is 1010, and a tap at 1003.5 gives 7.
    const wait = Math.ceil(this.#nextShareAt - TimeUtil.serverTime)
    if (this.#isMatching) tip(Texts.LookingAlready)
    else if (this.#isFull) tip(Texts.TeamComplete)
    else if (wait > 0) ISN("MessageView").showFlyTip(textWith(Texts.InviteAgainIn, wait))
    else {
      // The wait starts when the chat opens with the card.
      this.#nextShareAt = TimeUtil.serverTime + SHARE_COOLDOWN
      uiMgr.openView("ChatView", undefined, undefined, {
        contentType: ChatContentType.Share,
        linkType: ChatLinkType.MakeTeam,
        cacheData: { teamID: this.#data.team_id, level: this.#level },
        showString: GetLanguage(Texts.JoinMyTeam),
      })
    }
  }
}

function partsOf(level: number) {
  // An unknown level gives an empty list, so callers can take the first or last part with optional
  // chaining and fall back to 0.
  return configLegacy_team_chapter.getDataByList("level", level, "diff", 1) ?? []
}

/** The day of the server on which a level opens. */
function unlockDayOf(level: number): number {
  // An unknown level gives day 0, so it counts as open on any day from 0 on.
  return partsOf(level)[0]?.unlock_day ?? 0
}
