import { BootText } from "../../base/BootText"
import { printLogErr } from "../../base/log"
import { platform } from "../../engine/platform"
import { logNative } from "../../engine/shell"
import type { GameLoadingView } from "../GameLoadingView"
import { reportFromBoot } from "../ReleaseChannel"
import { HotUpdateCode, type HotUpdateEvent, type HotUpdateManager } from "./HotUpdateManager"

interface Failure {
  /** The code and the first part of the error report. */
  report: number
  title: string
  /** The notice for the player. */
  text: BootText
}

const manifestFailure: Failure = { report: 6002, title: "热更版本文件下载失败：", text: BootText.UpdateCheckFailed }
const failures: Partial<Record<HotUpdateCode, Failure>> = {
  [HotUpdateCode.ManifestDownloadError]: manifestFailure,
  [HotUpdateCode.ManifestParseError]: manifestFailure,
  [HotUpdateCode.Failed]: { report: 6003, title: "热更失败：", text: BootText.UpdateFailed },
  [HotUpdateCode.FileError]: { report: 6004, title: "热更文件某文件失败：", text: BootText.DamagedFile },
  [HotUpdateCode.UnpackError]: { report: 6005, title: "热更失败：", text: BootText.UnpackingFailed },
}

const UP_TO_DATE = "Already up to date with the latest remote version."

/**
 * Looks for a newer release and installs it, with its progress on the boot screen. `run` returns true if the game can
 * start, and false if it is about to restart after an update, or if a notice shows an error.
 */
export class HotUpdate {
  #usesBackup = false
  #hasProgress = false
  #done: (canStart: boolean) => void = () => {}

  constructor(
    private readonly view: GameLoadingView,
    private readonly manager: HotUpdateManager,
  ) {}

  run(): Promise<boolean> {
    logNative("开始检查")
    logNative(`storagePath ${this.manager.storagePath}`)
    return new Promise(done => {
      this.#done = done
      this.#check()
    })
  }

  #check(): void {
    logNative(`isPublic====${this.view.isPublic}`)
    this.manager.onEvent = event => this.#onCheck(event)
    void this.manager.checkUpdate()
  }

  #onCheck({ code, message }: HotUpdateEvent): void {
    logNative(`Code: ${code}`)
    switch (code) {
      case HotUpdateCode.NoLocalManifest:
        logNative("No local manifest file found, re geng skipped.")
        this.#end(true)
        break
      case HotUpdateCode.ManifestDownloadError:
      case HotUpdateCode.ManifestParseError:
        logNative("Fail to download manifest file, re geng skippe")
        printLogErr(message)
        if (this.#usesBackup) {
          this.#end(false)
          this.view.showExitGameNotice(this.view.GetInitLanauage(BootText.UpdateCheckFailed))
        } else {
          this.#usesBackup = true
          this.manager.UpdateRemotePath()
          this.#check()
        }
        break
      case HotUpdateCode.AlreadyUpToDate:
        logNative(UP_TO_DATE)
        this.#end(true)
        break
      case HotUpdateCode.NewVersionFound:
        logNative("version found:   ")
        this.manager.onEvent = event => this.#onUpdate(event)
        void this.manager.update()
    }
  }

  #onUpdate(event: HotUpdateEvent): void {
    const { code, message, assetId } = event
    logNative(`getEventCode===========${code}`)
    const failure = failures[code]
    if (failure) {
      const reason = code === HotUpdateCode.FileError ? `Asset update error: ${assetId}, ${message}` : message
      if (failure === manifestFailure) this.view.setDetail("Fail to download manifest file, re geng skipped.")
      else this.view.setDetail(code === HotUpdateCode.Failed ? `Update failed. ${reason}` : reason)
      reportFromBoot(failure.report, failure.title + reason)
      // After an error in one file, the others are still downloaded. Then comes `HotUpdateCode.Failed`.
      if (!assetId) this.#end(false)
      this.view.showExitGameNotice(this.view.GetInitLanauage(failure.text))
    } else if (code === HotUpdateCode.Progress) this.#showProgress(event)
    // Where the storage is temporary, a restart would lose the update. Its files are loaded, so the game can start.
    else if (code === HotUpdateCode.Finished && platform.storage.lasts?.() !== false) this.#restart(message)
    else {
      if (code === HotUpdateCode.AlreadyUpToDate) this.view.setDetail(UP_TO_DATE)
      this.#end(true)
    }
  }

  #showProgress({ downloadedFiles, totalFiles, downloadedBytes, totalBytes, message }: HotUpdateEvent): void {
    const { view } = this
    view.setDetail(`${downloadedFiles} / ${totalFiles}${message && `Updated file: ${message}`}`)
    logNative(`${downloadedBytes} / ${totalBytes}`)
    if (!totalBytes) return
    if (!this.#hasProgress) view.setLoading(0)
    this.#hasProgress = true
    view.showPercent(false)
    const text = `${view.GetInitLanauage(BootText.Downloading)}${megabytes(downloadedBytes)}M/${megabytes(totalBytes)}M`
    view.smoothLoading(downloadedBytes / totalBytes, 5, text)
  }

  #restart(message: string): void {
    logNative("restarthere")
    this.#end(false)
    this.view.setDetail(`Update finished. ${message}`)
    this.view.setLoading(1)
    platform.setTimer(() => {
      logNative("游戏重启=======")
      platform.restart()
    }, 1000)
  }

  #end(canStart: boolean): void {
    this.manager.onEvent = null
    this.#hasProgress = false
    this.view.showPercent(true)
    this.#done(canStart)
  }
}

/** Rounded down to two decimals. */
function megabytes(bytes: number): number {
  return Math.floor((bytes / 1048576) * 100) / 100
}

/** Returns a negative number if `a` is older than `b`. If `b` only has more parts, it is newer. */
export function compareVersions(a: string, b: string): number {
  logNative(`1111JS Custom Version Compare: version A is ${a}, version B is ${b}`)
  const other = b.split(".").map(Number)
  const parts = a.split(".").map(Number)
  for (const [i, part] of parts.entries()) {
    const difference = part - (other[i] ?? 0)
    if (difference) return difference
  }
  return other.length > parts.length ? -1 : 0
}
