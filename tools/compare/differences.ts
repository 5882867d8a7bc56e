import { AT_FIRST, type Screens } from "./Screens"

/** Lines about what differs between two builds, by view. What also differs between `now` and `again` is left out. */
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
  const lines: string[] = []
  const differs = (place: string) => before[place] !== now[place] && now[place] === again[place]
  /** The last node that only one side has, which stands for all below it. */
  let lone = "\n"
  for (const place of new Set([...Object.keys(before), ...Object.keys(now)])) {
    if (!differs(place) || place.startsWith(lone)) continue
    if (place.startsWith(AT_FIRST) && differs(place.slice(AT_FIRST.length))) continue
    const [old, current] = [before[place], now[place]]
    if (old === undefined || current === undefined) lone = `${place}/`
    const [gone, come] = [factsOf(old), factsOf(current)]
    lines.push(`${place}: ${without(gone, come)} → ${without(come, gone)}`)
  }
  return lines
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
