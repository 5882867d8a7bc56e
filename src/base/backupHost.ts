import { GlobalDefine } from "./GlobalDefine"
import { getRootDomain } from "./getRootDomain"

/** Replaces the CDN's host in an address with the backup host. Returns other addresses unchanged. */
export function onBackupHost(url: string): string {
  const { REMOTE_PATH, REMOTE_BAK_PATH } = GlobalDefine
  const isOnMainHost = getRootDomain(url) === getRootDomain(REMOTE_PATH)
  return isOnMainHost && REMOTE_BAK_PATH !== "none" ? url.replace(REMOTE_PATH, () => REMOTE_BAK_PATH) : url
}
