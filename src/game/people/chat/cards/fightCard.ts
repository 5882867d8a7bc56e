import { RecordSource } from "../../../../battle/enums"
import { Gender } from "../../../../config/contract/gender"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Sprite } from "../../../../engine/components/Sprite"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { type ChatMessage, EPvpShareType } from "../ChatDefine"
import { ChatShareMessageView } from "./ChatShareMessageView"

const LEFT_WON = 1
/** From this step on, women of a job have a picture of their own. */
const OWN_LOOK = 5

const replays: Readonly<Record<EPvpShareType, (vid: number) => void>> = {
  [EPvpShareType.default]: vid => ISN("PvpControl").reqRecordInfo(vid, RecordSource.chatShare),
  [EPvpShareType.farmBattle]: vid => ISN("PlantControl").reqBattleRecordInfo(vid),
  [EPvpShareType.roleSolo]: vid => ISN("PvpControl").reqSoloVideo(vid, RecordSource.chatShare),
  [EPvpShareType.crossPvp]: vid => ISN("PvpControl").reqCrossPvpReplay(vid, RecordSource.chatShare),
  [EPvpShareType.parkingBattle]: vid => ISN("ParkingControl").reqParkVideoPlay(vid, RecordSource.chatShare),
  [EPvpShareType.slaveBattle]: vid => ISN("SlaveControl").reqCaptureSlaveVideoPlay(vid, RecordSource.chatShare),
}

/** A duel, with the sender at the left. A tap shows the fight. */
export class PvPShare extends ChatShareMessageView {
  vid = 0
  battleSoucre = EPvpShareType.default

  protected override onInit(): void {
    this.onClick("", () => {
      if (!this.refuseIfBlocked()) replays[this.battleSoucre]?.(this.vid)
    })
  }

  protected override fill({ args_list, string_list }: ChatMessage["links"][number]): void {
    const [vid = 0, result, powerLeft = 0, powerRight = 0, jobLeft = 0, jobRight = 0, source, sexLeft, sexRight] =
      args_list.map(Number)
    const leftWon = result === LEFT_WON
    this.vid = vid
    this.battleSoucre = source ?? EPvpShareType.default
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
    const isOwnLook = sex === Gender.Female && (configJobs.getDataByKey(job)?.change_times ?? 0) >= OWN_LOOK
    const icon = this.need(`${side}/iconMask/icon`, Sprite)
    this.view.loadIcon(icon, "icon_job", `job_${job}${isOwnLook ? "_2" : ""}`, undefined, IconAseetType.ICON_SPRITE)
    this.need(`${side}/success`).active = won && wasStronger
    this.need(`${side}/specSuccess`).active = won && !wasStronger
    this.need(`${side}/mask`).active = !won
    this.write(`${side}/name`, name)
    this.write(`${side}/battle/Text`, StringUtil.GetNumString(power))
    this.need(`${side}/battle`).active = this.battleSoucre !== EPvpShareType.crossPvp
  }
}
