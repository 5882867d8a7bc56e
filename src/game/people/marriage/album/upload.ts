import { Base64Util } from "../../../../core/util/Base64Util"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { pictureService } from "../../../../engine/assets/pictureService"
import { HttpClient, HttpCode } from "../../../../engine/HttpClient"
import { platform } from "../../../../engine/platform"
import { logNative } from "../../../../engine/shell"
import { LoginDataCache } from "../../../../net/login/LoginDataCache"
import { readRecord } from "../../../../net/readRecord"
import { queryOf, sign } from "../../../../net/signedQuery"

/** Data of the publisher's login. */
interface Account {
  access_token: string
  suid: string
}

const PATH = "test_1.png"
const FIELD = "test"
/** The service's `code` for success. */
const DONE = 1

/**
 * Uploads a PNG file to the picture service. `done` receives its URL, or undefined if that fails. Returns false without
 * an upload if the file can't be written.
 */
export function upload(file: Uint8Array, done: (url?: string) => void): boolean {
  logNative(PATH)
  try {
    platform.files.write(PATH, file)
  } catch {
    logNative("Fail to save image data")
    return false
  }
  logNative("Save image data success")
  const { zephgid, sdkExt, loginServer } = IS(LoginDataCache)
  const { access_token = "", suid = "" } = readRecord<Account>(sdkExt) ?? {}
  const timestamp = TimeUtil.serverTime
  const query = queryOf([
    ["file_key", FIELD],
    ["client_id", zephgid],
    ["oauth_token", access_token],
    ["user_id", suid],
    ["server_id", loginServer?.id ?? ""],
    ["role_id", ISN("RoleDataCache").GetRoleId()],
    ["sign", sign(zephgid, suid, timestamp)],
    ["timestamp", timestamp],
    ["upload_type", 1],
    ["use_type", 2],
  ])
  const body = `${FIELD}=${encodeURIComponent(Base64Util.encodeBytes(file))}`
  logNative(body)
  HttpClient.post(`${pictureService()}/sdk/game/upload_img?${query}`, body, (code, text) => {
    logNative(`${code} ${text}`)
    done(code === HttpCode.Ok ? urlIn(text) : undefined)
  })
  return true
}

function urlIn(text = ""): string | undefined {
  try {
    const { code, content } = JSON.parse(text)
    return Number(code) === DONE ? content?.url : undefined
  } catch {
    // Not JSON, for example the error page of a proxy.
    return undefined
  }
}
