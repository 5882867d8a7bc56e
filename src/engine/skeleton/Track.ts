import type { Animation } from "./Animation"

/** Told what happens while a track goes on. It may begin something else on the track meanwhile. */
export interface TrackListener {
  /** The event with this index was passed. */
  onEvent(track: Track, index: number): void
  /** The animation has come to its end; a looping one each time. */
  onEnd(track: Track): void
  /** The next one in the queue begins. */
  onNext(track: Track): void
}

/** One animation after another. */
export class Track {
  loop = false
  /** The moment of the animation that shows, in seconds. */
  time = 0
  readonly #queue: { animation: Animation; loop: boolean }[] = []
  #ended = false
  /** Counts what was begun. */
  #turn = 0

  constructor(
    public animation: Animation,
    private readonly listener: TrackListener,
  ) {}

  /** Nothing will change any more. */
  get isStill(): boolean {
    return !this.#queue.length && (this.animation.duration === 0 || (this.#ended && !this.loop))
  }

  /** At once, in place of all that was to come. */
  play(animation: Animation, loop: boolean): void {
    this.#queue.length = 0
    this.#begin(animation, loop)
  }

  /** When what comes before it has played to its end. */
  add(animation: Animation, loop: boolean): void {
    this.#queue.push({ animation, loop })
  }

  advance(seconds: number): void {
    const { listener } = this
    for (;;) {
      const turn = this.#turn
      const { time } = this
      const { duration } = this.animation
      const until = time + seconds
      if (!this.#ended) this.#tell(time, until)
      if (turn !== this.#turn) return
      this.time = until < duration ? until : duration
      if (until < duration) return
      if (!this.#ended) {
        this.#ended = true
        listener.onEnd(this)
        if (turn !== this.#turn) return
      }
      const next = this.#queue.shift()
      if (next) {
        this.#begin(next.animation, next.loop)
        listener.onNext(this)
      } else if (this.loop && duration) {
        this.time = 0
        this.#ended = false
      } else return
      seconds = until - duration
    }
  }

  #begin(animation: Animation, loop: boolean): void {
    this.animation = animation
    this.loop = loop
    this.time = 0
    this.#ended = false
    this.#turn++
  }

  #tell(from: number, to: number): void {
    const { events } = this.animation
    const turn = this.#turn
    for (let i = 0; i < events.length && turn === this.#turn; i++) {
      const { time } = events[i]!
      if ((time > from || (!time && !from)) && time <= to) this.listener.onEvent(this, i)
    }
  }
}
