import { printLogErr } from "../../base/log"
import { platform } from "../../engine/platform"
import { logNative } from "../../engine/shell"
import type { GameLoadingView } from "../GameLoadingView"
import { reportFromBoot } from "../ReleaseChannel"
import { HotUpdateCode, type HotUpdateEvent, type HotUpdateManager } from "./HotUpdateManager"

/** What each failure of an update reports, and the number of the boot text that tells the player. */
const failures: Partial<Record<HotUpdateCode, { report: number; title: string; text: number }>> = {
  [HotUpdateCode.ManifestDownloadError]: { report: 6002, title: "热更版本文件下载失败：", text: 17 },
  [HotUpdateCode.ManifestParseError]: { report: 6002, title: "热更版本文件下载失败：", text: 17 },
  [HotUpdateCode.Failed]: { report: 6003, title: "热更失败：", text: 20 },
  [HotUpdateCode.FileError]: { report: 6004, title: "热更文件某文件失败：", text: 22 },
  [HotUpdateCode.UnpackError]: { report: 6005, title: "热更失败：", text: 24 },
}

/**
 * Looks for a newer release and installs it, with its progress on the boot screen. `run` answers true when the game can
 * start as it is. After an update the game starts anew, after a failure the player decides.
 */
export class HotUpdate {
  #usesBackup = false
  #hasProgress = false
  #done: (goesOn: boolean) => void = () => {}

  constructor(
    private readonly view: GameLoadingView,
    private readonly manager: HotUpdateManager,
  ) {}

  run(): Promise<boolean> {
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
          this.view.showExitGameNotice(this.view.GetInitLanauage(17))
        } else {
          this.#usesBackup = true
          this.manager.UpdateRemotePath()
          this.#check()
        }
        break
      case HotUpdateCode.AlreadyUpToDate:
        logNative("Already up to date with the latest remote version.")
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
      const detail = code === HotUpdateCode.FileError ? `Asset update error: ${assetId}, ${message}` : message
      this.view.setDetail(detail)
      reportFromBoot(failure.report, failure.title + detail)
      // The other files still come, and after them the word that the update failed.
      if (!assetId) this.#end(false)
      this.view.showExitGameNotice(this.view.GetInitLanauage(failure.text))
    } else if (code === HotUpdateCode.Progress) this.#showProgress(event)
    // A new start would know nothing of the update where nothing is kept, and all of it is at hand.
    else if (code === HotUpdateCode.Finished && platform.storage.lasts?.() !== false) this.#restart(message)
    else this.#end(true)
  }

  #showProgress({ downloadedFiles, totalFiles, downloadedBytes, totalBytes, message }: HotUpdateEvent): void {
    const { view } = this
    view.setDetail(`${downloadedFiles} / ${totalFiles}${message && `Updated file: ${message}`}`)
    if (!totalBytes) return
    if (!this.#hasProgress) view.setLoading(0)
    this.#hasProgress = true
    view.showPercent(false)
    const text = `${view.GetInitLanauage(2)}${megabytes(downloadedBytes)}M/${megabytes(totalBytes)}M`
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

  #end(goesOn: boolean): void {
    this.manager.onEvent = null
    this.#hasProgress = false
    this.view.showPercent(true)
    this.#done(goesOn)
  }
}

/** Cut to two decimals. */
function megabytes(bytes: number): number {
  return Math.floor((bytes / 1048576) * 100) / 100
}

/** Below 0 when the first version is the older one; with all parts alike, the longer one is the newer. */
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
