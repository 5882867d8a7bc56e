import { GlobalDefine } from "./GlobalDefine"
import { getRootDomain } from "./getRootDomain"

/** An address of the CDN on its backup host. Unchanged where there is none, and for addresses that stand elsewhere. */
export function onBackupHost(url: string): string {
  const { REMOTE_PATH, REMOTE_BAK_PATH } = GlobalDefine
  const isOnMainHost = getRootDomain(url) === getRootDomain(REMOTE_PATH)
  return isOnMainHost && REMOTE_BAK_PATH !== "none" ? url.replace(REMOTE_PATH, () => REMOTE_BAK_PATH) : url
}
