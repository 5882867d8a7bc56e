import { BootText } from "../base/BootText"
import { GlobalDefine } from "../base/GlobalDefine"
import { printLogErr } from "../base/log"
import { MANIFEST } from "../base/Manifest"
import { LANGUAGE } from "../base/storageKeys"
import { update } from "../base/update"
import type { PrefabAsset } from "../engine/assets/Asset"
import { assets } from "../engine/assets/assets"
import { componentClass } from "../engine/Component"
import { laterScripts } from "../engine/laterScripts"
import { instantiate } from "../engine/Prefab"
import { platform } from "../engine/platform"
import { findInScene } from "../engine/scene"
import { logNative } from "../engine/shell"
import { stage } from "../engine/stage"
import { languageOf } from "./bootTexts"
import { GameLoadingView } from "./GameLoadingView"
import { SCRIPTS } from "./gameScripts"
import { placeholderScreen } from "./placeholderScreen"
import { queryShell } from "./queryShell"
import { fetchChannels, skipsHotUpdate } from "./ReleaseChannel"
import { compareVersions, HotUpdate } from "./update/HotUpdate"
import { HotUpdateManager } from "./update/HotUpdateManager"

/** Scripts that load while the player is at the login: generated art, and the screens after the login. */
const LATER_SCRIPTS = ["script/laterArt.js", "script/screens.js"]

/** Shows the boot screen, updates the game and starts its script. Failures end in a notice with a retry button. */
export async function bootGame(): Promise<void> {
  stage.fitHeightBelow(1.7)
  const manager = new HotUpdateManager("tallow-remote-asset", compareVersions)
  const view = await openBootScreen(manager)
  view.setLanguage(await chooseLanguage(view))

  view.showLoading(false)
  const channels = await fetchChannels()
  if (!channels) {
    view.showExitGameNotice(view.GetInitLanauage(BootText.NoConnection))
    return
  }
  view.AppVerion = await queryShell("getAppVersion")
  logNative(`apkversion ${view.AppVerion}`)
  const channel = channels.find(({ version }) => version === view.AppVerion)
  if (channel) {
    view.isPublic = channel.key
    logNative(`apkversion:  ${view.AppVerion} ${channel.key}`)
  }

  manager.UpdateRemoteUrl(view.isPublic)
  const canUpdate = !skipsHotUpdate(view.isPublic, view.AppVerion)
  view.showLoading(true)
  if (canUpdate) manager.useInstalledUpdate()
  const canStart = !canUpdate || new HotUpdate(view, manager).run()
  // Starts after the update check, because everything else waits for that.
  const preloaded = manager.preload()
  if (!(await canStart)) return
  view.smoothLoading(1, 15, view.GetInitLanauage(BootText.Preparing))
  laterScripts.load = (scripts = LATER_SCRIPTS) => runScripts(manager, scripts)
  laterScripts.areOutdated = () => manager.isOutdated()
  useRelease(manager)
  let hasRun = (!manager.isUpdated || (await preloaded)) && (await runScripts(manager, SCRIPTS))
  if (!hasRun && manager.isUpdated) {
    // The CDN may no longer have the files of an installed update: start the packaged release instead.
    manager.discardUpdate()
    useRelease(manager)
    hasRun = await runScripts(manager, SCRIPTS)
  }
  if (!hasRun && (await renewPage(manager))) return
  const launch = hasRun && componentClass("Launch")
  if (launch) findInScene("Launch")!.add(launch.create)
  else view.showExitGameNotice(view.GetInitLanauage(BootText.MissingFiles))
}

/** Makes the asset loader use the manager's current release. */
function useRelease({ local: { files, version }, isUpdated }: HotUpdateManager): void {
  update(assets, { files, isUpdated })
  GlobalDefine.SMALLVERSION = Number(version.slice(version.lastIndexOf(".") + 1))
}

/** Reloads the page if its host has a newer release. Returns false if a reload would not help. */
async function renewPage(manager: HotUpdateManager): Promise<boolean> {
  return !!platform.renewPage && (await manager.isOutdated()) && platform.renewPage()
}

/** Retries until the first bundle is loaded, because the notices for errors are part of it. */
async function openBootScreen(manager: HotUpdateManager): Promise<GameLoadingView> {
  const root = findInScene("UIRoot")!
  const placeholder = root.find("FirstLoading")!
  const screen = instantiate(placeholderScreen(platform.storage.get(LANGUAGE) || languageOf(platform.language)))
  placeholder.addChild(screen)
  for (;;) {
    if (!manager.isLoaded && (await manager.loadLocalManifest(platform.manifest ?? MANIFEST))) useRelease(manager)
    const prefab = manager.isLoaded ? await loadBootScreen() : null
    if (prefab) {
      const node = instantiate(prefab.tree)
      // Notices about the connection stay in front.
      root.addChild(node, root.find("ReconnectView")!.siblingIndex)
      placeholder.destroy()
      return node.add(GameLoadingView)
    }
    screen.find("txtState")!.active = true
    await renewPage(manager)
    await new Promise<void>(done => platform.setTimer(done, 1000))
  }
}

function loadBootScreen(): Promise<PrefabAsset | null> {
  return new Promise(done => {
    const finish = (error: Error | null, prefab: PrefabAsset | null = null) => {
      if (error) printLogErr(error)
      done(prefab)
    }
    assets.loadBundle("bundle-LoadingView", (error, bundle) =>
      bundle ? bundle.load("GameLoadingView", "prefab", finish) : finish(error),
    )
  })
}

/** Returns the language that the player has chosen, or else the device's. */
async function chooseLanguage(view: GameLoadingView): Promise<string> {
  let code = platform.storage.get(LANGUAGE)
  if (!code) {
    code = view.defaultLan = languageOf(await queryShell("getSystemLanguage"))
    platform.storage.set(LANGUAGE, code)
  }
  globalThis.uiMirror = code === "ar"
  return code
}

/** Runs scripts after checking them against the manifest. Returns false if they can't be loaded. */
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
