/*
 * Computes the whole tree from a table of places: `ways` generates the three branches, `places`
 * adds the jobs outside them, and `xOf` and `yOf` turn tier and line into positions. Connections
 * are built twice, as plain lines and as hidden highlights, and lie below the pictures. The view
 * code reads job ids back from the node names, and scrolls the strip of tier labels along with the
 * tree, so the strip has the same width as the content.
 */
import { CloseButton, type Element, Label, Node, Plain, Sheet, Sprite, Window } from "../../../ui/kit"
import { JobInfoBlock, JobPortrait } from "./public/blocks"

/**
 * A job in the tree, which grows to the right with a column for each transfer. Nodes are named after their job. Nodes
 * with the female picture have one more digit and are placed beside the male picture.
 */
interface Place {
  job: number
  tier: number
  /** The row in the tree, from the top. */
  line: number
  /**
   * The jobs that follow. Each id needs a place of its own, because `placeOf` doesn't check for a
   * missing one.
   */
  next: number[]
}

const ways = [1, 2, 3].flatMap(branch => {
  const first = 1101 + 10 * branch
  const line = 2 * branch - 2
  return [
    { job: first, tier: 2, line: line + 0.5, next: [first + 100, first + 101] },
    ...[3, 4, 5, 6].flatMap(tier =>
      [0, 1].map(way => {
        // A tier adds 100 and the second path adds 1. In branch 1, tier 5 of the second path is
        // 1111 + 300 + 1 = 1412, followed by 1512 in tier 6, where the path ends.
        const job = first + 100 * (tier - 2) + way
        return { job, tier, line: line + way, next: tier < 6 ? [job + 100] : [] }
      }),
    ),
  ]
})
const places: Place[] = [
  { job: 1001, tier: 0, line: 2.5, next: [1002] },
  { job: 1002, tier: 1, line: 2.5, next: [1111, 1121, 1131] },
  ...ways,
  { job: 1141, tier: 2, line: 6, next: [] },
]

const HIGH = 182
const WIDE = 224
/** From this tier on jobs have a male and a female picture. */
const PAIRS = 5
/**
 * The last column is 1.86 steps after the one before it instead of 1, which leaves room for the
 * second picture in tier 5.
 */
const columns = [0, 1, 2, 3, 4, 5, 6.86].map(column => 110 + column * WIDE)
const width = columns[6]! + 330
const height = 7 * HIGH + 20
/** The x position of a tier, relative to the centre of the tree. */
const xOf = (tier: number) => columns[tier]! - width / 2
/** The y position of a line, relative to the centre of the tree. */
const yOf = (line: number) => height / 2 - 100 - line * HIGH

/**
 * Draws a connection from pieces whose coordinates are relative to the `from` place: a bar to the
 * bend, a bar from there to the next job, and an upright between them if the lines differ. Bars
 * are longer by `thick`, so that the corners are filled.
 */
const lineOf = (from: Place, to: Place, look: "edge" | "coral", thick: number): Element[] => {
  // Places with two pictures start their line near the second one, which is 158 to the right of
  // the first.
  const x = xOf(from.tier) + (from.tier >= PAIRS ? 168 : 0)
  const bend = xOf(to.tier) - WIDE / 2
  const way = yOf(to.line) - yOf(from.line)
  const bar = (at: number, end: number, y: number) => (
    <Plain
      pad={0}
      width={end - at + thick}
      height={thick}
      x={(at + end) / 2 - xOf(from.tier)}
      y={y}
      look={look}
      radius={3}
    />
  )
  return [
    bar(x, bend, 0),
    bar(bend, xOf(to.tier), way),
    ...(way
      ? [
          <Plain
            pad={0}
            width={thick}
            height={Math.abs(way)}
            x={bend - xOf(from.tier)}
            y={way / 2}
            look={look}
            radius={3}
          />,
        ]
      : []),
  ]
}

const placeOf = (job: number) => places.find(place => place.job === job)!

const lines = places.flatMap(from =>
  from.next.map(job => (
    <Node width={0} height={0} x={xOf(from.tier)} y={yOf(from.line)}>
      {lineOf(from, placeOf(job), "edge", 8)}
    </Node>
  )),
)

/** Highlighted connections. They are drawn below all pictures. */
const lights = places.flatMap(from =>
  from.next.map(job => (
    <Node name={`${from.job}-${job}`} width={0} height={0} x={xOf(from.tier)} y={yOf(from.line)} active={false}>
      {lineOf(from, placeOf(job), "coral", 12)}
    </Node>
  )),
)

/**
 * Has two portraits, the normal one and `shadow`, of which the view shows one, depending on
 * whether the job is unlocked. `sel1` and `sel2` mark the hero's current job.
 */
const node = (name: string, x: number, y: number) => (
  <Node name={name} width={150} height={164} x={x} y={y} press>
    <Sprite name="sel1" size={138} y={14} picture="kit/token-138/gold" />
    <Sprite size={122} y={14} picture="kit/token-122/paper" />
    <JobPortrait size={122} at={14} />
    <JobPortrait name="shadow" size={122} at={14} by={[0, 75]} zoom={0.55} />
    <Sprite name="plate" width={152} height={40} bottom={0} picture="kit/plain-20/ink">
      <Plain name="sel2" width={152} height={40} look="coral" radius={20} />
      <Label name="txtName" size="small" on="ink" width={138} />
    </Sprite>
  </Node>
)

/**
 * The female node gets the digit 2 at the end, so job 1411 has the nodes `1411` and `14112`. It
 * comes after the male one, on which the view's search for the last match depends.
 */
const nodes = places.flatMap(({ job, tier, line }) => [
  node(String(job), xOf(tier), yOf(line)),
  ...(tier >= PAIRS ? [node(`${job}2`, xOf(tier) + 158, yOf(line))] : []),
])

export default (
  <Window title="The tree of callings" height={1140} width={700}>
    <Node name="tiers" width={656} height={48} components={[{ type: "Mask" }]}>
      <Node name="strip" width={width} height={48} anchorX={0} left={0}>
        {[1, 2, 3, 4, 5, 6].map(tier => (
          <Plain pad={0} width={150} height={42} x={xOf(tier) + (tier >= PAIRS ? 79 : 0)} look="violet" radius={21}>
            <Label name={`txtTier${tier}`} on="violet" width={140} />
          </Plain>
        ))}
      </Node>
    </Node>
    <Node
      name="scroll"
      width={668}
      height={920}
      components={[
        { type: "Sprite", picture: "kit/well-24/inset" },
        { type: "ScrollView", horizontal: true, vertical: true },
      ]}
    >
      <Node name="view" width={656} height={908} components={[{ type: "Mask" }]}>
        <Node name="content" width={width} height={height}>
          {lines}
          <Node name="lights" width={0} height={0}>
            {lights}
          </Node>
          <Node name="nodes" width={0} height={0}>
            {nodes}
          </Node>
        </Node>
      </Node>
    </Node>
    <Node name="overlay" width={720} height={1280} top={-210} active={false}>
      <Plain name="mask" width={1120} height={1800} look="ink" radius={8} opacity={0.62} solid />
      <Node name="card" width={704} height={690} components={[{ type: "Clip", clip: "pop" }]}>
        <Sheet look="paper" radius={40} width={704} height={670} solid />
        <JobInfoBlock width={668} y={4} />
        <CloseButton right={-2} top={-18} />
      </Node>
    </Node>
  </Window>
)
