/*
 * Shows the best guild or hero of the season, by tab, and this week's leaders below. One answer
 * covers both tabs: it is kept in `#hall`, and both its arrival and a change of tab lead to
 * `#show`, which redraws everything from it. The hero's character is a unit model that the view
 * has to remove itself, before each redraw and on closing.
 */
import type { Messages, RoleFigure } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { lookOf } from "../../../shared/profile"
import { showHead } from "../../../shared/widgets/heads"
import { GuildPinItem } from "../../guild/public/GuildPinItem"
import { GvGEventDefine } from "../GvGDefine"

/**
 * These words are also the names of the tab nodes, of the leader nodes and the keys of `texts`.
 */
type Tab = "guild" | "role"
const tabs: readonly Tab[] = ["guild", "role"]
/** The description of each tab and the name of its score. */
const texts = {
  guild: [Texts.LeadingGuildOfSeason, Texts.PointsOfSeason],
  role: [Texts.TheHeroOfThisSeason, Texts.Deeds],
} as const
/** The scale of the character. */
const HERO = 2.4

/** The best guild and player of the season, and below them those of the week. */
export class GvGSeasonHallView extends BaseView {
  declare openArgs: [tab?: Tab]
  override fullScreen = true
  #tabs!: TabRow<Tab>
  /**
   * Undefined until an answer has come, and again after closing.
   */
  #hall?: Messages["gvg.gvg_hall_s2c"]
  /**
   * The handle of the character on display, or 0 when there is none.
   */
  #model = 0
  #flag!: GuildPinItem
  #sign!: GuildPinItem

  override onInit(): void {
    this.onClick("btnFame", () => uiMgr.openView("GvGSeasonHallOfFameView"))
    this.#tabs = new TabRow(this, "tabs/", tabs, tab => this.#choose(tab))
    this.#flag = new GuildPinItem(this, this.need("show/flag/GuildPinItem"))
    this.#sign = new GuildPinItem(this, this.need("leaders/guild/known/sign/GuildPinItem"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_HALL_INFO_BACK, hall => {
      this.#hall = hall
      this.#show()
    })
  }

  override onAfterOpen(): void {
    // Hides what still depends on the answer. `#show` brings both parts back.
    for (const part of ["show", "leaders"]) this.need(part).active = false
    // Draws no results yet, since `#hall` is still undefined here. It sets the tab and its
    // description, so that the answer finds a tab chosen.
    this.#choose(this.openArgs[0] ?? "guild")
    ISN("GvGControl").reqGvGHall()
  }

  override onBeforeClose(): void {
    // Otherwise the next opening would show the old results until the new answer comes.
    this.#hall = undefined
    this.#freeModel()
  }

  #choose(tab: Tab): void {
    // Has to come before `#show`, which reads the current tab to pick the winner and the name of
    // the score.
    this.#tabs.choose(tab)
    this.need("txtAbout", Label).text = GetLanguage(texts[tab][0])
    this.#show()
  }

  #show(): void {
    if (!this.#hall) return
    const { top_guild, top_role, season_top_guild, season_top_role } = this.#hall
    for (const part of ["show", "leaders"]) this.need(part).active = true
    // Without a leader the missing value itself is passed on, and `#showLeader` then says that
    // nobody is there.
    this.#showLeader("guild", top_guild && nameOf(top_guild.guild_name, top_guild.serv_id))
    this.#showLeader("role", top_role && nameOf(top_role.name, top_role.serv_id))
    if (top_guild) this.#sign.SetItem(top_guild.guild_flag)
    if (top_role) showHead(this, this.need("leaders/role/known/head"), top_role.head)

    // Removes the old character before anything else is drawn, or it would remain on the guild tab
    // or stand behind the next hero.
    this.#freeModel()
    const isGuildTab = this.#tabs.current === "guild"
    const best = isGuildTab ? season_top_guild : season_top_role
    this.need("show/txtEmpty").active = !best
    this.need("show/plate").active = !!best
    this.need("show/flag").active = isGuildTab && !!best
    if (isGuildTab && season_top_guild) {
      this.#flag.SetItem(season_top_guild.guild_flag)
      this.#showPlate(nameOf(season_top_guild.guild_name, season_top_guild.serv_id), season_top_guild.score)
    } else if (!isGuildTab && season_top_role) {
      this.#showPlate(nameOf(season_top_role.name, season_top_role.serv_id), season_top_role.score)
      // The figure may be missing. The plate with name and score is shown all the same.
      if (season_top_role.figure) this.#showHero(season_top_role.figure)
    }
  }

  /**
   * A name from `nameOf` is never empty, so a falsy name means that there is no leader.
   */
  #showLeader(kind: Tab, name: string | null | undefined): void {
    this.need(`leaders/${kind}/known`).active = !!name
    this.need(`leaders/${kind}/txtNobody`).active = !name
    this.need(`leaders/${kind}/known/txtName`, Label).text = name ?? ""
  }

  #showPlate(name: string, score: number): void {
    this.need("show/plate/txtName", Label).text = name
    this.need("show/plate/txtScore", Label).text = `${GetLanguage(texts[this.#tabs.current][1])}: ${score}`
  }

  /** Shows the character without wings. */
  #showHero(figure: RoleFigure): void {
    // Takes `wing` out and passes on the rest of the look.
    const { wing: _, ...look } = lookOf(figure)
    this.#model = this.addUnitModel({ ...look, parent: this.need("show/model") }, undefined, HERO)
  }

  #freeModel(): void {
    if (this.#model) this.removeUnitModel(this.#model)
    // Back to 0, so that a second call doesn't remove the same model again.
    this.#model = 0
  }
}

/**
 * "Ida" on server 3 becomes "Ida:[s3]".
 */
const nameOf = (name: string, server: number) => `${name}:[s${server}]`
