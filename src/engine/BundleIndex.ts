import type { PrefabNode } from "./Prefab"

/** "index.json" in a bundle's folder: where the build put each asset. A path that is missing here may have a maker. */
export interface BundleIndex {
  /** Files by kind and path: `{ "json:config/proto": "config/proto.json" }`. */
  files: Record<string, string>
  /** Files with many prefabs, and the paths of those in each. */
  packs: Record<string, string[]>
}

/** A pack's content: prefabs by path. */
export type PrefabPack = Record<string, PrefabNode>
