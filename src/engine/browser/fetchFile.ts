/** Longest pause without new data, in milliseconds. The whole transfer may take longer. */
const TIMEOUT = 10_000

/**
 * Downloads a file. Rejects if the network fails or stalls. "reload" replaces the copy in the browser's cache: after an
 * interrupted download, some browsers keep a part of the file.
 */
export async function fetchFile(
  url: string,
  cache: RequestCache,
  redirect?: RequestRedirect,
): Promise<{ status: number; response: ArrayBuffer }> {
  const stall = new AbortController()
  const startTimer = () => setTimeout(() => stall.abort(new DOMException("no new data", "TimeoutError")), TIMEOUT)
  let timer = startTimer()
  try {
    const answer = await fetch(url, { cache, redirect, signal: stall.signal })
    const parts = new TransformStream<Uint8Array, Uint8Array>({
      transform(part, output) {
        clearTimeout(timer)
        timer = startTimer()
        output.enqueue(part)
      },
    })
    return { status: answer.status, response: await new Response(answer.body?.pipeThrough(parts)).arrayBuffer() }
  } finally {
    clearTimeout(timer)
  }
}
