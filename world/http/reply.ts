/** An HTTP response. */
export interface Reply {
  status: number
  type?: string
  body?: string | Uint8Array
}

/**
 * Sets status 200 even for refusals, which callers express in the value.
 */
export function json(value: unknown): Reply {
  return { status: 200, type: "application/json", body: JSON.stringify(value) }
}
