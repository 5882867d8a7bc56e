import type { MarryBox, Messages, RoleFigure } from "../../../../build/generated/messages"
import { update } from "../../../base/update"
import { SkinType } from "../../../config/contract/character"
import { FigurePart } from "../../../config/contract/equipment"
import { Gender } from "../../../config/contract/gender"
import { PartyAction } from "../../../config/contract/marriage"
import { ObjectUtil } from "../../../core/util/ObjectUtil"
import { Roster } from "../../shared/grounds/Roster"
import { randomEntrance } from "../../shared/grounds/randomEntrance"
import { MarryEventDefine, readPhotoExt, readStageExt, readStateExt } from "./MarryDefine"

declare global {
  interface Singletons {
    MarryDataCache: MarryDataCache
  }
}

type Party = Messages["marry.marry_party_info_s2c"] & ReturnType<typeof readStateExt>
type Question = Messages["marry.marry_party_main_question_s2c"]
type Enter = Messages["marry.marry_scene_enter_s2c"]
type Stage = Pick<Enter, "wedding_id" | "stage" | "stage_time" | "fire_val" | "bride_list" | "party_type"> &
  ReturnType<typeof readStageExt>

/** The received state of wedding parties: the party, the players and treasure boxes in the hall, and the album. */
export class MarryDataCache {
  /** The random position at which the player enters the hall. It stays the same until the game restarts. */
  readonly enterPos = { ...randomEntrance(), z: 0 }
  /** The players in the hall. */
  readonly roster = new Roster()
  readonly boxMap = new Map<number, MarryBox>()
  boxInfo: Messages["marry.marry_scene_box_info_s2c"] | undefined
  #party: Party | undefined
  #stage: Stage | undefined
  #figure: RoleFigure | undefined
  #question: Question | undefined
  #photo: (Messages["marry.marry_photo_album_s2c"] & ReturnType<typeof readPhotoExt>) | undefined

  SetMarryStateInfo(answer: Messages["marry.marry_party_info_s2c"]): void {
    this.#party = { ...ObjectUtil.clone(answer), ...readStateExt(answer.ext) }
    normalEvent.emit(MarryEventDefine.MARRY_PARTY_INFO)
  }

  /** Returns the party that is announced or running. Its stage is 0 if there is none. */
  GetMarryStateInfo(): Party | undefined {
    return this.#party
  }

  SetMarryStageInfo({ wedding_id, stage, stage_time, fire_val, bride_list, party_type, ext }: Enter): void {
    this.#stage = { wedding_id, stage, stage_time, fire_val, bride_list, party_type, ...readStageExt(ext) }
    normalEvent.emit(MarryEventDefine.MARRY_STAGE_STATE)
  }

  /** Fills the empty hall with only the player's own hero, for times without a party. */
  SetFakeMarryStageInfo(): void {
    const role = ISN("RoleDataCache")
    const look = ISN("CommonModel").ownLook()
    const figure = {
      job_figure: role.GetJob(),
      hair_figure: look.color,
      gender: look.gender,
      skin_list: [{ k: SkinType.Dress, v: look.dressId }],
      equip_list: [
        { k: FigurePart.Weapon, v: look.weapon },
        { k: FigurePart.Head, v: look.ornaments },
        { k: FigurePart.Face, v: look.face },
        { k: FigurePart.Wings, v: look.wing },
      ],
      mount_figure: look.mount,
      artifact_figure: look.shenqi,
      current_title: 0,
    }
    const player = { role_id: role.GetRoleId(), role_name: role.GetRoleName(), figure }
    ISN("MarryControl").on_marry_scene_enter_s2c({
      wedding_id: 0,
      stage: 0,
      stage_time: 0,
      fire_val: 0,
      party_type: 0,
      bride_list: [],
      ext: [],
      member_list: [{ ...player, pos: { x: 0, y: 0 }, break: 0, pos_list: [] }],
    })
  }

  UpdateMarryStageInfo({ stage, stage_time }: Messages["marry.marry_party_stage_s2c"]): void {
    if (this.#stage) update(this.#stage, { stage, stage_time: stage_time || this.#stage.stage_time })
    normalEvent.emit(MarryEventDefine.MARRY_STAGE_STATE)
  }

  UpdateFireValue({ fire_val = 0, fire_max = 0 }: Messages["marry.marry_party_fire_val_s2c"]): void {
    if (!this.#stage) return
    update(this.#stage, { fire_val, fire_max })
    normalEvent.emit(MarryEventDefine.MARRY_FIRE_UPDATE)
  }

  UpdateStageTimesInfo({ code, action, num }: Messages["marry.marry_party_action_s2c"]): void {
    if (code || !this.#stage) return
    if (action === PartyAction.Cheer) this.#stage.cheerNum = num
    else this.#stage.fireNum = num
    normalEvent.emit(MarryEventDefine.MARRY_STAGE_STATE)
  }

  /** Returns the state of the hall that the player entered last. */
  GetMarryStageInfo(): Stage | undefined {
    return this.#stage
  }

  SetPartyFigure({ figure }: Messages["marry.marry_party_figure_s2c"]): void {
    this.#figure = figure
    normalEvent.emit(MarryEventDefine.MARRY_PARTY_FIGURE_CHANGE)
  }

  /** Returns the look that the player has chosen for weddings. */
  GetPartyFigure(): RoleFigure | undefined {
    return this.#figure
  }

  SetQuestion(answer: Question): void {
    this.#question = ObjectUtil.clone(answer)
    normalEvent.emit(MarryEventDefine.MARRY_MAIN_QUESTION)
  }

  UpdateQuestion({ answer_id, answer }: Messages["marry.marry_party_main_answer_s2c"]): void {
    if (this.#question) update(this.#question, { answer_id, answer })
    normalEvent.emit(MarryEventDefine.MARRY_MAIN_QUESTION)
    normalEvent.emit(MarryEventDefine.MARRY_MAIN_QUESTION_ANSWER)
  }

  GetAnswerInfo(): Question | undefined {
    return this.#question
  }

  /** Returns the text ids of a quiz question and its answers, in the wording for the couple's genders. */
  GetWeddingTalk(id: number): { question: number; answerList: readonly number[] } | undefined {
    const talk = this.#party && configWedding_talk.getDataByKey(id)
    if (!talk) return undefined
    const { women, men } = this.#couple
    if (women >= 2) return { question: talk.question3, answerList: talk.answer3 }
    if (men >= 2) return { question: talk.question2, answerList: talk.answer2 }
    return { question: talk.question1, answerList: talk.answer1 }
  }

  /** Returns 2 for a couple of the same gender, otherwise 1. */
  GetMarrySexType(): 1 | 2 {
    const { women, men } = this.#couple
    return women === 2 || men === 2 ? 2 : 1
  }

  SetPhotoData(answer: Messages["marry.marry_photo_album_s2c"]): void {
    this.#photo = { ...ObjectUtil.clone(answer), ...readPhotoExt(answer.ext) }
    normalEvent.emit(MarryEventDefine.MARRY_PHOTO_PAGE_UPDATE)
  }

  GetPhotoInfo() {
    return this.#photo
  }

  get #couple(): { women: number; men: number } {
    const couple = this.#party?.bride_list ?? []
    const women = couple.filter(({ figure }) => figure.gender === Gender.Female).length
    return { women, men: couple.length - women }
  }
}
