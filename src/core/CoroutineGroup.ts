import { printLogException } from "../base/log"
import { WaitForSeconds } from "./WaitForSeconds"

/** A coroutine's generator. It yields `coroutine.wait(seconds)`, "break" to end, or nothing to continue next frame. */
export type Procedure = Iterator<unknown, unknown, undefined>

/** One running coroutine. */
export class CoroutineTask {
  isDestroy = false
  #enumerator: Procedure | null
  #wait: WaitForSeconds | null = null

  constructor(
    enumerator: Procedure,
    readonly groupName: string,
  ) {
    this.#enumerator = enumerator
  }

  runs(enumerator: Procedure): boolean {
    return this.#enumerator === enumerator
  }

  step(dt: number): void {
    if (this.#wait) {
      if (!this.#wait.waitDone) {
        this.#wait.update(dt)
        return
      }
      this.#endWait()
    }
    try {
      const { done, value } = this.#enumerator!.next()
      if (done || value === "break") this.isDestroy = true
      else if (value instanceof WaitForSeconds) this.#wait = value
    } catch (error) {
      this.isDestroy = true
      printLogException(error, `coroutine ${this.groupName}`)
    }
  }

  destroy(): void {
    this.isDestroy = true
    this.#enumerator = null
    this.#endWait()
  }

  // Cleared first: a wait object that is freed twice would end the wait of its next user.
  #endWait(): void {
    const wait = this.#wait
    this.#wait = null
    wait?.dispose()
  }
}

/** Runs coroutines. Each update resumes all of them once, in the order in which they were started. */
export class CoroutineGroup {
  readonly coroutineList: CoroutineTask[] = []

  get length(): number {
    return this.coroutineList.length
  }

  /** Starts a coroutine with the next update. Returns undefined if the same generator is already running. */
  start(procedure: Procedure, group = "_def"): CoroutineTask | undefined {
    if (this.coroutineList.some(task => task.runs(procedure))) return
    const task = new CoroutineTask(procedure, group)
    this.coroutineList.push(task)
    return task
  }

  wait(seconds: number): WaitForSeconds {
    return WaitForSeconds.alloc(seconds)
  }

  stop(task: CoroutineTask | null | undefined): void {
    if (task) task.isDestroy = true
  }

  stopGroup(group = "_def"): void {
    for (const task of this.coroutineList) if (task.groupName === group) task.destroy()
  }

  clear(): void {
    for (const task of this.coroutineList) task.destroy()
    this.coroutineList.length = 0
  }

  update(dt: number): void {
    const list = this.coroutineList
    for (let i = 0; i < list.length; ) {
      const task = list[i]!
      if (task.isDestroy) {
        task.destroy()
        list.splice(i, 1)
      } else {
        task.step(dt)
        i++
      }
    }
  }
}
