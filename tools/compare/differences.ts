import { AT_FIRST, type Screens, TAP } from "./Screens"

/**
 * Returns lines that describe the differences between two builds, by view. Places that differ between `now` and `again`
 * are left out.
 */
export function differences(before: Screens, now: Screens, again = now): Map<string, string[]> {
  const found = new Map<string, string[]>()
  for (const view of new Set([...Object.keys(before), ...Object.keys(now)])) {
    const [old, current] = [before[view], now[view]]
    const lines = old && current ? differencesOf(old, current, again[view]) : [old ? "is gone" : "is new"]
    if (lines.length) found.set(view, lines)
  }
  return found
}

function differencesOf(before: Screens[string], now: Screens[string], again: Screens[string] = {}): string[] {
  const lines = new Map<string, string>()
  const differs = (place: string) => before[place] !== now[place] && now[place] === again[place]
  /** Nodes that exist in only one build. Their children, and taps on them, are not listed. */
  const lone: string[] = []
  for (const place of new Set([...Object.keys(before), ...Object.keys(now)])) {
    const node = place.startsWith(TAP) ? place.slice(TAP.length) : place
    if (!differs(place) || lone.some(above => `${node}/`.startsWith(`${above}/`))) continue
    if (place.startsWith(AT_FIRST) && differs(place.slice(AT_FIRST.length))) continue
    const [old, current] = [before[place], now[place]]
    if (old === undefined || current === undefined) lone.push(node)
    const [gone, come] = [factsOf(old), factsOf(current)]
    const change = `${without(gone, come)} → ${without(come, gone)}`
    // The same change in several rows of a list is printed once.
    const kind = `${place.replace(/\d+/g, "#")}: ${change}`
    if (!lines.has(kind)) lines.set(kind, `${place}: ${change}`)
  }
  return [...lines.values()]
}

function factsOf(place = ""): string[] {
  return place.split(" | ")
}

function without(facts: readonly string[], others: readonly string[]): string {
  const rest = [...others]
  return (
    facts
      .filter(fact => {
        const index = rest.indexOf(fact)
        if (index >= 0) rest.splice(index, 1)
        return index < 0
      })
      .join(" | ") || "nothing"
  )
}
