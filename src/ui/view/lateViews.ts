import { getOrAdd } from "../../base/getOrAdd"
import { laterScripts } from "../../engine/laterScripts"

/** The script that registers each late view, by the view's name. */
const scripts = new Map<string, string>()
const downloads = new Map<string, Promise<boolean>>()

/**
 * Registers a view whose script is downloaded when the view is first opened. `script` is a file name below "script".
 */
export function registerLateView(name: string, script: string): void {
  scripts.set(name, script)
}

/** Whether the script of a late view has yet to be downloaded. */
export function isLateView(name: string): boolean {
  return scripts.has(name) && !(name in ModuleInclude)
}

/** Downloads the script of a late view. Returns false if that fails. */
export async function loadLateView(name: string): Promise<boolean> {
  const script = scripts.get(name)!
  const running = getOrAdd(downloads, script, () => laterScripts.load([`script/${script}.js`]))
  if (!(await running)) downloads.delete(script)
  return name in ModuleInclude
}
