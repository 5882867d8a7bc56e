import { GlobalDefine } from "../base/GlobalDefine"
import { printLogErr } from "../base/log"
import { MANIFEST } from "../base/Manifest"
import type { PrefabAsset } from "../engine/assets/Asset"
import { assets } from "../engine/assets/assets"
import { componentClass } from "../engine/Component"
import { laterScripts } from "../engine/laterScripts"
import { instantiate } from "../engine/Prefab"
import { platform } from "../engine/platform"
import { findInScene } from "../engine/scene"
import { logNative } from "../engine/shell"
import { stage } from "../engine/stage"
import { queryShell } from "./queryShell"
import { languageOf } from "./bootTexts"
import { placeholderScreen } from "./placeholderScreen"
import { GameLoadingView } from "./GameLoadingView"
import { SCRIPTS } from "./gameScripts"
import { LANGUAGE } from "./LanguagePicker"
import { fetchChannels, skipsHotUpdate } from "./ReleaseChannel"
import { compareVersions, HotUpdate } from "./update/HotUpdate"
import { HotUpdateManager } from "./update/HotUpdateManager"

/** Art and screens behind the login. */
const LATER = ["script/laterArt.js", "script/screens.js"]

/** From the empty scene to the running game script. Each step that fails ends in a notice from which one can try again. */
export async function bootGame(): Promise<void> {
  stage.fitHeightBelow(1.7)
  const manager = new HotUpdateManager("tallow-remote-asset", compareVersions)
  const view = await openBootScreen(manager)
  view.setLanguage(await chooseLanguage(view))

  view.showLoading(false)
  const channels = await fetchChannels()
  if (!channels) {
    view.showExitGameNotice(view.GetInitLanauage(15))
    return
  }
  view.AppVerion = await queryShell("getAppVersion")
  logNative(`apkversion ${view.AppVerion}`)
  const channel = channels.find(({ version }) => version === view.AppVerion)
  if (channel) {
    view.isPublic = channel.key
    logNative(`apkversion:  ${view.AppVerion} ${channel.key}`)
  }

  view.showLoading(true)
  manager.UpdateRemoteUrl(view.isPublic)
  const takesUpdates = !skipsHotUpdate(view.isPublic, view.AppVerion)
  if (takesUpdates) manager.useInstalledUpdate()
  const isCurrent = !takesUpdates || new HotUpdate(view, manager).run()
  // Behind the question for updates, which everything waits for.
  const prepared = manager.preload()
  if (!(await isCurrent)) return
  view.smoothLoading(1, 15, view.GetInitLanauage(1))
  laterScripts.load = (scripts = LATER) => runScripts(manager, scripts)
  laterScripts.areOutdated = () => manager.isOutdated()
  useRelease(manager)
  let hasRun = (!manager.isUpdated || (await prepared)) && (await runScripts(manager, SCRIPTS))
  if (!hasRun && manager.isUpdated) {
    // Whoever takes an update off the CDN doesn't lock out those who have it.
    manager.discardUpdate()
    useRelease(manager)
    hasRun = await runScripts(manager, SCRIPTS)
  }
  if (!hasRun && (await renewPage(manager))) return
  const launch = hasRun && componentClass("Launch")
  if (launch) findInScene("Launch")!.add(launch.create)
  else view.showExitGameNotice(view.GetInitLanauage(16))
}

/** From here on files come from the release that the manager has settled on. */
function useRelease({ local: { files, version }, isUpdated }: HotUpdateManager): void {
  Object.assign(assets, { files, isUpdated })
  GlobalDefine.SMALLVERSION = Number(version.slice(version.lastIndexOf(".") + 1))
}

/** A page that some cache has kept may be older than all files on its host. False when another one wouldn't help. */
async function renewPage(manager: HotUpdateManager): Promise<boolean> {
  return !!platform.renewPage && (await manager.isOutdated()) && platform.renewPage()
}

/** Asks for the first bundle until it comes: before it there is no notice to end in. */
async function openBootScreen(manager: HotUpdateManager): Promise<GameLoadingView> {
  const root = findInScene("UIRoot")!
  const placeholder = root.find("FirstLoading")!
  const picture = instantiate(placeholderScreen(platform.storage.get(LANGUAGE) || languageOf(platform.language)))
  placeholder.addChild(picture)
  for (;;) {
    if (!manager.isLoaded && (await manager.loadLocalManifest(platform.manifest ?? MANIFEST))) useRelease(manager)
    const prefab = manager.isLoaded ? await loadBootScreen() : null
    if (prefab) {
      const node = instantiate(prefab.tree)
      // What concerns the connection must be seen even now.
      root.addChild(node, root.find("ReconnectView")!.siblingIndex)
      placeholder.destroy()
      return node.add(GameLoadingView)
    }
    picture.find("txtState")!.active = true
    await renewPage(manager)
    await new Promise<void>(done => platform.setTimer(done, 1000))
  }
}

function loadBootScreen(): Promise<PrefabAsset | null> {
  return new Promise(done => {
    const answer = (error: Error | null, prefab: PrefabAsset | null = null) => {
      if (error) printLogErr(error)
      done(prefab)
    }
    assets.loadBundle("bundle-LoadingView", (error, bundle) =>
      bundle ? bundle.load("GameLoadingView", "prefab", answer) : answer(error),
    )
  })
}

/** The language chosen before, else the device's. */
async function chooseLanguage(view: GameLoadingView): Promise<string> {
  let code = platform.storage.get(LANGUAGE)
  if (!code) {
    code = view.defaultLan = languageOf(await queryShell("getSystemLanguage"))
    platform.storage.set(LANGUAGE, code)
  }
  globalThis.uiMirror = code === "ar"
  return code
}

/** Runs scripts, checked against their manifest. */
async function runScripts(manager: HotUpdateManager, scripts: readonly string[]): Promise<boolean> {
  const names = scripts.filter(name => manager.has(name))
  for (let tries = 0; tries < 3; tries++) {
    const addresses = names.map(name => manager.addressOf(name)).filter(address => address !== null)
    if (platform.loadScripts && addresses.length === names.length) {
      if (await platform.loadScripts(addresses)) return true
      continue
    }
    const codes = await Promise.all(names.map(name => manager.readFile(name)))
    if (codes.includes(null)) continue
    for (const [i, name] of names.entries()) platform.runScript(new TextDecoder().decode(codes[i]!), name)
    return true
  }
  return false
}
