import type { GvGMapInfo, GvGRoadRecord, GvGStepTime } from "../../../../build/generated/messages"
import { RoleRedPointSystemEnum } from "../../../config/contract/character"
import { GvGJoin, GvGRoadStatus, GvGStep, gvgPhases } from "../../../config/contract/guildWar"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { platform } from "../../../engine/platform"
import { countRed } from "../../../ui/red/countRed"
import { heroKey } from "../../shared/heroKey"
import type { GvGState } from "./GvGDefine"

declare global {
  interface Singletons {
    GvGDataCache: GvGDataCache
  }
}

const signedUp = () => heroKey("redRecord:GvGSignUp")
const GUIDE_READ = "openGuideRecord"
const FOLDED = "mapViewBtnFold"
/** The modules of red dots that count for the guild war's entry. New notices don't. */
const MODULES = [1, 2, 3, 4, 5]

/** The received state of the guild war. */
export class GvGDataCache {
  /** The server's step, from 0 to 15. */
  factStep = 0
  /** The phase of `factStep`. */
  step = GvGStep.NoInfo
  timeList: GvGStepTime[] = []
  ifJoin: GvGJoin = GvGJoin.NotSignedUp
  /** 0: none. */
  myRoad = 0
  ifCross = 0
  curSeason = 0
  curRound = 0
  /** The guild's league. 0: none yet. */
  curRanking = 0
  /** The time until which players can change their plan, in seconds. 0: they can't now. */
  endTime = 0
  /** The result of the battle. */
  status: GvGRoadStatus = GvGRoadStatus.Undecided
  enemyName = ""
  enemyId = 0
  enemyServerId = 0
  readonly roadIdToInfo = new Map<number, GvGRoadRecord>()
  /** The battle was decided, and the map hasn't shown the animation yet. */
  waitPlayHomeBreak = false

  take(state: GvGState): void {
    this.factStep = state.step
    this.step = this.getStepTypeByStep(state.step) ?? GvGStep.NoInfo
    this.timeList = state.time_list
    this.ifJoin = state.if_join
    this.myRoad = state.my_road
    this.ifCross = state.if_cross
    this.curSeason = state.season
    this.curRound = state.round
    this.curRanking = state.ranking
    this.endTime = state.end_time
    if (state.map_info) this.takeMap(state.map_info)
  }

  takeMap({ status, name, guild_id, serv_id, road_list }: GvGMapInfo): void {
    this.status = status
    this.enemyName = name
    this.enemyId = guild_id
    this.enemyServerId = serv_id
    for (const road of road_list) this.roadIdToInfo.set(road.road, road)
  }

  getStepTypeByStep(serverStep: number): GvGStep | undefined {
    return gvgPhases[serverStep]
  }

  // Red dots

  getSignUpRedPoint(): number {
    const isOpen = ISN("RoleDataCache").HasGuild() && this.step === GvGStep.SignUp
    return Number(isOpen && StorageUtil.get(signedUp(), false) !== today())
  }

  offSignUpRedPoint(): void {
    StorageUtil.set(signedUp(), today())
  }

  getSelectRoadRedPoint(): number {
    const { ifJoin, step, myRoad } = this
    return Number(ISN("RoleDataCache").HasGuild() && ifJoin === GvGJoin.Joined && step === GvGStep.Ready && !myRoad)
  }

  getGvGRedPoint(): number {
    const role = ISN("RoleDataCache")
    const counts = MODULES.map(module => role.getRedNumByModule(RoleRedPointSystemEnum.System_Guild, module))
    return this.getSignUpRedPoint() + this.getSelectRoadRedPoint() + counts.reduce((sum, count) => sum + count, 0)
  }

  // Settings on the device

  checkHasOpenGuild(): boolean {
    return StorageUtil.isOn(GUIDE_READ)
  }

  setOpenGuild(): void {
    StorageUtil.set(GUIDE_READ, "1")
  }

  checkMapBtnFold(): boolean {
    return StorageUtil.isOn(FOLDED)
  }

  setMapBtnFold(fold: number): void {
    StorageUtil.set(FOLDED, String(fold))
  }
}

function today(): string {
  return new Date(platform.date()).toDateString()
}

countRed("guild_gvg", () => ISN("GvGDataCache").getGvGRedPoint())
