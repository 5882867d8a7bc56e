import { laterScripts } from "../../engine/laterScripts"

/** The script that enters each late view, by the view's name. */
const scripts = new Map<string, string>()
const coming = new Map<string, Promise<boolean>>()

/** Announces a view whose script, a name below "script", is downloaded when the view is first opened. */
export function enterLate(name: string, script: string): void {
  scripts.set(name, script)
}

/** Whether a view has been announced and still has to come. */
export function isLate(name: string): boolean {
  return scripts.has(name) && !(name in ModuleInclude)
}

/** Brings a late view; false when it can't be had now. */
export async function bringView(name: string): Promise<boolean> {
  const script = scripts.get(name)!
  const running = coming.get(script) ?? laterScripts.load([`script/${script}.js`])
  coming.set(script, running)
  if (!(await running)) coming.delete(script)
  return name in ModuleInclude
}
