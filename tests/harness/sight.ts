import type { Component } from "../../src/engine/Component"
import type { Button } from "../../src/engine/components/Button"
import type { Label } from "../../src/engine/components/Label"
import type { ScrollView } from "../../src/engine/components/ScrollView"
import { type Node, NodeEvent } from "../../src/engine/Node"
import type { BaseView } from "../../src/ui/view/BaseView"

/** What a player sees on a screen, by the path of each node: texts, buttons, what is grey, and dots. */
export type Sight = ReadonlyMap<string, string>

/** Times run, and so does the number behind "Looking …". */
const clocks = /\d+(:\d\d)+|just now|… \d+|\d+ \w+ ago|(\d+d )?(\d+h )?(\d+m )?\b\d+s\b/gi
const dots = /^(red|point1?|imgRed|imgDot)$/

/** What changes by itself, or by being seen. */
const changing: readonly (readonly [views: RegExp, nodes: RegExp])[] = [
  // The last winners and the best prizes take turns.
  [/TurnView$|^(HorseCarnival|SlumberParty)View$|^Activity(Artifact|Fate)View$/, /^\/(winner|best|grand|total)/],
  // It grows until it is claimed.
  [/^IdleRewardView$/, /^\/root\/bag/],
  [/^(SlaveReward|ParkingRob)View$/, /^\/income/],
  // What has been seen loses its dot, and is new once.
  [/^Activity(ReverseGift|StrategyPay)View$/, /\/btnBuy\/red$/],
  [/BattleLogView$/, /\/imgNew/],
  [/^ActivityFrogGameResultView$/, /\/imgNew/],
  // Somebody looks at the picture meanwhile.
  [/^PlayerCustomeHeadView$/, /^\/places/],
  // A game has begun.
  [/^ActivityFlappyFrogGameView$/, /^\/btnStart/],
  // The piece is still on its way, the card is looked at.
  [/^ActivityMonopolyView$/, /^\/map\/(btnDice|gain)/],
  [/^MonopolyPoliceView$/, /^\/card\/cur/],
  // Closing the map ends the war.
  [/^CrossWarDeadView$/, /^\/waits\/war/],
  // The tip stays while a team is looked for.
  [/^MakeTeamView$/, /txtTip$/],
]

/** `describe` may add more about each component. */
export function sightOf({ node }: BaseView, describe: (component: Component) => readonly string[] = () => []): Sight {
  const seen = new Map<string, string>()
  visit(node, "", (node, path) => {
    if (!node.active) return false
    const facts = [
      seen.get(path) ?? [],
      dots.test(node.name) ? "a dot" : [],
      node.hasListener(NodeEvent.Click) ? "a button" : [],
    ].flat()
    for (const component of node.components) {
      if ("text" in component.values) facts.push(`"${(component as Label).text}"`.replace(clocks, "0:00"))
      if ((component as Button).grey) facts.push("grey")
      facts.push(...describe(component))
    }
    // Nodes of the same name may stand in any order.
    if (facts.length) seen.set(path, facts.sort().join(" | "))
    return true
  })
  return seen
}

/** Where two sights of a view differ, but for what changes by itself. */
export function differences(view: string, before: Sight, now: Sight): string[] {
  const own = changing.filter(([views]) => views.test(view)).map(([, nodes]) => nodes)
  return [...new Set([...before.keys(), ...now.keys()])]
    .filter(path => before.get(path) !== now.get(path) && !own.some(nodes => nodes.test(path)))
    .map(path => `${path} shows ${before.get(path) ?? "nothing"}, not ${now.get(path) ?? "anything"}`)
}

/** Its scroll views by their paths. */
export function scrollsOf({ node }: BaseView): Map<string, ScrollView> {
  const found = new Map<string, ScrollView>()
  visit(node, "", ({ components }, path) => {
    const scroll = components.find(component => "scrollToOffset" in component)
    if (scroll) found.set(path, scroll as ScrollView)
    return true
  })
  return found
}

/** Goes through a node and all below, as long as `goesOn` says so. */
export function visit(node: Node, path: string, goesOn: (node: Node, path: string) => boolean): void {
  if (goesOn(node, path)) for (const child of node.children) visit(child, `${path}/${child.name}`, goesOn)
}
