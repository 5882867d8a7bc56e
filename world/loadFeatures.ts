import { readdirSync } from "node:fs"
import type { Feature } from "./Feature"

/** Loads all files of `features`. `role` comes first, because other features depend on its data. */
export async function loadFeatures(): Promise<Feature[]> {
  const folder = new URL("./features/", import.meta.url)
  const files = readdirSync(folder).filter(name => name.endsWith(".ts") && !name.endsWith(".test.ts"))
  const features: Feature[] = []
  for (const file of ["role.ts", ...files.filter(name => name !== "role.ts").sort()]) {
    const { default: feature } = (await import(new URL(file, folder).href)) as { default?: Feature }
    if (feature) features.push(feature)
  }
  return features
}

/** Merges a record of all features, such as their requests. Throws an error if two features have the same key. */
export function mergeParts<T extends object>(
  what: string,
  features: readonly Feature[],
  partOf: (one: Feature) => T,
): T {
  const all = {} as T
  const owners: Record<string, string> = {}
  for (const feature of features) {
    const part = partOf(feature)
    for (const name of Object.keys(part)) {
      if (owners[name])
        throw new Error(`The ${what} ${name} belongs to two features: ${owners[name]} and ${feature.name}`)
      owners[name] = feature.name
    }
    Object.assign(all, part)
  }
  return all
}
