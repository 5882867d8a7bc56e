import type { Messages, QuestionnaireInfo } from "../../../../build/generated/messages"
import { deployment } from "../../../base/deployment"
import { printLog, printLogErr } from "../../../base/log"
import { md5 } from "../../../base/md5"
import { SurveyStep } from "../../../config/contract/tasks"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { HttpClient, HttpCode } from "../../../engine/HttpClient"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { countRed } from "../../../ui/red/countRed"
import { type SurveyAnswer, SurveyDefine } from "./SurveyDefine"

declare global {
  interface Singletons {
    SurveyControl: SurveyControl
    SurveyDataCache: SurveyDataCache
  }
}

const MAX_ATTEMPTS = 3

/** The questionnaires offered to the player. */
export class SurveyDataCache {
  surveyList: readonly QuestionnaireInfo[] = []
}

countRed("Survey_Redpoint", () => ISN("SurveyDataCache").surveyList.length > 0)

/** Requests the list of questionnaires, and sends the answers to the questionnaire service. */
export class SurveyControl implements Control {
  constructor() {
    netManager.addEventListener("act.questionnaire_info_s2c", this.onInfo, this)
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqSurveyInfo()
  }

  onReconnect(): void {
    this.reqSurveyInfo()
  }

  reqSurveyInfo(): void {
    netManager.send("act.questionnaire_info_c2s", {})
  }

  /** Reports a questionnaire as submitted (`opt` 1), or claims its reward (2). */
  reqReward(ques_id: number, opt: SurveyStep): void {
    netManager.send("act.questionnaire_take_c2s", { ques_id, opt })
  }

  /**
   * Sends the answers to the questionnaire service, and reports the questionnaire as submitted to the game server. It
   * doesn't wait for the service's reply. `costTime` is in seconds.
   */
  commitResult(info: QuestionnaireInfo, costTime: number, answers: readonly SurveyAnswer[], version: string): void {
    const query = this.#queryOf(info, costTime, answers, version)
    // Not requestUrl: it logs the whole address, and ends the game if the service can't be reached.
    const send = (attempts: number): void => {
      HttpClient.get(`${deployment.questionnaireService}/questionnaire/result?${query}`, (code, text) => {
        if (code === HttpCode.Ok) printLog("questionnaire", text)
        else if (attempts > 1) send(attempts - 1)
        else printLogErr("the questionnaire's answers did not arrive", code)
      })
    }
    send(MAX_ATTEMPTS)
    this.reqReward(info.ques_id, SurveyStep.Submit)
  }

  onInfo({ ques_list }: Messages["act.questionnaire_info_s2c"]): void {
    ISN("SurveyDataCache").surveyList = ques_list
    normalEvent.emit(SurveyDefine.SURVEY_INFO_UPDATE)
  }

  #queryOf(info: QuestionnaireInfo, costTime: number, answers: readonly SurveyAnswer[], version: string): string {
    const [login, role] = [IS(LoginDataCache), ISN("RoleDataCache")]
    const time = Math.floor(TimeUtil.serverTime)
    const fields = {
      game: "idlerpg",
      mainPlatform: ISN("LoginControl").getLoginArea(),
      platform: `${login.plat}_${IS(SdkDataCache).gameid}`,
      server: `S${login.loginServer?.id ?? ""}`,
      device: PlatformUtil.systemInfo.platform,
      questionnaireId: info.ques_id,
      applyId: 0,
      ip: login.ip,
      accountName: login.uid,
      roleId: login.roleId,
      roleName: role.GetRoleName(),
      level: role.GetLevel(),
      vipLevel: 0,
      payMoney: ISN("PayDataCache").GetRechargeInfo().total_money,
      power: role.GetPowerInfoByID(0),
      costTime,
      version,
      answers: JSON.stringify(answers),
      time,
      flag: md5(`${time}${version}${deployment.questionnaireSignSuffix}`).toUpperCase(),
    }
    return Object.entries(fields)
      .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
      .join("&")
  }
}
