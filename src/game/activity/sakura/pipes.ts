/** The rules of the pipe puzzle, without a picture. */

export const [SIDE, CELLS] = [7, 49]

/** What stands in a cell, as the tables name it. */
export enum Fitting {
  None = 0,
  BlueSource = 1,
  RedSource = 2,
  BlueLamp = 3,
  RedLamp = 4,
  YellowLamp = 5,
}

/** Blue and red are bits: together they are yellow. */
export enum Light {
  None = 0,
  Blue = 1,
  Red = 2,
  Yellow = 3,
}

export interface Pipe {
  readonly fitting: Fitting
  /** Whether it is open to the right, below, to the left, above. */
  arms: readonly boolean[]
}

/** What shines in a cell, and after how many cells it got there. */
export interface Flow {
  readonly light: Light
  readonly round: number
  /** The sides from which it came. */
  readonly from: readonly number[]
}

export const isSource = ({ fitting }: Pipe) => fitting === Fitting.BlueSource || fitting === Fitting.RedSource
export const isLamp = ({ fitting }: Pipe) => fitting >= Fitting.BlueLamp

/** A quarter turn clockwise. */
export const turned = (arms: readonly boolean[]): boolean[] => arms.map((_, side) => arms[(side + 3) % 4]!)

export function neighbour(cell: number, side: number): number {
  const [x, y] = [cell % SIDE, Math.floor(cell / SIDE)]
  const [toX, toY] = [x + [1, 0, -1, 0][side]!, y + [0, 1, 0, -1][side]!]
  return toX < 0 || toX >= SIDE || toY < 0 || toY >= SIDE ? -1 : toY * SIDE + toX
}

/** The cells that a source reaches, by how far they are, each with the sides from which light comes in. */
function reachOf(pipes: readonly Pipe[], source: number): Map<number, { round: number; from: number[] }> {
  const reached = new Map([[source, { round: 0, from: [] as number[] }]])
  // Cells join while their turn is still to come.
  for (const [cell, { round }] of reached)
    for (let side = 0; side < 4; side++) {
      const to = pipes[cell]!.arms[side] ? neighbour(cell, side) : -1
      const back = (side + 2) % 4
      if (to < 0 || !pipes[to]!.arms[back] || isSource(pipes[to]!)) continue
      const known = reached.get(to)
      if (!known) reached.set(to, { round: round + 1, from: [back] })
      else if (known.round > round) known.from.push(back)
    }
  return reached
}

/** Light leaves each source along joined arms, through lamps but never into a source. A source shines once it lights a lamp. */
export function flowThrough(pipes: readonly Pipe[]): { flows: Flow[]; lit: ReadonlySet<number> } {
  const flows = pipes.map(() => ({ light: Light.None, round: 0, from: [] as number[] }))
  const routes = pipes.flatMap((pipe, source) => (isSource(pipe) ? [{ source, cells: reachOf(pipes, source) }] : []))
  for (const { source, cells } of routes)
    for (const [cell, { round, from }] of cells) {
      const flow = flows[cell]!
      flow.light |= pipes[source]!.fitting
      flow.round = Math.max(flow.round, round)
      flow.from.push(...from.filter(side => !flow.from.includes(side)))
    }
  const lit = new Set(pipes.flatMap((pipe, cell) => (isLit(pipe, flows[cell]!) ? [cell] : [])))
  for (const { source, cells } of routes) if ([...cells.keys()].some(cell => lit.has(cell))) lit.add(source)
  return { flows, lit }
}

/** A lamp shines when what reaches it is exactly its own colour. */
function isLit(pipe: Pipe, { light }: Flow): boolean {
  return isLamp(pipe) && Number(light) === pipe.fitting - Fitting.BlueLamp + 1
}
