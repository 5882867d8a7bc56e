import { deployment } from "../../base/deployment"
import { md5 } from "../../base/md5"
import { HttpClient, HttpCode } from "../../engine/HttpClient"
import { platform } from "../../engine/platform"
import { shell } from "../../engine/shell"
import { LoginDataCache } from "../login/LoginDataCache"
import type { PublisherSdk } from "./publisher"

/**
 * What answers where there is neither a native app nor a publisher: a player without a password, one account a device,
 * videos that end at once. The app's real messages take over as soon as `shell.native` is set, the publisher's library
 * as soon as `ZephSDK` is.
 */

const SUCC = 0
const ACCOUNT = "simulatedAccount"

/** Answers come a moment later, as they do from outside. */
function answer(event: string, reply: () => object | string, ms = 0): void {
  platform.setTimer(() => {
    const value = reply()
    shell.emit(event, typeof value === "string" ? value : JSON.stringify(value))
  }, ms)
}

/** The device's account, made at its first login. */
function account(): string {
  const known = platform.storage.get(ACCOUNT)
  if (known) return known
  const made = `player${platform.date().toString(36)}${Math.floor(Math.random() * 36 ** 4).toString(36)}`
  platform.storage.set(ACCOUNT, made)
  return made
}

function publisherLogin() {
  const suid = account()
  const timestamp = String(platform.date())
  // The local login centre checks the same text.
  const suidSignStr = md5(`${suid}${timestamp}publisher`)
  const ext = { username: suid, suid, timestamp, suidSignStr, zephgid: "21001", access_token: "simulated" }
  return { errorMsg: "", uid: suid, name: suid, ext: JSON.stringify(ext) }
}

const device = { DeviceName: "simulated", DeviceType: "device", DeviceId: "1" }

/** Orders the game's server has not confirmed yet wait on the device, like receipts in a store. */
const ORDERS = "simulatedOrders"

interface Order {
  id: string
  price: string
  productId: string
  callbackInfo: string
}

function ordersLeft(): Order[] {
  return JSON.parse(platform.storage.get(ORDERS) || "[]")
}

function keepOrders(orders: readonly Order[]): void {
  platform.storage.set(ORDERS, JSON.stringify(orders))
}

/** Milliseconds in which a second tap on the same would only hit a store's own window. */
const WINDOW = 1000
let last = { callbackInfo: "", until: 0 }

/** Nobody pays anything: the purchase becomes an order. One at a time, as behind a store's own window. */
function buy(text: string): void {
  if (ordersLeft().length) {
    deliver()
    return
  }
  const { price, productId, callbackInfo } = JSON.parse(text)
  if (callbackInfo === last.callbackInfo && platform.now() < last.until) return
  last = { callbackInfo, until: platform.now() + WINDOW }
  const id = `${platform.date().toString(36)}-${Math.floor(Math.random() * 36 ** 8).toString(36)}`
  keepOrders([{ id, price, productId, callbackInfo }])
  deliver()
}

let isDelivering = false

/** Tells the game's server of orders until it has answered. */
function deliver(): void {
  const [order] = ordersLeft()
  if (!order || isDelivering) return
  isDelivering = true
  const { id, price, productId, callbackInfo } = order
  const sign = md5([id, price, productId, callbackInfo, "publisher"].join())
  HttpClient.post(`${deployment.orderService}/orders`, JSON.stringify({ ...order, sign }), code => {
    isDelivering = false
    if (code === HttpCode.Ok) keepOrders(ordersLeft().filter(left => left.id !== id))
    else platform.setTimer(deliver, 5000)
  })
}

/** The guest's account gets an owner at once. The game's server has to know before the game asks it. */
function tieAccount(): void {
  // With a typed login the hero doesn't belong to the device's own account.
  const uid = IS(LoginDataCache).uid || account()
  const body = JSON.stringify({ uid, sign: md5([uid, "publisher"].join()) })
  HttpClient.post(`${deployment.orderService}/accounts`, body, code =>
    answer("BindAccountBack", () => ({ code: Number(code === HttpCode.Ok), msg: "" })),
  )
}

const answers: Readonly<Record<string, (text: string) => void>> = {
  login() {
    answer("SdkLoginBack", publisherLogin)
    deliver()
  },
  NativeToPay: buy,
  getPlatformInfo: () =>
    answer("getPlatformInfoBack", () => ({ zephgid: "21001", zephpid: "2002", zephpidunion: "2002", ...device })),
  getCfgData: () => answer("getCfgDataBack", () => ({ itp: { continent: { code: "EU" } } })),
  switchUser() {
    platform.storage.remove(ACCOUNT)
    answer("SdkLogoutBack", () => "")
  },
  deleteAccount() {
    platform.storage.remove(ACCOUNT)
    answer("deleteAccountBack", () => "")
  },
  bindTempAccount: tieAccount,
  translate: text => answer("SdkTranslateBack", () => translated(text)),
  takePhoto: text => answer("UploadImgBack", () => photo(text)),
  selectSystemImg: text => answer("UploadImgBack", () => photo(text)),
  fbShowShareDialog: () => answer("fbShowShareDialogBack", () => "1"),
  GetCurrencyCode: () => answer("SdkGetCurrencyCodeBack", () => "USD"),
  GetBatteryRate: () => answer("GetBatteryRateBack", () => "100"),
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

/** Milliseconds until what was spoken lies in the store, and until a voice has been played. */
const [UPLOAD, PLAY] = [300, 2000]
/** What a voice event is about, and how far it is. */
const Voice = { Upload: 0, Download: 1, Record: 2, Play: 3 }
const [DONE, BEGUN] = [0, 2]

function tellVoice(tag: number, code: number, more: object = {}, ms = 0): void {
  answer("OnZephServerReturnEvent", () => ({ tag, code, ...more }), ms)
}

const functions: Readonly<Record<string, (arg: string) => void>> = {
  hasLoadedVideo: () => answer("PlayVideoBack", () => "1"),
  startRecordVoice: () => tellVoice(Voice.Record, BEGUN),
  finishRecordVoice() {
    tellVoice(Voice.Record, DONE)
    tellVoice(Voice.Upload, DONE, { param: `voice${platform.date().toString(36)}` }, UPLOAD)
  },
  downloadMP3(text) {
    const { vcode, savePath } = JSON.parse(text)
    tellVoice(Voice.Download, DONE, { param: savePath, vcode })
  },
  startPlayVoice() {
    tellVoice(Voice.Play, BEGUN)
    tellVoice(Voice.Play, DONE, {}, PLAY)
  },
  stopPlayVoice: () => tellVoice(Voice.Play, DONE),
}

for (const [message, reply] of Object.entries(answers)) shell.simulate(message, reply)

function translated(text: string): object {
  const { key, content, target } = JSON.parse(text)
  return { key, code: 1, result: `[${target}] ${content}` }
}

function photo(text: string): object {
  const { imageType } = JSON.parse(text)
  return { url: `photos/${account()}-${platform.date()}.jpg`, imageType }
}

export const simulatedPublisher: PublisherSdk = {
  invoke(name, _params, done) {
    if (!done || name === "setCallbackOnShareParamState") return
    platform.setTimer(() => done(SUCC, "", name === "qpCheckMsgSecurity" ? { isPass: 1 } : {}), 0)
  },
}
