import type { BaseView } from "./BaseView"

const folders = new Map<string, string>()

/**
 * Enters a feature's views by their names. Their prefabs are assets of `folder`; the build reads that from this very call,
 * so it stands in the feature's index with the folder written out.
 */
export function enterViews(folder: `ui/module/${string}`, views: Record<string, new () => BaseView>): void {
  for (const [name, view] of Object.entries(views)) {
    ModuleInclude[name] = view
    folders.set(name, folder)
  }
}

/** The prefab of an entered view; "" for one that names its own. */
export function prefabOf(name: string): string {
  const folder = folders.get(name)
  return folder ? `${folder}/${name}` : ""
}
