import type { Component } from "../../src/engine/Component"
import type { Button } from "../../src/engine/components/Button"
import type { Label } from "../../src/engine/components/Label"
import type { ScrollView } from "../../src/engine/components/ScrollView"
import { type Node, NodeEvent } from "../../src/engine/Node"
import type { BaseView } from "../../src/ui/view/BaseView"

/** The visible state of a view by node path: texts, buttons, grey nodes and red dots. */
export type Sight = ReadonlyMap<string, string>

/** Texts that change with time: clocks, and the number after "Looking …". */
const clocks = /\d+(:\d\d)+|just now|… \d+|\d+ \w+ ago|(\d+d )?(\d+h )?(\d+m )?\b\d+s\b/gi
const dots = /^(red|point1?|imgRed|imgDot)$/

/** Nodes that change by themselves, or by being seen. They are not compared. */
const changing: readonly (readonly [views: RegExp, nodes: RegExp])[] = [
  // Winners and prizes are shown in rotation.
  [/TurnView$|^(HorseCarnival|SlumberParty)View$|^Activity(Artifact|Fate)View$/, /^\/(winner|best|grand|total)/],
  // Income grows with time.
  [/^IdleRewardView$/, /^\/root\/bag/],
  [/^(SlaveReward|ParkingRob)View$/, /^\/income/],
  // Red dots and "new" marks disappear once they were seen.
  [/^Activity(ReverseGift|StrategyPay)View$/, /\/btnBuy\/red$/],
  [/BattleLogView$/, /\/imgNew/],
  [/^ActivityFrogGameResultView$/, /\/imgNew/],
  // The picture is reviewed in the meantime.
  [/^PlayerCustomeHeadView$/, /^\/places/],
  // The prizes of a new draw replace those of the sample.
  [/^DrawResultView$/, /^\/scroll/],
  // The game has started.
  [/^ActivityFlappyFrogGameView$/, /^\/btnStart/],
  // The window opens with the number of rolls that the sample gives.
  [/^MonopolyPoliceView$/, /^\/card\/cur/],
  // The bar for the rest of the invasion is only shown while the map is open.
  [/^CrossWarDeadView$/, /^\/waits\/war/],
  // The tip remains during the search for a team.
  [/^MakeTeamView$/, /txtTip$/],
  // The chat line shows the first message that arrives while the view is open.
  [/^MultiWaitView$/, /^\/btnChatRoot/],
  // The window keeps its content when the party has ended, but opens empty then.
  [/^MarryWeddingInfoView$/, /^\/(imgTitle|couple|time|txtGuests|buttons)/],
  // The window keeps its content when the mount has gone home, but opens empty then.
  [/^ParkingRobView$/, /^\/(imgTitle|owner|income|health|actions)/],
]

/** Reads the visible state of a view. `describe` can add facts about each component. */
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

/** Returns the differences between two states of a view, except for nodes that change by themselves. */
export function differences(view: string, before: Sight, now: Sight): string[] {
  const own = changing.filter(([views]) => views.test(view)).map(([, nodes]) => nodes)
  return [...new Set([...before.keys(), ...now.keys()])]
    .filter(path => before.get(path) !== now.get(path) && !own.some(nodes => nodes.test(path)))
    .map(path => `${path} shows ${before.get(path) ?? "nothing"}, not ${now.get(path) ?? "anything"}`)
}

/** Returns the scroll views of a view by path. */
export function scrollsOf({ node }: BaseView): Map<string, ScrollView> {
  const found = new Map<string, ScrollView>()
  visit(node, "", ({ components }, path) => {
    const scroll = components.find(component => "scrollToOffset" in component)
    if (scroll) found.set(path, scroll as ScrollView)
    return true
  })
  return found
}

/** Calls a function for a node and its descendants. Children of a node are skipped if it returns false. */
export function visit(node: Node, path: string, goesOn: (node: Node, path: string) => boolean): void {
  if (goesOn(node, path)) for (const child of node.children) visit(child, `${path}/${child.name}`, goesOn)
}
