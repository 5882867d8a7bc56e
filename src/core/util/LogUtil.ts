import { platform } from "../../engine/platform"

/** A log file on the device, for problems before the first report can be sent. */
export const LogUtil = {
  logstr: "",

  UpdateLog(text: string): void {
    LogUtil.logstr += `${text}\n`
    platform.files.write("gamecaches/log.txt", LogUtil.logstr)
  },
}
