/** The rules of the pipe puzzle, without graphics. */

/** Number of cells in a row. */
export const SIDE = 7
/** Number of cells on the board. */
export const CELLS = 49

/** The source or lamp in a cell: `identifier` of `Connect_pipe_grid`. */
export enum Fitting {
  None = 0,
  BlueSource = 1,
  RedSource = 2,
  BlueLamp = 3,
  RedLamp = 4,
  YellowLamp = 5,
}

/** Colours of light as bits: blue and red together are yellow. */
export enum Light {
  None = 0,
  Blue = 1,
  Red = 2,
  Yellow = 3,
}

/** The contents of a cell. */
export interface Pipe {
  readonly fitting: Fitting
  /** Whether the pipe has an arm to each side: right, down, left, up. */
  arms: readonly boolean[]
}

/** The light in a cell. */
export interface Flow {
  readonly light: Light
  /** The distance from the source, in cells. With several sources, that of the farthest. */
  readonly round: number
  /** The sides from which the light comes in. */
  readonly from: readonly number[]
}

export interface Flows {
  /** By cell. */
  flows: readonly Flow[]
  /** The cells of lamps that are lit, and of sources that light a lamp. */
  lit: ReadonlySet<number>
  /** The colour that the arms of each source show: that of the first cell that it reaches. */
  sourceLights: ReadonlyMap<number, Light>
}

export const isSource = ({ fitting }: Pipe) => fitting === Fitting.BlueSource || fitting === Fitting.RedSource
export const isLamp = ({ fitting }: Pipe) => fitting >= Fitting.BlueLamp

/** The arms after a quarter turn clockwise. */
export const turned = (arms: readonly boolean[]): boolean[] => arms.map((_, side) => arms[(side + 3) % 4]!)

/** The cell on a side of another cell. -1 beyond the edge of the board. */
export function neighbour(cell: number, side: number): number {
  const [x, y] = [cell % SIDE, Math.floor(cell / SIDE)]
  const [toX, toY] = [x + [1, 0, -1, 0][side]!, y + [0, 1, 0, -1][side]!]
  return toX < 0 || toX >= SIDE || toY < 0 || toY >= SIDE ? -1 : toY * SIDE + toX
}

/** The cells that the light of a source reaches, nearest first. */
function reachOf(pipes: readonly Pipe[], source: number): Map<number, { round: number; from: number[] }> {
  const reached = new Map([[source, { round: 0, from: [] as number[] }]])
  // The loop also visits the cells that it adds.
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

/** Computes the light in all cells. It flows along connected arms, also through lamps, but not into sources. */
export function flowThrough(pipes: readonly Pipe[]): Flows {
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
  const sourceLights = new Map<number, Light>()
  for (const { source, cells } of routes) {
    const [, first = source] = cells.keys()
    sourceLights.set(source, flows[first]!.light)
    if ([...cells.keys()].some(cell => lit.has(cell))) lit.add(source)
  }
  return { flows, lit, sourceLights }
}

/** Whether the light in a cell has exactly the colour of its lamp. */
function isLit(pipe: Pipe, { light }: Flow): boolean {
  return isLamp(pipe) && Number(light) === pipe.fitting - Fitting.BlueLamp + 1
}
