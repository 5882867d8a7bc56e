/*
 * Fills the title and the notice of a guild window from one guild record. A subclass calls
 * showGuild whenever it has a record to draw. The notice is also kept in a field, because the
 * translation widget calls back later, without a record, to have it drawn again. A subclass that
 * overrides a lifecycle method must call the one here too, since showGuild needs the widgets made
 * in onInit.
 */
import type { GuildInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { BaseView } from "../../../../ui/view/BaseView"
import { FlagItem } from "../../../../ui/widgets/FlagItem"
import { TranslateTips } from "../../../shared/widgets/TranslateTips"
import { GuildPinItem } from "../public/GuildPinItem"

/** Base of the windows that show a guild. Their prefabs have a `GuildHead` and a `GuildNotice`. */
export abstract class GuildCard extends BaseView {
  #flag!: GuildPinItem
  #nation!: FlagItem
  #translation!: TranslateTips
  #notice = ""

  override onInit(): void {
    this.#flag = new GuildPinItem(this, this.need("title/pin/GuildPinItem"))
    this.#nation = new FlagItem(this, this.need("title/nation/flag"))
    this.#translation = new TranslateTips(this, this.need("notice/translateBtn"), () => this.#showNotice())
  }

  override registerUpdateHandler(): void {
    this.#translation.AddTranslateEvent()
  }

  override onBeforeClose(): void {
    this.#translation.ClearInfo()
  }

  protected showGuild(guild: Omit<GuildInfo, "member_list">): void {
    // A level without a row, or without exp in it, counts as finished: the bar is full and nothing
    // is divided by zero. Otherwise 300 of 1200 gives a progress of 0.25.
    const { exp = 0, max_num = 0 } = configGuild_level.getDataByKey(guild.level) ?? {}
    const write = (path: string, text: string) => {
      this.need(`title/${path}`, Label).text = text
    }
    write("txtName", guild.name)
    write("txtLevel", textWith(Texts.PlainValue, guild.level))
    write("txtMembers", `${guild.member_num}/${max_num}`)
    write("ProgressBar/txtExp", exp ? `${guild.exp}/${exp}` : GetLanguage(Texts.Finished))
    this.need("title/ProgressBar", ProgressBar).progress = exp ? guild.exp / exp : 1
    this.#flag.SetItem(guild.guild_flag)
    this.#nation.SetFlag(guild.country)
    // Compared with the notice drawn before, so that an update which leaves the text alone doesn't
    // clear the translation.
    if (guild.notice !== this.#notice) this.#translation.ClearInfo()
    this.#notice = guild.notice
    this.#translation.SetTranslateInfo(this.name, "notice", guild.notice)
    this.#showNotice()
  }

  #showNotice(): void {
    this.need("notice/translateBtn").active = !!this.#notice
    this.need("notice/txtNotice", Label).text = this.#notice
      ? this.#translation.GetShowContent()
      : GetLanguage(Texts.NoNotice)
  }
}
