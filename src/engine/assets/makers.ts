import type { AssetKind, AssetKinds } from "./Asset"

/** Generates assets for paths without a file. */
interface Maker<K extends AssetKind = AssetKind> {
  kind: K
  /** The paths that this maker handles. */
  paths: RegExp
  make(path: string, match: RegExpExecArray): AssetKinds[K] | null
}

const makers: Maker[] = []

/**
 * Adds a maker. It replaces an earlier one for the same paths: the game replaces simpler makers of the first screen.
 */
export function addMaker<K extends AssetKind>(maker: Maker<K>): void {
  const former = makers.findIndex(({ kind, paths }) => kind === maker.kind && paths.source === maker.paths.source)
  if (former < 0) makers.push(maker as Maker)
  else makers[former] = maker as Maker
}

/** Generates the asset for a path. Returns null if no maker handles the path. */
export function makeAsset<K extends AssetKind>(path: string, kind: K): AssetKinds[K] | null {
  for (const maker of makers) {
    const match = maker.kind === kind ? maker.paths.exec(path) : null
    const asset = match && maker.make(path, match)
    if (asset) return asset as AssetKinds[K]
  }
  return null
}
