import type { AssetKind, AssetKinds } from "./Asset"

/** Makes assets of one family by rule, where no file of that path exists. */
interface Maker<K extends AssetKind = AssetKind> {
  kind: K
  /** Which paths are its own. */
  paths: RegExp
  make(path: string, match: RegExpExecArray): AssetKinds[K] | null
}

const makers: Maker[] = []

/** A family that is added again takes its former place: the game has more to paint with than the first screen. */
export function addMaker<K extends AssetKind>(maker: Maker<K>): void {
  const former = makers.findIndex(({ kind, paths }) => kind === maker.kind && paths.source === maker.paths.source)
  if (former < 0) makers.push(maker as Maker)
  else makers[former] = maker as Maker
}

/** An asset for a path that no bundle holds, or null when the path is of no known family. */
export function makeAsset<K extends AssetKind>(path: string, kind: K): AssetKinds[K] | null {
  for (const maker of makers) {
    const match = maker.kind === kind ? maker.paths.exec(path) : null
    const asset = match && maker.make(path, match)
    if (asset) return asset as AssetKinds[K]
  }
  return null
}
