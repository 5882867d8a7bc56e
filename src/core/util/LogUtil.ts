import { platform } from "../../engine/platform"

/** A log that stays on the device, for problems before any other log can be sent. */
export const LogUtil = {
  logstr: "",

  UpdateLog(text: string): void {
    LogUtil.logstr += `${text}\n`
    platform.files.write("gamecaches/log.txt", LogUtil.logstr)
  },
}
