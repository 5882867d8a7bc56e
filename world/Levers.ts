/**
 * What tests and developers can make go wrong. Each is as it says until changed back; `failNext` counts down. Over HTTP:
 * POST /levers with a JSON record of the same fields.
 */
export class Levers {
  /** Answer the next n file requests with 404; with `failHost` only those asked of that host. */
  failNext = 0
  failHost = ""
  /** Texts of paths that are never found. */
  missing: string[] = []
  /** Milliseconds that every HTTP answer waits. */
  httpDelay = 0
  /** Code and text that the login centre refuses with; 0 lets everybody in. */
  centreCode = 0
  centreMsg = ""
  /** Refuse new game connections. */
  refuseSockets = false
  /** Milliseconds that every answer of the game server takes, as on a phone far away. */
  answerDelay = 0
  /** Take frames in but answer nothing. */
  silent = false
  /** Codes that refuse the next role login or role reconnect; 0 accepts. */
  loginCode = 0
  reconnectCode = 0
  /** The request of this name is refused the next time, such as "solo.solo_start". */
  refuse = ""
  /** Cut every outgoing frame into pieces of this many bytes; 0 sends it whole. */
  cutFrames = 0
  /** Hold outgoing packets back until this many can go in one frame. */
  joinFrames = 0
  /** The next n paid orders get lost on their way here, and the next n answers to orders on their way back. */
  loseOrders = 0
  loseOrderAnswers = 0
  /** New heroes begin with the tutorial, which lets nothing else be tapped. */
  tutorial = true
  /** Offers are pushed to players, and show themselves. */
  offers = true
  /** The calendar has one festival after another, and each shows itself. Events that are begun by hand run anyway. */
  festivals = true
  /** How likely a frame is to arrive with one bit turned round, 0 to 1. */
  garble = 0
  /** Compress bodies longer than this many bytes. */
  compressAbove = 512

  /** Takes over the known fields of a record. */
  set(values: object): void {
    for (const [key, value] of Object.entries(values))
      if (key in this && typeof value === typeof this[key as keyof this]) Object.assign(this, { [key]: value })
  }

  reset(): void {
    Object.assign(this, new Levers())
  }
}
