import { BootText } from "../../base/BootText"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogErr, printLogException } from "../../base/log"
import type { ProtocolDescriptor } from "../../base/wire/Protocol"
import { assets } from "../../engine/assets/assets"
import { onUncaught } from "../../engine/errors"
import { laterScripts } from "../../engine/laterScripts"
import { platform } from "../../engine/platform"
import { TouchEffect } from "../TouchEffect"
import { endStart } from "./endStart"
import { useBackupHost } from "./remoteAddress"
import { startOrder } from "./startOrder"

const TRIES = 3

/** Loads the first bundles, creates the singletons and starts the coroutine that opens the login. */
export async function startGame(): Promise<void> {
  await loadBundle("resources")
  if (GlobalDefine.CONFIG_READ_MODE === 2) await loadBundle("bundle-config-json")
  await loadBundle("bundle-firstload-res")
  await loadBundle("bundle-res")
  createSingletons()
  poolInit()
  audioMgr.init()
  ISN("GameSetting").InitSetting()
  audioMgr.playMusic("loadbackground")
  await uiMgr.InitUIFont()
  coroutine.start(untilLogin())
}

/** After the last failed attempt, a notice is shown and the promise never resolves. */
function loadBundle(name: string): Promise<void> {
  let failures = 0
  return new Promise(done => {
    const load = () =>
      assets.loadBundle(name, (error, bundle) => {
        if (!error && bundle) {
          done()
          return
        }
        failures++
        printLogErr("errornum ", failures, error)
        if (failures === 1) {
          printLogErr("尝试使用备用CDN")
          useBackupHost()
        }
        if (failures < TRIES) load()
        else endStart(`[Launch]加载bundle失败 ${name}`)
      })
    load()
  })
}

export function failStart(error: unknown): void {
  printLogException(error, "start")
  endStart("the game didn't start")
}

function createSingletons(): void {
  const registered: Record<string, new () => object> = ISInclude
  for (const name of startOrder) {
    const singleton = registered[name]
    if (!singleton) continue
    try {
      IS(singleton)
    } catch (error) {
      printLogException(error, `${name} 循环引用异常！！！`)
    }
  }
}

/** Coroutines that throw an error just end. This one also shows a notice. */
function* untilLogin() {
  try {
    yield* launchInit()
  } catch (error) {
    failStart(error)
  }
}

/** Loads tables, protocol and the first views over several frames, then opens the login. */
function* launchInit() {
  const boot = GameLoadingView.instance
  if (GlobalDefine.SERVER_LIST_TYPE !== 0) onUncaught(error => printLogException(error, "cc-exception"))

  boot.setStateTxt(boot.GetInitLanauage(BootText.LoadingTables))
  const configMgr = ISN("ConfigMgr")
  configMgr.loadConfig()
  while (!configMgr.isLoad) yield coroutine.wait(0.1)
  printLog("初始化完毕")
  printLog(`基础加载路径:${resourceMgr.getBasePath()}`)

  if (boot.AppVerion === "9.0.2" || boot.AppVerion === "9.0.3") GlobalDefine.ENABLE_SDK = 0
  if (GlobalDefine.ENABLE_SDK) sdkControl.initSdk()
  else {
    printLog("跳过sdk初始化")
    // The native shell provides pictures and translations without a publisher, too.
    NativeToJs.RegisterFun()
  }
  yield

  TouchEffect.load()
  boot.setStateTxt(boot.GetInitLanauage(BootText.LoadingScreens))
  loadProtocol()
  for (const path of ["ui/module/main/MainView", "ui/module/common/ReconnectView"]) {
    // Only fills the cache.
    resourceMgr.loadRes(path, "prefab", () => {})
    yield coroutine.wait(0.1)
  }
  ISN("MessageView")
  yield coroutine.wait(0.1)
  ISN("LowModeView")
  yield coroutine.wait(0.1)
  // The login needs the protocol.
  while (!netManager.protoRoot) yield coroutine.wait(0.1)

  if (GlobalDefine.ENABLE_SDK) {
    boot.setStateTxt(boot.GetInitLanauage(BootText.SigningIn))
    if (GlobalDefine.PLAT_TAG !== "qph5" || platform.storage.get("ShowProtol")) {
      printLog("请求服务器")
      loginControl.CheckLoginArea()
    } else uiMgr.openView("ProtocolView")
  } else uiMgr.openView("LoginView")
  uiMgr.checkView = "GMView"
  void loadRemaining()
}

/** Loads the other tables and scripts while the player is at the login. */
async function loadRemaining(): Promise<void> {
  const results = await Promise.all([ISN("ConfigMgr").loadRest(), laterScripts.load()])
  laterScripts.hasRun = results.every(Boolean)
  if (!laterScripts.hasRun) endStart("tables or screens are missing")
}

function loadProtocol(tries = TRIES): void {
  resourceMgr.loadFirstLoadRes("config/proto", "json", ({ item }) => {
    const descriptor = item?.asset.json as Partial<ProtocolDescriptor> | null | undefined
    if (descriptor?.ids && descriptor.nested) netManager.setProtoJson(descriptor as ProtocolDescriptor)
    else if (tries > 1) loadProtocol(tries - 1)
    else endStart("config/proto is missing")
  })
}
