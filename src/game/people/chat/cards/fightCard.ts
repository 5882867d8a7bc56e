/*
 * Shows who won a fight and replays it at a tap. `fill` splits the link into values for the left
 * and the right side, and `#showSide` writes each half with the same code. The id and the kind of
 * the fight stay in fields, because the tap comes later and picks its request from `replays` by
 * that kind.
 */
import { RecordSource } from "../../../../battle/enums"
import { Gender } from "../../../../config/contract/gender"
import { Sprite } from "../../../../engine/components/Sprite"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { type ChatMessage, EPvpShareType } from "../ChatDefine"
import { ChatShareMessageView } from "./ChatShareMessageView"

const LEFT_WON = 1
/** From this job change on, female characters have their own picture. */
const FEMALE_PICTURE_FROM = 5

/**
 * The type demands an entry for each kind of fight, so a new kind without a replay doesn't
 * compile. The functions look up their control at the tap, not when the module loads.
 */
const replays: Readonly<Record<EPvpShareType, (vid: number) => void>> = {
  [EPvpShareType.default]: vid => ISN("PvpControl").reqRecordInfo(vid, RecordSource.chatShare),
  [EPvpShareType.farmBattle]: vid => ISN("PlantControl").reqBattleRecordInfo(vid),
  [EPvpShareType.roleSolo]: vid => ISN("PvpControl").reqSoloVideo(vid, RecordSource.chatShare),
  [EPvpShareType.crossPvp]: vid => ISN("PvpControl").reqCrossPvpReplay(vid, RecordSource.chatShare),
  [EPvpShareType.parkingBattle]: vid => ISN("ParkingControl").reqParkVideoPlay(vid, RecordSource.chatShare),
  [EPvpShareType.slaveBattle]: vid => ISN("SlaveControl").reqCaptureSlaveVideoPlay(vid, RecordSource.chatShare),
}

/** The result of a fight, with the sender on the left. A tap opens the replay. */
export class PvPShare extends ChatShareMessageView {
  vid = 0
  battleSoucre = EPvpShareType.default
  protected override readonly noLinkError = "Pvp分享链接为空"

  protected override onInit(): void {
    this.onClick("", () => {
      // The kind comes from the link, so it may have no entry at run time. The tap then does
      // nothing.
      if (!this.refuseIfBlocked(true)) replays[this.battleSoucre]?.(this.vid)
    })
  }

  protected override fill({ args_list, string_list }: ChatMessage["links"][number]): void {
    const [vid = 0, result, powerLeft = 0, powerRight = 0, jobLeft = 0, jobRight = 0, source, sexLeft, sexRight] =
      args_list.map(Number)
    const leftWon = result === LEFT_WON
    this.vid = vid
    // Must be set before the sides are shown, because `#showSide` reads it to decide whether to
    // show the power.
    this.battleSoucre = source ?? EPvpShareType.default
    // Both comparisons include equality, so at equal power each side counts as the stronger one.
    // If the left side wins with 900 against 1200, it gets specSuccess and the right side gets the
    // mask.
    this.#showSide("left", leftWon, powerLeft >= powerRight, jobLeft, sexLeft, string_list[0], powerLeft)
    this.#showSide("right", !leftWon, powerRight >= powerLeft, jobRight, sexRight, string_list[1], powerRight)
  }

  #showSide(
    side: "left" | "right",
    won: boolean,
    wasStronger: boolean,
    job: number,
    sex: number | undefined,
    name = "",
    power = 0,
  ): void {
    // Both conditions are needed: a female character of an earlier job change uses the common
    // picture. For job 12 the names are job_12 and job_12_2.
    const hasFemalePicture =
      sex === Gender.Female && (configJobs.getDataByKey(job)?.change_times ?? 0) >= FEMALE_PICTURE_FROM
    const icon = this.need(`${side}/iconMask/icon`, Sprite)
    this.view.loadIcon(
      icon,
      "icon_job",
      `job_${job}${hasFemalePicture ? "_2" : ""}`,
      undefined,
      IconAseetType.ICON_SPRITE,
    )
    // Exactly one of these three marks is visible: a win as the stronger side, a win as the weaker
    // side, or a loss.
    this.need(`${side}/success`).active = won && wasStronger
    this.need(`${side}/specSuccess`).active = won && !wasStronger
    this.need(`${side}/mask`).active = !won
    this.write(`${side}/name`, name)
    this.write(`${side}/battle/Text`, power)
    this.need(`${side}/battle`).active = this.battleSoucre !== EPvpShareType.crossPvp
  }
}
