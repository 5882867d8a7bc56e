import { deployment } from "../../base/deployment"
import { md5 } from "../../base/md5"
import { HttpClient, HttpCode } from "../../engine/HttpClient"
import { platform } from "../../engine/platform"
import { shell } from "../../engine/shell"
import { LoginDataCache } from "../login/LoginDataCache"
import type { PublisherSdk } from "./publisher"

/**
 * Simulates the native app and the publisher's SDK where there are none: two accounts per device without passwords, and
 * ads that end immediately. A real app replaces it by setting `shell.native`, a real SDK by setting `ZephSDK`.
 */

const SUCC = 0
/** Storage key of the account in use. */
const ACCOUNT = "simulatedAccount"
/** Storage key of the device's other account. */
const OTHER_ACCOUNT = "simulatedOtherAccount"

/** Emits an event of the app, never synchronously. The content is created when the event is emitted. */
function emitLater(event: string, content: () => object | string, ms = 0): void {
  platform.setTimer(() => {
    const value = content()
    shell.emit(event, typeof value === "string" ? value : JSON.stringify(value))
  }, ms)
}

/** Returns the account in use. Creates it at its first login. */
function account(): string {
  const known = platform.storage.get(ACCOUNT)
  if (known) return known
  const created = `player${platform.date().toString(36)}${Math.floor(Math.random() * 36 ** 4).toString(36)}`
  platform.storage.set(ACCOUNT, created)
  return created
}

function publisherLogin() {
  const suid = account()
  const timestamp = String(platform.date())
  // The local login centre calculates the same signature.
  const suidSignStr = md5(`${suid}${timestamp}publisher`)
  const ext = { username: suid, suid, timestamp, suidSignStr, zephgid: "21001", access_token: "simulated" }
  return { errorMsg: "", uid: suid, name: suid, ext: JSON.stringify(ext) }
}

const device = { DeviceName: "simulated", DeviceType: "device", DeviceId: "1" }

/** Storage key of the orders that the game server hasn't confirmed yet. */
const ORDERS = "simulatedOrders"

interface Order {
  id: string
  price: string
  productId: string
  callbackInfo: string
}

function openOrders(): Order[] {
  return JSON.parse(platform.storage.get(ORDERS) || "[]")
}

function keepOrders(orders: readonly Order[]): void {
  platform.storage.set(ORDERS, JSON.stringify(orders))
}

/** Milliseconds in which a second tap on the same product is ignored: a real store's dialog would cover the button. */
const DIALOG_TIME = 1000
let last = { callbackInfo: "", until: 0 }

/** Creates an order without a payment. Only one order can be open at a time. */
function buy(text: string): void {
  if (openOrders().length) {
    deliver()
    return
  }
  const { price, productId, callbackInfo } = JSON.parse(text)
  if (callbackInfo === last.callbackInfo && platform.now() < last.until) return
  last = { callbackInfo, until: platform.now() + DIALOG_TIME }
  const id = `${platform.date().toString(36)}-${Math.floor(Math.random() * 36 ** 8).toString(36)}`
  keepOrders([{ id, price, productId, callbackInfo }])
  deliver()
}

let isDelivering = false

/** Sends open orders to the game server until it confirms them. */
function deliver(): void {
  const [order] = openOrders()
  if (!order || isDelivering) return
  isDelivering = true
  const { id, price, productId, callbackInfo } = order
  const sign = md5([id, price, productId, callbackInfo, "publisher"].join())
  HttpClient.post(`${deployment.orderService}/orders`, JSON.stringify({ ...order, sign }), code => {
    isDelivering = false
    if (code === HttpCode.Ok) keepOrders(openOrders().filter(open => open.id !== id))
    else platform.setTimer(deliver, 5000)
  })
}

/** Binds the guest account immediately. The game server is informed before the game gets the reply. */
function bindAccount(): void {
  // After a login by name the hero belongs to that account, not to the device's.
  const uid = IS(LoginDataCache).uid || account()
  const body = JSON.stringify({ uid, sign: md5([uid, "publisher"].join()) })
  HttpClient.post(`${deployment.orderService}/accounts`, body, code =>
    emitLater("BindAccountBack", () => ({ code: Number(code === HttpCode.Ok), msg: "" })),
  )
}

const handlers: Readonly<Record<string, (text: string) => void>> = {
  login() {
    emitLater("SdkLoginBack", publisherLogin)
    deliver()
  },
  NativeToPay: buy,
  getPlatformInfo: () =>
    emitLater("getPlatformInfoBack", () => ({ zephgid: "21001", zephpid: "2002", zephpidunion: "2002", ...device })),
  getCfgData: () => emitLater("getCfgDataBack", () => ({ itp: { continent: { code: "EU" } } })),
  switchUser() {
    const other = platform.storage.get(OTHER_ACCOUNT)
    platform.storage.set(OTHER_ACCOUNT, account())
    if (other) platform.storage.set(ACCOUNT, other)
    else platform.storage.remove(ACCOUNT)
    emitLater("SdkLogoutBack", () => "")
  },
  deleteAccount() {
    platform.storage.remove(ACCOUNT)
    emitLater("deleteAccountBack", () => "")
  },
  bindTempAccount: bindAccount,
  translate: text => emitLater("SdkTranslateBack", () => translated(text)),
  takePhoto: text => emitLater("UploadImgBack", () => photo(text)),
  selectSystemImg: text => emitLater("UploadImgBack", () => photo(text)),
  fbShowShareDialog: () => emitLater("fbShowShareDialogBack", () => "1"),
  GetCurrencyCode: () => emitLater("SdkGetCurrencyCodeBack", () => "USD"),
  GetBatteryRate: () => emitLater("GetBatteryRateBack", () => "100"),
  openURL: url => {
    if (/^https?:/i.test(url)) platform.openUrl(url)
  },
  saveToPhotos(path) {
    const file = platform.files.read(path)
    if (file) platform.download?.(path, file)
  },
  callFunByName(text) {
    const { funcName, arg } = JSON.parse(text)
    functions[funcName]?.(arg)
  },
}

/** Duration of an upload, in milliseconds. */
const UPLOAD_TIME = 300
/** Duration of a playback, in milliseconds. */
const PLAY_TIME = 2000
/** Types of voice events. */
const Voice = { Upload: 0, Download: 1, Record: 2, Play: 3 }
// States of voice events
const DONE = 0
const STARTED = 2

function emitVoiceEvent(tag: number, code: number, more: object = {}, ms = 0): void {
  emitLater("OnZephServerReturnEvent", () => ({ tag, code, ...more }), ms)
}

const functions: Readonly<Record<string, (arg: string) => void>> = {
  hasLoadedVideo: () => emitLater("PlayVideoBack", () => "1"),
  startRecordVoice: () => emitVoiceEvent(Voice.Record, STARTED),
  finishRecordVoice() {
    emitVoiceEvent(Voice.Record, DONE)
    emitVoiceEvent(Voice.Upload, DONE, { param: `voice${randomName()}` }, UPLOAD_TIME)
  },
  downloadMP3(text) {
    const { vcode, savePath } = JSON.parse(text)
    emitVoiceEvent(Voice.Download, DONE, { param: savePath, vcode })
  },
  startPlayVoice() {
    emitVoiceEvent(Voice.Play, STARTED)
    emitVoiceEvent(Voice.Play, DONE, {}, PLAY_TIME)
  },
  stopPlayVoice: () => emitVoiceEvent(Voice.Play, DONE),
}

for (const [message, handle] of Object.entries(handlers)) shell.simulate(message, handle)

function translated(text: string): object {
  const { key, content, target } = JSON.parse(text)
  return { key, code: 1, result: `[${target}] ${content}` }
}

function photo(text: string): object {
  const { imageType } = JSON.parse(text)
  return { url: `photos/${randomName()}.jpg`, imageType }
}

/** Returns a name for a file that others can see. It must not tell whose file it is. */
function randomName(): string {
  return Math.floor(Math.random() * 36 ** 8).toString(36)
}

export const simulatedPublisher: PublisherSdk = {
  invoke(name, _params, done) {
    if (name === "logout") emitLater("SdkLogoutBack", () => "")
    if (!done || name === "setCallbackOnShareParamState") return
    platform.setTimer(() => done(SUCC, "", name === "qpCheckMsgSecurity" ? { isPass: 1 } : {}), 0)
  },
}
