import { onBackupHost } from "../../base/backupHost"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogErr } from "../../base/log"
import { assets } from "../../engine/assets/assets"

/** Loads all further bundles from a release channel. */
export function useChannel(key: string): void {
  printLogErr("GlobalDefine.PUBLISH_PATH:", key)
  if (key === "public") return
  assets.remoteAddress = assets.remoteAddress.replace("public", key)
  printLog(`当前资源路径更改为 ${assets.remoteAddress}`)
}

/** Loads all further files from the backup host, until the game restarts. */
export function useBackupHost(): void {
  const address = onBackupHost(assets.remoteAddress)
  if (address === assets.remoteAddress) return
  GlobalDefine.USE_BACKCDN = true
  assets.remoteAddress = address
  printLog(`服务器地址切换为 ${assets.remoteAddress}`)
}
